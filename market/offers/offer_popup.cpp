#include "market/offers/offer_popup.h"

#include "engine/reactive/operators.h"
#include "market/shared/categories.h"
#include "market/shared/trader.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace UI::New::Offers {

void OfferHeader::Show(const OfferBasePayload& payload, const Engine::CancellationToken& token)
{
    const Models::Offers::Player party = payload.Player.value_or(Models::Offers::Player());
    playerName->setOutsideText(party.Name);
    const auto category = Market::categoryOf(payload.CategoryID);
    venueIconImage->Setup({.CollectionID = payload.CollectionID,
                           .CategoryID = category ? category->NameID : payload.CategoryNameID,
                           .Level = payload.Level.value_or(0),
                           .Valuation = payload.Valuation});
    venueName->setOutsideText(payload.VenueName);
    venueAddress->setOutsideText(payload.Address ? payload.Address->GetShortAddress() : QString());
    playerAvatar->LoadAvatar(party.PrimaryAvatarUrl(), token, party.Level);
}

void OfferHeader::ShowShares(qint64 shares, qint64 value)
{
    venueShares->setText(Amounts::shares(shares, Config::UI::TextColorStyle::Primary));
    offerValue->SetKey(QLatin1String("offer_value_label_key"), filledWith(Amounts::cash(value)));
}

void OfferHeader::ShowTax(float tax)
{
    taxText->setActive(true);
    taxText->SetKey(QLatin1String("sellproperty_taxation_label"), filledWith(Amounts::percent(tax * 100)));
}

void OfferHeader::ShowTerms()
{
    loader->setActive(false);
    terms->setActive(true);
}

void OfferPopup::onCreated()
{
    Popup::onCreated();
    offersService = service<Services::IOffersService>();
    header->closeButton->onClick.add([this] { Close(); });
}

void OfferPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto base = payloadAs<OfferBasePayload>(payload);
    if (!base)
        showFault(QStringLiteral("OfferPopup wrong type of payload"));
    if (!base || !accept(payload))
        return Close();
    header->Show(*base, CTS().token());
    Engine::first(offersService->Rules())
        .subscribe([this](const Models::Offers::PropertyOffers& rules) {
            config = rules;
            header->ShowTerms();
            setUp();
        })
        .untilHidden(this);
}

Engine::Task<> OfferPopup::tellWhenSent(Engine::Task<Services::IOffersService::MakeResponse> answer)
{
    if ((co_await answer).HasNoErrors())
        showToastOfKey(QStringLiteral("offer_sent"));
}

void OfferPopup::closeWith(const Models::Offers::Offer& offer)
{
    using OfferList = Services::IOffersService::OfferList;
    if (offer.ActiveUntil != Engine::DateTime())
        expiry.start(this, offer.ActiveUntil, {.atZero = [this] { onOfferEnded(); }});
    const auto isThis = [id = offer.Id](const Models::Offers::Offer& one) {
        return one.Id == id && one.WaitsFor(service<Services::IPlayerService>()->CurrentPlayerID());
    };
    offersService->Offers()
        .subscribe([this, isThis](const std::optional<OfferList>& offers) {
            if (offers && std::ranges::none_of(*offers, isThis))
                onOfferEnded();
        })
        .untilHidden(this);
}

void OfferPopup::onOfferEnded()
{
    hasOfferEnded = true;
    if (answering)
        return;
    // After an answer that has failed, the player knows why.
    if (!hasAnswered)
        showToastOfKey(QStringLiteral("offer_expired"));
    Close();
}

void OfferPopup::beginAnswer()
{
    answering = true;
    hasAnswered = true;
}

void OfferPopup::endAnswer(bool isDone)
{
    answering = false;
    if (!isDone && hasOfferEnded)
        Close();
}

}  // namespace UI::New::Offers
