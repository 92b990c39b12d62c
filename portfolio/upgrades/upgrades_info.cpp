/*
 * Fills the upgrades section of a venue with a tile for each upgrade that the config knows, and
 * connects the tiles to the popup that sells them. UpgradesInfo::Initialize checks the payload,
 * counts what is bought and matches upgrades to the config by ID. UpgradeToBuy::Initialize then
 * draws one tile and packs the payload for its popup. After a purchase the popup calls back into
 * upgradeBought, which logs the event and has the venue refreshed. The tiles share one copy of the
 * section's payload, which lives as long as a callback holds it.
 */
#include "portfolio/upgrades/upgrades_info.h"

#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/map/venue_event_parameters.h"
#include "game/navigation/popup_identifiers.h"
#include "game/nearby/running_trend.h"
#include "game/portfolio/upgrade_payload.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"
#include "ui/styles/ui_layout_utils.h"
#include "ui/text/amounts.h"

namespace Portfolio {
namespace {

// "garden" of "https://host/icons/garden.png".
QString spriteNameOf(const QString& iconUrl)
{
    // Logged but not fatal: the name is then empty, and the tile loads no sprite.
    if (iconUrl.isEmpty())
        Engine::Log::error("Icon Url is  null");
    // Cuts at the first dot of the file name, so "garden.v2.png" gives "garden" as well.
    return QUrl(iconUrl).fileName().section(u'.', 0, 0);
}

// Owns a share of the venue, so that it survives the wait for OnRefreshed even if the refresh
// replaces the tiles that held it.
Engine::Task<> upgradeBought(std::shared_ptr<const Game::UpgradesSectionPayload> venue, double coins)
{
    using Logger = Platform::AnalyticsLogger;
    const auto& data = *venue->Data;
    // A category without a running trend is logged as 0, whereas a player who is no shareholder
    // gets no number of shares at all.
    const float trend = Game::RunningTrend::valueFor(data.CategoryID).value_or(0);
    const auto shares = venue->Shareholder ? std::optional(venue->Shareholder->Shares) : std::nullopt;
    Logger::Parameters parameters{{Logger::EventParams::COINS_SPENT, coins},
                                  {Logger::EventParams::VENUE_SHARES, shares},
                                  {Logger::EventParams::VENUE_ID, data.ID},
                                  {Logger::EventParams::VENUE_CURRENT_LVL, venue->Level}};
    parameters += Game::venuePlaceParameters(data.Address.Country, data.Address.City, data.Lat, data.Lon);
    parameters.append({Logger::EventParams::TREND_VALUE, trend});
    Logger::LogEvent(Logger::Events::BUY_UPGRADE, parameters);
    if (venue->OnRefreshed)
        co_await venue->OnRefreshed();
}

}  // namespace

void UpgradeToBuy::Initialize(const Core::UpgradeConfig& config, const Game::Portfolio::Upgrade& upgrade,
                              const std::shared_ptr<const Game::UpgradesSectionPayload>& venue)
{
    using Looks = UI::UILayoutUtils;
    const bool isBought = upgrade.IsBought;
    const QString sprite = spriteNameOf(config.IconUrl);
    // For "garden" a bought upgrade loads "garden" and one that is still for sale loads
    // "garden_off".
    if (!sprite.isEmpty())
        textureBundleLoader->LoadSprite(UPGRADE_BUNDLE_NAME, UPGRADE_BUNDLE_NAME, isBought ? sprite : sprite + "_off");
    SetDiscount(upgrade.IsDiscount() && !isBought);
    upgradeIcon->setActive(isBought);
    if (isBought)
        backgroundImg->setColor(venue->Color);
    else
        backgroundImg->SetStyle(Core::ColorStyleID::Card);
    incomeUpgrade->SetStyle(isBought ? Looks::BodySmallInfoPrimary : Looks::BodySmallInfoNeutral);
    // Shows what the upgrade brings now: a BonusRent of 5 appears as 5 once it is bought and as 0
    // before. The popup is given the full 5 in either case.
    incomeUpgrade->setText(u'+' + UI::Amounts::withPercent(QString::number(isBought ? config.BonusRent : 0)));
    button->setInteractable(!isBought);

    const auto offer = std::make_shared<Game::UpgradePayload>();
    offer->PropertyID = venue->Data->ID;
    offer->PropertyName = venue->Data->Name;
    offer->UpgradeID = upgrade.ID;
    // Without price details both prices are the same: a price of 300 gives 300 as Net and 300 as
    // List.
    offer->Price = upgrade.PriceDetails.value_or(
        Game::Discount::Price{.Net = double(upgrade.Price), .List = double(upgrade.Price)});
    offer->BonusRent = config.BonusRent;
    offer->IsDiscount = upgrade.IsDiscount();
    offer->UpgradeName = config.NameID;
    offer->SpriteName = sprite;
    offer->CollectionColor = venue->Color;
    offer->OnUpgradeBought = [venue, coins = offer->Price.Net] { return upgradeBought(venue, coins); };
    // A tile may be filled many times. Without this the old handlers would stay, and one click
    // would queue a popup for each filling.
    button->onClick.removeAll();
    button->onClick.add(
        [offer] { UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::UpgradePopup, offer); });
}

void UpgradesInfo::Initialize(const Payload& payload)
{
    if (!payload.Data)
        return Engine::Log::error("Payload for upgrades is null!");
    // Tiles that are there are filled again: a finger may lie on one.
    std::vector<Engine::Behaviour*> tiles = contentParent->childObjects();
    // Tiles are used again only if their number fits: with 4 tiles and 5 upgrades all 4 are
    // destroyed and new ones are copied. Missing lists clear them as well, before the error
    // returns below, so that no old tiles stay. The exchange leaves the vector empty, so that the
    // loop further down finds none of the destroyed tiles.
    if (!payload.Configs || !payload.Upgrades || std::ssize(tiles) != payload.Upgrades->size()) {
        for (Engine::Behaviour* item : std::exchange(tiles, {}))
            item->destroy();
    }
    if (!payload.Configs)
        return Engine::Log::error("Upgrades information from config was null.");
    if (!payload.Upgrades)
        return Engine::Log::error("Upgrades list in portfolio property details was null.");

    const auto bought = std::ranges::count_if(*payload.Upgrades, &Game::Portfolio::Upgrade::IsBought);
    // The numbers are captured by value, so the lambda does not depend on the payload. With 2 of 5
    // bought the label ends in "(2/5)".
    upgradesCount->SetKey(PROPERTY_CARD_LIST_KEY, [bought, all = payload.Upgrades->size()](const QString& text) {
        return Engine::filled(QStringLiteral("{0} ({1}/{2})"), text, bought, all);
    });
    // The payload is only a reference to something of the caller's, while the click handlers run
    // later and need a copy that lasts.
    const auto venue = std::make_shared<const Payload>(payload);
    auto tile = tiles.begin();
    for (const Game::Portfolio::Upgrade& upgrade : *payload.Upgrades) {
        const auto config = std::ranges::find(*payload.Configs, upgrade.ID, &Core::UpgradeConfig::ID);
        if (config == payload.Configs->end()) {
            Engine::Log::error("No upgrade with id: {0} in config.", upgrade.ID);
            // The iterator is not advanced, so the next upgrade that the config knows takes this
            // tile.
            continue;
        }
        auto* const item = tile != tiles.end()
                               ? (*tile++)->get<UpgradeToBuy>()
                               : Engine::Scene::instance().copy<UpgradeToBuy>(upgradeItem, contentParent);
        // Set on reused tiles too, since such a tile may have stood for another upgrade before.
        item->button->setObjectName(QStringLiteral("upgrade%1").arg(upgrade.ID));
        item->Initialize(*config, upgrade, venue);
    }
}

}  // namespace Portfolio
