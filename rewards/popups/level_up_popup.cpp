/*
 * Shows what a level-up brings and settles its reward in one of two ways: a plain claim to the
 * backend, or a video whose outcome arrives as news. Opening wires both buttons and fills the grid
 * once the balance has loaded. A confirmed payment records the level, logs it and closes. A
 * failure on either way goes to afterFailure, which asks the backend what is still open before the
 * player may choose again.
 */
#include "rewards/popups/level_up_popup.h"

#include "core/balance/configs_service.h"
#include "core/config/artwork/unlockables_config.h"
#include "core/config/artwork/venue_icons_config.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/object/scene.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/popups/level_unlocks.h"
#include "rewards/popups/unlock_cards.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/string_utils.h"

namespace Rewards {

namespace {

// Used both to set up the button and to pick out its news in onVideo. The two must agree, or the
// popup would ignore the outcome of its own video.
const Game::VideoReward DOUBLED{Platform::AdMediationService::DOUBLE_LEVEL_REWARD};

// Gives an empty string when the config or the id is missing, and UnlockCardWithInfo then loads no
// picture.
QString spriteOf(QLatin1String id)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::UnlockablesConfig>();
    if (!config)
        return {};
    const auto found = std::ranges::find(config->bundles, QString(id), &Core::UnlockablesConfig::UnlockSprite::ID);
    return found == config->bundles.end() ? QString() : found->bundlePath;
}

// The marketplace and the offers have pictures of their own; every other feature shares one.
QString spriteOfFeature(const QString& feature)
{
    using Lock = Core::FeatureLock;
    if (feature == QLatin1String(Lock::MARKETPLACE_FEATURE))
        return spriteOf(QLatin1String("marketplace"));
    return spriteOf(QLatin1String(feature == QLatin1String(Lock::OFFERS_FEATURE) ? "offers" : "feature"));
}

}  // namespace

int LevelUpPopup::Identifier() const { return Game::PopupIdentifier::LevelUpPopup; }

void LevelUpPopup::OnInstantiated(const Game::PayloadPtr& levelUp, int sortOrder)
{
    Popup::OnInstantiated(levelUp, sortOrder);
    claimButton->onClick.add([this] { claim(); });
    claimButton->setTerms(QStringLiteral("single"));  // it gives the doubling up
    UI::Adverts::waitForVideos(claimButton);
    doubleRewardButton->Initialize({DOUBLED, QStringLiteral("welcome_back_ad_profit_new"), UI::Adverts::withVideoSign});
    service<Game::IVideoRewardsService>()->News().subscribe([this](const auto& news) { onVideo(news); }).until(this);
    doubleButtonText->SetKey(QStringLiteral("level_up_ad_double_reward"), [](QString text) {
        return QString(text.replace(u'|', UI::StringUtils::IconCoins) + UI::StringUtils::IconAds);
    });

    // The buttons are wired before this check, so a popup with a payload of the wrong type can
    // still be left by a claim. That is why noteClaimed and logLevelUp test the payload again.
    payload = Game::payloadAs<Payload>(levelUp);
    if (!payload) {
        Engine::Log::error("{0} payload is wrong type, should be Payload", name());
        return;
    }
    if (payload->ToLevel) {
        titleText->SetKey(QStringLiteral("level_up_title_with_level"), UI::filledWith(*payload->ToLevel));
    }
    service<Game::IPlayerService>()
        ->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& profile) {
            playerAvatar->LoadAvatar(profile.PrimaryAvatarUrl(), CTS().token(), profile.Level);
        })
        .untilHidden(this);
    showContent();
}

Engine::Task<> LevelUpPopup::showContent()
{
    const Engine::CancellationToken token = CTS().token();
    const auto balance = co_await service<Core::IConfigsService>()->GetConfigs(token);
    if (!UI::hasContent(balance, token))
        co_return;

    // Each step gets its own coin card, so two steps give two cards and not one sum. Missing
    // rewards count as an empty list.
    for (const auto& step : payload->LevelUpData.LevelUpRewards.value_or(QList<Game::Rewards::LevelUpReward>())) {
        Engine::Scene::instance()
            .copy<UnlockCardWithInfo>(unlockCardWithInfo, gridUnlockableParent)
            ->SetCoins(step.Coins, spriteOf(QLatin1String("coins")));
    }
    // Both levels are needed as bounds: from 4 to 6 shows what levels 5 and 6 open.
    if (payload->FromLevel && payload->ToLevel)
        showUnlocks(LevelUnlocks::Between(**balance.Content, *payload->FromLevel, *payload->ToLevel));
    else
        Engine::Log::error("Failed to show unlocked items due to unlocked levels data is missed");
    // Counted last, when all cards stand in the grid. In a grid that began empty, two coin steps,
    // the refill card, one feature and three categories make 7.
    gridSizeFitter->SetItemsCount(int(gridUnlockableParent->childObjects().size()));
}

void LevelUpPopup::showUnlocks(const LevelUnlocks& unlocks)
{
    auto& scene = Engine::Scene::instance();
    // The refill card does not depend on the unlocks and appears even when both lists are empty.
    scene.copy<UnlockCardWithInfo>(unlockCardWithInfo, gridUnlockableParent)
        ->SetContent(QStringLiteral("levelup_ratio_label"), spriteOf(QLatin1String("refill")));
    for (const QString& feature : unlocks.Features) {
        scene.copy<UnlockCardWithInfo>(unlockCardWithInfo, gridUnlockableParent)
            ->SetContent(QStringLiteral("levelup_feature_label"), spriteOfFeature(feature));
    }
    for (const Core::CategoryConfig& category : unlocks.Categories) {
        auto* const card = scene.copy<UnlockCategoryCard>(unlockCategoryCard, gridUnlockableParent);
        if (const auto icon = Core::VenueIconsConfig::GetCategoryIcon(category.NameID))
            card->Set({category.CollectionID, category.NameID, icon->Stars});
    }
}

Engine::Task<> LevelUpPopup::claim()
{
    const Engine::CancellationToken token = CTS().token();
    // This local lives until the coroutine ends, so it spans the request and, on failure,
    // afterFailure as well.
    const UI::BusyButton busy(claimButton);
    // Locks both buttons, so that no video can be started while the claim is under way. Only
    // afterFailure unlocks them.
    choices->setInteractable(false);
    const auto response = co_await service<Game::IRewardsService>()->PostClaimLevelUpReward(token);
    if (!UI::succeeded(response, token))
        co_return co_await afterFailure();
    noteClaimed();
    // An answer without content still counts as claimed; just the event is skipped, as there are
    // no coins to report.
    if (response.Content)
        logLevelUp(response.Content->Coins);
    UI::Adverts::showInterstitial(Platform::AdMediationService::INTER_LEVEL_UP);
    Close();
}

void LevelUpPopup::onVideo(const Game::VideoNews& news)
{
    using enum Game::VideoNews::What;
    // The news covers other video rewards too, and those must not lock or close this popup.
    if (news.Reward != DOUBLED)
        return;
    // News of the doubling locks the buttons whatever it says; a state without a branch below
    // leaves them locked until further news.
    choices->setInteractable(false);
    // A refused video takes the same way as a failed claim and counts towards the same limit.
    if (news.Is == Refused) {
        afterFailure();
    } else if (news.Is == Late) {
        // Neither recorded nor logged as claimed, because the payment has not been confirmed at
        // this point.
        Close();  // it comes by itself
    } else if (news.Is == Paid) {
        noteClaimed();
        logLevelUp(news.Coins);
        Close();
    }
}

// Only a claim leads out of this popup. When the backend has paid and its answer was lost, it would refuse every other.
// And who has failed twice is let go: the next visit of the map offers the reward again.
Engine::Task<> LevelUpPopup::afterFailure()
{
    constexpr int MOST_FAILURES = 2;
    const Engine::CancellationToken token = CTS().token();
    const auto left =
        co_await Engine::orNothing(service<Game::IRewardsService>()->GetLevelUp(token), Engine::PATIENCE, token);
    // The popup may have ended during the wait, so this comes before any of its members is
    // touched.
    if (token.isCancelled())
        co_return;
    choices->setInteractable(true);
    const auto rewards = left ? left->Content : std::nullopt;
    // Paid means that the backend has answered and lists no level-up rewards any more. No answer
    // at all is not taken as paid but counts as a failure.
    const bool isPaid = rewards && (!rewards->LevelUpRewards || rewards->LevelUpRewards->isEmpty());
    // The count rises only when the reward is unpaid. The first failure makes it 1, below 2, and
    // the popup stays for another try; the second makes it 2 and goes on to close.
    if (!isPaid && ++failures < MOST_FAILURES)
        co_return;
    if (isPaid)
        noteClaimed();
    Close();
}

// Until then each visit of the map offers the reward, also after the game was left in this popup.
void LevelUpPopup::noteClaimed() const
{
    // Stores the level reached, so a jump from 4 to 6 stores 6. Without a target level nothing is
    // written.
    if (payload && payload->ToLevel)
        Core::SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD.SetValue(*payload->ToLevel);
}

void LevelUpPopup::logLevelUp(std::optional<qint64> coins) const
{
    using Logger = Platform::AnalyticsLogger;
    if (payload && payload->ToLevel) {
        Logger::LogEvent(Logger::Events::LEVEL_UP_PLAYER, {{Logger::EventParams::LEVEL_EARNED, *payload->ToLevel},
                                                           {Logger::EventParams::COINS_EARNED, coins}});
    }
}

}  // namespace Rewards
