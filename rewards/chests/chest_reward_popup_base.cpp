/*
 * Plays a chest from the payload's bundle and calls the virtual setRewardsUI when it has opened,
 * where a subclass takes over. Closing asks for a new balance and stops the animation before the
 * base popup closes.
 */
#include "rewards/chests/chest_reward_popup_base.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"

namespace Rewards {

int ChestRewardPopupBase::Identifier() const { return Game::PopupIdentifier::ChestRewardPopupBase; }

void ChestRewardPopupBase::onCreated()
{
    Popup::onCreated();
    // Close is virtual, so the button reaches a subclass's override as well.
    closeButton->onClick.add({this, &ChestRewardPopupBase::Close});
}

void ChestRewardPopupBase::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    using Core::AssetType;
    Popup::OnInstantiated(payload, sortOrder);
    const auto chest = Game::payloadAs<Payload>(payload);
    if (!chest)
        return;
    titleText->SetKey(chest->TitleKey);
    caseArea->Play({.Closed = AssetType::Sprite(chest->BundleName, chest->ChestLocked),
                    .Opened = AssetType::Sprite(chest->BundleName, chest->ChestOpened),
                    .Begin = chest->BeginPosition,
                    .Target = chest->BeginPosition,
                    .OnOpened = [this] { setRewardsUI(); }});
}

void ChestRewardPopupBase::Close()
{
    // A second call must neither ask for the balance again nor close the base popup twice.
    if (IsClosed())
        return;
    service<Game::IPlayerService>()->UpdateBalance({});
    caseArea->Kill();
    Popup::Close();
}

}  // namespace Rewards
