#pragma once
#include "ui/navigation/screens_controller.h"
#include "ui/navigation/sequence/ui_sequence.h"

namespace UI::OpenSequence {

// A popup of the sequence. One that has to wait behind another is not closed either, and one that led to another popup
// is not over before that is closed, too.
class QueuedPopup : public UI::Widget::IClosable {
public:
    explicit QueuedPopup(int identifier) : identifier(identifier) {}
    bool IsClosed() const override
    {
        const ScreensController* const navigator = ScreensController::Instance();
        return !navigator || (!navigator->HasPopup(identifier) && navigator->OpenPopups().empty());
    }

    static Closable open(int identifier, const UI::PayloadPtr& payload = {})
    {
        ScreensController::Instance()->EnqueuePopup(identifier, payload);
        return std::make_shared<QueuedPopup>(identifier);
    }

private:
    int identifier;
};

}  // namespace UI::OpenSequence
