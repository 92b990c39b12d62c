/*
 * Fills the box for the top shareholder. Initialize chooses between the holder, drawn by
 * showHolder, and a placeholder that names the shares needed for a majority. Both ways end in
 * bindTip, which follows the portfolio rules so that the tip button explains the threshold in
 * force.
 */
#include "property/shareholders/shareholders_tiers_info.h"

#include "core/balance/balance_transformations.h"
#include "core/session/game_session.h"
#include "engine/text/rounding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace Property {
namespace {

// The sprite names for one look: the bundle, and a box each for a major and a top holder.
struct TierArt {
    const char* bundle;
    const char* majorBox;
    const char* topBox;
};
// By look.
constexpr TierArt TIER_ART[] = {
    {"assets_property_card", "box_major_shares_property_card", "box_top_shares_property_card"},
    {"assets_property_card", "box_major_shares", "box_top_shares"},
    {"assets_ui", "st_box_major", "st_box_top"},
};

// The texts of a rank and the config field with its threshold. A pointer to the member is kept
// because the value is read later, from whichever rules arrive.
struct Rank {
    QLatin1String title;
    QLatin1String titleWithPercent;
    QLatin1String tip;
    float Game::Portfolio::ShareHoldersTiersConfig::*threshold;
};
constexpr Rank MAJOR{QLatin1String("major_shareholder_title"), QLatin1String("major_shareholder_title_percentage"),
                     QLatin1String("major_shareholder_tooltip"),
                     &Game::Portfolio::ShareHoldersTiersConfig::MajorityThreshold};
constexpr Rank TOP{QLatin1String("top_shareholder_title"), QLatin1String("top_shareholder_title_percentage"),
                   QLatin1String("top_shareholder_tooltip"), &Game::Portfolio::ShareHoldersTiersConfig::TopThreshold};

}  // namespace

qint64 ShareholdersTiersInfo::PercentOf(qint64 shares, qint64 maxShares)
{
    // maxShares must be above zero. 1 share of 8 is 12.5 and gives 12, while 3 of 8 is 37.5 and
    // gives 38.
    return Engine::toInt64(Engine::roundHalfEven(100 * (float(shares) / float(maxShares))));
}

void ShareholdersTiersInfo::Initialize(const Tiers& told, qint64 maxShares)
{
    // Placeholder and badge exclude each other: exactly one is switched on, by whether a top
    // shareholder was told.
    placeholder->setActive(!told.TopShareholder);
    tierBadge->setActive(told.TopShareholder.has_value());
    setActive(true);
    if (told.TopShareholder)
        return showHolder(*told.TopShareholder, maxShares);
    noTopShareholderText->SetKey(QStringLiteral("no_major_shareholder_info"),
                                 UI::filledWith(UI::Amounts::shares(told.Thresholds.MajorityThreshold)));
    bindTip(QStringLiteral("no_major_shareholder_tooltip"), &Thresholds::MajorityThreshold);
}

void ShareholdersTiersInfo::showHolder(const Game::ShareholderInfo& holder, qint64 maxShares)
{
    using Core::AssetType;
    // The look is used as an index, so the entries of TIER_ART must keep the order of the enum
    // Look.
    const TierArt& art = TIER_ART[look];
    const QLatin1String bundle(art.bundle);
    badgeImage->LoadSprite(AssetType::Sprite(bundle, QLatin1String(holder.Majority ? "st_badge" : "st_badge-1")));
    boxImage->LoadSprite(AssetType::Sprite(bundle, QLatin1String(holder.Majority ? art.majorBox : art.topBox)));

    const auto& profile = holder.ShareholderProfile;
    const auto& player = profile.Player;
    // Without an avatar the player's photo is loaded, and its address is not normalized.
    avatar->LoadAvatar(player.Avatar.isEmpty() ? player.Photo : Core::AvatarUrlNormalizer::Normalize(player.Avatar), {},
                       int(player.Level));
    infoText->SetOutsideText(player.Name);
    sharesText->setText(UI::StringUtils::IconShares + u' ' + QString::number(profile.Shares));

    const Rank& rank = holder.Majority ? MAJOR : TOP;
    // The percentage is left out of the title when the total is not known to be positive, which
    // also keeps PercentOf from dividing by zero.
    if (maxShares > 0)
        headerText->SetKey(rank.titleWithPercent, UI::filledWith(PercentOf(profile.Shares, maxShares)));
    else
        headerText->SetKey(rank.title);
    bindTip(rank.tip, rank.threshold);
}

void ShareholdersTiersInfo::bindTip(const QString& key, float Thresholds::*threshold)
{
    // Runs for each set of rules that arrives. The key is captured by value, as the string passed
    // in may be a temporary that is gone by then.
    const auto bind = [=, this](const Game::Portfolio::PortfolioConfig& rules) {
        tipButton->setActive(true);
        // Without this every new set of rules would add one more handler, and a click would show
        // several tips.
        tipButton->onClick.removeAll();
        // The threshold is a fraction: 0.5 is shown as 50. It is worked out now, so the click
        // shows the figure of the latest rules.
        tipButton->onClick.add([=, this, percent = rules.ShareholdersTiersConfig.*threshold * 100] {
            UI::showTip(key, UI::filledWith(percent), tipButton, {{735, 204}, {0, -232}});
        });
    };
    tip = service<Game::IPortfolioService>()->Rules().subscribe(bind).until(this);
}

}  // namespace Property
