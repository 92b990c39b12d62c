/*
 * Checks how the parts of a bar are laid out, how an amount counts to a new value, and how a
 * header and a panel fade in and out. The fading tests compare visibility, alpha and whether the
 * group takes input at chosen moments, so the lengths given to pass() belong to the check. Several
 * steps start from the state that the previous one left, so their order matters.
 */
#include "engine/ui/layout/canvas_group.h"
#include "tests/ui/buttons/widget_test.h"
#include "ui/animation/fading_transition.h"
#include "ui/bars/bar_places.h"
#include "ui/bars/content_header_animation.h"
#include "ui/bars/counted_amount.h"
#include "ui/text/extended_text.h"

namespace {

using BarsTest = WidgetTest;

TEST_F(BarsTest, AmountsShareTheBarAndKeepToItsEnds)
{
    // At 1000 the three parts share what is left after four gaps of 30: 880 / 3 = 293.33, and the
    // middle one starts at 30 + 293.33 + 30. An even share would be 260 at 900 and 360 at 1200,
    // but 280 and 318 are expected, so the width is held within limits.
    const struct {
        double bar, width, influence, coins;
    } cases[] = {
        {1000, 880 / 3.0, 880 / 3.0 + 60, 1000 - 30 - 880 / 3.0},
        {900, 280, 340, 590},
        {1200, 318, 378, 852},
    };
    auto* const bar = layout(
        "Node { height: 96;"
        " Node { objectName: 'a'; pivot: '0,0.5'; height: 90 } Node { objectName: 'b'; pivot: '0,0.5'; height: 90 }"
        " Node { objectName: 'c'; pivot: '0,0.5'; height: 90 } }");
    const auto parts = bar->childObjects();
    for (const auto& c : cases) {
        // The same nodes serve all cases, so Arrange must replace the widths and positions of the
        // case before.
        bar->setSizeDelta({c.bar, 96});
        UI::BarPlaces::Arrange(*bar, parts[0], parts[1], parts[2]);
        EXPECT_DOUBLE_EQ(parts[0]->anchoredPosition().x(), 30);
        EXPECT_NEAR(parts[1]->anchoredPosition().x(), c.coins, 0.01);
        EXPECT_NEAR(parts[2]->anchoredPosition().x(), c.influence, 0.01);
        for (const auto* part : parts)
            EXPECT_NEAR(part->rectSize().width(), c.width, 0.01) << c.bar;
    }
}

TEST_F(BarsTest, AnAmountCountsToTheNewestValue)
{
    auto* const text = layout<UI::ExtendedText>("ExtendedText {}");
    UI::CountedAmount amount;
    // The first amount must stand there at once, without a frame in between; later ones are
    // counted to over time.
    amount.Show(text, 1500000);
    EXPECT_EQ(text->text(), QStringLiteral("1.50M"));
    amount.Show(text, 100);
    pass(0.3);
    EXPECT_NE(text->text(), QStringLiteral("100"));
    // Back to the amount of before, from halfway.
    amount.Show(text, 1500000);
    pass(1);
    EXPECT_EQ(text->text(), QStringLiteral("1.50M"));
    amount.Show(text, 100);
    pass(1);
    EXPECT_EQ(text->text(), QStringLiteral("100"));
}

TEST_F(BarsTest, AHeaderLeavesOnTheWayDownAndComesBackOnTheWayUp)
{
    auto* const frameOfHeader =
        layout("Node { width: 1000; height: 300; Node { id: head; objectName: 'head'; stretch: true }"
               " components: [CanvasGroup {}, ContentHeaderAnimation { animatedContent: head }] }");
    auto* const header = frameOfHeader->get<UI::ContentHeaderAnimation>();
    const auto* const group = frameOfHeader->get<Engine::CanvasGroup>();
    auto* const list = layout("Node {}");
    // Moves the list before reporting the delta, so that the header finds the new position when it
    // looks at the list.
    const auto scroll = [&](double y, double delta) {
        list->setAnchoredPosition({0, y});
        header->OnScrollHeaderAnimation(delta, list);
    };
    scroll(200, -0.1);
    pass(2);
    EXPECT_TRUE(header->IsVisible()) << "too near to the top";
    scroll(600, -0.1);
    pass(1.1);
    EXPECT_FALSE(header->IsVisible());
    EXPECT_FALSE(group->isInteractable());
    EXPECT_EQ(group->alpha(), 0);
    scroll(500, 0.1);
    pass(1.4);
    EXPECT_TRUE(header->IsVisible());
    EXPECT_TRUE(group->isInteractable());
    EXPECT_EQ(header->animatedContent->anchorMin().y(), 0);

    // At the top again before it had gone; then small steps at the top, which must not put its return off.
    scroll(600, -0.1);
    // The list moves without a report to the header, so no upward delta tells it to come back.
    list->setAnchoredPosition({0, 0});
    pass(1.1);
    for (int i = 0; i < 100; ++i) {
        scroll(i % 20, i % 2 ? 0.01 : -0.01);
        frame();
    }
    EXPECT_TRUE(header->IsVisible());

    // Neither a needless Show nor a movement that is broken off leaves it stuck.
    header->Show(list);
    scroll(600, -0.1);
    pass(0.8);
    EXPECT_LT(group->alpha(), 1);
    // Breaks the fade off halfway; the next upward scroll must still bring the alpha all the way
    // to 1.
    header->KillCurrentAnimation();
    scroll(0, 0.1);
    pass(1.4);
    EXPECT_EQ(group->alpha(), 1);
}

TEST_F(BarsTest, APanelCanBeUsedOnlyWhenItIsFullyThere)
{
    auto* const panel = layout("Node { components: [CanvasGroup {}, FadingTransition {}] }");
    auto* const fading = panel->get<UI::FadingTransition>();
    const auto* const group = panel->get<Engine::CanvasGroup>();
    fading->SetVisibility(false);
    EXPECT_FALSE(group->isInteractable());
    pass(0.2);
    fading->SetVisibility(true);
    // After 0.4 seconds of fading in, the group must still refuse input, and 0.2 seconds later it
    // must take it.
    pass(0.4);
    EXPECT_FALSE(group->isInteractable());
    pass(0.2);
    EXPECT_TRUE(group->isInteractable());
    EXPECT_EQ(group->alpha(), 1);
    // A duration of 0 must take effect within the call, as no frame runs before the check.
    fading->FadeOut(0);
    EXPECT_EQ(group->alpha(), 0);
    fading->FadeIn(0);
    EXPECT_TRUE(group->isInteractable());
}

}  // namespace
