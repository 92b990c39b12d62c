/*
 * Asks the backend about portfolios and venues and sends the player's purchases, sales, upgrades
 * and level changes. The player's own portfolio is kept as three separate answers, list,
 * estimations and stateViews, which are fetched together and merged by complete whenever they are
 * read. Long lists of ids are asked for in sections. Changes go through BackendCalls::change, with
 * an order that identifies them and a description of what has to be refreshed afterwards; for most
 * of them that leads back to UpdatePortfolio, and so to the stream of PortfolioModel.
 */
#include "property/services/portfolio_service.h"

#include "core/session/backend_calls.h"
#include "core/session/queries.h"
#include "engine/reactive/operators.h"
#include "engine/reactive/patience.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/account/quests_service.h"
#include "game/account/told_balance.h"
#include "property/services/portfolio_transformations.h"

namespace Property {
namespace {

using Engine::percentEncoded;
using Mapping = ModelTransformations;

// Serves a question about a single venue, where the first entry is the whole answer. An answer
// that is missing or empty gives nullopt, so the caller never gets a level made up from nothing.
std::optional<Game::Portfolio::LevelValuation> firstLevel(const std::optional<Engine::OrderedMap<qint32>>& levels)
{
    const auto all = Mapping::ToPropertyLevels(levels);
    return all && !all->isEmpty() ? std::optional(all->first()) : std::nullopt;
}

// The two overloads let getInSections join answers of either shape: lists end to end, maps entry
// by entry under their venue ids.
template <class T>
void appendSection(QList<T>& all, const QList<T>& section)
{
    all += section;
}

template <class T>
void appendSection(Engine::OrderedMap<T>& all, const Engine::OrderedMap<T>& section)
{
    for (const auto& [venueId, value] : section)
        all.insert(venueId, value);
}

// One section after the other. The first one decides the outcome; a later one that fails is only missing.
template <class Result, class Content, class Wire>
Engine::Task<Result> getInSections(QString address, QStringList ids, Engine::CancellationToken token,
                                   Core::BackendCalls::Convert<Content, Wire> convert)
{
    // If the size were 50, 120 ids would go out as 50, 50 and 20.
    constexpr qsizetype size = PortfolioService::BATCH_SIZE;
    // This question is sent even when ids is empty, so an empty list still costs one request and
    // gets the server's answer to it.
    Result result =
        co_await Core::BackendCalls::get<Result>(address + Core::Queries::each("id", ids.mid(0, size)), token, convert);
    for (qsizetype from = size; from < ids.size(); from += size) {
        const Result section = co_await Core::BackendCalls::get<Result>(
            address + Core::Queries::each("id", ids.mid(from, size)), token, convert);
        // Venues of a failed section are just absent from the content, and the result still
        // reports success. A caller must not read a missing id as a venue without shares, level or
        // state.
        if (result.Content && section.Content)
            appendSection(*result.Content, *section.Content);
    }
    co_return result;
}

// Adds up the shares of all venues, so that GetPortfolio can compare two lists by one number.
qint64 sharesIn(const Game::IPortfolioService::Properties& properties)
{
    qint64 shares = 0;
    for (const Game::Portfolio::Property& property : properties)
        shares += property.Shares;
    return shares;
}

// The balance is right at once; the portfolio a moment later.
Core::BackendCalls::Afterwards balanceThenPortfolio(Core::BackendCalls::Holdings touched)
{
    // The pause is a step of its own between the two updates, so it holds up the portfolio and not
    // the balance.
    return {.Wait = 0,
            .Steps = {{&Game::IPlayerService::UpdateBalance},
                      {[] { return Engine::delay(0.25); }},
                      {&Game::IPortfolioService::UpdatePortfolio}},
            .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
            .Touched = touched};
}

}  // namespace

// Both addresses are worked out once, here, so the server's connection config has to be in place
// before the service is made.
PortfolioService::PortfolioService()
    : PORTFOLIO_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PORTFOLIO_URL)),
      DOUBLE_RENT_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::DOUBLE_RENT_URL))
{
}

// The id is encoded, so a slash or a question mark in it stays part of the id and cannot change
// the path.
QString PortfolioService::venueUrl(const QString& venueId) const
{
    return PORTFOLIO_URL + u'/' + percentEncoded(venueId);
}

// The venue as the player's own property. Upgrades, levels and paperwork are addressed below this
// path, details and shareholders below venueUrl.
QString PortfolioService::ownedPropertyUrl(const QString& venueId) const
{
    return PORTFOLIO_URL + QStringLiteral("/player/property/") + percentEncoded(venueId);
}

// ---- Portfolios ----

Engine::Stream<std::optional<Game::IPortfolioService::Properties>> PortfolioService::PortfolioModel() const
{
    // The other parts come together with the list, or by themselves when they are late.
    const auto late = [this](const auto& part) {
        // A part that arrives during a fetch is held back here: the list published at the end of
        // that fetch sets off the merge, which picks the part up. Once loads is 0 again, a late
        // part passes and sets off a merge itself. The outer orNothing keeps a part that has not
        // come from holding up the list.
        return Engine::orNothing(Engine::filter(part.Stream(), [this](const auto&) { return loads == 0; }), 0);
    };
    // Another player may have signed in, whose list is still to come.
    return Engine::map(Engine::combineLatest(list.Stream(), late(estimations), late(stateViews)), [this](const auto&) {
        // The combined values serve only as a signal. The merge reads what is kept, which includes
        // parts whose own arrival was filtered out above.
        return list.HasValue() ? std::optional(complete(list.Value())) : std::nullopt;
    });
}

// Merging happens at each reading and the result is not stored. The list therefore stays as the
// server told it, and newer estimations or state views can be merged into it later.
Game::IPortfolioService::Properties PortfolioService::complete(const Properties& properties) const
{
    return Mapping::Complete(properties, estimations.Value(), stateViews.Value());
}

Engine::Task<Game::IPortfolioService::PortfolioResponse> PortfolioService::GetPortfolio(Engine::CancellationToken token)
{
    // Others have bought what is missing, and their money has come.
    const auto take = [this, asked = Core::BackendCalls::lastQuestion()](const Properties& told) {
        // With 120 shares kept and 100 told, money and level are marked as touched; with 130 told,
        // nothing is. On the first load there is no list to compare with, so the check is skipped.
        if (list.HasValue() && sharesIn(told) < sharesIn(list.Value()))
            Core::BackendCalls::touch(Game::Holds::Money | Game::Holds::Level, asked);
        return told;
    };
    // Keep is given the plain list, and take sees it while the former one is still there to
    // compare with. Only the copy for the caller is completed.
    PortfolioResponse result = co_await list.Keep(fetchList(token), take);
    if (result.Content)
        result.Content = complete(*result.Content);
    co_return result;
}

Engine::Task<Game::IPortfolioService::PortfolioResponse> PortfolioService::fetchList(Engine::CancellationToken token)
{
    // A counter and not a flag, because a refresh after a change can overlap with another fetch;
    // the parts may pass only when the last of them is done.
    ++loads;
    const auto listTask = Core::BackendCalls::get<PortfolioResponse>(PORTFOLIO_URL + u'/', token, Mapping::ToPortfolio);
    // The two extras are wrapped so that their failure or delay does not spoil the portfolio.
    // Their answers reach estimations and stateViews through Keep, which is why the results are
    // dropped below.
    const auto estimationsTask = Engine::orNothing(getDailyRentEstimations(token));
    const auto stateViewsTask = Engine::orNothing(GetPropertiesStateView(token));
    const PortfolioResponse result = co_await listTask;
    co_await estimationsTask;
    co_await stateViewsTask;
    // Lowered before the result is returned, and so before GetPortfolio publishes the list. A part
    // that comes after this point is no longer held back.
    --loads;
    co_return result;
}

Engine::Task<> PortfolioService::UpdatePortfolio(Engine::CancellationToken token)
{
    // The answer can be dropped because GetPortfolio has already kept it, and whoever follows
    // PortfolioModel gets it from there.
    std::ignore = co_await GetPortfolio(token);
}

Engine::Task<PortfolioService::EstimationsResponse>
PortfolioService::getDailyRentEstimations(Engine::CancellationToken token)
{
    return estimations.Keep(Core::BackendCalls::get<EstimationsResponse>(
        PORTFOLIO_URL + QStringLiteral("/daily-rent-estimations"), token, Mapping::ToRentEstimations));
}

// Reads another player's portfolio, so nothing is kept: the answer goes to the caller alone and
// leaves the own list and its parts untouched.
Engine::Task<Game::IPortfolioService::PortfolioResponse>
PortfolioService::GetPlayerPortfolio(QString playerID, Engine::CancellationToken token)
{
    PortfolioResponse result = co_await Core::BackendCalls::get<PortfolioResponse>(
        PORTFOLIO_URL + QStringLiteral("/player/") + percentEncoded(playerID), token, Mapping::ToPortfolio);
    if (!result.Content)
        co_return result;
    QStringList ids;
    for (const Game::Portfolio::Property& property : *result.Content)
        ids += property.Venue.ID;
    // The state views are an extra. Where they don't come, the portfolio is returned without them
    // and still counts as a success. Rent estimations are not asked for, hence the empty argument.
    if (const auto stateViews = co_await Engine::orNothing(GetPropertiesStateView(ids, token)))
        result.Content = Mapping::Complete(*result.Content, {}, stateViews->Content);
    co_return result;
}

// ---- Venues ----

Engine::Task<Game::IPortfolioService::DetailsResponse>
PortfolioService::GetVenueDetailsById(QString venueId, Game::PurchaseContext context, Engine::CancellationToken token)
{
    // A context that is no request parameter leaves the address without a query.
    const QString query =
        context.IsRequestParam() ? QStringLiteral("?context=") + context.RequestParamValue() : QString();
    return Core::BackendCalls::get<DetailsResponse>(venueUrl(venueId) + QStringLiteral("/details") + query, token,
                                                    Mapping::ToVenueDetails);
}

Engine::Task<Game::IPortfolioService::SharesResponse> PortfolioService::GetShare(QString venueId,
                                                                                 Engine::CancellationToken token)
{
    // Goes the way of a list with one id, so the caller gets the same kind of response as from
    // GetShares and has to look the venue up in it.
    return GetShares({venueId}, token);
}

Engine::Task<Game::IPortfolioService::SharesResponse> PortfolioService::GetShares(QStringList venueIds,
                                                                                  Engine::CancellationToken token)
{
    return getInSections<SharesResponse>(PORTFOLIO_URL + QStringLiteral("/owned?"), venueIds, token, Mapping::ToShares);
}

Engine::Task<Game::IPortfolioService::LevelResponse> PortfolioService::GetPropertyLevel(QString venueId,
                                                                                        Engine::CancellationToken token)
{
    // The same address as in GetPropertyLevels, asked with one id; firstLevel then takes the
    // single entry out of the map.
    return Core::BackendCalls::get<LevelResponse>(PORTFOLIO_URL + QStringLiteral("/property/valuation-level?")
                                                      + Core::Queries::each("id", {venueId}),
                                                  token, firstLevel);
}

Engine::Task<Game::IPortfolioService::LevelsResponse>
PortfolioService::GetPropertyLevels(QStringList venueIds, Engine::CancellationToken token)
{
    LevelsResponse result = co_await getInSections<LevelsResponse>(
        PORTFOLIO_URL + QStringLiteral("/property/valuation-level?"), venueIds, token, Mapping::ToPropertyLevels);
    // The outcome is that of the first section. A failure that came without an error object gets
    // an empty reason, so reading the reason needs no special case.
    if (!result.HasNoErrors())
        result.SetError(result.ErrorCode, result.Error ? result.Error->Reason : QStringLiteral(""));
    co_return result;
}

Engine::Task<Game::IPortfolioService::StateViewsResponse>
PortfolioService::GetPropertiesStateView(QStringList venueIds, Engine::CancellationToken token)
{
    // These views are handed to the caller only. The overload without ids is the one that fills
    // stateViews, under an address that differs in a single letter.
    return getInSections<StateViewsResponse>(PORTFOLIO_URL + QStringLiteral("/property/state/view?"), venueIds, token,
                                             Mapping::ToPropertyStateView);
}

Engine::Task<Game::IPortfolioService::StateViewsResponse>
PortfolioService::GetPropertiesStateView(Engine::CancellationToken token)
{
    // Asks for the states of all the player's properties at once. Keep stores the answer for
    // complete and lets PortfolioModel know of it.
    return stateViews.Keep(Core::BackendCalls::get<StateViewsResponse>(
        PORTFOLIO_URL + QStringLiteral("/property/states/view"), token, Mapping::ToPropertyStateView));
}

Engine::Task<Game::IPortfolioService::ShareholdersResponse>
PortfolioService::GetPropertyShareholders(QString venueID, Engine::CancellationToken token)
{
    return Core::BackendCalls::get<ShareholdersResponse>(venueUrl(venueID) + QStringLiteral("/shareholders"), token,
                                                         Mapping::ToShareholders);
}

Engine::Task<Game::IPortfolioService::CardResponse>
PortfolioService::GetPortfolioPropertyCard(QString venueID, Engine::CancellationToken token)
{
    return Core::BackendCalls::get<CardResponse>(PORTFOLIO_URL + QStringLiteral("/property/") + percentEncoded(venueID)
                                                     + QStringLiteral("/card"),
                                                 token, Mapping::ToGetPortfolioCard);
}

Engine::Task<Game::IPortfolioService::TiersResponse>
PortfolioService::GetShareholderTiersForVenue(QString venueID, Engine::CancellationToken token)
{
    return Core::BackendCalls::get<TiersResponse>(venueUrl(venueID) + QStringLiteral("/shareholders/tiers"), token,
                                                  Mapping::ToShareholdersTiers);
}

Engine::Task<PortfolioService::RulesResponse> PortfolioService::fetchRules()
{
    // The token is empty, so no caller can cancel this fetch, whose answer is kept in rules.
    return rules.Keep(Core::BackendCalls::get<RulesResponse>(PORTFOLIO_URL + QStringLiteral("/config"), {},
                                                             Mapping::ToPortfolioConfig));
}

// ---- Changes ----

Engine::Task<Game::IPortfolioService::BuyResponse>
PortfolioService::PostBuyPropertyById(QString venueId, qint64 sharesForCash, qint64 sharesForCoins,
                                      Game::PurchaseContext context, Core::BackendCalls::Order seen,
                                      Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(
        Server::PostPortfolioBuy{venueId, sharesForCash, sharesForCoins, context.RequestParamValue()});
    const auto send = [&](auto sure) {
        return Game::withToldBalance(Core::BackendCalls::post<BuyResponse>(PORTFOLIO_URL + QStringLiteral("/buy"), body,
                                                                           sure, Mapping::ToBuyVenue));
    };
    // The order consists of the venue, both amounts and what the caller had seen, so buying 5
    // shares and buying 10 are different orders. The portfolio is refreshed in a step after
    // balance, profile and beginner tasks.
    const BuyResponse result = co_await Core::BackendCalls::change(
        Core::BackendCalls::Order{"buy", venueId, sharesForCash, sharesForCoins} + seen, token, send,
        {.Steps = {{&Game::IPlayerService::UpdateBalance, &Game::IPlayerService::UpdateProfile,
                    &Game::IQuestsService::GetBeginnerTasks},
                   {&IPortfolioService::UpdatePortfolio}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::BuyShares});
    // Published without a look at the result. A listener may take it as a reason to read the venue
    // again, but not as proof that something was bought.
    lastUpdatedVenueId.publish(venueId);
    co_return result;
}

Engine::Task<Game::IPortfolioService::SellResponse> PortfolioService::SellSharesVenue(QString venueId, qint64 shares,
                                                                                      Core::BackendCalls::Order seen,
                                                                                      Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Server::PostSell{venueId, shares});
    const auto send = [&](auto sure) {
        return Game::withToldBalance(Core::BackendCalls::post<SellResponse>(PORTFOLIO_URL + QStringLiteral("/sell"),
                                                                            body, sure, Mapping::ToSell));
    };
    Core::BackendCalls::Afterwards afterwards = balanceThenPortfolio(Game::Touches::SellShares);
    // The profile is added behind the shared steps, so it is refreshed last, after the portfolio.
    afterwards.Steps.push_back({&Game::IPlayerService::UpdateProfile});
    // A sale that fails refreshes nothing.
    afterwards.Only = Core::BackendCalls::Afterwards::When::AfterSuccess;
    // With the seen share value and holding in the order, selling 10 of 25 shares and then 10 of
    // the remaining 15 are two different orders, although venue and amount are the same.
    return Core::BackendCalls::change(Core::BackendCalls::Order{"sale", venueId, shares} + seen, token, send,
                                      afterwards);
}

Engine::Task<Game::IPortfolioService::BuyUpgradeResponse>
PortfolioService::PostBuyPropertyUpgrade(QString venueID, qint32 upgradeID, Engine::CancellationToken token)
{
    // Venue and upgrade are both in the address, so the request has no body. The order names both
    // as well, which keeps two upgrades of one venue apart.
    const QString address = ownedPropertyUrl(venueID) + QStringLiteral("/upgrade/%1/buy").arg(upgradeID);
    const auto send = [&](auto sure) {
        return Game::withToldBalance(
            Core::BackendCalls::post<BuyUpgradeResponse>(address, std::nullopt, sure, Mapping::ToBuyUpgrade));
    };
    return Core::BackendCalls::change({"upgrade", venueID, upgradeID}, token, send,
                                      balanceThenPortfolio(Game::Touches::BuyUpgrade));
}

Engine::Task<Game::IPortfolioService::LevelUpResponse>
PortfolioService::PostLevelUp(QString venueID, std::optional<qint64>, std::optional<qint64>, Engine::DateTime, QString,
                              Engine::CancellationToken token)
{
    // Only the venue reaches the server, through the address. It is also all that the order holds,
    // so two calls for one venue make the same order whatever else is passed to them.
    const QString address = ownedPropertyUrl(venueID) + QStringLiteral("/level-up");
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<LevelUpResponse>(address, std::nullopt, sure, Mapping::ToLevelUp);
    };
    return Core::BackendCalls::change({"level", venueID}, token, send, balanceThenPortfolio(Game::Touches::RaiseLevel));
}

Engine::Task<Game::IPortfolioService::FinishLevelUpResponse>
PortfolioService::PutLevelUp(QString venueID, Engine::CancellationToken token)
{
    const QString address = ownedPropertyUrl(venueID) + QStringLiteral("/level-up/finish");
    const auto send = [&](auto sure) {
        // Only success or failure matters here, so the answer is taken as an outcome and no
        // conversion is given.
        return Core::BackendCalls::outcome<FinishLevelUpResponse>(
            Core::GameSession::ServerConnection->CreatePut(address, std::nullopt, sure));
    };
    const FinishLevelUpResponse result = co_await Core::BackendCalls::change(
        {"finish level", venueID}, token, send, balanceThenPortfolio(Game::Touches::FinishLevel));
    // As after a purchase, the venue is published whatever the result was.
    lastUpdatedVenueId.publish(venueID);
    co_return result;
}

Engine::Task<Game::IPortfolioService::PaperworkResponse>
PortfolioService::PostCompletePaperwork(QString venueID, Engine::CancellationToken token)
{
    const QString address = ownedPropertyUrl(venueID) + QStringLiteral("/completePaperwork");
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<PaperworkResponse>(address, std::nullopt, sure);
    };
    return Core::BackendCalls::change({"finish paperwork", venueID}, token, send,
                                      balanceThenPortfolio(Game::Touches::FinishPaperwork));
}

Engine::Task<Game::IPortfolioService::DoubleRentTokenResponse>
PortfolioService::GetDoubleRentToken(Engine::CancellationToken token)
{
    // The token from this answer is what PostDoubleRentToken expects, so this call has to come
    // first.
    return Core::BackendCalls::get<DoubleRentTokenResponse>(
        DOUBLE_RENT_URL + QStringLiteral("/double-rent/ad-reward-token"), token, Mapping::ToDoubleRent);
}

Engine::Task<Game::IPortfolioService::DoubleRentResponse>
PortfolioService::PostDoubleRentToken(QString rewardToken, Engine::CancellationToken token)
{
    const QString address = DOUBLE_RENT_URL + QStringLiteral("/double-rent/ad-reward-token/claim");
    const QByteArray body = Engine::writeJson(Server::Portfolio::PostDoubleRent{rewardToken});
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<DoubleRentResponse>(address, body, sure, Mapping::ToPostDoubleRent);
    };
    // The reward token is part of the order, so claims with different tokens are different orders.
    // No steps are given: what the claim changes is only marked as touched.
    return Core::BackendCalls::change({"double rent", rewardToken}, token, send,
                                      {.Wait = 0, .Touched = Game::Touches::DoubleRent});
}

}  // namespace Property
