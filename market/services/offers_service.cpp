/*
 * Fetches the open offers, makes, accepts, rejects and counters them, and keeps the last seen date
 * in the settings. GetOffers puts fetched lists into the mirror: fetchOffers gets them, and
 * addLevels fills in the property levels, which tellLater delivers afterwards if they are late.
 * Each answer to an offer runs through thenRefresh, which takes the offer off the known list and
 * then fetches a new one. HookIntoEvents must run before SetLastSeenDate is called from outside,
 * because the date is written through the settings found there.
 */
#include "market/services/offers_service.h"

#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/settings/settings_service.h"
#include "engine/device/platform.h"
#include "engine/reactive/patience.h"
#include "engine/text/addresses.h"
#include "engine/text/culture.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"
#include "market/services/first_end.h"
#include "market/services/market_transformations.h"

#include <QRegularExpression>

namespace Market {
namespace {

// The stored form is "05/01/2024 10:00:00", the month first, in UTC.
Engine::DateTime readSeenDate(const QString& text)
{
    // The groups are month, day, year and time, so 05/01/2024 10:00:00 becomes
    // 2024-05-01T10:00:00Z. Text in another form passes the replacement unchanged, and if it
    // cannot be parsed either, the default date is returned.
    static const QRegularExpression stored(QStringLiteral(R"(^(\d\d)/(\d\d)/(\d{4}) (\d\d:\d\d:\d\d)$)"));
    const QString iso = QString(text).replace(stored, QStringLiteral(R"(\3-\1-\2T\4Z)"));
    return Engine::DateTime::parse(iso).value_or(Engine::DateTime());
}

// Offers cost coins or move cash, and the top bar must not go on showing the old amounts.
Core::BackendCalls::Afterwards withFreshBalance(Core::BackendCalls::Holdings touched)
{
    // Shared by making, accepting and countering an offer. The balance is asked for only after
    // success, since a failed call gives no new amount to show.
    return {.Wait = 0,
            .Steps = {{&Game::IPlayerService::UpdateBalance}},
            .Only = Core::BackendCalls::Afterwards::When::AfterSuccess,
            .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
            .Touched = touched};
}

}  // namespace

OffersService::OffersService() : OFFERS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::OFFERS_URL))
{
    // Of offers that run out at 12:00 and 15:00, the one at 12:00 decides when the list is out of
    // date.
    offers.EndsAt(firstEnd(&Game::Offers::Offer::ActiveUntil));
}

void OffersService::HookIntoEvents(Core::ServiceRegistry& game)
{
    // Must come before SetLastSeenDate, whose subscription writes through this pointer.
    settings = game.GetService<Core::ISettingsService>();
    const QString stored = settings->GetValue(Core::SettingsKey::LATEST_OFFER_DATE, QString());
    SetLastSeenDate(std::make_shared<SeenDate>(readSeenDate(stored)));
    // To the next player all offers are new.
    const auto forget = [this, player = Core::BackendCalls::callingPlayer().value()](const QString& caller) mutable {
        // The lambda keeps the current player, which is why it is mutable; the same player
        // announced again resets nothing. The date is reached through the member at the time of
        // the call, so the reset applies to the property set last.
        if (std::exchange(player, caller) != caller)
            *lastSeenDate = Engine::DateTime();
    };
    // Bound to this service, because the lambda holds a plain pointer to it.
    Core::BackendCalls::callingPlayer().subscribe(forget).until(this);
}

void OffersService::SetLastSeenDate(std::shared_ptr<SeenDate> property)
{
    // The caller shares the property. The new subscription takes the place of the former one in
    // writeBack, so only the current property is written to the settings, in a form that
    // readSeenDate must be able to read.
    lastSeenDate = std::move(property);
    writeBack = lastSeenDate->subscribe([this](const Engine::DateTime& date) {
        settings->SetValue(Core::SettingsKey::LATEST_OFFER_DATE, Engine::Culture().dateAndTime(date));
    });
}

Engine::Task<Game::IOffersService::OffersResponse> OffersService::GetOffers(Engine::CancellationToken token)
{
    // A copy from before the await. With nothing known it is empty, so a first fetch touches
    // nothing. Offers answered through thenRefresh have already left the mirror and are not taken
    // for ones that ended elsewhere.
    const OfferList before = offers.Value().value_or(OfferList());
    const auto response = co_await offers.Keep(fetchOffers(token));
    // Compares ids only: if A, B and C become A, C and D, then B has gone, while D alone would not
    // count. It reads Content unchecked, so the test for Content must come first below.
    const auto hasGone = [&](const Game::Offers::Offer& offer) {
        return std::ranges::find(*response.Content, offer.Id, &Game::Offers::Offer::Id) == response.Content->end();
    };
    // Somebody has accepted it, or its time is over: cash or shares have moved.
    if (response.Content && std::ranges::any_of(before, hasGone))
        Core::BackendCalls::touch(Game::Touches::ByOthers & ~Game::Holds::Offers);
    co_return response;
}

Engine::Task<Game::IOffersService::OffersResponse> OffersService::fetchOffers(Engine::CancellationToken token)
{
    auto response = co_await Core::BackendCalls::get<OffersResponse>(OFFERS_URL + u'/', token, toOffers);
    if (!response.HasNoErrors())
        co_return response;

    // Each venue is asked for once, however many offers concern it.
    QStringList venueIds;
    for (const Game::Offers::Offer& offer : response.Content.value_or(OfferList())) {
        if (offer.GetVenue() && !venueIds.contains(offer.GetVenue()->Id))
            venueIds += offer.GetVenue()->Id;
    }
    // Also guards the next step: ids can only come from a present list, so Content may be read
    // there without a check.
    if (venueIds.isEmpty())
        co_return response;
    // Kept in a variable because it may be awaited twice: here through orNothing and, if that
    // yields nothing, in tellLater. In that case the caller gets the list without the new levels
    // first.
    const Engine::Task<OfferList> withLevels = addLevels(*response.Content, venueIds);
    if (const auto complete = co_await Engine::orNothing(withLevels))
        response.SetContent(*complete);
    else
        tellLater(withLevels, offers.Word());
    co_return response;
}

// Works on its own copy of the list and returns it even if the portfolio call fails; the levels
// then stay as they came. Offers without a venue are passed over.
Engine::Task<Game::IOffersService::OfferList> OffersService::addLevels(OfferList list, QStringList venueIds)
{
    const auto views = co_await service<Game::IPortfolioService>()->GetPropertiesStateView(venueIds, {});
    if (!views.Content)
        offers.Doubt();  // the levels are still to come
    for (Game::Offers::Offer& offer : list) {
        if (views.Content && offer.GetVenue())
            offer.PropertyLevel = views.Content->value(offer.GetVenue()->Id).CurrentLevel();
    }
    co_return list;
}

// Needs only its two arguments, both held by value, since nobody waits for this coroutine.
Engine::Task<> OffersService::tellLater(Engine::Task<OfferList> withLevels, std::function<void(const OfferList&)> tell)
{
    tell(co_await withLevels);
}

Engine::Task<Game::IOffersService::MakeResponse> OffersService::MakeOffer(QString sellerId, QString venueId,
                                                                          qint64 sharesAmount, Engine::BigInteger price,
                                                                          Engine::CancellationToken token)
{
    // The values go in by position, in another order than the parameters: shares before venue, and
    // the seller last.
    const QByteArray body = Engine::writeJson(Server::Offers::Request::MakeOffer{
        Engine::Platform::instance().applicationId, sharesAmount, venueId, {.Amount = price}, sellerId});
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<MakeResponse>(OFFERS_URL + QStringLiteral("/make"), body, sure, toOffer);
    };
    auto response = co_await Core::BackendCalls::change({"offer", sellerId, venueId, sharesAmount, price}, token, send,
                                                        withFreshBalance(Game::Touches::MakeOffer));
    // No view lists what the player has offered: without word that it has arrived he would offer, and pay, twice.
    if (!response.Error || response.Error->Subcode != Core::BackendCalls::noAnswer().Subcode)
        co_return response;
    // Without an answer there is no id to look for, so the offer is recognized by seller, venue,
    // share count and price. The venue test has to come before Property is read, which has no
    // check of its own. Of several equal offers the first is taken.
    const auto isThis = [&](const Game::Offers::Offer& offer) {
        return !offer.IsCounterOffer && offer.Seller && offer.Seller->Id == sellerId && offer.GetVenue()
               && offer.GetVenue()->Id == venueId && offer.Property->Shares == sharesAmount && offer.OfferData
               && price == offer.OfferData->Amount;
    };
    // Fetches anew, as the mirror's list may be older than the offer. If this yields no list or no
    // match, the caller gets the original error; on a match a fresh response replaces it, so that
    // no error is left in it.
    const OfferList open = (co_await GetOffers({})).Content.value_or(OfferList());
    if (const auto made = std::ranges::find_if(open, isThis); made != open.end()) {
        response = MakeResponse();
        response.SetContent(*made);
    }
    co_return response;
}

// For the id o1 and the answer accept, the path ends in /o1/accept.
QString OffersService::addressOf(const QString& offerId, const char* answer) const
{
    return OFFERS_URL + u'/' + Engine::percentEncoded(offerId) + u'/' + QLatin1String(answer);
}

template <class Response>
Engine::Task<Response> OffersService::thenRefresh(QString offerId, Engine::Task<Response> answer)
{
    // The answer must be in before the list is changed, because a failed one leaves the offer
    // open.
    const Response response = co_await answer;
    // It no longer waits for the player, however late the new list comes.
    if (response.HasNoErrors() && offers.Value()) {
        // Edits a copy and hands it to the mirror only if the offer was in it.
        OfferList others = *offers.Value();
        if (others.removeIf([&](const Game::Offers::Offer& offer) { return offer.Id == offerId; }) > 0)
            offers.Assume(others);
    }
    // Runs after a failed answer too, as the offer may have ended in the meantime. It comes after
    // the removal above, so GetOffers does not count this offer as gone.
    GetOffers({});
    co_return response;
}

Engine::Task<Game::IOffersService::AcceptResponse> OffersService::AcceptOffer(QString offerId,
                                                                              Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<AcceptResponse>(addressOf(offerId, "accept"), {}, sure);
    };
    // Accepting also moves shares, so profile and portfolio are added to the shared balance step.
    Core::BackendCalls::Afterwards afterwards = withFreshBalance(Game::Touches::AcceptOffer);
    afterwards.Steps.push_back({&Game::IPlayerService::UpdateProfile, &Game::IPortfolioService::UpdatePortfolio});
    return thenRefresh(offerId, Core::BackendCalls::change({"accept", offerId}, token, send, afterwards));
}

Engine::Task<Game::IOffersService::RejectResponse> OffersService::RejectOffer(QString offerId,
                                                                              Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<RejectResponse>(addressOf(offerId, "reject"), {}, sure);
    };
    // Rejecting moves no cash, so no balance step is given here.
    return thenRefresh(offerId, Core::BackendCalls::change({"reject", offerId}, token, send,
                                                           {.Wait = 0, .Touched = Game::Touches::AnswerOffer}));
}

Engine::Task<Game::IOffersService::CounterResponse>
OffersService::CounterOffer(QString offerId, Engine::BigInteger counterPrice, Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Server::Offers::Request::MakeCounterOffer{counterPrice});
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<CounterResponse>(addressOf(offerId, "counter"), body, sure, toOffer);
    };
    // The price belongs to the order, so counters of 100 and then 90 on the same offer are two
    // different orders.
    return thenRefresh(offerId, Core::BackendCalls::change({"counter", offerId, counterPrice}, token, send,
                                                           withFreshBalance(Game::Touches::AnswerOffer)));
}

// A popup takes the rules that are known when it opens. Once one has asked, the service itself follows them.
Engine::Task<OffersService::RulesResponse> OffersService::fetchRules()
{
    // The empty function is enough, since only the subscription itself matters. The check keeps
    // later fetches from subscribing again.
    if (!followedRules.isActive())
        followedRules = rules.Subscribe([](const Game::Offers::PropertyOffers&) {});
    return rules.Keep(Core::BackendCalls::get<RulesResponse>(OFFERS_URL + QStringLiteral("/config"), {}, toConfig));
}

}  // namespace Market
