/*
 * Shows the cases that can be bought for one venue, or why there are none to show. Initialize
 * notes the venue and subscribes to the mirrored list; values and failures both lead to show,
 * which sets header, height and notice for one of three states: offered, empty or unknown. The
 * pages are costly enough to wait: they are made while the section is open, by show or by expand.
 */
#include "property/premium/lootbox_info.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"

namespace Property {

void LootboxInfo::Initialize(const QString& venueId,
                             const std::optional<Game::Profit::BuyEstimation>& estimatedDailyProfit,
                             const Platform::SourceScreen& sourceScreen)
{
    if (estimatedDailyProfit)
        estimations = {{venueId, *estimatedDailyProfit}};
    source = sourceScreen;
    // Must be set before the subscription below, because the loader of the mirror reads it when it
    // runs.
    venue = venueId;
    const auto showFailure = [this](bool hasFailed) {
        if (hasFailed)
            show();
    };
    // The card calls this again for a new estimation; without clearing, each call would leave one
    // more pair of subscriptions that run show.
    followed.clear();
    followed += cases.Subscribe([this](const auto&) { show(); }).until(this);
    followed += cases.HasFailed().subscribe(showFailure).until(this);
}

void LootboxInfo::show()
{
    const bool isUnknown = !cases.HasValue();
    const bool isOffered = !cases.Value().isEmpty();
    expandHeader->SetKey(isOffered || isUnknown ? SUPER_CASE_TITLE : UNAVAILABLE_PURCHASE);
    // The increments include the head, which the room does not, so its height is taken off.
    room->setPreferredHeight((isOffered   ? OPTIONS_EXPAND_INCREMENT
                              : isUnknown ? FAILED_EXPAND_INCREMENT
                                          : UNAVAILABLE_EXPAND_INCREMENT)
                             - HEAD_HEIGHT);
    unavailableObject->setActive(!isOffered && !isUnknown);
    if (isUnknown)
        failed->Show([this] { return retry(); });
    else
        failed->Hide();
    setActive(true);
    showHeader(IsExpanded());
    // What he is about to buy stays under his finger.
    const QString openId = pageTabs ? onPages.value(pageTabs->SelectedTab()).Id : QString();
    // The open page's Id was read above, while the group still existed. makePages needs the
    // reference to be empty again.
    if (pageTabs)
        pageTabs->destroy();
    if (IsExpanded())
        makePages(openId);
}

// Returns nothing itself: the outcome reaches show through the subscriptions.
Engine::Task<> LootboxInfo::retry() { co_await cases.Load(); }

void LootboxInfo::showHeader(bool expanded)
{
    using Core::AssetType;
    using Core::TextColorStyle;
    // That of an offer looks like a green button.
    const bool isOffered = !cases.Value().isEmpty();
    expanderHeader->LoadSprite(
        isOffered ? AssetType::Sprite(QStringLiteral("assets_premium"),
                                      QLatin1String(expanded ? "button_buy_prem_expanded" : "button_buy_prem_closed"))
                  : AssetType::Sprite(QStringLiteral("assets_property_card"),
                                      QLatin1String(expanded ? "box_expanded" : "box_collapsed")));
    expandHeader->SetTextColor(isOffered           ? TextColorStyle::LightNeutral
                               : !cases.HasValue() ? TextColorStyle::Primary
                                                   : TextColorStyle::Negative);
}

void LootboxInfo::makePages(const QString& openId)
{
    // Pages outlive a collapse, so opening again finds them here and keeps them.
    if (pageTabs || cases.Value().isEmpty())
        return;
    pageTabs = Engine::Scene::instance().copy<Rewards::PromoLootboxesTabsGroup>(lootboxesTabGroup, room->object());
    // Kept as the pages show it, since the mirror may hold a newer list by the time show looks up
    // the selected tab.
    onPages = cases.Value();
    pageTabs->SetData(onPages, openId, estimations, source);
}

void LootboxInfo::expand()
{
    showHeader(true);
    CardSection::expand();
    makePages();
}

void LootboxInfo::collapse()
{
    showHeader(false);
    CardSection::collapse();
}

}  // namespace Property
