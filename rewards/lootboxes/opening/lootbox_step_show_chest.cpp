/*
 * Init brings the chest in, waitForOpen lets it bounce, open plays the leap and the landing, and
 * waitForCollect offers the cards; a finished animation or a tap leads to the next stage. Tapping
 * a card or the text goes on to the collection step, while the hold button skips to the summary.
 * Both ways run through leave, which lets only the first of them pass. The stages share one
 * motion, so newMotion ends the animation before it.
 */
#include "rewards/lootboxes/opening/lootbox_step_show_chest.h"

#include "engine/ui/motion/pose.h"
#include "rewards/lootboxes/opening/lootbox_events.h"
#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"

namespace Rewards {

namespace {

using Engine::Tween;

// A leap, a smaller one, and a rest; both curves end where they began.
const Engine::Easing
    BOUNCING_POSITION({{0, 0}, {0.08, 0, 0, 16}, {0.2, 1}, {0.32, 0, -16, 9}, {0.39, 0.3}, {0.46, 0, -9, 0}, {1, 0}});
// Values run from the resting size at 0 to BOUNCING_CHEST_SIZE at 1, so -1 mirrors it: with 0.9 by
// 1.1 as the target, the chest is squashed to 1.1 by 0.9.
const Engine::Easing BOUNCING_SIZE(
    {{0, 0}, {0.07, -1}, {0.14, 1}, {0.29, 0.3}, {0.34, -0.9}, {0.4, 0.3}, {0.48, -0.3}, {0.55, 0}, {1, 0}});
// The chest crouches, leaps, and lands with a squash.
const Engine::Easing LEAP_POSITION({{0, 0}, {0.4, 0, 0, 3}, {1, 1}});
const Engine::Easing LEAP_SIZE({{0, 0}, {0.35, -1.5}, {0.7, 1.2}, {1, 1}});
const Engine::Easing LANDING_POSITION({{0, 0}, {0.5, 1, 4, 0}, {1, 1}});
// Here 0 is the stretched size and 1 the resting one, so the 2 overshoots to 1.1 by 0.9, a squash
// after LANDING_POSITION has brought the chest down at half time.
const Engine::Easing LANDING_SIZE({{0, 0}, {0.45, 0.5, 4, 4}, {0.65, 2}, {1, 1}});

}  // namespace

void LootboxStepShowChest::Init(LootboxRewardPopUp* popUp)
{
    lootboxRewardPopUp = popUp;
    // The step can be used again for a further chest, which could never leave if the flag from the
    // last one stayed set.
    isLeaving = false;
    setActive(true);
    openAllProgressionButton->Init([this] { openAll(); });
    for (Behaviour* later : {pendingChestsToOpen, multipleChestSection, openedChest,
                             static_cast<Behaviour*>(lootboxPickRewardCardSection)})
        later->setActive(false);
    closedChest->setActive(true);
    bottomTextTrigger->Toggle(false, false);
    resetChest();
    chestContainer->setScale(0);
    popupTitle->setScale(0);

    newMotion()
        .append(Tween::scale(chestContainer, 1, ANIMATION_DURATION))
        .join(Tween::scale(popupTitle, 1, ANIMATION_DURATION))
        .join(Tween::alpha(background, 1, ANIMATION_DURATION))
        .onComplete([this] { waitForOpen(); })
        .play();
}

void LootboxStepShowChest::waitForOpen()
{
    // The first chest in the list is the one on stage: with three left the label reads 2x, and
    // with one left both parts are hidden.
    const qsizetype following = lootboxRewardPopUp->ChestsToOpen.size() - 1;
    pendingChestsToOpen->setActive(following > 0);
    multipleChestSection->setActive(following > 0);
    pendingChestsToOpenAmountText->setText(QString::number(following) + u'x');
    bottomText->SetKey(QStringLiteral("lootbox_reward_tap_to_open"));
    waitForTap(&LootboxStepShowChest::open);

    newMotion()
        .append(Tween::position(chest, UP_CHEST_POSITION, CHEST_BOUNCING_DURATION).ease(BOUNCING_POSITION))
        .join(Tween::scale(chest, BOUNCING_CHEST_SIZE, CHEST_BOUNCING_DURATION).ease(BOUNCING_SIZE))
        .loops(Engine::Timeline::Endless)
        .play();
}

void LootboxStepShowChest::open()
{
    bottomTextTrigger->Toggle(false, false);
    multipleChestSection->setActive(false);
    openedChestGlow->setScale(0);
    // The tap may catch the chest in mid-bounce, and the leap's curves count from the resting
    // pose.
    resetChest();

    newMotion()
        .append(Tween::position(chest, UP_CHEST_POSITION, CHEST_OPENING_DURATION).ease(LEAP_POSITION))
        .join(Tween::scale(chest, BOUNCING_CHEST_SIZE, CHEST_OPENING_DURATION).ease(LEAP_SIZE))
        .call([this] {
            // Swapped at the top of the leap, between its two halves.
            closedChest->setActive(false);
            openedChest->setActive(true);
        })
        .append(Tween::position(chest, {}, CHEST_OPENING_DURATION).ease(LANDING_POSITION))
        .join(Tween::scale(chest, QPointF(1, 1), CHEST_OPENING_DURATION).ease(LANDING_SIZE))
        .join(Tween::scale(openedChestGlow, 1, CHEST_OPENING_DURATION / 2).ease(Engine::Ease::Linear))
        .onComplete([this] { waitForCollect(); })
        .play();
}

void LootboxStepShowChest::waitForCollect()
{
    bottomText->SetKey(QStringLiteral("lootbox_reward_tap_to_collect"));
    lootboxPickRewardCardSection->setActive(true);
    // What this version doesn't know is a covered card.
    const int cards = std::max(1, lootboxRewardPopUp->ChestsToOpen.first().Amount());
    // A card reacts while the cards still grow, but the text accepts a tap only when this timeline
    // is done.
    motion = lootboxPickRewardCardSection->ShowCards(cards, [this] { collect(); });
    motion.onComplete([this] { waitForTap(&LootboxStepShowChest::collect); });
}

void LootboxStepShowChest::collect()
{
    leave([this] {
        // Reported while the chest is still first in the list, since the collection step's Init
        // takes it off.
        LootboxEvents::opened(lootboxRewardPopUp->Purchase, lootboxRewardPopUp->ChestsToOpen.first(),
                              lootboxRewardPopUp->Loaded);
        lootboxRewardPopUp->ShowRewardsCollectionStep();
    });
}

void LootboxStepShowChest::openAll()
{
    LootboxEvents::openedAll(lootboxRewardPopUp->Purchase, lootboxRewardPopUp->ChestsToOpen,
                             lootboxRewardPopUp->Loaded);
    leave([this] { lootboxRewardPopUp->ShowSummaryRewardsStep(); });
}

void LootboxStepShowChest::leave(const std::function<void()>& next)
{
    // The first call gets the old value false and goes on; a further tap or a completed hold gets
    // true and stops here.
    if (std::exchange(isLeaving, true))
        return;
    bottomTextTrigger->Toggle(false, false);
    multipleChestSection->setActive(false);
    newMotion()
        .append(Tween::scale(chestContainer, 0, ANIMATION_DURATION))
        .join(Tween::scale(popupTitle, 0, ANIMATION_DURATION))
        .join(Tween::scale(lootboxPickRewardCardSection, 0, ANIMATION_DURATION))
        .onComplete([this, next] {
            setActive(false);
            next();
        })
        .play();
}

void LootboxStepShowChest::waitForTap(void (LootboxStepShowChest::*action)())
{
    bottomTextTrigger->Toggle(true, true);
    tapDisposable = bottomTextTrigger->OnPointerDownAsObservable()
                        .subscribe([this, action](const auto&) { (this->*action)(); })
                        .untilHidden(bottomTextTrigger);
}

void LootboxStepShowChest::resetChest()
{
    chest->setAnchoredPosition({});
    Engine::Pose::setScale(chest, {1, 1});
}

Engine::Timeline& LootboxStepShowChest::newMotion()
{
    motion.kill();
    return motion = Engine::Timeline(this);
}

}  // namespace Rewards
