#pragma once
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/flyout/flyout.h"

namespace Dashboard {

// The kinds of request that the support desk takes, and the way to those that were sent.
class SupportFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, historyButton)
    LAYOUT_PART(Engine::Behaviour, ticketsParent)
    LAYOUT_PART(Engine::Behaviour, emptyNote)
    LAYOUT_TEMPLATE(ticketTemplate)

public:
    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void onCreated() override;

private:
    void openSubmittedRequests();
    void onCategoryTicketRequest(const QString& tag);
};

}  // namespace Dashboard
