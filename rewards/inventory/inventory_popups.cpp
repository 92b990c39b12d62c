#include "rewards/inventory/inventory_popups.h"

#include "core/config/artwork/inventory_config.h"
#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/inventory_service.h"

namespace Inventory {

namespace {

Config::CardTextConfig textsOf(const Models::Card& card)
{
    const auto* const config = GameSession::configs().GetConfig<Config::InventoryConfig>();
    return config ? config->Texts().value(card.Type()) : Config::CardTextConfig();
}

}  // namespace

int InventoryCardPopup::Identifier() const { return UI::PopupIdentifier::InventoryCardPopup; }

void InventoryCardPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto shown = payloadAs<Payload>(payload);
    if (!shown || !shown->Card) {
        qCritical("No payload!");
        return Close();
    }
    closeButton->onClick.add({this, &InventoryCardPopup::Close});
    useButton->onClick.add({this, &InventoryCardPopup::Use});

    usableCard->Set(shown->Card);
    usableCard->Show(false);
    usable = std::dynamic_pointer_cast<Models::IUsable>(shown->Card);
    useButton->setActive(bool(usable));
    const Config::CardTextConfig texts = textsOf(*shown->Card);
    titleText->SetKey(texts.TitleKey);
    infoText->SetKey(texts.InfoKey);
    if (const auto expirable = std::dynamic_pointer_cast<Models::IExpirable>(shown->Card))
        timer.start(this, expirable->Expiration(),
                    {.label = timerText, .atZero = [this] { useButton->setInteractable(false); }});
}

void InventoryCardPopup::Use()
{
    service<Services::IInventoryService>()->PickCard(Pick{usable->Data(), usableCard->Card->Type()});
    usable->Use();
    Close();
}

int InventoryUsedPopup::Identifier() const { return UI::PopupIdentifier::InventoryUsedPopup; }

void InventoryUsedPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto used = payloadAs<Payload>(payload);
    if (!used || !used->Card) {
        qCritical("No payload!");
        return Close();
    }
    useButton->onClick.add([this, used] { closeAfter(used->OnConfirmed); });
    closeButton->onClick.add([this, used] { closeAfter(used->OnClosed); });

    usableCard->Set(used->Card);
    usableCard->Show(false);
    const Config::CardTextConfig texts = textsOf(*used->Card);
    infoText->SetKey(texts.UsedInfoKey, used->Transformation);
    buttonText->SetKey(texts.UsedButtonKey);
}

void InventoryUsedPopup::closeAfter(const std::function<void()>& action)
{
    if (action)
        action();
    Close();
}

}  // namespace Inventory
