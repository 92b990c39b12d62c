#include "bank/starter/starter_pack_item.h"

#include "core/config/artwork/starter_packs_assets_config.h"
#include "core/session/game_session.h"
#include "game/bank/iap_starter_pack_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "ui/locale/filled_with.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace UI::Screens::Bank {

void StarterPackItem::Initialize(const Popups::StarterPackPopupPayload& pack)
{
    titleText->SetKey(pack.StarterPackName);
    showArtwork(pack.StarterPackName);
    showReward(pack.StarterPackReward.value_or(Models::StarterPacks::StarterPackReward()));

    const auto* const packs =
        Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPStarterPackService>();
    starterPackButtonDownbar->Init(
        pack.LocalizedPrice, [purchase = pack.OnPurchase, id = pack.BundleID] { purchase(id); },
        packs->OnPendingPurchase());
    if (starterPackButton)
        starterPackButton->onClick.add({starterPackButtonDownbar, &ProductPurchaseButton::Press});
}

void StarterPackItem::showArtwork(const QString& packName)
{
    const auto* const config = GameSession::configs().GetConfig<Config::StarterPacksAssetsConfig>();
    if (!config)
        return;
    const Config::StarterPackAssets& assets = config->StarterPackAssetsForTier(config->TierByStarterPackName(packName));
    const bool isPopup = closeButtonImage != nullptr;
    backgroundImage->LoadSprite(isPopup ? assets.PopupBackgroundImage : assets.BankBackgroundImage);
    headerImage->LoadSprite(assets.HeaderImage);
    badgeImage->LoadSprite(assets.BadgeImage);
    badgeTextStyleLayout->SetStyle(assets.BadgeTextFontStyle);
    if (isPopup)
        closeButtonImage->LoadSprite(assets.CloseButton);
}

void StarterPackItem::showReward(const Models::StarterPacks::StarterPackReward& reward)
{
    const auto show = [](ExtendedText* line, const QString& icon, std::optional<qint64> amount) {
        if (amount)
            line->setText(icon + Amounts::grouped(*amount));
        line->setActive(amount.has_value());
    };
    show(coinsRewardsText, Utils::StringUtils::IconCoins, reward.Coin);
    show(cashRewardsText, Utils::StringUtils::IconCash, reward.Cash);

    if (const auto levels = reward.AllSKillByLevels) {
        const QString gain = QStringLiteral("<color=%1>+%2</color>").arg(GOLD_COLOR_TAG).arg(*levels);
        skillsRewardsText->SetKey(SKILLS_REWARD_KEY, filledWith(gain));
    }
    skillsRewardsText->parentObject()->setActive(reward.AllSKillByLevels.has_value());
}

}  // namespace UI::Screens::Bank
