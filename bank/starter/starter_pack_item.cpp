/*
 * Dresses one starter pack for sale: title, artwork, reward lines and purchase button, filled from
 * the payload given to Initialize. The bank's card and the popup share this code and differ by
 * their optional parts, so a present closeButtonImage selects the popup's background.
 */
#include "bank/starter/starter_pack_item.h"

#include "core/config/artwork/starter_packs_assets_config.h"
#include "core/session/game_session.h"
#include "core/utils/string_format.h"
#include "game/bank/iap_starter_pack_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "ui/buttons/price_binding.h"
#include "ui/text/amounts.h"
#include "ui/text/skill_name.h"
#include "ui/text/string_utils.h"

namespace Bank {

void StarterPackItem::Initialize(const Game::StarterPackPopupPayload& pack)
{
    titleText->SetKey(pack.StarterPackName);
    showArtwork(pack.StarterPackName);
    // A missing reward is shown as an empty one, which hides its lines.
    showReward(pack.StarterPackReward.value_or(Game::StarterPackReward()));

    const auto* const packs = Game::InAppPurchaseListener::GetService<Game::IAPStarterPackService>();
    // The callback copies the purchase function and the id, since the payload is a reference that
    // need not outlive this call.
    starterPackButtonDownbar->Init(
        pack.LocalizedPrice, [purchase = pack.OnPurchase, id = pack.BundleID] { purchase(id); },
        packs->OnPendingPurchase());
    if (starterPackButton)
        UI::buyByCard(starterPackButton, starterPackButtonDownbar->button);
}

void StarterPackItem::showArtwork(const QString& packName)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::StarterPacksAssetsConfig>();
    // Without the config the layout keeps its own artwork; title, reward and price are still
    // filled in.
    if (!config)
        return;
    const Core::StarterPackAssets& assets = config->StarterPackAssetsForTier(config->TierByStarterPackName(packName));
    const bool isPopup = closeButtonImage != nullptr;
    backgroundImage->LoadSprite(isPopup ? assets.PopupBackgroundImage : assets.BankBackgroundImage);
    headerImage->LoadSprite(assets.HeaderImage);
    badgeImage->LoadSprite(assets.BadgeImage);
    crossedPrice->LoadSprite(assets.CrossedPrice);
    badgeTextStyleLayout->SetStyle(assets.BadgeTextFontStyle);
    if (isPopup)
        closeButtonImage->LoadSprite(assets.CloseButton);
}

void StarterPackItem::showReward(const Game::StarterPackReward& reward)
{
    // An absent amount hides the line, while an amount of 0 is shown.
    const auto show = [](UI::ExtendedText* line, const QString& icon, std::optional<qint64> amount) {
        if (amount)
            line->setText(icon + UI::Amounts::grouped(*amount));
        line->setActive(amount.has_value());
    };
    show(coinsRewardsText, UI::StringUtils::IconCoins, reward.Coin);
    show(cashRewardsText, UI::StringUtils::IconCash, reward.Cash);

    // Levels and names count only together, the same rule by which ToStarterPack judges a pack.
    const bool hasSome = reward.SkillLevels && !reward.SkillNames.isEmpty();
    // The callback owns copies of what it reads, so it does not depend on the locals here. With
    // SkillLevels 2 and the names A and B it gives two lines, each a coloured +2 and the skill's
    // name. An AllSKillByLevels of 1 adds a last line, with +1 put into the translated text.
    skillsRewardsText->SetKey(SKILLS_REWARD_KEY, [reward, hasSome](const QString& ofAll) {
        const auto gain = [](qint64 levels) {
            return QStringLiteral("<color=%1>+%2</color>").arg(GOLD_COLOR_TAG).arg(levels);
        };
        QStringList lines;
        for (const QString& name : hasSome ? reward.SkillNames : QStringList())
            lines += gain(*reward.SkillLevels) + u' ' + UI::skillName(name);
        if (reward.AllSKillByLevels)
            lines += Core::Translations::StringFormat(ofAll, gain(*reward.AllSKillByLevels));
        return lines.join(u'\n');
    });
    // The parent goes with the text, so that no empty frame is left.
    skillsRewardsText->parentObject()->setActive(hasSome || reward.AllSKillByLevels);
}

}  // namespace Bank
