/*
 * Fills one spawned offer layout: rewards first, then pictures, the buy button and the countdown.
 */
#include "bank/personal/offer_item.h"

#include "bank/catalogue/offer_products.h"
#include "ui/buttons/price_binding.h"

namespace Bank {

bool OfferItem::Initialize(const Offer& offer, const Platform::Product& product)
{
    // Rewards come first because they alone can fail, and then neither button nor timer has been
    // set up.
    if (!SetupRewards(offer))
        return false;
    SetupImages(offer);

    auto* const shop = Game::InAppPurchaseListener::GetService<IAPPersonalizedOffersService>();
    // The callback holds its own copy of the offer, so it may outlive the caller's reference.
    buyButton->Init(
        product, [shop, offer] { shop->Purchase(offer); }, shop->OnPendingPurchase());
    UI::buyByCard(card, buyButton->button);

    const auto warnOfTheEnd = [this](Engine::TimeSpan left) {
        if (left.totalSeconds() < 60)
            timerText->SetNamedStyle(UI::TextStyle::NumberNegative);
    };
    timer.Start(this, offer.EndDate, {.label = timerText, .onTick = warnOfTheEnd, .atZero = [this] { OnExpired(); }});
    return true;
}

}  // namespace Bank
