/*
 * Lists the request categories from the remote configuration and opens the support desk's own
 * windows. Each row hands back its category's tag, which starts a new ticket, while the history
 * button leads to the sent ones. The desk is looked up anew for every action, since it may not be
 * ready.
 */
#include "dashboard/settings/support_flyout.h"

#include "core/config/remote/remote_config_key.h"
#include "dashboard/settings/support_ticket_element.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/remote/remote_config_handler.h"
#include "platform/remote/remote_json.h"
#include "ui/phone/support/support_desk.h"

namespace Dashboard {
namespace {

QList<SupportCategories> visibleCategories()
{
    const QString key = Core::RemoteConfigKey::SUPPORT_CATEGORIES();
    const QString complaint = QStringLiteral("Failed to deserialize the RemoteConfig %1 value. Error: ").arg(key);
    // An unreadable value gives an empty list, so the flyout shows its empty note instead of
    // failing.
    auto categories =
        Platform::readRemoteJson<QList<SupportCategories>>(key, complaint).value_or(QList<SupportCategories>());
    categories.removeIf([](const auto& category) { return !category.VisibleStatus; });
    return categories;
}

}  // namespace

int SupportFlyout::Identifier() const { return Game::FlyoutIdentifier::SupportFlyout; }

void SupportFlyout::onCreated()
{
    Flyout::onCreated();
    historyButton->onClick.add({this, &SupportFlyout::openSubmittedRequests});
}

void SupportFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    // Checked before any row is built, as no row could do anything without a desk.
    if (!UI::readySupportDesk()) {
        Close(true);
        return;
    }
    int index = 0;
    for (const SupportCategories& category : visibleCategories()) {
        auto* const row = Engine::Scene::instance().copy<SupportTicketElement>(ticketTemplate, ticketsParent);
        // The index counts visible rows, since hidden categories are already removed. With the
        // second of three hidden, the others get 0 and 1.
        row->Init({category, {this, &SupportFlyout::onCategoryTicketRequest}, index++});
    }
    // Zero here means that no row was made.
    emptyNote->setActive(index == 0);
}

void SupportFlyout::onCategoryTicketRequest(const QString& tag)
{
    if (const Platform::SupportInterface* const desk = UI::readySupportDesk()) {
        // Clears tags left from an earlier request before this one is opened.
        UI::SupportService::Instance()->ResetTagsToDefault();
        desk->ShowNewTicket(tag);
    }
}

void SupportFlyout::openSubmittedRequests()
{
    if (const Platform::SupportInterface* const desk = UI::readySupportDesk()) {
        UI::SupportService::Instance()->ResetTagsToDefault();
        desk->ShowMyTickets();
    }
}

}  // namespace Dashboard
