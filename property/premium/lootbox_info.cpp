#include "property/premium/lootbox_info.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "game/rewards/lootboxes_service.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "ui/navigation/popup/notices.h"

namespace UI::New {

Engine::Task<> LootboxInfo::Initialize(QString venueId, Models::Profit::BuyEstimation estimatedDailyProfit,
                                       GameServices::Analytics::SourceScreen sourceScreen)
{
    estimations = {{venueId, estimatedDailyProfit}};
    source = sourceScreen;
    co_await GetLootbox(venueId);

    const bool isOffered = !lootboxBundle.isEmpty();
    expandHeader->SetKey(isOffered ? SUPER_CASE_TITLE : UNAVAILABLE_PURCHASE);
    room->setPreferredHeight((isOffered ? OPTIONS_EXPAND_INCREMENT : UNAVAILABLE_EXPAND_INCREMENT) - HEAD_HEIGHT);
    unavailableObject->setActive(!isOffered);
    setActive(true);
    showHeader(IsExpanded());
    if (pageTabs)
        pageTabs->destroy();
    if (IsExpanded())
        makePages();
}

Engine::Task<> LootboxInfo::GetLootbox(QString venueId)
{
    const Engine::CancellationToken token = freshToken();
    const auto response = co_await service<Services::ILootboxesService>()->GetLootboxForVenue(venueId, token);
    if (token.isCancelled() || !isCardOpen())
        co_return;
    if (response.HasNoErrors())
        lootboxBundle = response.Content.value_or(QList<Models::Lootboxes::LootboxBundle>());
    else
        showFailedRequest(QStringLiteral("Lootbox info"), venueId, response);
}

void LootboxInfo::showHeader(bool expanded)
{
    using BundlesLoader::Bundles::Core::AssetType;
    using Config::UI::TextColorStyle;
    // That of an offer looks like a green button.
    const bool isOffered = !lootboxBundle.isEmpty();
    expanderHeader->LoadSprite(
        isOffered ? AssetType::sprite(QStringLiteral("assets_premium"),
                                      QLatin1String(expanded ? "button_buy_prem_expanded" : "button_buy_prem_closed"))
                  : AssetType::sprite(QStringLiteral("assets_property_card"),
                                      QLatin1String(expanded ? "box_expanded" : "box_collapsed")));
    expandHeader->setTextColor(isOffered ? TextColorStyle::LightNeutral : TextColorStyle::Negative);
}

void LootboxInfo::makePages()
{
    using UI::Popups::Lootbox::PromotedLootboxes::PromoLootboxesTabsGroup;
    if (pageTabs || lootboxBundle.isEmpty())
        return;
    auto* const pages = Engine::Scene::instance().copy<PromoLootboxesTabsGroup>(lootboxesTabGroup, room->object());
    pageTabs = pages;
    pages->SetData(lootboxBundle, {}, estimations, source);
}

void LootboxInfo::Expand()
{
    showHeader(true);
    CardSection::Expand();
    makePages();
}

void LootboxInfo::Collapse()
{
    showHeader(false);
    CardSection::Collapse();
}

}  // namespace UI::New
