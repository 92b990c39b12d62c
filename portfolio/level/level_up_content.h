#pragma once
#include "engine/ui/input/button.h"
#include "game/changes.h"
#include "game/portfolio/property_level_payload.h"
#include "game/property/property_level_service.h"
#include "ui/countdown/countdown.h"
#include "ui/loading/view_mirror.h"
#include "ui/locale/translatable_text.h"

namespace Portfolio {

// An amount of cash at this level and at the next.
class LevelUpEstimationsContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, currentLevelText)
    LAYOUT_PART(UI::TranslatableText, nextLevelText)
    LAYOUT_PART(Engine::Behaviour, estimatedParent)
    LAYOUT_PART(Engine::Behaviour, indicator)
    LAYOUT_PART(UI::ExtendedText, currentValueText)
    LAYOUT_PART(UI::ExtendedText, estimatedValueText)

public:
    static constexpr QLatin1String CURRENT_LEVEL_LABEL_KEY{"text_current_level"};
    static constexpr QLatin1String NEXT_LEVEL_LABEL_KEY{"text_next_level"};

    using Behaviour::Behaviour;
    void SetupTexts(std::optional<qint64> currentLevel, std::optional<qint64> nextLevel,
                    std::optional<qint64> currentValue, std::optional<qint64> estimatedValue);
};

// What the next level of a property brings and costs, and the button that starts its construction. Its layout is
// LevelUpSection.
class LevelUpContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, currentLevel)
    LAYOUT_PART(UI::ExtendedText, costInCash)
    LAYOUT_PART(UI::ExtendedText, durationText)
    LAYOUT_PART(Engine::Behaviour, terms)                                             // holds price and time
    LAYOUT_PART(Portfolio::LevelUpEstimationsContent, propertyValueEstimatonContent)  // sic
    LAYOUT_PART(Portfolio::LevelUpEstimationsContent, profitEstimationContent)
    LAYOUT_PART(UI::TranslatableText, blockedInfoText)
    LAYOUT_PART(UI::TranslatableText, constructionText)
    LAYOUT_PART(Engine::Button, levelUp)

public:
    using Payload = Game::PropertyLevelUpPayload;

    static constexpr QLatin1String NO_NEXT_LEVEL_KEY{"property_level_up_no_next_level"};
    static constexpr QLatin1String LEVEL_UP_REQUIREMENTS_SHARES_KEY{"property_level_up_not_enough_shares"};
    static constexpr qint64 LEVEL_REQUIREMENT_SHARES = 500;

    using Behaviour::Behaviour;
    void Initialize(const std::optional<Payload>& payload, qint64 ownedSharesAmount);
    // The key of the reason why the property cannot be built up; empty when it can.
    static QString BlockedReason(const Payload& payload);

    // The construction has begun.
    Engine::Event<> OnLevelUpFinished;
    // The property has another level than the one that is offered here, and its next one another price.
    Engine::Event<> OnOfferOver;

private:
    void showOffer();
    void showConstruction(const Engine::DateTime& end);
    void bindPrice(qint64 cash, qint64 coins);
    Engine::Task<> startLevelUp();
    void show(const Game::PropertyLevelInfo& level);
    void logLevelUp(const Payload& payload) const;

    Payload m_payload;
    qint64 m_ownedShares = 0;
    std::optional<qint64> m_pricedLevel;  // whose next one the price is for
    // Another phone of the player may build it up meanwhile, and the order would be charged at the next level's price.
    UI::ViewMirror<Game::PropertyLevelInfo> m_level{
        [this] { return service<Game::IPropertyLevelService>()->GetPropertyLevel(m_payload.VenueID, {}); },
        Game::Holds::Shares};
    Engine::Slot m_followed;
    Engine::Slot m_price;
    UI::Countdown m_construction;
};

}  // namespace Portfolio
