#include "portfolio/services/profit_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "engine/async/waits.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/told_balance.h"
#include "game/bank/video_rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "portfolio/services/profit_transformations.h"

namespace Services {

namespace Mapping = Profit::ModelTransformations;

ProfitService::ProfitService() : PROFIT_URL(BackendCalls::address(&Config::ServerConnectionConfig::PROFIT_URL)) {}

Engine::Task<IProfitService::RentResponse> ProfitService::GetRent(Engine::CancellationToken ct)
{
    const auto answer = co_await rent.keep(BackendCalls::get<RentResponse>(PROFIT_URL + "/rent", ct, Mapping::ToRent));
    // No rent although it is time: another phone may have just collected it, or bought the first shares.
    const auto date = nextCollection.value().NextCollectionDate;
    if (answer.Content && answer.Content->AvailableToCollect == 0 && (!date || *date <= TimeService::UtcNow()))
        nextCollection.doubt();
    co_return answer;
}

Engine::Task<IProfitService::CollectResponse> ProfitService::PostRentCollect(Engine::CancellationToken ct)
{
    // What a video has doubled is not collected single.
    const Models::Ads::VideoReward doubled{AdMediationService::DOUBLE_RENT};
    auto* const videos = service<IVideoRewardsService>();
    co_await Engine::until([=] { return !videos->IsClaimed(doubled); });
    const bool isDoubled = videos->IsKept(doubled);

    const auto send = [&](const Engine::CancellationToken& sure) {
        return withToldBalance(
            BackendCalls::post<CollectResponse>(PROFIT_URL + "/rent", std::nullopt, sure, Mapping::ToRentCollect));
    };
    const auto answer =
        co_await BackendCalls::change({"rent"}, ct, send,
                                      {.Steps = {{&IPlayerService::UpdateBalance, &IProfitService::GetRent}},
                                       .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                       .Touched = Touches::CollectRent});
    // Of a lost answer the rent that is left tells.
    if (isDoubled && (answer.HasNoErrors() || (rent.hasValue() && rent.value().AvailableToCollect == 0)))
        videos->Use(doubled);
    co_return answer;
}

Engine::Task<IProfitService::ExtensionsResponse> ProfitService::GetRentExtensions(Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/rent-extensions";
    const auto result = co_await employees.keep(
        BackendCalls::get<ExtensionsResponse>(address, ct, Mapping::ToRentExtensions), Mapping::ToEmployees);
    if (!result.Content && !result.IsAborted)
        Engine::Log::error(QStringLiteral("Wrong response!"));
    co_return result;
}

Engine::Task<IProfitService::CashRecoveryResponse> ProfitService::GetCashRecovery(Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/cash-recovery";
    return recovery.keep(BackendCalls::get<CashRecoveryResponse>(address, ct, Mapping::ToCashRecovery));
}

Engine::Task<IProfitService::RecoverResponse> ProfitService::PostCashRecovery(qint64 cash, qint64 coins,
                                                                              Engine::CancellationToken ct)
{
    const QByteArray body = Engine::writeJson(Server::Models::Profit::Request::PostCashRecover{cash, coins});
    const auto send = [&](const Engine::CancellationToken& sure) {
        return BackendCalls::post<RecoverResponse>(PROFIT_URL + "/cash-recovery", body, sure);
    };
    return BackendCalls::change({"lost rent", cash}, ct, send,
                                {.Steps = {{&IPlayerService::UpdateBalance}},
                                 .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                 .Touched = Touches::RecoverCash});
}

Engine::Task<IProfitService::CollectionDateResponse> ProfitService::GetRentCollectionDate(QString playerID,
                                                                                          Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + '/' + Engine::percentEncoded(playerID) + "/collection-date";
    const auto answer = BackendCalls::get<CollectionDateResponse>(address, ct, Mapping::ToRentCollectionDate);
    return playerID == BackendCalls::CallingPlayer().value() ? nextCollection.keep(answer) : answer;
}

Engine::Task<> ProfitService::reloadNextCollection()
{
    std::ignore = co_await GetRentCollectionDate(BackendCalls::CallingPlayer().value(), {});
}

Engine::Task<IProfitService::BuyEstimationResponse> ProfitService::GetBuyEstimation(QString venueID,
                                                                                    Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/property/" + Engine::percentEncoded(venueID) + "/buy-estimation";
    return BackendCalls::get<BuyEstimationResponse>(address, ct, Mapping::ToBuyEstimation);
}

Engine::Task<IProfitService::EstimateResponse> ProfitService::GetDailyEstimations(QString venueID,
                                                                                  Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/daily-estimations-detailed/" + Engine::percentEncoded(venueID);
    return BackendCalls::get<EstimateResponse>(address, ct, Mapping::ToEstimate);
}

}  // namespace Services
