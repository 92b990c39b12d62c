#pragma once
#include "ui/navigation/screens_controller.h"
#include "ui/navigation/sequence/ui_sequence.h"

namespace UI {

// A popup of the sequence. One that has to wait behind another is not closed either, and one that led to another popup
// is not over before that is closed, too.
class QueuedPopup : public IClosable {
public:
    explicit QueuedPopup(int identifier) : identifier(identifier) {}
    bool IsClosed() const override
    {
        const ScreensController* const navigator = ScreensController::Instance();
        return !navigator || (!navigator->HasPopup(identifier) && navigator->OpenPopups().empty());
    }

    static Closable Open(int identifier, const Game::PayloadPtr& payload = {})
    {
        ScreensController::Instance()->EnqueuePopup(identifier, payload);
        return std::make_shared<QueuedPopup>(identifier);
    }

private:
    int identifier;
};

}  // namespace UI
