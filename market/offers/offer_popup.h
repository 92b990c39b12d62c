#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/market/offer_payload.h"
#include "game/market/offers_service.h"
#include "ui/avatars/player_avatar.h"
#include "ui/countdown/countdown.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Market {

// What all offer popups show: the other party, the venue, and the shares concerned. Its layout is OfferFrame.
class OfferHeader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, playerName)
    LAYOUT_PART(UI::VenueIcon, venueIconImage)
    LAYOUT_PART(UI::ExtendedText, venueName)
    LAYOUT_PART(UI::ExtendedText, venueAddress)
    LAYOUT_PART(UI::TranslatableText, offerValue)
    LAYOUT_PART(UI::ExtendedText, venueShares)
    LAYOUT_PART(UI::TranslatableText, taxText)
    LAYOUT_PART(Engine::Behaviour, levelWarning)
    LAYOUT_PART(Engine::Behaviour, loader)  // in place of the terms, until the rules of offers are known
    LAYOUT_PART(Engine::Behaviour, terms)

public:
    using Behaviour::Behaviour;

    void Show(const Game::OfferBasePayload& payload, const Engine::CancellationToken& token);
    void ShowShares(qint64 shares, qint64 value);
    // Which the seller pays from the price.
    void ShowTax(float tax);
    // For the seller, when a level that is being built would go with these shares.
    void WarnOfLostLevel(const QString& venueID, qint64 shares);
    void ShowTerms();
};

// Base of the popups that make, answer and counter an offer. Where the player names a price, the terms show when
// the rules of offers are known.
class OfferPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the offer popups")
    LAYOUT_PART(Market::OfferHeader, header)

public:
    using Popup::Popup;

    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) final;

protected:
    static constexpr QLatin1String MAKE_OFFER_ACTION_KEY{"make_offer_action_info"};

    // False for a payload that the popup cannot work with; it closes then.
    virtual bool accept(const Game::PayloadPtr& payload) = 0;
    // What needs no rules. An offer that was received can be answered without them.
    virtual void showOffer() {}
    // `config` is there now.
    virtual void setUp() = 0;
    void onCreated() override;

    // Says so when an offer has gone out, also to a player who has closed the popup before the answer came.
    static Engine::Task<> tellWhenSent(Engine::Task<Game::IOffersService::MakeResponse> answer);

    // For a popup that answers an offer: it closes when the offer's time is over, and when the backend no longer has
    // it.
    void closeWith(const Game::Offers::Offer& offer);
    // An answer that is on its way decides by itself; when it has failed, the popup closes with an offer that has
    // ended.
    void beginAnswer();
    void endAnswer(bool isDone);
    bool isAnswering() const { return answering; }

    Game::IOffersService* offersService = nullptr;
    Game::Offers::PropertyOffers config;

private:
    void onOfferEnded();

    UI::Countdown expiry;
    bool answering = false;
    bool hasAnswered = false;
    bool hasOfferEnded = false;
};

}  // namespace Market
