#include "bank/personal/personalized_offers_group.h"

#include "bank/catalogue/offer_products.h"
#include "bank/offers/personalized_offers_service.h"
#include "bank/personal/offer_item.h"
#include "core/config/artwork/personalized_offers_config.h"
#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/changes.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/countdown/countdown.h"

namespace UI::Screens::Bank {
namespace {

Services::InAppPurchase::IAPPersonalizedOffersService* personalProducts()
{
    return Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPPersonalizedOffersService>();
}

Engine::Template templateOf(const Models::PersonalizedOffers::Offer& offer)
{
    using Blueprint = Config::PersonalizedOffersConfig::Blueprint;
    const auto* const config = GameSession::configs().GetConfig<Config::PersonalizedOffersConfig>();
    if (!config) {
        Engine::Log::error(QStringLiteral("Config is null!"));
        return {};
    }
    const auto blueprint = std::ranges::find(config->blueprints, offer.BlueprintCode, &Blueprint::OfferId);
    if (blueprint == config->blueprints.end())
        return {};
    return QUrl(QStringLiteral("qrc:/qt/qml/Bank/Layouts/") + blueprint->Template);
}

}  // namespace

void PersonalizedOffersGroup::Initialize()
{
    bool isSwitchedOn = false;
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::PERSONALIZED_OFFERS_SWITCH_VALUE(), isSwitchedOn);
    if (!isSwitchedOn) {
        Engine::Log::warning(QStringLiteral("Offers are switched of with flag: {0}"), isSwitchedOn);
        return hide();
    }

    beginLoad();
    personalProducts()->OnPurchased.add({this, &PersonalizedOffersGroup::onPurchased});
    const auto sayFailed = [this](bool hasFailed) {
        if (!hasFailed)
            return;
        ToggleLoading(false);
        loadFailed->show([this] { return retry(); });
    };
    m_nominations.emplace([] { return service<Services::IPersonalizedOffersService>()->GetNominations({}); },
                          Holds::Shop);
    m_nominations->hasFailed().subscribe(sayFailed).untilHidden(this);
    Engine::queued(m_nominations->stream()).subscribe([this](const auto& now) { show(now); }).untilHidden(this);
}

Engine::Task<> PersonalizedOffersGroup::retry() { co_await m_nominations->load(); }

// An offer can be bought once. The player may have done so on another phone, and would pay for nothing here.
void PersonalizedOffersGroup::show(const Models::PersonalizedOffers::Nominations& nominations)
{
    using Models::PersonalizedOffers::Offer;
    if (!isEmpty() && std::ranges::equal(nominations.Offers, m_shown, {}, &Offer::Id, &Offer::Id))
        return;
    beginLoad();
    ToggleLoading(false);
    m_shown = nominations.Offers;
    for (const Offer& offer : std::as_const(m_shown)) {
        if (!Countdown::isOver(offer.EndDate))
            SpawnOffer(offer);
    }
    if (isEmpty())
        hide();
}

void PersonalizedOffersGroup::SpawnOffer(const Models::PersonalizedOffers::Offer& offer)
{
    const std::optional<Product> product = personalProducts()->GetProductForOffer(offer);
    const Engine::Template layout = templateOf(offer);
    auto* const item = product && !layout.isEmpty() ? spawn<OfferItem>(layout) : nullptr;
    if (!item)
        return;
    item->setObjectName(offer.BlueprintCode);
    item->OnExpired.add([this, item] { OnItemExpired(item); });
    item->Initialize(offer, *product);
}

// The next ones may have begun.
void PersonalizedOffersGroup::OnItemExpired(Engine::Behaviour* item)
{
    item->destroy();
    if (isEmpty())
        Initialize();
}

}  // namespace UI::Screens::Bank
