/*
 * Lists the player's free upgrade cards and spends one of them on a venue's upgrade. Listing is a
 * plain get whose answer runs through ToUpgradeCards. Spending goes through BackendCalls::change,
 * which is given the order, the sending function and the steps that refresh the balance and the
 * upgrade cards afterwards.
 */
#include "property/services/upgrades_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "game/rewards/inventory_service.h"
#include "server/models/upgrades.h"

namespace Property {
namespace {

// The backend's UsesLeft becomes Upgrades, the number of upgrades that the card still gives.
Game::UpgradeCard ToUpgradeCard(const Server::UpgradeCard& w)
{
    Game::UpgradeCard made;
    made.Id = w.Id;
    made.Upgrades = w.UsesLeft;
    made.ExpiresAt = Core::Conversion::instant(w.ExpiresAt);
    // A card without a list of usages is treated as one that hasn't been used, and Usages stays
    // empty. The times are converted like the expiry date.
    for (const auto& usage : w.Usages.value_or(QList<Server::Usage>()))
        made.Usages += {usage.VenueID, usage.UpgradeID, Core::Conversion::instant(usage.At)};
    return made;
}

std::optional<QList<Game::UpgradeCard>> ToUpgradeCards(Core::Conversion::Maybe<QList<Server::UpgradeCard>> cards)
{
    // Only a missing list fails; a player without cards gets an empty list.
    if (!cards)
        return Core::Conversion::failed(
            "Failed to convert Upgrade Cards server model to game model due to argument being null");
    return Core::Conversion::each(*cards, ToUpgradeCard);
}

}  // namespace

UpgradesService::UpgradesService()
    : UPGRADES_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::UPGRADES_URL))
{
}

Engine::Task<Game::IUpgradesService::CardsResponse> UpgradesService::GetUpgradeCards(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<CardsResponse>(UPGRADES_URL + QStringLiteral("/cards/free-upgrade"), token,
                                                  ToUpgradeCards);
}

Engine::Task<Game::IUpgradesService::UseCardResponse>
UpgradesService::PostUseFreeUpgradeCard(QString cardID, QString venueID, qint32 upgradeID,
                                        Engine::CancellationToken token)
{
    // The card goes into the address, while the venue and the upgrade that it is spent on go into
    // the body.
    const QString address = UPGRADES_URL + QStringLiteral("/cards/free-upgrade/") + Engine::percentEncoded(cardID);
    const QByteArray body = Engine::writeJson(Server::PostUpgrade{venueID, upgradeID});
    // No converter is passed, as nothing is read from the content of the answer.
    const auto send = [&](auto sure) { return Core::BackendCalls::post<UseCardResponse>(address, body, sure); };
    // The order names the venue and the upgrade but not the card, so two cards meant for the same
    // upgrade make equal orders.
    return Core::BackendCalls::change(
        {"upgrade by card", venueID, upgradeID}, token, send,
        {.Wait = 0.35,
         .Steps = {{&Game::IPlayerService::UpdateBalance, &Game::IInventoryService::GetUpgrades}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::UseUpgradeCard});
}

}  // namespace Property
