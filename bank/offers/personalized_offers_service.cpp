/*
 * Asks the backend for the offers nominated for the player and cuts them down to what the client
 * can show. GetNominations builds the request and passes ToNominiations along as the converter of
 * the reply. That function turns each offer into the client's form with ToOffer and keeps it only
 * if hasTemplate finds its blueprint in the config.
 */
#include "bank/offers/personalized_offers_service.h"

#include "core/config/artwork/personalized_offers_config.h"
#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/device/platform.h"
#include "server/models/personalized_offers.h"

namespace Bank {
namespace {

// What is missing stays empty, and so matches no template, slot or product.
Offer ToOffer(const Server::PersonalizedOffers::Offer& sent)
{
    Offer offer;
    offer.Id = sent.Id;
    offer.BlueprintCode = sent.Blueprint ? sent.Blueprint->code : QString();
    offer.EndDate = *Core::Conversion::inUtc(sent.EndDate);
    // Both the pricing and its price may be absent, so each is checked before the product is read.
    offer.ProductID = sent.Pricing && sent.Pricing->Price ? sent.Pricing->Price->Product : QString();
    for (const Server::PersonalizedOffers::Image& image :
         sent.Images.value_or(QList<Server::PersonalizedOffers::Image>()))
        offer.Images.append({image.Placement, image.Value});
    for (const Server::PersonalizedOffers::Reward& reward :
         sent.Rewards.value_or(QList<Server::PersonalizedOffers::Reward>())) {
        // A missing slot type is replaced by a default one, so that its code can be read below
        // without another check.
        const Server::PersonalizedOffers::SlotType slot =
            reward.SlotType.value_or(Server::PersonalizedOffers::SlotType());
        offer.Rewards.append(
            {reward.SlotId, slot.Code, reward.InnerReward ? reward.InnerReward->Code : QString(), reward.Quantity});
    }
    return offer;
}

bool hasTemplate(const Offer& offer)
{
    // Without the config no offer has a template, so the nominations come out with an empty list
    // rather than as a failure.
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::PersonalizedOffersConfig>();
    return config && std::ranges::any_of(config->blueprints, [&](const auto& known) {
               return known.OfferId == offer.BlueprintCode;
           });
}

std::optional<Nominations> ToNominiations(const std::optional<Server::PersonalizedOffers::Nominations>& sent)
{
    if (!sent)
        return Core::Conversion::failed("Personalized offers nominations response is null");
    // Written before the filter, so the log also has the offers that are dropped below.
    Engine::Log::info(QString::fromUtf8(Engine::writeJson(*sent, Engine::JsonStyle::Indented)));
    Nominations nominations{sent->NominationId, {}};
    QStringList dropped;
    // The map is gone through in its own order, and offers are appended in it; the key is not
    // used.
    for (const auto& [name, nominated] :
         sent->Offers.value_or(Engine::OrderedMap<Server::PersonalizedOffers::Offer>())) {
        // offer stays in scope in the else branch, where its code is noted for the log.
        if (const auto offer = ToOffer(nominated); hasTemplate(offer))
            nominations.Offers.append(offer);
        else
            dropped.append(offer.BlueprintCode);
    }
    // One entry names all dropped codes. An offer without a blueprint leaves a gap: "a", none and
    // "b" read "a,,b".
    if (!dropped.isEmpty())
        Engine::Log::error(QStringLiteral("No blueprint for offers: ") + dropped.join(u','));
    return nominations;
}

}  // namespace

// The address is looked up once, so later calls use the one known at construction.
PersonalizedOffersService::PersonalizedOffersService()
    : PERSONALIZED_OFFERS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PERSONALIZED_OFFERS_URL))
{
}

Engine::Task<IPersonalizedOffersService::NominationsResponse>
PersonalizedOffersService::GetNominations(Engine::CancellationToken token)
{
    // Whatever is not iOS asks as android, since the request knows just these two.
    const QLatin1String platform(Engine::Platform::instance().isIos() ? "ios" : "android");
    return Core::BackendCalls::get<NominationsResponse>(
        PERSONALIZED_OFFERS_URL + QStringLiteral("/nomination?platform=") + platform, token, ToNominiations);
}

}  // namespace Bank
