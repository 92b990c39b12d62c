#include "rewards/chests/chest_reward_popup_base.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"

namespace UI::Popups {

int ChestRewardPopupBase::Identifier() const { return UI::PopupIdentifier::ChestRewardPopupBase; }

void ChestRewardPopupBase::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add({this, &ChestRewardPopupBase::Close});
}

void ChestRewardPopupBase::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    using BundlesLoader::Bundles::Core::AssetType;
    Popup::OnInstantiated(payload, sortOrder);
    const auto chest = payloadAs<Payload>(payload);
    if (!chest)
        return;
    titleText->SetKey(chest->TitleKey);
    caseArea->Play({.Closed = AssetType::sprite(chest->BundleName, chest->ChestLocked),
                    .Opened = AssetType::sprite(chest->BundleName, chest->ChestOpened),
                    .Begin = chest->BeginPosition,
                    .Target = chest->BeginPosition,
                    .OnOpened = [this] { SetRewardsUI(); }});
}

void ChestRewardPopupBase::Close()
{
    if (IsClosed())
        return;
    service<Services::IPlayerService>()->UpdateBalance({});
    caseArea->Kill();
    Popup::Close();
}

}  // namespace UI::Popups
