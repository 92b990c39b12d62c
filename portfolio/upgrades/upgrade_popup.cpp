/*
 * Runs the popup in which one upgrade is paid for with coins or with a card. OnInstantiated fills
 * it from the payload, then bindPrice ties the button to buy, and offerCard gives the inventory a
 * callback to claim. Both ways make the same button busy, so that one does not start while the
 * other waits. Both end in closeAsBought or, after a failure, in closeIfOver, which asks the
 * backend whether the popup still has a point. The payload must be set before any of these steps,
 * as they read it unchecked.
 */
#include "portfolio/upgrades/upgrade_popup.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "core/utils/lookup.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "engine/ui/text/markup.h"
#include "game/navigation/popup_identifiers.h"
#include "game/property/portfolio_service.h"
#include "game/property/upgrades_service.h"
#include "game/rewards/card.h"
#include "portfolio/upgrades/upgrades_info.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace Portfolio {

int UpgradePopup::Identifier() const { return Game::PopupIdentifier::UpgradePopup; }

void UpgradePopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    m_payload = Game::payloadAs<Payload>(payload);
    // Leaves before the button is bound, so that neither buy nor claim can run without a payload.
    if (!m_payload) {
        Engine::Log::error("Wrong payload in upgrade popup!");
        return Close();
    }
    backButton->onClick.add([this] { Close(); });
    upgradeNameText->SetKey(Core::textKey(m_payload->UpgradeName));
    incomeUpgrade->setText(u'+' + UI::Amounts::withPercent(QString::number(m_payload->BonusRent)));
    backgroundImage->setColor(m_payload->CollectionColor);
    // Without a sprite name nothing is loaded.
    if (const QString bundle = UpgradeToBuy::UPGRADE_BUNDLE_NAME; !m_payload->SpriteName.isEmpty())
        textureBundleLoader->LoadSprite(bundle, bundle, m_payload->SpriteName);
    if (m_payload->IsDiscount)
        discountObj->StartGlowing();
    else
        discountObj->StopGlowing();
    bindPrice();
    offerCard();
}

void UpgradePopup::bindPrice()
{
    // With Net 400 and List 500 the text and the coins asked for both follow 400. List only goes
    // into the discount on the button.
    const Game::Discount::Price& price = m_payload->Price;
    priceText->setText(Engine::filled(QStringLiteral("{0}{1}"), UI::StringUtils::IconCoins, price.Net));
    Core::ButtonExtensions::setDiscount(buyUpgradeButton, UI::StringUtils::IconCoins, price.List, price.Net,
                                        m_payload->IsDiscount);
    UI::followCoinPrice(
        buyUpgradeButton, qint64(price.Net), [this] { buy(); }, Game::Shortfall::Report::None)
        .untilHidden(this);
}

Engine::Task<> UpgradePopup::buy()
{
    const Engine::CancellationToken token = CTS().token();
    // Lives until the coroutine ends, so the button stays busy during closeIfOver as well.
    const UI::BusyButton busy(buyUpgradeButton);
    auto& portfolio = *service<Game::IPortfolioService>();
    const auto answer = co_await portfolio.PostBuyPropertyUpgrade(m_payload->PropertyID, m_payload->UpgradeID, token);
    if (UI::succeeded(answer, token))
        closeAsBought();
    else
        co_await closeIfOver();
}

Engine::Task<> UpgradePopup::offerCard()
{
    const Engine::CancellationToken token = CTS().token();
    // If the popup goes before the frame is over, no card is offered on it.
    if (!co_await Engine::endOfFrame(token))
        co_return;
    const QString venue = Engine::Markup::plain(m_payload->PropertyName);
    m_inventory.Set({.Type = FreeClaimType(),
                     .Token = token,
                     .Transform = cardPlace,
                     .ClaimedCallback = [this](const auto& card) { return claim(card->Id); },
                     .Transformation = UI::filledWith(venue, upgradeNameText->text())});
}

// The ID is taken by value, since the card it came from may be gone when the coroutine resumes.
// True is returned only after the backend has accepted the card.
Engine::Task<bool> UpgradePopup::claim(QString cardID)
{
    // Coins are on their way for it.
    if (!buyUpgradeButton->isInteractable())
        co_return false;
    const Engine::CancellationToken token = CTS().token();
    // Blocks buying with coins for as long as the card is on its way.
    const UI::BusyButton busy(buyUpgradeButton);
    const auto answer = co_await service<Game::IUpgradesService>()->PostUseFreeUpgradeCard(
        cardID, m_payload->PropertyID, m_payload->UpgradeID, token);
    if (!UI::succeeded(answer, token)) {
        co_await closeIfOver();
        co_return false;
    }
    m_inventory.Close();
    closeAsBought();
    co_return true;
}

// After a failure: the answer alone may have been lost, or the shares have gone meanwhile.
Engine::Task<> UpgradePopup::closeIfOver()
{
    const Engine::CancellationToken token = CTS().token();
    const auto venue =
        co_await service<Game::IPortfolioService>()->GetPortfolioPropertyCard(m_payload->PropertyID, token);
    // Without an answer nothing is proved, so the popup stays and the player can try again.
    if (token.isCancelled() || !venue.Content)
        co_return;
    const auto isIt = [this](const Game::Portfolio::Upgrade& upgrade) {
        return upgrade.ID == m_payload->UpgradeID && upgrade.IsBought;
    };
    const auto isPlayer = [id = service<Core::ICurrentPlayer>()->CurrentPlayerID()](const auto& holder) {
        return holder.Player.ID == id;
    };
    // The tie gives references into the answer, so neither list is copied.
    const auto& [upgrades, holders] = std::tie(venue.Content->Upgrades, venue.Content->Shareholders);
    // A missing list decides nothing, whereas an empty list of holders closes the popup, because
    // none_of is true for it. An upgrade that is marked as bought closes it even if the player
    // still holds shares.
    if ((upgrades && std::ranges::any_of(*upgrades, isIt)) || (holders && std::ranges::none_of(*holders, isPlayer)))
        Close();
}

void UpgradePopup::closeAsBought()
{
    Close();
    // The callback may be unset. It is started after closing, and its work is not waited for.
    if (m_payload->OnUpgradeBought)
        m_payload->OnUpgradeBought();
}

}  // namespace Portfolio
