#include "rewards/chests/chest_reward_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/chests_service.h"
#include "game/rewards/inventory_service.h"
#include "ui/navigation/popup/notices.h"

namespace UI::Popups {

namespace {

constexpr double PREVIEW_SECONDS = 10;
constexpr QLatin1String WRONG_TEXTURE{"Wrong open  texture format!"};

// Of root/bundle/sprite only the sprite counts. Empty for any other path.
BundlesLoader::Bundles::Core::AssetType chestPicture(const QString& path)
{
    const QStringList parts = path.split(u'/');
    if (parts.size() != 3)
        return {};
    return BundlesLoader::Bundles::Core::AssetPathComponent(QStringLiteral("assets_chests"), parts.last());
}

void refreshWinnings()
{
    service<Services::IChestsService>()->GetChest({});
    service<Services::IPlayerService>()->UpdateBalance({});
    service<Services::IInventoryService>()->GetCards({});
}

}  // namespace

int ChestRewardPopup::Identifier() const { return UI::PopupIdentifier::ChestRewardPopup; }

void ChestRewardPopup::onCreated()
{
    Popup::onCreated();
    pickStage->OnPickedRewards.add({this, &ChestRewardPopup::OnPickedRewards});
    closeButton->onClick.add({this, &ChestRewardPopup::OnClosed});
}

void ChestRewardPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    titleText->SetKey(QStringLiteral("claim_chest_title_label"));
    const auto opened = payloadAs<Payload>(payload);
    if (!opened) {
        qCritical("Payload is null!");
        return Close();
    }
    const Chests::ChestAnimation::Plan plan{.Closed = chestPicture(opened->ClosedTexture),
                                            .Opened = chestPicture(opened->OpenTexture),
                                            .Begin = opened->BeginPosition,
                                            .OnOpened = [this] { SetRewardsUI(); }};
    if (plan.Closed.isEmpty()) {
        Close();
        showFault(WRONG_TEXTURE);
        return;
    }
    if (plan.Opened.isEmpty())
        qCritical("%s", WRONG_TEXTURE.data());
    chest = opened->Chest;
    if (!chest || !chest->HiddenRewards) {
        qCritical("No rewards to show!");
        return Close();
    }

    expiry.start(this, chest->ExpiresAt, {.atZero = [this] { Close(); }});
    bottomText->SetKey(QStringLiteral("claim_chest_tap_to_open_label"));
    chestArea->Play(plan);
}

void ChestRewardPopup::SetRewardsUI()
{
    constexpr double SECONDS = 0.3;
    titleText->SetKey(QStringLiteral("choose_prize_title_label"));
    Engine::Tween::screenPosition(chestArea, openedChestSpot->screenPosition(), SECONDS).start();
    Engine::Tween::scale(chestArea,
                         openedChestSpot->rectSize().width() / Chests::ChestAnimation::MAX_CHEST_SIZE.width(), SECONDS)
        .start();
    pickStage->Initialize({chest->Id, *chest->HiddenRewards, CTS().token()});
}

void ChestRewardPopup::OnPickedRewards(const Chests::PickedData& pickedData)
{
    chestArea->setActive(false);
    chestArea->bottomTextTrigger->Toggle(true, false);
    chestArea->bottomTextTrigger->OnPointerDownAsObservable()
        .subscribe([this](const auto&) { Close(); })
        .untilHidden(this);
    titleText->SetKey(QStringLiteral("preview_prizes_popup_title_label"));
    previewStage->Initialize(pickedData);
    pickStage->Close();
    Engine::interval(PREVIEW_SECONDS).subscribe([this](qint64) { Close(); }).untilHidden(this);
}

void ChestRewardPopup::OnClosed()
{
    if (pickStage->PickedRards->empty())
        Close();
    else
        OnPickedRewards({pickStage->PickedRards, !chest->hasHiddenRewards(), chest->ExpiresAt});
}

void ChestRewardPopup::Close()
{
    if (IsClosed())
        return;
    refreshWinnings();
    chestArea->Kill();
    pickStage->Close();
    previewStage->Close();
    expiry.stop();
    Popup::Close();
}

}  // namespace UI::Popups
