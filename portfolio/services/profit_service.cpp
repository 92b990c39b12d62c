/*
 * Talks to the backend about rent: what waits, when it can be collected next, the collecting
 * itself, the employees and the recovery of what was lost. Answers that screens follow go through
 * Keep of a mirror, while estimations and the dates of other players are only returned. Both posts
 * go through BackendCalls::change, together with the steps that belong to them. Doubled rent has a
 * state of its own: the time of sending is saved before the post, and the saved time is cleared
 * only once the collection is known to have happened, by PostRentCollect or later by
 * settleDoubledRent.
 */
#include "portfolio/services/profit_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/settings/settings_service.h"
#include "engine/device/preferences.h"
#include "engine/reactive/patience.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/told_balance.h"
#include "game/bank/video_rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "portfolio/services/profit_transformations.h"

namespace Portfolio {

ProfitService::ProfitService() : PROFIT_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PROFIT_URL)) {}

void ProfitService::HookIntoEvents(Core::ServiceRegistry& game)
{
    const auto* const settings = game.GetService<Core::ISettingsService>();
    // Text that is no number reads as 0, which stands for nothing left to settle. A time saved by
    // an earlier run makes GetRent try to settle it first.
    doubledRentSentAt = settings->GetValue(Core::SettingsKey::DOUBLED_RENT_SENT_AT, QString()).toLongLong();
}

// Nobody heard whether doubled rent was collected. Once the next date lies after that it was, and has used up the
// video.
Engine::Task<> ProfitService::settleDoubledRent()
{
    const auto answer = co_await GetRentCollectionDate(Core::BackendCalls::callingPlayer().value(), {});
    const auto date = answer.Content ? answer.Content->NextCollectionDate : std::nullopt;
    // The field is looked at after the wait, because another GetRent may have settled it meanwhile
    // and the video must not be used up twice. If the rent was sent at 1000, a date of 900 proves
    // nothing and all stays as it is, while 1500 settles it.
    if (doubledRentSentAt == 0 || !date || date->ticks() <= doubledRentSentAt)
        co_return;
    service<Game::IVideoRewardsService>()->Use({Platform::AdMediationService::DOUBLE_RENT});
    doubledRentSentAt = 0;
    Core::SettingsKey::DOUBLED_RENT_SENT_AT.SetValue(QString());
}

Engine::Task<Game::IProfitService::RentResponse> ProfitService::GetRent(Engine::CancellationToken ct)
{
    // The wait is bounded, so that a slow date does not hold up the rent. A time that could not be
    // settled stays, and the next call tries again.
    if (doubledRentSentAt != 0)
        co_await Engine::endsWithin(settleDoubledRent(), Engine::PATIENCE);
    const auto answer = co_await rent.Keep(Core::BackendCalls::get<RentResponse>(PROFIT_URL + "/rent", ct, toRent));
    // No rent although it is time: another phone may have just collected it, or bought the first shares.
    const auto date = nextCollection.Value().NextCollectionDate;
    // A date that is still ahead explains a rent of 0, and then the mirror is left alone.
    if (answer.Content && answer.Content->AvailableToCollect == 0 && (!date || *date <= Core::TimeService::UtcNow()))
        nextCollection.Doubt();
    co_return answer;
}

Engine::Task<Game::IProfitService::CollectResponse> ProfitService::PostRentCollect(Engine::CancellationToken ct)
{
    // What a video has doubled is not collected single, unless that takes too long.
    const Game::VideoReward doubled{Platform::AdMediationService::DOUBLE_RENT};
    auto* const videos = service<Game::IVideoRewardsService>();
    // IsKept is asked only after this wait, since the reward may arrive during it. Asked earlier,
    // it could miss the video and the rent would be collected single.
    co_await Engine::until([=] { return !videos->IsAwaited(doubled); });
    const bool isDoubled = videos->IsKept(doubled);
    const qint64 sentAt = isDoubled ? Core::TimeService::UtcNow().ticks() : 0;
    // Saved and flushed before the post, so that the time outlives a crash while the answer is
    // awaited. The field itself is 0 meanwhile, which keeps a GetRent that runs during the post
    // from settling a collection that is still under way.
    if (isDoubled) {
        doubledRentSentAt = 0;
        Core::SettingsKey::DOUBLED_RENT_SENT_AT.SetValue(QString::number(sentAt));
        Engine::Preferences::instance().flush();
    }

    // The post listens to the token that change hands in, not directly to ct.
    const auto send = [&](const Engine::CancellationToken& sure) {
        return Game::withToldBalance(
            Core::BackendCalls::post<CollectResponse>(PROFIT_URL + "/rent", std::nullopt, sure, toRentCollect));
    };
    const auto answer = co_await Core::BackendCalls::change(
        {"rent"}, ct, send,
        {.Steps = {{&Game::IPlayerService::UpdateBalance, &IProfitService::GetRent}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::CollectRent});
    // Of a lost answer the rent that is left tells.
    if (isDoubled && (answer.HasNoErrors() || (rent.HasValue() && rent.Value().AvailableToCollect == 0))) {
        videos->Use(doubled);
        Core::SettingsKey::DOUBLED_RENT_SENT_AT.SetValue(QString());
    } else if (isDoubled) {
        // Still open: the field gets the time of sending back, so that the next GetRent tries to
        // settle it. The setting already holds the same time.
        doubledRentSentAt = sentAt;
    }
    co_return answer;
}

Engine::Task<Game::IProfitService::ExtensionsResponse> ProfitService::GetRentExtensions(Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/rent-extensions";
    // The mirror keeps the employees that toEmployees makes, whereas the caller gets the
    // extensions themselves.
    const auto result = co_await employees.Keep(
        Core::BackendCalls::get<ExtensionsResponse>(address, ct, toRentExtensions), toEmployees);
    // An aborted request says nothing about the answer, so it is not logged.
    if (!result.Content && !result.IsAborted)
        Engine::Log::error("Wrong response!");
    co_return result;
}

Engine::Task<Game::IProfitService::CashRecoveryResponse> ProfitService::GetCashRecovery(Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/cash-recovery";
    return recovery.Keep(Core::BackendCalls::get<CashRecoveryResponse>(address, ct, toCashRecovery));
}

// The caller says how much cash is to come back and for how many coins. Unlike a collection, this
// names only the balance as a step, not the rent.
Engine::Task<Game::IProfitService::RecoverResponse> ProfitService::PostCashRecovery(qint64 cash, qint64 coins,
                                                                                    Engine::CancellationToken ct)
{
    const QByteArray body = Engine::writeJson(Server::Profit::Request::PostCashRecover{cash, coins});
    const auto send = [&](const Engine::CancellationToken& sure) {
        return Core::BackendCalls::post<RecoverResponse>(PROFIT_URL + "/cash-recovery", body, sure);
    };
    return Core::BackendCalls::change({"lost rent", cash}, ct, send,
                                      {.Steps = {{&Game::IPlayerService::UpdateBalance}},
                                       .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                       .Touched = Game::Touches::RecoverCash});
}

Engine::Task<Game::IProfitService::CollectionDateResponse>
ProfitService::GetRentCollectionDate(QString playerID, Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + '/' + Engine::percentEncoded(playerID) + "/collection-date";
    const auto answer = Core::BackendCalls::get<CollectionDateResponse>(address, ct, toRentCollectionDate);
    // Only the player's own date reaches the mirror. The date of somebody else would otherwise
    // drive the countdown on the player's button.
    return playerID == Core::BackendCalls::callingPlayer().value() ? nextCollection.Keep(answer) : answer;
}

// Gives the mirror a question without arguments. The answer can be ignored, as
// GetRentCollectionDate has already kept it.
Engine::Task<> ProfitService::reloadNextCollection()
{
    std::ignore = co_await GetRentCollectionDate(Core::BackendCalls::callingPlayer().value(), {});
}

Engine::Task<Game::IProfitService::BuyEstimationResponse> ProfitService::GetBuyEstimation(QString venueID,
                                                                                          Engine::CancellationToken ct)
{
    // Encoded, since an ID such as "a/b" would otherwise add a step to the path.
    const QString address = PROFIT_URL + "/property/" + Engine::percentEncoded(venueID) + "/buy-estimation";
    return Core::BackendCalls::get<BuyEstimationResponse>(address, ct, toBuyEstimation);
}

// Returned without a mirror, as the answer is about the one venue that was asked for.
Engine::Task<Game::IProfitService::EstimateResponse> ProfitService::GetDailyEstimations(QString venueID,
                                                                                        Engine::CancellationToken ct)
{
    const QString address = PROFIT_URL + "/daily-estimations-detailed/" + Engine::percentEncoded(venueID);
    return Core::BackendCalls::get<EstimateResponse>(address, ct, toEstimate);
}

}  // namespace Portfolio
