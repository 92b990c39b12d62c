#include "property/premium/lootbox_info.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"

namespace UI::New {

void LootboxInfo::Initialize(const QString& venueId, const Models::Profit::BuyEstimation& estimatedDailyProfit,
                             const GameServices::Analytics::SourceScreen& sourceScreen)
{
    estimations = {{venueId, estimatedDailyProfit}};
    source = sourceScreen;
    venue = venueId;
    const auto showFailure = [this](bool hasFailed) {
        if (hasFailed)
            show();
    };
    followed.clear();
    followed += cases.subscribe([this](const auto&) { show(); }).until(this);
    followed += cases.hasFailed().subscribe(showFailure).until(this);
}

void LootboxInfo::show()
{
    const bool isUnknown = !cases.hasValue();
    const bool isOffered = !cases.value().isEmpty();
    expandHeader->SetKey(isOffered || isUnknown ? SUPER_CASE_TITLE : UNAVAILABLE_PURCHASE);
    room->setPreferredHeight((isOffered   ? OPTIONS_EXPAND_INCREMENT
                              : isUnknown ? FAILED_EXPAND_INCREMENT
                                          : UNAVAILABLE_EXPAND_INCREMENT)
                             - HEAD_HEIGHT);
    unavailableObject->setActive(!isOffered && !isUnknown);
    if (isUnknown)
        failed->show([this] { return retry(); });
    else
        failed->hide();
    setActive(true);
    showHeader(IsExpanded());
    if (pageTabs)
        pageTabs->destroy();
    if (IsExpanded())
        makePages();
}

Engine::Task<> LootboxInfo::retry() { co_await cases.load(); }

void LootboxInfo::showHeader(bool expanded)
{
    using BundlesLoader::Bundles::Core::AssetType;
    using Config::UI::TextColorStyle;
    // That of an offer looks like a green button.
    const bool isOffered = !cases.value().isEmpty();
    expanderHeader->LoadSprite(
        isOffered ? AssetType::sprite(QStringLiteral("assets_premium"),
                                      QLatin1String(expanded ? "button_buy_prem_expanded" : "button_buy_prem_closed"))
                  : AssetType::sprite(QStringLiteral("assets_property_card"),
                                      QLatin1String(expanded ? "box_expanded" : "box_collapsed")));
    expandHeader->setTextColor(isOffered           ? TextColorStyle::LightNeutral
                               : !cases.hasValue() ? TextColorStyle::Primary
                                                   : TextColorStyle::Negative);
}

void LootboxInfo::makePages()
{
    using UI::Popups::Lootbox::PromotedLootboxes::PromoLootboxesTabsGroup;
    if (pageTabs || cases.value().isEmpty())
        return;
    auto* const pages = Engine::Scene::instance().copy<PromoLootboxesTabsGroup>(lootboxesTabGroup, room->object());
    pageTabs = pages;
    pages->SetData(cases.value(), {}, estimations, source);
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
