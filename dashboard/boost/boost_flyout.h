#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/slider.h"
#include "game/account/player_summary.h"
#include "game/changes.h"
#include "game/rewards/rewards_service.h"
#include "ui/buttons/ad_button.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"
#include "ui/navigation/flyout/flyout.h"

namespace Dashboard {

// Raises the rent for some hours by an advert, or for some days by coins. While a boost runs, the choice is locked.
class BoostFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Slider, slider)
    LAYOUT_PART(Engine::Button, plusSlider)
    LAYOUT_PART(Engine::Button, minusSlider)
    LAYOUT_PART(Engine::Button, boostButton)
    LAYOUT_PART(UI::TranslatableText, boostPrice)
    LAYOUT_PART(UI::AdButton, adForBoost)
    // One for each level: first the advert's, then those of the days.
    Q_PROPERTY(QQmlListProperty<UI::TranslatableText> durationTexts READ durationsProperty FINAL)

public:
    static constexpr QLatin1String BOOST_AD_KEY{"watch_videos_button"};
    static constexpr QLatin1String BOOST_DAY_TAG_KEY{"boost_day_tag"};
    static constexpr QLatin1String BOOST_HOUR_TAG_KEY{"time_abbreviation_h"};

    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void onCreated() override;

private:
    void setBoost(const Game::PlayerSummary& summary);
    Engine::Task<bool> checkForEndBoost(bool showError);

    void showChoice();
    void showPrice();
    void highlightText(int level);
    void showVideo(const Game::FreeBoost& free);

    Engine::Task<> onBoosted();

    QQmlListProperty<UI::TranslatableText> durationsProperty() { return {this, &durationTexts}; }
    QList<UI::TranslatableText*> durationTexts;

    Engine::Property<qint32> duration{0};  // days; 0 is the boost for an advert
    std::optional<qint32> playerLevel;
    std::optional<Game::PlayerBalance> money;
    UI::Countdown boostEnd;
    UI::Countdown adsReset;
    UI::ViewMirror<Game::FreeBoost> freeBoost{[] { return service<Game::IRewardsService>()->GetFreeBoost({}); },
                                              Game::Holds::Videos};
    bool isRunning = false;  // a boost
};

}  // namespace Dashboard
