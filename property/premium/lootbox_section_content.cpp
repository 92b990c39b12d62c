#include "property/premium/lootbox_section_content.h"

#include "core/config/artwork/lootbox_ui_config.h"
#include "core/session/game_session.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "rewards/lootboxes/promotion/promo_lootbox_tab_content.h"
#include "ui/text/amounts.h"

namespace UI::New {

void LootboxSectionContent::onStarted()
{
    namespace Promoted = Popups::Lootbox::PromotedLootboxes;
    RuntimeTabContent::onStarted();
    const auto page = payload<Promoted::PromoLootboxTabPayload>();
    Popups::Lootbox::showChestsAmount(chestAmount, page->LootboxBundle);
    estimatedDailyProfit->setText(
        page->EstimatedDailyProfit ? Amounts::shortCash(page->EstimatedDailyProfit->ProfitPerShare) : QString());
    chanceForShare->SetKey(CHANCE_FOR_SHARE, [](const QString& text) { return text + Amounts::shares(1); });
    chestImage->LoadSprite(
        GameSession::configs().GetConfig<Config::PremiumContent::LootboxUIConfig>()->GetChestForLootboxesAmount());
    helpButton->SetData(page->LootboxBundle, page->EstimatedDailyProfit, page->SourceScreen);

    const bool hasNeighbours = parentObject()->childObjects().size() > 1;
    nextTabButton->setActive(hasNeighbours);
    previousTabButton->setActive(hasNeighbours);
}

void LootboxSectionContent::OnContentOpened()
{
    nextTabButton->onClick.add({this, &LootboxSectionContent::GoToNextTab});
    previousTabButton->onClick.add({this, &LootboxSectionContent::GoToPreviousTab});
    const auto page = payload<Popups::Lootbox::PromotedLootboxes::PromoLootboxTabPayload>();
    Popups::Lootbox::offerForSale(buyButton, page->LootboxBundle, [page] {
        Popups::Lootbox::lootboxShop()->Purchase(page->LootboxBundle, page->SourceScreen);
    });
}

void LootboxSectionContent::OnContentClosed()
{
    nextTabButton->onClick.remove({this, &LootboxSectionContent::GoToNextTab});
    previousTabButton->onClick.remove({this, &LootboxSectionContent::GoToPreviousTab});
}

}  // namespace UI::New
