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
    venue = venueId;
    return load();
}

Engine::Task<> LootboxInfo::load()
{
    co_await GetLootbox();

    const bool isOffered = !lootboxBundle.isEmpty();
    const bool isUnknown = !isOffered && hasFailed;
    expandHeader->SetKey(isOffered || isUnknown ? SUPER_CASE_TITLE : UNAVAILABLE_PURCHASE);
    room->setPreferredHeight((isOffered   ? OPTIONS_EXPAND_INCREMENT
                              : isUnknown ? FAILED_EXPAND_INCREMENT
                                          : UNAVAILABLE_EXPAND_INCREMENT)
                             - HEAD_HEIGHT);
    unavailableObject->setActive(!isOffered && !isUnknown);
    if (isUnknown)
        repeatLoad();
    else
        failed->hide();
    setActive(true);
    showHeader(IsExpanded());
    if (pageTabs)
        pageTabs->destroy();
    if (IsExpanded())
        makePages();
}

void LootboxInfo::repeatLoad()
{
    failed->showAndRepeat([this] { return load(); });
}

Engine::Task<> LootboxInfo::GetLootbox()
{
    const Engine::CancellationToken token = freshToken();
    const auto response = co_await service<Services::ILootboxesService>()->GetLootboxForVenue(venue, token);
    if (token.isCancelled() || !isCardOpen())
        co_return;
    if (response.HasNoErrors())
        lootboxBundle = response.Content.value_or(QList<Models::Lootboxes::LootboxBundle>());
    else if (!hasFailed)
        showFailedRequest(QStringLiteral("Lootbox info"), venue, response);
    hasFailed = !response.HasNoErrors();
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
    expandHeader->setTextColor(isOffered   ? TextColorStyle::LightNeutral
                               : hasFailed ? TextColorStyle::Primary
                                           : TextColorStyle::Negative);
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
    if (failed->isActive())
        repeatLoad();
}

void LootboxInfo::Collapse()
{
    showHeader(false);
    CardSection::Collapse();
}

}  // namespace UI::New
