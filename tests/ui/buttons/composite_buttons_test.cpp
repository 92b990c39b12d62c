/*
 * Checks the behaviours attached to buttons: growing under a finger, glowing, shining while idle,
 * showing a lock, price binding, the busy state and discounts. Buttons are built from layout text
 * and driven by press(), release() and tap(), with frames run in between. A recurring theme is
 * that a temporary look must give the earlier one back, even when it is applied twice or broken
 * off. Loops that build several buttons clear the scene after each round, so that the next starts
 * with its own button alone.
 */
#include "core/utils/button_extensions.h"
#include "engine/ui/look/panel.h"
#include "tests/ui/buttons/widget_test.h"
#include "ui/buttons/behaviours/button_behaviours.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/locking/not_locked_button.h"
#include "ui/buttons/selectable_composite_button.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/extended_text.h"

using Core::ColorStyleID;
using Engine::Button;
using Engine::Panel;

namespace {

class ButtonsTest : public WidgetTest {
protected:
    // Looks the colour up in the current styles, so the expected values follow the style table and
    // are not fixed here.
    static QColor styled(ColorStyleID id) { return UI::UILayoutProvider::Current().GetColorStyle(id)->Value; }
};

TEST_F(ButtonsTest, AHeldButtonGrowsAndComesBackFromWhereverItIs)
{
    // Both components get the same scale and must pass the same steps.
    for (const QByteArray kind : {"ResizableCompositeButton", "SelectableCompositeButton"}) {
        auto* const button = layout<Button>("Button { width: 200; height: 100; Panel { stretch: true }"
                                            " components: "
                                            + kind + " { scale: 1.4 } }");
        press(button, 0.5);
        EXPECT_DOUBLE_EQ(button->scale(), 1.4) << kind.data();
        release(button, 0.5);
        EXPECT_DOUBLE_EQ(button->scale(), 1) << kind.data();

        // Released after 0.1 seconds, the button is partway up. One frame later it may not be
        // larger than it was, so the way back must start from the present scale and not from 1.4.
        press(button, 0.1);
        const double halfway = button->scale();
        EXPECT_GT(halfway, 1.05);
        release(button, 0);
        frame();
        EXPECT_LE(button->scale(), halfway);
        pass(0.5);
        EXPECT_DOUBLE_EQ(button->scale(), 1);

        // A button that cannot be used must not answer to the finger at all.
        button->setInteractable(false);
        press(button, 0.3);
        EXPECT_DOUBLE_EQ(button->scale(), 1);
        release(button, 0.1);

        // Hidden under the finger, it does not stay large.
        button->setInteractable(true);
        press(button, 0.3);
        button->setActive(false);
        pass(0.5);
        EXPECT_DOUBLE_EQ(button->scale(), 1);
        release(button, 0.1);
        Engine::Scene::instance().clear();
    }
}

TEST_F(ButtonsTest, ChangingTheGlowsColourExchangesTheOneGlow)
{
    auto* const button = layout<Button>("Button { width: 200; height: 100; components: SelectableCompositeButton {} }");
    auto* const composite = button->get<UI::SelectableCompositeButton>();
    // Counted before the changes: if a new glow were added without removing the old one, three
    // colours would leave three behaviours too many.
    const std::size_t count = composite->BehavioursCount();
    for (const ColorStyleID id : {ColorStyleID::BundleBadge, ColorStyleID::DarkBox, ColorStyleID::TrendHighlight})
        composite->ButtonHighlightStyle = id;
    EXPECT_EQ(composite->BehavioursCount(), count);
    EXPECT_TRUE(composite->FindBehaviour<UI::HighlightBehaviour>());
}

TEST_F(ButtonsTest, AnIdleButtonShinesUntilItIsHiddenOrLocked)
{
    auto* const button =
        layout<Button>("Button { width: 200; height: 100; Panel { id: shine; objectName: 'shine'; active: false }"
                       " Panel { id: cover; objectName: 'cover' }"
                       " components: [IdleShimmerCompositeButton { shineImage: shine },"
                       " MaskLockedButton { mask: cover }] }");
    const Engine::Behaviour* const shine = button->findBelow(QStringLiteral("shine"));
    const Engine::Behaviour* const cover = button->findBelow(QStringLiteral("cover"));
    // The layout leaves the cover active, so it is the lock component that has hidden it on a
    // usable button.
    EXPECT_FALSE(cover->isActive());
    // Waits up to 300 frames, 5 seconds at 60 a second, and returns at the first one with the
    // shine active. The shine may thus still be running when the next step begins.
    const auto shines = [&] {
        for (int i = 0; i < 300; ++i) {
            frame();
            if (shine->isActive())
                return true;
        }
        return false;
    };
    EXPECT_TRUE(shines());
    button->setInteractable(false);
    EXPECT_TRUE(cover->isActive());
    // Lets a shine that was under way come to its end, as shines() would otherwise count it.
    pass(1);
    EXPECT_FALSE(shines());
    button->setInteractable(true);
    EXPECT_FALSE(cover->isActive());
    EXPECT_TRUE(shines());
}

TEST_F(ButtonsTest, LocksShowByColourAndGiveTheNormalColoursBack)
{
    const QByteArray effects = "{ effects: [Locking.Grayout, Locking.TextRedout] }";
    // This button is locked by not being interactable, while the second one below is locked by
    // setLocked and keeps taking taps.
    auto* const locked =
        layout<Button>("Button { graphic: face; interactable: false; Panel { id: face; color: '#112233' }"
                       " ExtendedText {} components: [ResizableCompositeButton {}, DefaultLockedButton "
                       + effects + "] }");
    auto* const looks = layout<Button>("Button { graphic: face; Panel { id: face; color: '#112233' } ExtendedText {}"
                                       " components: CustomNotLockedButton "
                                       + effects + " }");
    // Read from the second button, because the first is locked from the start and already shows
    // the locked text colour.
    const QColor text = looks->getBelow<UI::ExtendedText>()->color();
    const auto expectLocked = [&](const Button* button, bool isLocked) {
        EXPECT_EQ(button->getBelow<Panel>()->color(),
                  isLocked ? styled(ColorStyleID::BgBarInactive) : QColor(0x11, 0x22, 0x33));
        EXPECT_EQ(button->getBelow<UI::ExtendedText>()->color(), isLocked ? styled(ColorStyleID::BgBarNegative) : text);
    };
    expectLocked(locked, true);
    // The lock also switches the growing off, and unlocking must switch it on again.
    EXPECT_FALSE(locked->get<UI::ResizableCompositeButton>()->isOn());
    locked->setInteractable(true);
    expectLocked(locked, false);
    EXPECT_TRUE(locked->get<UI::ResizableCompositeButton>()->isOn());

    expectLocked(looks, false);
    Core::ButtonExtensions::setLocked(looks, true);
    expectLocked(looks, true);
    // setLocked changes the look alone, so that a tap can still lead to another action.
    EXPECT_TRUE(looks->isInteractable());
    Core::ButtonExtensions::setLocked(looks, false);
    expectLocked(looks, false);
}

TEST_F(ButtonsTest, OneTapRunsOneActionHoweverOftenThePriceWasBound)
{
    QStringList calls;
    const Engine::Action<> buy([&] { calls += QStringLiteral("buy"); });
    const Engine::Action<> offer([&] { calls += QStringLiteral("offer"); });
    // With a component for the lock, and with the button's own look for it.
    for (const QByteArray& text :
         {QByteArray("Button { width: 200; height: 100; graphic: face; Panel { id: face; stretch: true }"
                     " components: CustomNotLockedButton {} }"),
          QByteArray("BigButton { width: 400; text: 'Finish' }")}) {
        auto* const button = layout<Button>(text);
        // The price is 100, so 100 and 250 buy while 99 leads to the offer. The order covers a
        // change in both directions and the same side twice in a row.
        for (const int owned : {100, 99, 250, 100, 99, 99}) {
            Core::ButtonExtensions::subscribeBasedOnPrice(button, owned, 100, buy, offer);
            pass(1.1);  // taps in a row buy nothing that has only just come
            tap(button);
            // Takes the calls and empties the list for the next round. Comparing the whole list
            // also catches an action that ran twice or an old one that is still bound.
            EXPECT_EQ(std::exchange(calls, {}), QStringList(owned < 100 ? "offer" : "buy")) << text.data() << owned;
        }
        // A reused row binds lambdas for each of its items.
        for (const char* item : {"first", "second"})
            Core::ButtonExtensions::subscribeBasedOnPrice(
                button, 100, 100, [&calls, item] { calls += item; }, [] {});
        pass(1.1);
        tap(button);
        EXPECT_EQ(std::exchange(calls, {}), QStringList("second"));
        Engine::Scene::instance().clear();
    }
}

TEST_F(ButtonsTest, ABusyButtonShowsWhatItWasGivenMeanwhileOnlyAfterwards)
{
    auto* const button = layout<Button>("BigButton { width: 400; text: 'Finish' }");
    auto* const caption = button->getBelow<Engine::Label>();
    // While busy the caption must read as empty, whatever text is passed here.
    const auto expectBusy = [&](bool isBusy, const char* text) {
        EXPECT_EQ(button->isInteractable(), !isBusy);
        EXPECT_EQ(caption->text(), isBusy ? QString() : QString(text));
    };
    {
        // The guard blocks the button for as long as it lives. The text and the interactable state
        // set meanwhile are held back and appear when it ends.
        const UI::BusyButton order(button);
        expectBusy(true, "");
        caption->setText(QStringLiteral("3 coins"));
        button->setInteractable(true);
        {
            // A second guard on the same button ends at once, and the first must still keep the
            // button busy.
            const UI::BusyButton other(button);
        }
        expectBusy(true, "");
    }
    expectBusy(false, "3 coins");

    // Held by pointer so that the guard can end after its button was destroyed. There is no
    // expectation; getting through reset() is the check.
    auto order = std::make_unique<UI::BusyButton>(button);
    button->destroy();
    order.reset();
}

TEST_F(ButtonsTest, ADiscountShowsBothPricesAndGivesTheOldLookBack)
{
    auto* const button = layout<Button>("PriceButton { width: 400; text: 'price' }");
    auto* const glow = button->get<UI::SelectableCompositeButton>();
    const auto* const label = button->getBelow<UI::ExtendedText>();
    // Remembered before the first discount, to be compared once the discount has ended.
    const ColorStyleID usual = glow->ButtonHighlightStyle.value();
    Core::ButtonExtensions::setDiscount(button, QStringLiteral("X"), 100, 80, true);
    // The next offer comes while the first still shows.
    Core::ButtonExtensions::setDiscount(button, QStringLiteral("X"), 100, 70, true);
    // The new price comes first, and the old one follows struck through and without the sign.
    EXPECT_EQ(label->text(), QStringLiteral("X70 <s><color=#FFFFFFFF><alpha=#80>100</color></s>"));
    EXPECT_EQ(glow->ButtonHighlightStyle.value(), ColorStyleID::PromoButtonPressedHighlight);
    // With the discount off, the 70 is ignored and the full price of 100 is shown.
    Core::ButtonExtensions::setDiscount(button, QStringLiteral("X"), 100, 70, false);
    EXPECT_EQ(label->text(), QStringLiteral("X100"));
    EXPECT_EQ(glow->ButtonHighlightStyle.value(), usual);
}

}  // namespace
