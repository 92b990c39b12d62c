#include "property/services/upgrades_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "game/rewards/inventory_service.h"
#include "server/models/upgrades.h"

namespace Services {
namespace {

Models::Upgrades::UpgradeCard ToUpgradeCard(const Server::Models::Upgrades::UpgradeCard& w)
{
    Models::Upgrades::UpgradeCard made;
    made.Id = w.Id;
    made.Upgrades = w.UsesLeft;
    made.ExpiresAt = Conversion::instant(w.ExpiresAt);
    for (const auto& usage : w.Usages.value_or(QList<Server::Models::Upgrades::Usage>()))
        made.Usages += {usage.VenueID, usage.UpgradeID, Conversion::instant(usage.At)};
    return made;
}

std::optional<QList<Models::Upgrades::UpgradeCard>>
ToUpgradeCards(Conversion::Maybe<QList<Server::Models::Upgrades::UpgradeCard>> cards)
{
    if (!cards)
        return Conversion::failed(
            "Failed to convert Upgrade Cards server model to game model due to argument being null");
    return Conversion::each(*cards, ToUpgradeCard);
}

}  // namespace

UpgradesService::UpgradesService() : UPGRADES_URL(BackendCalls::address(&Config::ServerConnectionConfig::UPGRADES_URL))
{
}

Engine::Task<IUpgradesService::CardsResponse> UpgradesService::GetUpgradeCards(Engine::CancellationToken token)
{
    return BackendCalls::get<CardsResponse>(UPGRADES_URL + QStringLiteral("/cards/free-upgrade"), token,
                                            ToUpgradeCards);
}

Engine::Task<IUpgradesService::UseCardResponse> UpgradesService::PostUseFreeUpgradeCard(QString cardID, QString venueID,
                                                                                        qint32 upgradeID,
                                                                                        Engine::CancellationToken token)
{
    const QString address = UPGRADES_URL + QStringLiteral("/cards/free-upgrade/") + Engine::percentEncoded(cardID);
    const QByteArray body = Engine::writeJson(Server::Models::Upgrades::Post::PostUpgrade{venueID, upgradeID});
    const auto send = [&](auto sure) { return BackendCalls::post<UseCardResponse>(address, body, sure); };
    return BackendCalls::change({"upgrade by card", venueID, upgradeID}, token, send,
                                {.Wait = 0.35,
                                 .Steps = {{&IPlayerService::UpdateBalance, &IInventoryService::GetUpgrades}},
                                 .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                 .Touched = Touches::UseUpgradeCard});
}

}  // namespace Services
