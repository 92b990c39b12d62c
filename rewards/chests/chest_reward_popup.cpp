/*
 * Runs the chest popup through its three steps: the chest animation, the picking of cards and the
 * preview of what was picked. OnInstantiated checks the payload and plays the chest; its OnOpened
 * leads to setRewardsUI, which hands the hidden rewards to the pick stage. That stage reports back
 * through onPickedRewards, as does the close button once something has been picked. All ways out
 * meet in Close, which does its work once.
 */
#include "rewards/chests/chest_reward_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/chests_service.h"
#include "game/rewards/inventory_service.h"
#include "ui/navigation/popup/notices.h"

namespace Rewards {

namespace {

constexpr double PREVIEW_SECONDS = 10;
constexpr QLatin1String WRONG_TEXTURE{"Wrong open  texture format!"};

// Of root/bundle/sprite only the sprite counts. Empty for any other path.
Core::AssetType chestPicture(const QString& path)
{
    const QStringList parts = path.split(u'/');
    if (parts.size() != 3)
        return {};
    return Core::AssetPathComponent(QStringLiteral("assets_chests"), parts.last());
}

void refreshWinnings()
{
    // None of the three is awaited, and none gets the popup's token, so that they aren't tied to a
    // popup that is just closing.
    service<Game::IChestsService>()->GetChest({});
    service<Game::IPlayerService>()->UpdateBalance({});
    service<Game::IInventoryService>()->GetCards({});
}

}  // namespace

int ChestRewardPopup::Identifier() const { return Game::PopupIdentifier::ChestRewardPopup; }

void ChestRewardPopup::onCreated()
{
    Popup::onCreated();
    pickStage->OnPickedRewards.add({this, &ChestRewardPopup::onPickedRewards});
    closeButton->onClick.add({this, &ChestRewardPopup::onClosed});
}

void ChestRewardPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    titleText->SetKey(QStringLiteral("claim_chest_title_label"));
    const auto opened = Game::payloadAs<Payload>(payload);
    if (!opened) {
        Engine::Log::error("Payload is null!");
        return Close();
    }
    // Target is left out and stays at zero, the middle of the chest area.
    const ChestAnimation::Plan plan{.Closed = chestPicture(opened->ClosedTexture),
                                    .Opened = chestPicture(opened->OpenTexture),
                                    .Begin = opened->BeginPosition,
                                    .OnOpened = [this] { setRewardsUI(); }};
    // Without a closed picture there is nothing to show, so the popup gives up. A missing opened
    // picture is only logged: the chest still flies in, but a tap doesn't open it.
    if (plan.Closed.IsEmpty()) {
        Close();
        UI::showFault(WRONG_TEXTURE);
        return;
    }
    if (plan.Opened.IsEmpty())
        Engine::Log::error(WRONG_TEXTURE.data());
    chest = opened->Chest;
    // setRewardsUI dereferences both without asking again.
    if (!chest || !chest->HiddenRewards) {
        Engine::Log::error("No rewards to show!");
        return Close();
    }

    expiry.Start(this, chest->ExpiresAt, {.atZero = [this] { Close(); }});
    bottomText->SetKey(QStringLiteral("claim_chest_tap_to_open_label"));
    chestArea->Play(plan);
}

void ChestRewardPopup::setRewardsUI()
{
    constexpr double SECONDS = 0.3;
    titleText->SetKey(QStringLiteral("choose_prize_title_label"));
    Engine::Tween::screenPosition(chestArea, openedChestSpot->screenPosition(), SECONDS).start();
    // The scale is measured against the largest chest: a spot 400 wide gives 400 / 800 = 0.5.
    Engine::Tween::scale(chestArea, openedChestSpot->rectSize().width() / ChestAnimation::MAX_CHEST_SIZE.width(),
                         SECONDS)
        .start();
    pickStage->Initialize({chest->Id, *chest->HiddenRewards, CTS().token()});
}

void ChestRewardPopup::onPickedRewards(const PickedData& pickedData)
{
    chestArea->setActive(false);
    chestArea->bottomTextTrigger->Toggle(true, false);
    chestArea->bottomTextTrigger->OnPointerDownAsObservable()
        .subscribe([this](const auto&) { Close(); })
        .untilHidden(this);
    titleText->SetKey(QStringLiteral("preview_prizes_popup_title_label"));
    // Has to come before pickStage->Close(), which empties the list that pickedData shares; the
    // other way round the preview would find no cards.
    previewStage->Initialize(pickedData);
    pickStage->Close();
    // A tap, this timer and the chest's expiry may each close the popup; the check in Close makes
    // the later ones harmless.
    Engine::interval(PREVIEW_SECONDS).subscribe([this](qint64) { Close(); }).untilHidden(this);
}

void ChestRewardPopup::onClosed()
{
    // The first press after a pick shows the preview. That closes the pick stage and empties
    // PickedCards, so a second press gets here and closes the popup.
    if (pickStage->PickedCards->empty())
        Close();
    else
        onPickedRewards({pickStage->PickedCards, !chest->HasHiddenRewards(), chest->ExpiresAt});
}

void ChestRewardPopup::Close()
{
    if (IsClosed())
        return;
    refreshWinnings();
    // Stops an opening under way too, so that its OnOpened can't start the pick stage after the
    // popup has closed.
    chestArea->Kill();
    pickStage->Close();
    previewStage->Close();
    expiry.Stop();
    Popup::Close();
}

}  // namespace Rewards
