/*
 * Fills the page of one case from its tab payload and connects its buttons. What is seen is set
 * once at the start, while the arrows are connected when the page opens and disconnected when it
 * closes, so a page out of view does not answer them.
 */
#include "property/premium/lootbox_section_content.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "rewards/lootboxes/promotion/promo_lootbox_tab_content.h"
#include "ui/text/amounts.h"

namespace Property {

void LootboxSectionContent::onStarted()
{
    RuntimeTabContent::onStarted();
    const auto page = payload<Rewards::PromoLootboxTabPayload>();
    Rewards::showChestsAmount(chestAmount, page->LootboxBundle);
    // Without an estimate the text is emptied, so that nothing from the layout is left standing.
    estimatedDailyProfit->setText(
        page->EstimatedDailyProfit ? UI::Amounts::shortCash(page->EstimatedDailyProfit->ProfitPerShare) : QString());
    // The amount of one share is appended to the translated text, after the translation.
    chanceForShare->SetKey(CHANCE_FOR_SHARE, [](const QString& text) { return text + UI::Amounts::shares(1); });
    chestImage->LoadSprite(
        Core::GameSession::Configs().GetConfig<Core::LootboxUIConfig>()->GetChestForLootboxesAmount());
    helpButton->SetData(page->LootboxBundle, page->EstimatedDailyProfit, page->SourceScreen);

    // The count includes this page itself, so the arrows need at least two.
    const bool hasNeighbours = parentObject()->childObjects().size() > 1;
    nextTabButton->setActive(hasNeighbours);
    previousTabButton->setActive(hasNeighbours);
}

void LootboxSectionContent::onContentOpened()
{
    // Each add here has its remove in onContentClosed; keep them paired, or reopening would turn
    // more than one page per click.
    nextTabButton->onClick.add({this, &LootboxSectionContent::goToNextTab});
    previousTabButton->onClick.add({this, &LootboxSectionContent::goToPreviousTab});
    const auto page = payload<Rewards::PromoLootboxTabPayload>();
    Rewards::offerForSale(buyButton, page->LootboxBundle,
                          [page] { Rewards::lootboxShop()->Purchase(page->LootboxBundle, page->SourceScreen); });
}

void LootboxSectionContent::onContentClosed()
{
    nextTabButton->onClick.remove({this, &LootboxSectionContent::goToNextTab});
    previousTabButton->onClick.remove({this, &LootboxSectionContent::goToPreviousTab});
}

}  // namespace Property
