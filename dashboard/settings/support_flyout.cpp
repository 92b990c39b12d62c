#include "dashboard/settings/support_flyout.h"

#include "core/config/remote/remote_config_key.h"
#include "dashboard/settings/support_ticket_element.h"
#include "engine/json/json.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/remote/remote_config_handler.h"
#include "platform/remote/remote_json.h"
#include "ui/phone/support/support_desk.h"

namespace UI::Flyout {
namespace {

QList<Models::Support::SupportCategories> visibleCategories()
{
    const QString key = Config::RemoteConfigKey::SUPPORT_CATEGORIES();
    const QString complaint = QStringLiteral("Failed to deserialize the RemoteConfig %1 value. Error: ").arg(key);
    auto categories = readRemoteJson<QList<Models::Support::SupportCategories>>(key, complaint)
                          .value_or(QList<Models::Support::SupportCategories>());
    categories.removeIf([](const auto& category) { return !category.VisibleStatus; });
    return categories;
}

}  // namespace

int SupportFlyout::Identifier() const { return UI::FlyoutIdentifier::SupportFlyout; }

void SupportFlyout::onCreated()
{
    Flyout::onCreated();
    historyButton->onClick.add({this, &SupportFlyout::OpenSumbittedRequests});
}

void SupportFlyout::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    if (!readySupportDesk()) {
        Close(true);
        return;
    }
    int index = 0;
    for (const Models::Support::SupportCategories& category : visibleCategories()) {
        auto* const row =
            Engine::Scene::instance().copy<Screens::Settings::SupportTicketElement>(ticketTemplate, ticketsParent);
        row->Init({category, {this, &SupportFlyout::OnCategoryTicketRequest}, index++});
    }
    emptyNote->setActive(index == 0);
}

void SupportFlyout::OnCategoryTicketRequest(const QString& tag)
{
    if (const SupportInterface* const desk = readySupportDesk()) {
        SupportService::Instance()->ResetTagsToDefault();
        desk->ShowNewTicket(tag);
    }
}

void SupportFlyout::OpenSumbittedRequests()
{
    if (const SupportInterface* const desk = readySupportDesk()) {
        SupportService::Instance()->ResetTagsToDefault();
        desk->ShowMyTickets();
    }
}

}  // namespace UI::Flyout
