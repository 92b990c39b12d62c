#include "market/services/offers_service.h"

#include "core/session/backend_calls.h"
#include "core/settings/settings_service.h"
#include "engine/device/platform.h"
#include "engine/text/addresses.h"
#include "engine/text/culture.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"
#include "market/services/first_end.h"
#include "market/services/market_transformations.h"

#include <QRegularExpression>

namespace Services {
namespace {

// The stored form is "05/01/2024 10:00:00", the month first, in UTC.
Engine::DateTime readSeenDate(const QString& text)
{
    static const QRegularExpression stored(QStringLiteral(R"(^(\d\d)/(\d\d)/(\d{4}) (\d\d:\d\d:\d\d)$)"));
    const QString iso = QString(text).replace(stored, QStringLiteral(R"(\3-\1-\2T\4Z)"));
    return Engine::DateTime::parse(iso).value_or(Engine::DateTime());
}

// Offers cost coins or move cash, and the top bar must not go on showing the old amounts.
BackendCalls::Afterwards withFreshBalance(BackendCalls::Holdings touched)
{
    return {.Wait = 0,
            .Steps = {{&IPlayerService::UpdateBalance}},
            .Only = BackendCalls::Afterwards::When::AfterSuccess,
            .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
            .Touched = touched};
}

}  // namespace

OffersService::OffersService() : OFFERS_URL(BackendCalls::address(&Config::ServerConnectionConfig::OFFERS_URL))
{
    offers.endsAt(firstEnd(&Models::Offers::Offer::ActiveUntil));
}

void OffersService::HookIntoEvents(Game& game)
{
    settings = game.GetService<SettingsService::ISettingsService>();
    const QString stored = settings->GetValue(SettingsService::SettingsKey::LATEST_OFFER_DATE, QString());
    SetLastSeenDate(std::make_shared<SeenDate>(readSeenDate(stored)));
    // To the next player all offers are new.
    const auto forget = [this, player = BackendCalls::CallingPlayer().value()](const QString& caller) mutable {
        if (std::exchange(player, caller) != caller)
            *lastSeenDate = Engine::DateTime();
    };
    BackendCalls::CallingPlayer().subscribe(forget).until(this);
}

void OffersService::SetLastSeenDate(std::shared_ptr<SeenDate> property)
{
    lastSeenDate = std::move(property);
    writeBack = lastSeenDate->subscribe([this](const Engine::DateTime& date) {
        settings->SetValue(SettingsService::SettingsKey::LATEST_OFFER_DATE, Engine::Culture().dateAndTime(date));
    });
}

Engine::Task<IOffersService::OffersResponse> OffersService::GetOffers(Engine::CancellationToken token)
{
    const OfferList before = offers.value().value_or(OfferList());
    const auto response = co_await offers.keep(fetchOffers(token));
    const auto hasGone = [&](const Models::Offers::Offer& offer) {
        return std::ranges::find(*response.Content, offer.Id, &Models::Offers::Offer::Id) == response.Content->end();
    };
    // Somebody has accepted it, or its time is over: cash or shares have moved.
    if (response.Content && std::ranges::any_of(before, hasGone))
        BackendCalls::touch(Touches::ByOthers & ~Holds::Offers);
    co_return response;
}

Engine::Task<IOffersService::OffersResponse> OffersService::fetchOffers(Engine::CancellationToken token)
{
    auto response = co_await BackendCalls::get<OffersResponse>(OFFERS_URL + u'/', token, Services::Offers::ToOffers);
    if (!response.HasNoErrors())
        co_return response;

    QStringList venueIds;
    for (const Models::Offers::Offer& offer : response.Content.value_or(OfferList())) {
        if (offer.GetVenue() && !venueIds.contains(offer.GetVenue()->Id))
            venueIds += offer.GetVenue()->Id;
    }
    if (!venueIds.isEmpty()) {
        const auto views = co_await service<IPortfolioService>()->GetPropertiesStateView(venueIds, token);
        if (!views.Content)
            offers.doubt();  // the levels are still to come
        for (Models::Offers::Offer& offer : *response.Content) {
            if (views.Content && offer.GetVenue())
                offer.PropertyLevel = views.Content->value(offer.GetVenue()->Id).CurrentLevel();
        }
    }
    co_return response;
}

Engine::Task<IOffersService::MakeResponse> OffersService::MakeOffer(QString sellerId, QString venueId,
                                                                    qint64 sharesAmount, Engine::BigInteger price,
                                                                    Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Server::Models::Offers::Request::MakeOffer{
        Engine::Platform::instance().applicationId, sharesAmount, venueId, {.Amount = price}, sellerId});
    const auto send = [&](auto sure) {
        return BackendCalls::post<MakeResponse>(OFFERS_URL + QStringLiteral("/make"), body, sure,
                                                Services::Offers::ToOffer);
    };
    auto response = co_await BackendCalls::change({"offer", sellerId, venueId, sharesAmount, price}, token, send,
                                                  withFreshBalance(Touches::MakeOffer));
    // No view lists what the player has offered. Who does not learn that it has arrived would offer, and pay, twice.
    if (!response.Error || response.Error->Subcode != BackendCalls::noAnswer().Subcode)
        co_return response;
    const auto isThis = [&](const Models::Offers::Offer& offer) {
        return !offer.IsCounterOffer && offer.Seller && offer.Seller->Id == sellerId && offer.GetVenue()
               && offer.GetVenue()->Id == venueId && offer.Property->Shares == sharesAmount && offer.OfferData
               && price == offer.OfferData->Amount;
    };
    const OfferList open = (co_await GetOffers({})).Content.value_or(OfferList());
    if (const auto made = std::ranges::find_if(open, isThis); made != open.end()) {
        response = MakeResponse();
        response.SetContent(*made);
    }
    co_return response;
}

QString OffersService::addressOf(const QString& offerId, const char* answer) const
{
    return OFFERS_URL + u'/' + Engine::percentEncoded(offerId) + u'/' + QLatin1String(answer);
}

template <class Response>
Engine::Task<Response> OffersService::thenRefresh(QString offerId, Engine::Task<Response> answer)
{
    const Response response = co_await answer;
    // It no longer waits for the player, however late the new list comes.
    if (response.HasNoErrors() && offers.value()) {
        OfferList others = *offers.value();
        if (others.removeIf([&](const Models::Offers::Offer& offer) { return offer.Id == offerId; }) > 0)
            offers.assume(others);
    }
    GetOffers({});
    co_return response;
}

Engine::Task<IOffersService::AcceptResponse> OffersService::AcceptOffer(QString offerId,
                                                                        Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return BackendCalls::post<AcceptResponse>(addressOf(offerId, "accept"), {}, sure);
    };
    BackendCalls::Afterwards afterwards = withFreshBalance(Touches::AcceptOffer);
    afterwards.Steps.push_back({&IPlayerService::UpdateProfile, &IPortfolioService::UpdatePortfolio});
    return thenRefresh(offerId, BackendCalls::change({"accept", offerId}, token, send, afterwards));
}

Engine::Task<IOffersService::RejectResponse> OffersService::RejectOffer(QString offerId,
                                                                        Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return BackendCalls::post<RejectResponse>(addressOf(offerId, "reject"), {}, sure);
    };
    return thenRefresh(
        offerId, BackendCalls::change({"reject", offerId}, token, send, {.Wait = 0, .Touched = Touches::AnswerOffer}));
}

Engine::Task<IOffersService::CounterResponse>
OffersService::CounterOffer(QString offerId, Engine::BigInteger counterPrice, Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Server::Models::Offers::Request::MakeCounterOffer{counterPrice});
    const auto send = [&](auto sure) {
        return BackendCalls::post<CounterResponse>(addressOf(offerId, "counter"), body, sure,
                                                   Services::Offers::ToOffer);
    };
    return thenRefresh(offerId, BackendCalls::change({"counter", offerId, counterPrice}, token, send,
                                                     withFreshBalance(Touches::AnswerOffer)));
}

Engine::Task<OffersService::RulesResponse> OffersService::fetchRules()
{
    return rules.keep(
        BackendCalls::get<RulesResponse>(OFFERS_URL + QStringLiteral("/config"), {}, Services::Offers::ToConfig));
}

}  // namespace Services
