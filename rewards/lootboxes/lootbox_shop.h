/*
 * Connects a case to the store: finds the shop service, puts a price on the purchase button and
 * writes how many chests the buyer gets. The store may learn of a product late, so offerForSale
 * can call itself again once the product is there.
 */
#pragma once

#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/bank/iap_lootboxes_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/rewards/lootbox.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/countdown/countdown.h"
#include "ui/locale/filled_with.h"
#include "ui/locale/translatable_text.h"

namespace Rewards {

// Nothing in a game without a shop.
inline Game::IAPLootboxesService* lootboxShop()
{
    return Game::InAppPurchaseListener::GetService<Game::IAPLootboxesService>();
}

// Gives the button the price of a case, once the store has told it. False while it has none.
inline bool offerForSale(UI::ProductPurchaseButton* button, const Game::Lootboxes::LootboxBundle& lootbox,
                         Engine::Action<> purchase)
{
    const auto* const shop = lootboxShop();
    const auto product = shop ? shop->GetProductDataByID(lootbox.Sku) : std::nullopt;
    // The action is moved only in this branch. The waiting branch copies button, lootbox and
    // purchase into its lambdas, since they run after this call has returned. It checks at each
    // tick, stops at the first success, and is tied to the button's lifetime.
    if (product)
        button->Init(*product, std::move(purchase), shop->OnPendingPurchase());
    else if (shop)
        Engine::first(Engine::filter(Engine::interval(1),
                                     [=](qint64) { return shop->GetProductDataByID(lootbox.Sku).has_value(); }))
            .subscribe([=](qint64) { offerForSale(button, lootbox, purchase); })
            .until(button);
    // Before the listener is initialized a product is expected to be unknown, so that isn't logged
    // as an error.
    if (!product && Game::InAppPurchaseListener::IsInitialized())
        Engine::Log::error("The shop has no product {0}", lootbox.Sku);
    return product.has_value();
}

// "× 5", or "5 + 1 free" while a promotion adds chests.
inline void showChestsAmount(UI::TranslatableText* label, const Game::Lootboxes::LootboxBundle& lootbox)
{
    const auto& promotion = lootbox.PromotedInfo;
    // The promotion's end is checked at the time of this call, so a label already set doesn't
    // change when the promotion runs out.
    const qint32 extra = promotion && !UI::Countdown::IsOver(promotion->End) ? promotion->ExtraAmount : 0;
    label->SetKey(extra > 0 ? QStringLiteral("lootbox_reawrds_count") : QStringLiteral("times_abbrevation_amount"),
                  UI::filledWith(lootbox.Amount, extra));
}

}  // namespace Rewards
