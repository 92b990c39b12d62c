/*
 * Turns a day's earnings of a holding into one brief figure and, when it may be opened, a list of
 * rows. Breakdown does the sums without touching the layout: it scales the amounts per share to
 * the holding and returns them in the order of display. Initialize fills the heading, settles
 * whether the section can open, then replaces the rows with what Breakdown returned.
 * toggleExpanded swaps the closed heading for the open one.
 */
#include "property/owned/profit_value_info.h"

#include "engine/object/scene.h"
#include "ui/locale/filled_with.h"
#include "ui/text/amounts.h"

namespace Property {
namespace {

// The top titles need the top shareholder to be this player. With no tiers, no top shareholder or
// somebody else at the top, the lesser title is used. The key is chosen even when the tier pays
// nothing, as Breakdown then leaves its line out.
const char* shareholderTierKey(const ProfitValueInfo::Payload& payload)
{
    const auto top = payload.ShareholdersTiers ? payload.ShareholdersTiers->TopShareholder : std::nullopt;
    if (!top || top->ShareholderProfile.Player.Id != payload.PlayerID)
        return "big_shareholder_title";
    return top->Majority ? "major_shareholder_title" : "top_shareholder_title";
}

}  // namespace

// With 10 shares, RentBase 2, Boost 0.5, Costs 1 and Profit 1.5, the lines are 20, +5, the sum 25,
// -10 and the sum +15.
QList<ProfitValueInfo::Line> ProfitValueInfo::Breakdown(const Payload& payload)
{
    using Colour = Core::TextColorStyle;
    if (!payload.Earnings)
        return {};
    const Game::Portfolio::Estimation& share = *payload.Earnings;
    QList<Line> lines;
    // Takes an amount for one share and scales it here, so callers must not multiply first. The
    // sign is kept apart from the amount.
    const auto add = [&](const char* key, const char* sign, double perShare, Colour colour, bool isSum = false) {
        lines.append({QLatin1String(key), QLatin1String(sign), perShare * double(payload.Shares), colour, isSum});
    };
    const std::pair<const char*, double> bonuses[] = {{"propertycard_tarvenor_label", share.Tarvenor},
                                                      {"propertycard_upgrades_list_label", share.RentUpgrades},
                                                      {"propertycard_collection_rent_label", share.RentCollection},
                                                      {"propertycard_boost_label", share.Boost},
                                                      {"propertycard_special_venue_label", share.SpecialVenue},
                                                      {"propertycard_tier_label", share.Tier},
                                                      {"propertycard_category_bonus_label", share.Category},
                                                      {shareholderTierKey(payload), share.ShareholderTier}};

    // Stays an amount per share, so that it can be compared with Costs below and scaled by add.
    double rent = share.RentBase;
    if (share.RentBase > 0)
        add("propertycard_lastrent_label", "", share.RentBase, Colour::Primary);
    for (const auto& [key, bonus] : bonuses) {
        // Added before the test: the sum takes in every bonus, also one that gets no line.
        rent += bonus;
        if (bonus > 0)
            add(key, "+", bonus, Colour::Positive);
    }
    if (rent > 0)
        add("propertycard_rent_label", "", rent, Colour::Primary, true);
    // Shown even when it is zero, unlike the lines above.
    add("propertycard_cost_label", "-", share.Costs, Colour::Negative);
    if (share.Innovator > 0)
        add("propertycard_innovator_label", "+", share.Innovator, Colour::Positive);
    // Profit is taken from the estimation and not worked out from the lines. A loss of 0.5 on 10
    // shares is turned round to give "-" and 5; zero counts as a gain.
    if (share.Profit < 0)
        add("propertycard_lastprofit_label", "-", -share.Profit, Colour::Negative, true);
    else
        add("propertycard_lastprofit_label", "+", share.Profit, Colour::Positive, true);
    // Guaranteed for the holding, however large it is.
    if (rent < share.Costs && share.Guaranteed.value_or(0) > 0)
        lines.append({QStringLiteral("propertycard_guaranteed_rent_label"), QStringLiteral("+"), *share.Guaranteed,
                      Colour::Negative});
    return lines;
}

void ProfitValueInfo::Initialize(const Payload& payload)
{
    title->SetKey(TITLE_KEY, UI::filledWith(payload.Shares));
    info->setText(UI::Amounts::brief(payload.DailyProfit, UI::StringUtils::IconCash + u' '));
    setActive(true);
    // Permission alone is not enough: without an estimation there would be no rows to open.
    const bool isExpandable = payload.IsExpandable && payload.Earnings;
    if (!isExpandable)
        setExpanded(false);
    setExpandable(isExpandable);

    // Rows of an earlier call go first, or the new ones would be added to them.
    for (Engine::Behaviour* const row : body->childObjects())
        row->destroy();
    Engine::Scene& scene = Engine::Scene::instance();
    for (const Line& line : Breakdown(payload)) {
        // Copied before its row, so that the rule stands above the sum.
        if (line.IsSum)
            scene.copy(lineBorder, body);
        const auto fill = [&](ProfitText* row) {
            row->Set(line.LabelKey, line.Sign + UI::Amounts::shortCash(line.Amount),
                     {Core::TextMaterialStyle::BodyDefault, line.Colour, Core::TextSizeStyle::Normal});
        };
        scene.copy<ProfitText>(profitText, body, Engine::Scene::As::LastChild, fill);
    }
}

void ProfitValueInfo::toggleExpanded(bool value)
{
    CardSection::toggleExpanded(value);
    title->setActive(!value);
    info->setActive(!value);
    openTitle->setActive(value);
}

}  // namespace Property
