/*
 * Fills the two popups that an inventory card goes through. Both take the card from their payload,
 * close with a logged error if there is none, and look up their texts by the card's type. The
 * first records the card as the service's pick and calls its Use; the second is enqueued by
 * InventoryUsablePopup once a claim has succeeded, and runs the owner's callbacks as it closes.
 */
#include "rewards/inventory/inventory_popups.h"

#include "core/config/artwork/inventory_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/inventory_service.h"

namespace Rewards {

namespace {

Core::CardTextConfig textsOf(const Game::Card& card)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::InventoryConfig>();
    // Without a config the texts are a default CardTextConfig, so the popup still opens.
    return config ? config->Texts().value(card.Type()) : Core::CardTextConfig();
}

}  // namespace

int InventoryCardPopup::Identifier() const { return Game::PopupIdentifier::InventoryCardPopup; }

void InventoryCardPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto shown = payloadAs<Payload>(payload);
    if (!shown || !shown->Card) {
        Engine::Log::error("No payload!");
        return Close();
    }
    closeButton->onClick.add({this, &InventoryCardPopup::Close});
    useButton->onClick.add({this, &InventoryCardPopup::use});

    usableCard->Set(shown->Card);
    usableCard->Show(false);
    usable = std::dynamic_pointer_cast<Game::IUsable>(shown->Card);
    // use() dereferences `usable` unchecked, which holds because the button is hidden for a card
    // that is not an IUsable.
    useButton->setActive(bool(usable));
    const Core::CardTextConfig texts = textsOf(*shown->Card);
    titleText->SetKey(texts.TitleKey);
    infoText->SetKey(texts.InfoKey);
    if (const auto expirable = std::dynamic_pointer_cast<Game::IExpirable>(shown->Card))
        timer.Start(this, expirable->Expiration(),
                    {.label = timerText, .atZero = [this] { useButton->setInteractable(false); }});
}

void InventoryCardPopup::use()
{
    // InventoryController::onCards compares the Id in the pick's data to choose the card it
    // offers. The pick is made before Use, so it is in place for whatever Use sets off.
    service<Game::IInventoryService>()->PickCard(Game::Pick{usable->Data(), usableCard->Card->Type()});
    usable->Use();
    Close();
}

int InventoryUsedPopup::Identifier() const { return Game::PopupIdentifier::InventoryUsedPopup; }

void InventoryUsedPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto used = payloadAs<Payload>(payload);
    if (!used || !used->Card) {
        Engine::Log::error("No payload!");
        return Close();
    }
    // Capturing `used` keeps the payload and its callbacks alive for as long as the button holds
    // the handler.
    useButton->onClick.add([this, used] { closeAfter(used->OnConfirmed); });
    closeButton->onClick.add([this, used] { closeAfter(used->OnClosed); });

    usableCard->Set(used->Card);
    usableCard->Show(false);
    const Core::CardTextConfig texts = textsOf(*used->Card);
    infoText->SetKey(texts.UsedInfoKey, used->Transformation);
    buttonText->SetKey(texts.UsedButtonKey);
}

void InventoryUsedPopup::closeAfter(const std::function<void()>& action)
{
    // Runs before Close, so whatever the callback opens is asked for while this popup is still up.
    if (action)
        action();
    Close();
}

}  // namespace Rewards
