/*
 * Builds the challenge tabs from one request and leads back to the screen the player came from.
 * The group fetches the challenges, pairs them with the configured tabs and hands each pair to a
 * QuestsTabContent, which creates its page only when first opened. The screen's onClosed is passed
 * down the same way, so a page's close button and the back button end in the same place.
 */
#include "dashboard/challenges/quests_tabs_screen.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {

void QuestsTabContent::Init(const QuestsTabPayload& given)
{
    Engine::Log::info("Quests challenges init tab content");
    payload = given;
    TabContent::Init(given);
}

void QuestsTabContent::OpenTab()
{
    Engine::Log::info("Quests challenges open tab content");
    // The page is initialised only once, when it is made, and before the base opens it. Later
    // openings reuse it.
    if (!Content()) {
        InitContent();
        if (auto* const page = dynamic_cast<QuestTab*>(Content()))
            page->Init({payload.ChallengesData, payload.OnCloseCallback});
    }
    TabContent::OpenTab();
}

void QuestsTabsGroup::onCreated()
{
    TabsGroup::onCreated();
    setTicking(false);
}

void QuestsTabsGroup::onEnabled()
{
    TabsGroup::onEnabled();
    // The last source was cancelled in onDisabled, so each showing needs a new one.
    CTS = Engine::CancellationSource(this);
    loader->setActive(true);
    tabsHeader->contentParent->setActive(false);  // an empty bar until then
    loadFailed->Hide();
}

void QuestsTabsGroup::onDisabled()
{
    TabsGroup::onDisabled();
    removeTabs();
    CTS.cancel();
}

Engine::Task<> QuestsTabsGroup::buildTabs(Payload payload)
{
    // Taken before the wait: by the time the answer comes, CTS may belong to a later showing, but
    // this token still tells that the old one ended.
    const Engine::CancellationToken token = CTS.token();
    Engine::Log::info("Get quests challenges request");
    using Game::IQuestsChallengesService;
    const auto answer = co_await service<IQuestsChallengesService>()->GetQuestChallenges(token);
    if (token.isCancelled())
        co_return;
    const auto challenges = answer ? answer->Content : std::nullopt;
    // The payload is captured by value, as this coroutine ends before the retry runs.
    if (!challenges)
        co_return loadFailed->ShowAndRepeat([this, payload] { return buildTabs(payload); });
    loadFailed->Hide();
    loader->setActive(false);
    tabsHeader->contentParent->setActive(true);
    qsizetype index = 0;
    for (const auto& config : payload.Configs) {
        // Paired by position: with three configs and two challenges, the third tab gets none and
        // shows its empty page.
        const auto challenge = index < challenges->size() ? std::optional(challenges->at(index)) : std::nullopt;
        if (auto* const holder = addTab<QuestsTabContent>(config))
            holder->Init({{config.Content, payload.Width}, challenge, OnClosedCallback});
        // Counts even when no tab was added, so the later ones keep their own challenge.
        ++index;
    }
    selectDefaultTab();
}

int QuestsTabsScreen::Identifier() const { return Game::ScreenIdentifier::QuestsTabsScreen; }

void QuestsTabsScreen::onCreated()
{
    ScreenCanvas::onCreated();
    // Has to be set before the tabs are built, since each gets a copy.
    tabsGroup->OnClosedCallback = [this] { onClosed(); };
    backButton->onClick.add({this, &QuestsTabsScreen::onClosed});
}

void QuestsTabsScreen::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // Without such a payload the earlier way back stays, which is the map at first.
    if (const auto given = Game::payloadAs<Payload>(payload))
        wayBack = *given;
}

void QuestsTabsScreen::onClosed()
{
    UI::ScreensController::Instance()->OpenScreen(wayBack.SourceScreen, wayBack.BackScreenPayload);
}

}  // namespace Dashboard
