/*
 * Exercises the sheets that slide over a screen, the sections that expand inside a group, and the
 * sounds that go with them. Sheets are opened through the navigator and followed through
 * references that turn empty when a page is destroyed. The waits between the steps are chosen
 * around the animations, so shortening or stretching one can change what a check sees. The sound
 * tests build on the sheet tests and listen to the one source that plays interface sounds.
 */
#include "app/gallery/samples.h"
#include "game/navigation/flyout_identifiers.h"
#include "tests/support/screens_test.h"
#include "ui/audio/audio_controller.h"
#include "ui/audio/audio_listeners.h"
#include "ui/bars/top_bar_drawer.h"
#include "ui/buttons/composite_selectable.h"
#include "ui/navigation/config/flyouts_config.h"
#include "ui/navigation/flyout/flyout_content.h"

using UI::AudioController;

namespace {

class Sheets : public ScreensTest {
protected:
    // Returns the page inside the sheet, not the sheet itself, since it is the page that is kept
    // or replaced.
    Engine::Ref<UI::TransactionContent> open(Game::TransactionType type)
    {
        const auto payload = std::make_shared<Game::TransactionFlyoutPayload>(type);
        return navigator()
            .EnqueueFlyout(Game::FlyoutIdentifier::TransactionFlyout, payload)
            ->getBelow<UI::TransactionContent>();
    }
};

TEST_F(Sheets, ATransactionPageStaysUntilAnotherIsAskedForAndClosesTheSheetWhenDone)
{
    const auto cash = open(Game::TransactionType::CASHREFILL);
    pass(0.5);
    // Asking again for the type on show gives the same object; another type destroys the page
    // before it at once.
    EXPECT_EQ(open(Game::TransactionType::CASHREFILL).get(), cash.get());
    const auto influence = open(Game::TransactionType::INFLUENCECONVERT);
    EXPECT_FALSE(cash);
    ASSERT_TRUE(influence);
    // Completion closes the sheet after a delay: the page is still there 0.3 seconds later and
    // gone by 0.4.
    influence->OnTransactionComplete.raise();
    pass(0.3);
    EXPECT_TRUE(influence);
    pass(0.1);
    EXPECT_FALSE(influence);
}

TEST_F(Sheets, AListsButtonShinesWhileItsChoiceChangesTheList)
{
    auto* const sheet =
        dynamic_cast<UI::FlyoutContent*>(navigator().EnqueueFlyout(Game::FlyoutIdentifier::PortfolioListFlyout));
    const auto shines = [](const Engine::Button* button) {
        return button->get<UI::IdleShimmerCompositeButton>()->shineImage->isLive();
    };
    // Choosing a tier departs from the unfiltered list, so the filter button shines and the
    // sorting button does not. Taking the choice back ends it. The buttons are looked at three
    // seconds after the change, not immediately.
    sheet->FilteringOptions()->SwitchValuationTier(2, true);
    pass(3);
    EXPECT_TRUE(shines(sheet->filteringButton));
    EXPECT_FALSE(shines(sheet->sortingButton));
    sheet->FilteringOptions()->SwitchValuationTier(2, false);
    pass(3);
    EXPECT_FALSE(shines(sheet->filteringButton));
}

TEST_F(Sheets, AnExpanderPushesItsNeighboursAndCancelsItsWorkWhenItCloses)
{
    // The group is as high as its children together: 100 + 50 = 150 with the section closed and
    // 400 + 50 = 450 with it open.
    const Engine::Behaviour* const column = make(R"(VerticalGroup { width: 900; fitHeight: true
        Section { expandButton: button; initialSize: "900x100"; expandSize: "900x400"
                  components: LayoutElement { preferredHeight: 100 }
                  Button { id: button } }
        Node { height: 50 } })");
    auto* const section = column->getBelow<App::Section>();
    section->expandButton->click();
    // Taken after the first click, so it belongs to the work of this opening. Closing must cancel
    // it.
    const Engine::CancellationToken work = section->CTS().token();
    pass(0.15);
    EXPECT_EQ(column->rectSize().height(), 450);
    EXPECT_FALSE(work.isCancelled());
    section->expandButton->click();
    pass(0.15);
    EXPECT_EQ(column->rectSize().height(), 150);
    EXPECT_TRUE(work.isCancelled());
    section->expandButton->click();
    // Opening again needs a new source, since a cancelled one would stop the new work before it
    // began.
    EXPECT_FALSE(section->CTS().isCancelled());
}

TEST_F(Sheets, AnExpanderWithoutAWidthStaysAsWideAsItsGroup)
{
    // A width of 0 stands for none of its own, and the section must keep the 900 of its group
    // instead of shrinking to nothing.
    const Engine::Behaviour* const column = make(R"(VerticalGroup { width: 900; fitHeight: true
        Section { expandButton: button; initialSize: "0x100"; expandSize: "0x400"
                  components: LayoutElement { preferredHeight: 100 }
                  Button { id: button } } })");
    auto* const section = column->getBelow<App::Section>();
    pass(0.05);
    section->expandButton->click();
    // Looks at the section soon after the click, when it may still be growing. The height is
    // therefore just compared with the closed 100.
    pass(0.05);
    EXPECT_EQ(section->rectSize().width(), 900);
    EXPECT_GT(section->rectSize().height(), 100);
}

class Sounds : public Sheets {
protected:
    // What has begun to play since the last question.
    static QString heard()
    {
        Engine::AudioSource* const source = AudioController::Instance()->interfaceSource;
        const QString clip = source->isPlaying() ? source->clip().fileName() : QString();
        // Stopped after its clip is read, so the next question does not hear the same sound again.
        // Silence gives an empty text.
        source->stop();
        return clip;
    }
};

TEST_F(Sounds, ButtonsSheetsAndGrowingCashAreHeard)
{
    auto* const button = make<Engine::Button>("BigButton { key: \"action_ok\" }");
    // Without handlers the click has no other effect, and the sound proves not to depend on them.
    button->onClick.removeAll();
    button->click();
    EXPECT_EQ(heard(), "button_click.wav");

    // Two sounds follow one another: the transaction's at once and the sheet's when it closes,
    // within the half second.
    open(Game::TransactionType::CASHREFILL)->OnTransactionComplete.raise();
    EXPECT_EQ(heard(), "transaction_closed.wav");
    pass(0.5);
    EXPECT_EQ(heard(), "flyout_closed.wav");

    // A reference into the view model, so that assigning to it notifies whoever watches the cash.
    auto& cash = Engine::Scene::instance().find<UI::TopBarDrawer>()->TopBarViewModel().PlayerSummary.Cash;
    // Growth is measured against the amount before: 120 after 150 is silent, but 130 after 120 is
    // heard although it is below 150.
    for (const auto& [amount, sounds] : {std::pair(150, true), {120, false}, {130, true}}) {
        cash = Engine::BigInteger(amount);
        EXPECT_EQ(heard(), sounds ? "cash_counted.wav" : "") << amount;
    }
}

// Starts the screens with the flyouts of the game, so that the test below goes through its real
// list.
class SheetsOfTheGame : public ScreensTest {
protected:
    SheetsOfTheGame() : ScreensTest(nullptr, Flyouts::OfGame) {}
};

TEST_F(SheetsOfTheGame, NoneIsSilent)
{
    const auto sheets = Core::GameSession::Configuration->GetConfig<UI::FlyoutsConfig>()->Flyouts();
    // An empty list would let the loop pass without checking a sheet.
    ASSERT_FALSE(sheets.empty());
    for (const auto& entry : sheets) {
        const Engine::Behaviour* const sheet = Engine::Scene::instance().sample(entry.ToTemplate());
        EXPECT_TRUE(sheet->get<UI::AudioListener>()) << sheet->metaObject()->className();
    }
}

TEST_F(Sounds, TheSwitchesHoldAndAreRemembered)
{
    AudioController& audio = *AudioController::Instance();
    EXPECT_FALSE(audio.backgroundSource->isPlaying());
    // Both switches are moved away from where they start, music on and effects off, so a fresh
    // controller with default settings could not pass the checks at the end.
    audio.SetMusicOn(true);
    EXPECT_TRUE(audio.backgroundSource->isPlaying() && audio.backgroundSource->isLooping());
    audio.SetSfxOn(false);
    make<Engine::Button>("BigButton { key: \"action_ok\" }")->click();
    EXPECT_EQ(heard(), "");

    // The old controller goes before the new one is made, so what the new one knows must come from
    // the stored settings. The reference audio may not be used from here on.
    audio.destroy();
    const auto* const next = make<AudioController>("Sounds {}");
    EXPECT_FALSE(next->IsSfxOn());
    EXPECT_TRUE(next->backgroundSource->isPlaying());
}

}  // namespace
