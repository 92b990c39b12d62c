/*
 * Supplies the checks of BeginSequence that deal with offers, referral rewards, news and
 * lootboxes. Each asks its service, gives up when there is nothing to show, and otherwise opens
 * one popup. Those that wait pass on the shared token, so the end of the visit stops them. The
 * referral check also keeps state beyond a single visit: the kept answer of its request and the
 * host of a request that went unanswered. The starter pack check stores the last bundle shown in
 * the settings.
 */
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/session/order.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/patience.h"
#include "game/account/referral_service.h"
#include "game/bank/banners_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/promo_service.h"
#include "game/bank/starter_pack_popup_payload.h"
#include "game/bank/starter_pack_service.h"
#include "game/dashboard/info_splash_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/lootbox_payloads.h"
#include "game/rewards/lootboxes_service.h"
#include "game/rewards/reward_popup_payload.h"
#include "map/buttons/offer_buttons.h"
#include "map/opening/begin_sequence.h"
#include "platform/links/app_links.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"
#include "ui/navigation/sequence/queued_popup.h"

using Game::IAPStarterPackService;
using Core::SettingsKey;
using UI::QueuedPopup;

namespace Map {
namespace {

constexpr double SHOP_PATIENCE_SECONDS = 10;

// Whatever is neither Cash nor Influence comes out as Coins, a newly added currency included.
Game::RewardType rewardTypeOf(Game::Referral::CurrencyReward::CurrencyType currency)
{
    using Currency = Game::Referral::CurrencyReward::CurrencyType;
    using Game::RewardType;
    if (currency == Currency::Cash)
        return RewardType::Cash;
    return currency == Currency::Influence ? RewardType::Influence : RewardType::Coins;
}

// Gathers the rewards in a fixed order: currencies, skills, upgrade cards, share print cards. The
// list may be empty, and showReferralReward then opens nothing.
QList<Game::RewardPayload> rewardsOf(const Game::Referral::LinkConfirmation& link)
{
    // With a referrer the label is the player's name as plain text and its key stays empty;
    // without one the campaign ID serves as the key.
    const Game::RewardPayload texts{.TitleKey = QStringLiteral("reward_popup_header"),
                                    .LabelKey = link.ReferrerPlayer ? QString() : link.CampaignID,
                                    .LabelText = link.ReferrerPlayer ? link.ReferrerPlayer->Name : QString(),
                                    .ButtonTextKey = QStringLiteral("action_claim")};
    QList<Game::RewardPayload> rewards;
    for (const auto& money : link.CurrencyRewards)
        rewards += Game::CurrencyPayload(texts, rewardTypeOf(money.Currency), money.Amount);
    for (const auto& skill : link.SkillRewards)
        rewards += Game::SkillPayload(texts, skill.SkillName);
    for (const auto& card : link.UpgradeCardRewards)
        rewards += Game::UpgradeRewardPayload(texts, card.Duration);
    for (const auto& card : link.SharePrintCardRewards)
        rewards += Game::PrintSharesPayload(texts, card.Duration);
    return rewards;
}

}  // namespace

BeginSequence::Check BeginSequence::spawnAvailableOfferOnScreenOpen()
{
    const auto offer = service<Game::IPromoService>()->GetPromoAvailableToSpawn();
    if (!offer)
        co_return nullptr;
    // The popup is opened through openPromoPopUp, so the outcome is built by hand from the
    // identifier instead of coming from QueuedPopup::Open.
    openPromoPopUp(*offer, QStringLiteral("main_pop_up"));
    co_return std::make_shared<QueuedPopup>(Game::PopupIdentifier::PromoOfferPopUp);
}

BeginSequence::Check BeginSequence::showReferralReward()
{
    // A copy, so the link stays the same across the wait below even if ReferralLink changes
    // meanwhile.
    const std::optional<Platform::AppLinks::ReferralData> link = Platform::AppLinks::ReferralLink;
    if (!link)
        co_return nullptr;
    constexpr const char* INVITATION = "invitation";
    // Static, so it outlasts the visit: a later LinkExpired for this host is then passed over
    // without a popup.
    static QString unansweredHost;
    const auto confirm = [&] {
        auto* const referrals = service<Game::IReferralService>();
        return referrals->ReferralLinkOpen(link->PlayerID, link->CampaignID, {});
    };
    // An answer that comes while the player is off the map is told when he is back.
    const auto answer = Core::BackendCalls::once({INVITATION}, confirm, Core::BackendCalls::Keep::Success);
    if (!co_await Engine::until([answer] { return answer.isDone(); }, token))
        co_return nullptr;
    // Dropped only once the answer is in hand. A visit that ends during the wait returns earlier
    // and leaves it kept.
    Core::BackendCalls::forgetKept(INVITATION);
    const auto response = answer.result();
    // After any other failure it is tried again at the next arrival.
    const bool isExpired = response.Error && response.ErrorCode == Game::ReferralLinkConfirmationError::LinkExpired;
    // Status 0 and anything from 500 up count as no answer. A 200 without errors is reported with
    // true, and a 404 with false unless its error is LinkExpired; after a 503 only the host is
    // remembered.
    if (response.StatusCode() != 0 && response.StatusCode() < 500)
        Platform::AppLinks::OnReferralAnswered(response.HasNoErrors() || isExpired);
    else
        unansweredHost = link->PlayerID;
    // Its reward was booked with the answer that was lost.
    if (isExpired && unansweredHost == link->PlayerID)
        co_return nullptr;
    if (!UI::hasContent(response, token))
        co_return nullptr;
    const QList<Game::RewardPayload> rewards = rewardsOf(*response.Content);
    if (rewards.isEmpty())
        co_return nullptr;
    co_return QueuedPopup::Open(Game::PopupIdentifier::RewardPopup,
                                std::make_shared<Game::RewardPopupPayload>(rewards));
}

BeginSequence::Check BeginSequence::spawnAvailableInfoPopUpOnScreenOpen()
{
    auto* const banners = service<Game::IBannersService>();
    banners->GetBanners();
    // Read right after the call and without a wait, so the check goes by what the service holds at
    // this moment.
    const auto banner = banners->Banner().value();
    if (!banner)
        co_return nullptr;
    co_return QueuedPopup::Open(Game::PopupIdentifier::InfoSplashPopUp,
                                std::make_shared<Game::InfoSplashPayload>(banner));
}

// Nothing is advertised to a player who has begun to play meanwhile.
BeginSequence::Check BeginSequence::starerPackPopup()
{
    // The store tells its products late.
    using Shop = Game::InAppPurchaseListener;
    const auto isOpen = Engine::until([] { return Shop::IsInitialized(); }, token);
    // The limit keeps a store that does not start from holding up the sequence; the end of the
    // visit stops the wait as well.
    if (!co_await Engine::endsWithin(isOpen, SHOP_PATIENCE_SECONDS, token))
        co_return std::nullopt;
    auto* const packs = service<Game::IStarterPackService>();
    auto* const shop = Shop::GetService<IAPStarterPackService>();
    // The three requests are awaited together, and StarterPackOffers is read only after
    // GetBundleItems has finished.
    const auto answers = co_await Engine::orNothing(Engine::whenAll(
        packs->GetStarterPackConfigs(token), packs->GetPlayerState(token), shop->GetBundleItems(token)));
    const auto* const navigator = UI::ScreensController::Instance();
    // Tested after the waits, since a flyout or another popup may have been opened during them.
    if (!answers || navigator->CurrentFlyoutReference() || navigator->CurrentPopupReference())
        co_return std::nullopt;
    const auto& [configs, state, items] = *answers;
    auto offers = shop->StarterPackOffers();
    if (!UI::hasContent(configs, token) || !UI::hasContent(state, token) || !offers)
        co_return std::nullopt;
    if (!state.Content->IsOfferedAt(Core::TimeService::UtcNow()))
        co_return nullptr;
    // Nobody is asked to pay without knowing for what.
    using Game::StarterPackConfig;
    const auto configOf = [&](const auto& offer) {
        return std::ranges::find(*configs.Content, offer.OfferData.ID, &StarterPackConfig::BundleID);
    };
    // Once offers without a config or a reward are gone, configOf(offer)->Reward can be read below
    // without another test.
    offers->removeIf([&](const auto& offer) {
        const auto config = configOf(offer);
        return config == configs.Content->end() || !config->Reward;
    });
    if (offers->isEmpty())
        co_return nullptr;

    // They take turns.
    const QString shownLast = SettingsKey::STARTER_PACK_LAST_DISPLAYED_BUNDLE_ID.GetValue(QString());
    const auto last = std::ranges::find_if(*offers, [&](const auto& offer) { return offer.OfferData.ID == shownLast; });
    // With offers A, B and C, B shown last gives C; C shown last, or an ID that is not in the
    // list, gives A. An ID is compared rather than a position, because the list can differ from
    // visit to visit.
    const auto& offer = last == offers->end() || last + 1 == offers->end() ? offers->first() : *(last + 1);
    // Stored before the popup opens, so the turn passes on whether or not the player buys.
    SettingsKey::STARTER_PACK_LAST_DISPLAYED_BUNDLE_ID.SetValue(offer.OfferData.ID);
    // Holds just the shop pointer, by value, because the popup may call it after this coroutine's
    // locals are gone.
    const auto purchase = [shop](const QString& bundleID) { return shop->Purchase(bundleID); };
    co_return QueuedPopup::Open(Game::PopupIdentifier::StarerPackPopup,
                                std::make_shared<Game::StarterPackPopupPayload>(
                                    purchase, configOf(offer)->Reward, offer.OfferData.Name, offer.OfferData.ID,
                                    offer.ProductData.LocalizedPriceString, state.Content->ExpiresAt));
}

BeginSequence::Check BeginSequence::promoLootboxesPopup()
{
    const auto promoted = co_await Engine::orNothing(service<Game::ILootboxesService>()->GetPromotedLootboxes(token));
    if (!promoted || !UI::hasContent(*promoted, token))
        co_return std::nullopt;
    const QList<Game::Lootboxes::LootboxBundle> cases = Game::Lootboxes::lootboxesForPopUp(*promoted->Content);
    if (cases.isEmpty())
        co_return nullptr;
    co_return QueuedPopup::Open(
        Game::PopupIdentifier::LootboxPromoPopup,
        std::make_shared<Game::LootboxPromoPayload>(cases, cases.first().Id, Platform::SourceScreen::OnGameStartup()));
}

}  // namespace Map
