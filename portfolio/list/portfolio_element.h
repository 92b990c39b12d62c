/*
 * Declares the rows of the portfolio lists: a base with the shared texts, icons and background,
 * and two rows derived from it. One switches between income and progress, the other leads to an
 * offer. Both keep their payload as a member, because clicks and subscriptions, and in the first
 * also timers, need it after SetData has returned.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/account/player_profile.h"
#include "game/market/offer_locks.h"
#include "portfolio/progress/in_progress_content.h"
#include "ui/buttons/busy_button.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/icons/venue_icon.h"

namespace Portfolio {

// What the rows of both portfolio lists show. Rows are reused: each SetData replaces all of it.
class PortfolioElement : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the portfolio's rows")
    LAYOUT_PART(UI::VenueIcon, markerIcon)
    LAYOUT_PART(UI::PremiumVenueIcon, premiumVenueIcon)
    LAYOUT_PART(UI::ExtendedText, propertyName)
    LAYOUT_PART(UI::ExtendedText, cityCountryText)
    LAYOUT_PART(UI::ExtendedText, valuesOfShares)
    LAYOUT_PART(UI::ExtendedText, shares)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, background)

public:
    using Behaviour::Behaviour;

protected:
    void showTexts(const Game::PropertyViewModel& property);
    void showIcon(const Game::PropertyViewModel& property, Game::VenueIconPayload::Decoration decoration);
    void showBackground(const QString& sprite);
    static QString plainBackground(int index);
};

// A property of the player. A tap opens its card, unless paperwork or a construction runs.
class PortfolioElementWithEstimation : public Portfolio::PortfolioElement {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::ExtendedText, sharesLeftToBuy)
    LAYOUT_PART(UI::TranslatableText, profit)
    LAYOUT_PART(Engine::Behaviour, incomeContent)
    LAYOUT_PART(Portfolio::InProgressContent, inProgressContent)
    LAYOUT_PART(Engine::Behaviour, majorShareholder)
    LAYOUT_PART(Engine::Behaviour, topShareholder)

public:
    // None is the idle state, the only one in which the row shows income and its button reacts.
    enum class State { Paperwork = 0, LevelUp = 1, None = 2 };
    struct Payload {
        int Index = 0;
        Engine::CancellationToken Token;  // the list's
        // SetData dereferences this, so a payload must carry a property. It is null only before
        // the first SetData, which openCard checks.
        Game::PropertyPtr ViewModel;
    };

    using PortfolioElement::PortfolioElement;
    void SetData(const Payload& payload);
    // Depends on the property alone, so the state can be worked out again when a timer ends.
    static State StateOf(const Game::PropertyViewModel& property);

protected:
    void onCreated() override;

private:
    void showState(State state);
    void showOwnIcon();
    void paperworkTimerFinished();
    void openCard();

    Payload m_payload;
    // The subscription to the trend. SetData assigns it anew for each property the row shows.
    Engine::Slot m_trend;
};

// A property of another player, for whose shares an offer can be made.
class PortfolioElementWithoutEstimation : public Portfolio::PortfolioElement {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, auctionButton)

public:
    static constexpr QLatin1String LEVEL_TIP_KEY{"level_offer_locked_label"};
    static constexpr QSizeF TIP_SIZE{600, 110};
    // The horizontal part is minus half the width of the tip, 600 / 2 = 300, and the vertical part
    // equals its height, 110. A change of TIP_SIZE calls for a look at this too.
    static constexpr QPointF TIP_OFFSET{-300, 110};

    struct Payload {
        Game::Profile::PlayerProfile Player;
        Game::PropertyPtr ViewModel;
        int Index = 0;
    };

    using PortfolioElement::PortfolioElement;
    void SetData(const Payload& payload);

protected:
    void onCreated() override;

private:
    void showLocks(const Game::Offers::OfferLocks& locks);
    void makeOffer();

    Payload m_payload;
    // Empty from SetData until showLocks gets the first answer. makeOffer relies on a value being
    // here.
    std::optional<Game::Offers::OfferLocks> m_locks;
    Engine::Slot m_followedLocks;
    // Present only while the locks are unknown, and keeps auctionButton busy for that time.
    std::optional<UI::BusyButton> m_untilLocks;
};

}  // namespace Portfolio
