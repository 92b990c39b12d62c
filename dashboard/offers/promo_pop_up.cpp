/*
 * Fills the promotion popup from its payload, waits for the store product behind the offer, and
 * closes once that bundle is bought. A payload without an offer closes the popup before any
 * service is asked. Otherwise the offer is copied first, since the price lookup, the purchase and
 * the bought check all read that copy.
 */
#include "dashboard/offers/promo_pop_up.h"

#include "core/session/game_session.h"
#include "dashboard/offers/price_poll.h"
#include "engine/text/logging.h"
#include "game/bank/iap_promo_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/promo_service.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"

namespace Dashboard {
namespace {

Game::IAPPromoService* promoShop() { return Game::InAppPurchaseListener::GetService<Game::IAPPromoService>(); }

// What the price buys.
QString rewardsOf(const Game::PromoOffer& offer)
{
    // Parts that are zero or empty are left out: cash and a skill alone give two parts joined by
    // one plus, and an offer with none of the three gives an empty text.
    QStringList amounts;
    if (offer.RewardCoins > 0)
        amounts += UI::StringUtils::IconCoins + UI::Amounts::grouped(offer.RewardCoins);
    if (offer.RewardCash > 0)
        amounts += UI::Amounts::cash(offer.RewardCash);
    if (!offer.RewardSkills.isEmpty())
        amounts += UI::skillName(offer.RewardSkills);
    return amounts.join(QLatin1String(" + "));
}

}  // namespace

int PromoPopUp::Identifier() const { return Game::PopupIdentifier::PromoOfferPopUp; }

void PromoPopUp::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add([this] { Close(); });
}

void PromoPopUp::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<Payload>(payload);
    if (!given || !given->PromoOffer) {
        Engine::Log::error("Failed to instantiate a PromoPopUp due to data is null");
        Close();
        return;
    }
    offer = *given->PromoOffer;
    service<Game::IPromoService>()->MarkOfferAsSeen(offer);
    rewardsText->setText(rewardsOf(offer));
    promoOfferImage->Load(offer.PromoBitmapUrl, CTS().token());
    // The product may be found within this call or on a later tick, so the button is set up in the
    // callback. Both lambdas read the member offer, which has to be filled by now.
    whenPriced(
        this, timerDisposable, "Failed to display Promo offer data due to product is null",
        [this] { return promoShop()->GetProductForOffer(offer); },
        [this](const auto& product) {
            buyButton->Init(
                product, [this] { promoShop()->Purchase(offer); }, promoShop()->OnPendingPurchase());
        });
    promoShop()->OnPurchased.add({this, &PromoPopUp::onPurchased});
}

// Also when it arrives late: nobody should buy it twice.
void PromoPopUp::onPurchased(const Game::BoughtBundle& bought)
{
    // The event names a bundle by its ID, and one that isn't this offer leaves the popup open.
    if (bought.ID == offer.ID)
        Close();
}

void PromoPopUp::onPopupClosed()
{
    Popup::onPopupClosed();
    service<Game::IPromoService>()->ReloadCurrentOffer();
}

}  // namespace Dashboard
