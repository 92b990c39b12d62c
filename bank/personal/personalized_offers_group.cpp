/*
 * Shows the player's nominated offers as a group of items and hides the group when there are none.
 * Initialize() checks the remote switch and subscribes to the nominations; each new list goes to
 * show(), which spawns an item for every offer that still runs and has a product and a layout. A
 * purchase, or the expiry of the last item, starts Initialize() again.
 */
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

namespace Bank {
namespace {

IAPPersonalizedOffersService* personalProducts()
{
    return Game::InAppPurchaseListener::GetService<IAPPersonalizedOffersService>();
}

Engine::Template templateOf(const Offer& offer)
{
    using Blueprint = Core::PersonalizedOffersConfig::Blueprint;
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::PersonalizedOffersConfig>();
    if (!config) {
        Engine::Log::error("Config is null!");
        return {};
    }
    // The first blueprint with the offer's code decides the layout file. An unknown code gives an
    // empty template, which spawnOffer() takes as a reason to skip the offer.
    const auto blueprint = std::ranges::find(config->blueprints, offer.BlueprintCode, &Blueprint::OfferId);
    if (blueprint == config->blueprints.end())
        return {};
    return QUrl(QStringLiteral("qrc:/qt/qml/Bank/Layouts/") + blueprint->Template);
}

}  // namespace

void PersonalizedOffersGroup::Initialize()
{
    bool isSwitchedOn = false;
    Platform::RemoteConfigHandler::GetValue(Core::RemoteConfigKey::PERSONALIZED_OFFERS_SWITCH_VALUE(), isSwitchedOn);
    if (!isSwitchedOn) {
        Engine::Log::warning("Offers are switched of with flag: {0}", isSwitchedOn);
        return hide();
    }

    beginLoad();
    personalProducts()->OnPurchased.add({this, &PersonalizedOffersGroup::onPurchased});
    const auto sayFailed = [this](bool hasFailed) {
        if (!hasFailed)
            return;
        ToggleLoading(false);
        loadFailed->Show([this] { return retry(); });
    };
    // Replaces the mirror of an earlier Initialize(), so each run asks for nominations anew.
    m_nominations.emplace([] { return service<IPersonalizedOffersService>()->GetNominations({}); }, Game::Holds::Shop);
    m_nominations->HasFailed().subscribe(sayFailed).untilHidden(this);
    Engine::queued(m_nominations->Stream()).subscribe([this](const auto& now) { show(now); }).untilHidden(this);
}

Engine::Task<> PersonalizedOffersGroup::retry() { co_await m_nominations->Load(); }

// An offer can be bought once. The player may have done so on another phone, and would pay for nothing here.
void PersonalizedOffersGroup::show(const Nominations& nominations)
{
    // Only ids and their order are compared: A, B after A, B keeps the items and their countdowns,
    // while B, A rebuilds them. An empty group is always rebuilt.
    if (!isEmpty() && std::ranges::equal(nominations.Offers, m_shown, {}, &Offer::Id, &Offer::Id))
        return;
    beginLoad();
    ToggleLoading(false);
    // Keeps the whole list, skipped offers included, because the next list is compared with this
    // one and not with the items.
    m_shown = nominations.Offers;
    for (const Offer& offer : std::as_const(m_shown)) {
        if (!UI::Countdown::IsOver(offer.EndDate))
            spawnOffer(offer);
    }
    if (isEmpty())
        hide();
}

void PersonalizedOffersGroup::spawnOffer(const Offer& offer)
{
    const std::optional<Platform::Product> product = personalProducts()->GetProductForOffer(offer);
    const Engine::Template layout = templateOf(offer);
    auto* const item = product && !layout.isEmpty() ? spawn<OfferItem>(layout) : nullptr;
    if (!item)
        return;
    item->setObjectName(offer.BlueprintCode);
    // Added before Initialize(), which starts the countdown that raises this event.
    item->OnExpired.add([this, item] { onItemExpired(item); });
    // Nobody is asked to pay without knowing for what.
    if (!item->Initialize(offer, *product))
        item->destroy();
}

// The next ones may have begun.
void PersonalizedOffersGroup::onItemExpired(Engine::Behaviour* item)
{
    // Comes before the isEmpty() check, which is meant to find the group without this item.
    item->destroy();
    if (isEmpty())
        Initialize();
}

}  // namespace Bank
