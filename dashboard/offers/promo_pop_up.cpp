#include "dashboard/offers/promo_pop_up.h"

#include "core/session/game_session.h"
#include "dashboard/offers/price_poll.h"
#include "game/bank/iap_promo_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/promo_service.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"

namespace UI::Popups {
namespace {

Services::InAppPurchase::IAPPromoService* promoShop()
{
    return Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPPromoService>();
}

// What the price buys.
QString rewardsOf(const Models::SpecialOffers::PromoOffer& offer)
{
    QStringList amounts;
    if (offer.RewardCoins > 0)
        amounts += Signs::IconCoins + Amounts::grouped(offer.RewardCoins);
    if (offer.RewardCash > 0)
        amounts += Amounts::cash(offer.RewardCash);
    if (!offer.RewardSkills.isEmpty())
        amounts += skillName(offer.RewardSkills);
    return amounts.join(QLatin1String(" + "));
}

}  // namespace

int PromoPopUp::Identifier() const { return UI::PopupIdentifier::PromoOfferPopUp; }

void PromoPopUp::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add([this] { Close(); });
}

void PromoPopUp::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = payloadAs<Payload>(payload);
    if (!given || !given->PromoOffer) {
        qCritical("Failed to instantiate a PromoPopUp due to data is null");
        Close();
        return;
    }
    offer = *given->PromoOffer;
    service<Services::IPromoService>()->MarkOfferAsSeen(offer);
    rewardsText->setText(rewardsOf(offer));
    promoOfferImage->Load(offer.PromoBitmapUrl, CTS().token());
    whenPriced(
        this, timerDisposable, "Failed to display Promo offer data due to product is null",
        [this] { return promoShop()->GetProductForOffer(offer); },
        [this](const auto& product) {
            buyButton->Init(
                product, [this] { promoShop()->Purchase(offer); }, promoShop()->OnPendingPurchase());
        });
    promoShop()->OnPurchased.add({this, &PromoPopUp::OnPurchased});
}

// Also when it arrives late: nobody should buy it twice.
void PromoPopUp::OnPurchased(const Models::Bank::BoughtBundle& bought)
{
    if (bought.ID == offer.ID)
        Close();
}

void PromoPopUp::OnPopupClosed()
{
    Popup::OnPopupClosed();
    service<Services::IPromoService>()->ReloadCurrentOffer();
}

}  // namespace UI::Popups
