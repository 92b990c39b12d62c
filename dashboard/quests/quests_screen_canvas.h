#pragma once
#include "dashboard/quests/quest_item.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/slider.h"
#include "game/account/beginner_quest.h"
#include "game/dashboard/quests_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Dashboard {

// The seven tasks of a beginner, how far they have come, and the prize for all of them.
class QuestsScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, prizeLabel)
    LAYOUT_PART(UI::ExtendedText, cashPrizeText)
    LAYOUT_PART(UI::ExtendedText, coinPrizeText)
    LAYOUT_PART(Engine::Button, exitButton)
    LAYOUT_PART(Engine::Slider, progressSlider)
    LAYOUT_PART(UI::ExtendedText, sliderText)
    LAYOUT_PART(Engine::Behaviour, contentParent)
    LAYOUT_TEMPLATE(questItemPrefab)
    // One of the four shows.
    LAYOUT_PART(Engine::Behaviour, body)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Behaviour, emptyPage)
    LAYOUT_PART(UI::LoadFailure, loadFailed)

public:
    using Payload = Game::QuestsScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& given) override;

private:
    Engine::Task<> open();
    Engine::Task<> load();
    void setUI(const Game::BeginnerTask& task);
    // Offers the prize once all is done, and tells analytics what is seen.
    void announce();
    void showTasks(const Game::TaskCounts& state);
    void logScreenOpened(const Game::Beginner& beginner) const;
    void goBack() override { exitScreen(); }
    void exitScreen();
    void showOnly(const Engine::Behaviour* part);

    Payload payload{Game::ScreenIdentifier::DashboardScreen};
    std::vector<QuestItem*> spawnedQuests;
    std::optional<Game::BeginnerTask> shown;
    bool isFresh = false;  // what is known shows at once; the answer of this visit has come, too
};

}  // namespace Dashboard
