#include "bank/personal/offer_item.h"

#include "bank/catalogue/offer_products.h"

namespace UI::Screens::Bank {

void OfferItem::Initialize(const Models::PersonalizedOffers::Offer& offer, const Product& product)
{
    SetupRewards(offer);
    SetupImages(offer);

    auto* const shop =
        Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPPersonalizedOffersService>();
    buyButton->Init(
        product, [shop, offer] { shop->Purchase(offer); }, shop->OnPendingPurchase());
    card->onClick.add({buyButton, &ProductPurchaseButton::Press});

    const auto warnOfTheEnd = [this](Engine::TimeSpan left) {
        if (left.totalSeconds() < 60)
            timerText->setNamedStyle(Styles::TextStyle::NumberNegative);
    };
    timer.start(this, offer.EndDate, {.label = timerText, .onTick = warnOfTheEnd, .atZero = [this] { OnExpired(); }});
}

}  // namespace UI::Screens::Bank
