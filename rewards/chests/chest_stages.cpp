/*
 * Holds the two stages that follow a pick. The claim stage borrows one card, flies it to its spot,
 * waits for the button, collects the reward and gives the card back through OnClaimed. The preview
 * stage takes over all picked cards at the end and counts down to the chest's expiry.
 */
#include "rewards/chests/chest_stages.h"

#include "core/utils/date_and_time.h"
#include "engine/ui/layout/canvas.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/buttons/adverts.h"
#include "ui/buttons/busy_button.h"

namespace Rewards {

namespace {
constexpr double CARD_FLIGHT = 0.5;  // seconds
}

void ClaimRewardChestStage::onCreated()
{
    Behaviour::onCreated();
    claimButton->onClick.add([this] { claim(); });
}

void ClaimRewardChestStage::Initialize(ChestRewardCard* reward)
{
    card = reward;
    flareObject->setActive(true);
    // Stays hidden until the card has flown off, so that the popup can't be closed with this
    // button halfway through a claim.
    closeButton->setActive(false);
    setActive(true);
    claimButton->setActive(false);

    // Read before the card changes its parent and anchors, and put back afterwards, so that the
    // flight starts where the card was seen.
    const QPointF from = reward->screenPosition();
    const QSizeF size = reward->rectSize();
    reward->setParentObject(claimRewardSpot);
    reward->setAnchorMin({0.5, 0.5});
    reward->setAnchorMax({0.5, 0.5});
    reward->setSizeDelta(size);
    reward->setScreenPosition(from);
    Engine::Timeline(this)
        .append(Engine::Tween::position(reward, {}, CARD_FLIGHT))
        .join(Engine::Tween::size(reward, claimRewardSpot->rectSize(), CARD_FLIGHT))
        .call([this] { claimButton->setActive(true); })
        .play();
}

Engine::Task<> ClaimRewardChestStage::claim()
{
    if (!card)
        co_return;
    {
        // The inner scope ends the busy state before the button is hidden below.
        const UI::BusyButton busy(claimButton);
        co_await card->Collect();
    }
    // The card may have gone while the reward was being collected.
    if (!card)
        co_return;
    flareObject->setActive(false);
    claimButton->setActive(false);
    Engine::Timeline(this)
        .append(Engine::Tween::position(card, {0, Engine::Canvas::rootSize().height() / 2}, CARD_FLIGHT))
        .join(Engine::Tween::scale(card, 0.2, CARD_FLIGHT))
        .join(Engine::Tween::alpha(card->cardImage, 0, CARD_FLIGHT))
        .onComplete([this] {
            // The member is emptied before OnClaimed, so that a late press on the button finds no
            // card and claim returns.
            ChestRewardCard* const claimed = std::exchange(card, {});
            closeButton->setActive(true);
            setActive(false);
            // Undoes the shrinking and fading, as the preview shows this same card again.
            claimed->setScale(1);
            claimed->cardImage->setAlpha(1);
            OnClaimed(claimed);
        })
        .play();
}

void PreviewChestStage::Initialize(const PickedData& pickedData)
{
    setActive(true);
    data = pickedData;
    for (ChestRewardCard* card : *pickedData.Rewards) {
        card->setParentObject(chestRewardsParent);
        // The pick stage hid each card after its claim.
        card->setActive(true);
    }
    countdown.Start(this, pickedData.Expiration, {.onTick = [this](Engine::TimeSpan left) {
                        timerText->setText(Core::DateAndTime::ToThreeSignificant(left));
                    }});
    infoText->SetKey(pickedData.IsChestDone ? QStringLiteral("claim_chest_come_back_label_new")
                                            : QStringLiteral("claim_chest_come_back_instant_label_new"));
}

void PreviewChestStage::Close()
{
    // data is set by Initialize alone, so closing a popup that never reached the preview shows no
    // advert from here.
    if (data && data->Rewards->size() <= 1)
        UI::Adverts::showInterstitial(Platform::AdMediationService::INTER_CHEST);
    setActive(false);
}

}  // namespace Rewards
