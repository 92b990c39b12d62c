/*
 * Holds what the offer popups share: the header, and the course of a popup from its payload to its
 * end. OnInstantiated checks the payload, fills the header, lets the popup show what needs no
 * rules, and calls setUp when the rules arrive. A popup that answers an offer also calls closeWith
 * and puts beginAnswer and endAnswer around its backend call. Three flags then decide whether an
 * offer that ends closes the popup at once or after the answer.
 */
#include "market/offers/offer_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/property/own_portfolio.h"
#include "game/property/portfolio_service.h"
#include "market/shared/categories.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace Market {

void OfferHeader::Show(const Game::OfferBasePayload& payload, const Engine::CancellationToken& token)
{
    const Game::Offers::Player party = payload.Player.value_or(Game::Offers::Player());
    playerName->SetOutsideText(party.Name);
    // The category found by its ID decides the icon; the name in the payload serves only when none
    // is found.
    const auto category = categoryOf(payload.CategoryID);
    venueIconImage->Setup({.CollectionID = payload.CollectionID,
                           .CategoryNameID = category ? category->NameID : payload.CategoryNameID,
                           .Level = payload.Level.value_or(0),
                           .Valuation = payload.Valuation});
    venueName->SetOutsideText(payload.VenueName);
    venueAddress->SetOutsideText(payload.Address ? payload.Address->GetShortAddress() : QString());
    playerAvatar->LoadAvatar(party.PrimaryAvatarUrl(), token, party.Level);
}

void OfferHeader::ShowShares(qint64 shares, qint64 value)
{
    venueShares->setText(UI::Amounts::shares(shares, Core::TextColorStyle::Primary));
    offerValue->SetKey(QLatin1String("offer_value_label_key"), UI::filledWith(UI::Amounts::cash(value)));
}

void OfferHeader::ShowTax(float tax)
{
    taxText->setActive(true);
    // The tax is a fraction: 0.05 becomes 5 before it is formatted as a percentage.
    taxText->SetKey(QLatin1String("sellproperty_taxation_label"), UI::filledWith(UI::Amounts::percent(tax * 100)));
}

void OfferHeader::WarnOfLostLevel(const QString& venueID, qint64 shares)
{
    // Judged anew whenever the portfolio changes, so the warning can come and go while the popup
    // is open.
    service<Game::IPortfolioService>()
        ->PortfolioModel()
        .subscribe([=, this](const auto&) { levelWarning->setActive(Game::losesLevel(venueID, shares)); })
        .untilHidden(this);
}

void OfferHeader::ShowTerms()
{
    loader->setActive(false);
    terms->setActive(true);
}

void OfferPopup::onCreated()
{
    Popup::onCreated();
    offersService = service<Game::IOffersService>();
    header->closeButton->onClick.add([this] { Close(); });
}

void OfferPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto base = Game::payloadAs<Game::OfferBasePayload>(payload);
    if (!base)
        UI::showFault(QStringLiteral("OfferPopup wrong type of payload"));
    if (!base || !accept(payload))
        return Close();
    header->Show(*base, CTS().token());
    showOffer();
    // Only the first rules count, so setUp runs once and later rules do not reset a price that the
    // player is typing.
    Engine::first(offersService->Rules())
        .subscribe([this](const Game::Offers::PropertyOffers& rules) {
            config = rules;
            header->ShowTerms();
            setUp();
        })
        .untilHidden(this);
}

// Static and without any state of the popup, so it can finish after the popup has closed.
Engine::Task<> OfferPopup::tellWhenSent(Engine::Task<Game::IOffersService::MakeResponse> answer)
{
    if ((co_await answer).HasNoErrors())
        UI::showToastOfKey(QStringLiteral("offer_sent"));
}

void OfferPopup::closeWith(const Game::Offers::Offer& offer)
{
    using OfferList = Game::IOffersService::OfferList;
    // An offer with a default ActiveUntil gets no countdown; only the list below can end it then.
    if (offer.ActiveUntil != Engine::DateTime())
        expiry.Start(this, offer.ActiveUntil, {.atZero = [this] { onOfferEnded(); }});
    // An offer that is still listed but no longer waits for this player counts as ended too.
    const auto isThis = [id = offer.Id](const Game::Offers::Offer& one) {
        return one.Id == id && one.WaitsFor(service<Game::IPlayerService>()->CurrentPlayerID());
    };
    offersService->Offers()
        .subscribe([this, isThis](const std::optional<OfferList>& offers) {
            // A list that is not there yet says nothing about the offer. An empty one does:
            // none_of is true for it, and the offer has ended.
            if (offers && std::ranges::none_of(*offers, isThis))
                onOfferEnded();
        })
        .untilHidden(this);
}

void OfferPopup::onOfferEnded()
{
    // Noted even while an answer is on its way, so that endAnswer can close the popup if that
    // answer fails.
    hasOfferEnded = true;
    if (answering)
        return;
    // After an answer that has failed, the player knows why.
    if (!hasAnswered)
        UI::showToastOfKey(QStringLiteral("offer_expired"));
    Close();
}

void OfferPopup::beginAnswer()
{
    answering = true;
    // Stays set after endAnswer, so that an offer that ends after a failed answer closes the popup
    // without the expiry message.
    hasAnswered = true;
}

void OfferPopup::endAnswer(bool isDone)
{
    answering = false;
    if (!isDone && hasOfferEnded)
        Close();
}

}  // namespace Market
