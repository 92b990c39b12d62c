/*
 * Shows one announcement at a time, the newest that has a text and was not closed before. Each
 * list from the service goes through Spawn, which drops the closed ones, and then showNewest sorts
 * the rest and shows the last. Closing saves the id in the settings, moves on to the next one and
 * asks the service for a fresh list.
 */
#include "dashboard/home/anouncements_content.h"

#include "core/session/conversion.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "game/account/announcement_service.h"
#include "ui/locale/localization_manager.h"

namespace Dashboard {
namespace {

using Core::SettingsKey;

QStringList CompletedAnnoucenemnts() { return SettingsKey::ANNOUNCEMENTS_KEY.GetValue(QStringList()); }

bool hasWords(const Game::Announcement& announcement)
{
    const UI::TranslationsModel& texts = UI::LocalizationManager::Translations();
    // One known text, title or content, is enough.
    return texts.Has(announcement.Title) || texts.Has(announcement.Content);
}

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
    UI::LocalizationManager::OnLocalizationUpdated().add({this, &AnouncementsContent::showNewest});
}

void AnouncementsContent::onDestroyed()
{
    // The localization event outlives this object, so the handler must not stay behind.
    UI::LocalizationManager::OnLocalizationUpdated().remove({this, &AnouncementsContent::showNewest});
    Behaviour::onDestroyed();
}

void AnouncementsContent::Spawn(QList<Game::Announcement> announcements)
{
    const QStringList closed = CompletedAnnoucenemnts();
    announcements.removeIf([&](const auto& announcement) { return closed.contains(announcement.ID); });
    open = std::move(announcements);
    showNewest();
}

void AnouncementsContent::showNewest()
{
    // False sorts before true, so those without words come first. A worded one from Monday ends up
    // behind a wordless one from Tuesday, and is shown.
    std::ranges::stable_sort(open, {}, [](const Game::Announcement& announcement) {
        return std::pair(hasWords(announcement), Core::Conversion::instant(announcement.Published));
    });
    const bool isAny = !open.isEmpty() && hasWords(open.last());
    if (isAny) {
        title->SetKey(open.last().Title);
        infoText->SetKey(open.last().Content);
        closeButton->setTerms(open.last().ID);  // it closes for good
    }
    setActive(isAny);
}

void AnouncementsContent::closeNewest()
{
    // Needs a non-empty list, and the order from showNewest, so that the last is the one on
    // screen.
    SettingsKey::ANNOUNCEMENTS_KEY.SetValue(CompletedAnnoucenemnts() << open.takeLast().ID);
    showNewest();
    service<Game::IAnnouncementService>()->GetAnnouncements({});
}

}  // namespace Dashboard
