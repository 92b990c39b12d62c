#include "dashboard/home/anouncements_content.h"

#include "core/session/conversion.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "game/account/announcement_service.h"

namespace Dashboard {
namespace {

using Core::SettingsKey;

QStringList CompletedAnnoucenemnts() { return SettingsKey::ANNOUNCEMENTS_KEY.GetValue(QStringList()); }

}  // namespace

void AnouncementsContent::onCreated()
{
    Behaviour::onCreated();
    closeButton->onClick.add({this, &AnouncementsContent::closeNewest});
    showNewest();
    service<Game::IAnnouncementService>()
        ->AnnouncementModel()
        .subscribe([this](const auto& announcements) { Spawn(announcements); })
        .until(this);
}

void AnouncementsContent::Spawn(QList<Game::Announcement> announcements)
{
    const QStringList closed = CompletedAnnoucenemnts();
    announcements.removeIf([&](const auto& announcement) { return closed.contains(announcement.ID); });
    std::stable_sort(announcements.begin(), announcements.end(), [](const auto& a, const auto& b) {
        return Core::Conversion::instant(a.Published) < Core::Conversion::instant(b.Published);
    });
    open = std::move(announcements);
    showNewest();
}

void AnouncementsContent::showNewest()
{
    if (!open.isEmpty()) {
        title->SetKey(open.last().Title);
        infoText->SetKey(open.last().Content);
        closeButton->setTerms(open.last().ID);  // it closes for good
    }
    setActive(!open.isEmpty());
}

void AnouncementsContent::closeNewest()
{
    SettingsKey::ANNOUNCEMENTS_KEY.SetValue(CompletedAnnoucenemnts() << open.takeLast().ID);
    showNewest();
    service<Game::IAnnouncementService>()->GetAnnouncements({});
}

}  // namespace Dashboard
