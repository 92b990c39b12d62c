/*
 * Opens popups through the navigator, taps or clicks on them and checks whether they are still
 * there. An Engine::Ref turns empty when its object is destroyed, and that is how the tests see
 * that a popup has closed. The rating test also reads the settings a popup leaves behind.
 */
#include "game/navigation/popup_identifiers.h"
#include "tests/support/screens_test.h"
#include "ui/popups/content_popup.h"
#include "ui/popups/rate_us_popup.h"
#include "ui/popups/tip_popup.h"

using Core::SettingsKey;
using Game::PopupIdentifier;

namespace {

class Popups : public ScreensTest {
protected:
    // Builds the payload type that T declares, so the arguments must fit its constructor. A popup
    // of another type comes back as an empty reference. The short wait gives the popup time to
    // settle before a test measures or taps it.
    template <class T, class... Arguments>
    Engine::Ref<T> open(PopupIdentifier identifier, Arguments&&... arguments)
    {
        const auto payload = std::make_shared<typename T::Payload>(std::forward<Arguments>(arguments)...);
        const Engine::Ref<T> popup = dynamic_cast<T*>(navigator().EnqueuePopup(identifier, payload));
        pass(0.05);
        return popup;
    }
};

TEST_F(Popups, ATipStaysOnTheScreenAndGoesAtATap)
{
    const double scale = Engine::Canvas::scaleFactor();
    const QSizeF screen = Engine::Canvas::rootSize();
    // Where the target stands and where the tip's middle must be, in canvas units. The tip is 400
    // by 200 and sits 100 below its target, so (500, 900) gives (500, 1000). From (30, -80) it
    // would be (30, 20), but half its size must fit, which makes (200, 100). The last case is
    // pushed back from the right and lower edges in the same way.
    const std::pair<QPointF, QPointF> cases[] = {
        {{500, 900}, {500, 1000}},
        {{30, -80}, {200, 100}},
        {{screen.width() - 10, screen.height() - 50}, {screen.width() - 200, screen.height() - 100}}};
    Engine::Behaviour* const target = make("Node {}");
    for (const auto& [place, middle] : cases) {
        // Screen positions are in pixels, hence the factor here and the division when the panel is
        // measured.
        target->setScreenPosition(place * scale);
        // The function is applied to the translated label, so the capitals checked below prove
        // that it ran.
        const auto tip = open<UI::TipPopup>(
            PopupIdentifier::TipPopup, "marketplace_locked_label", [](const QString& text) { return text.toUpper(); },
            target, QSizeF(400, 200), QPointF(0, 100));
        EXPECT_EQ(tip->panel->screenPosition() / scale, middle);
        EXPECT_TRUE(tip->panel->isLive());
        EXPECT_TRUE(tip->text->text().startsWith("AVAILABLE"));
        tapAt(tip->panel->screenPosition());
        EXPECT_FALSE(tip);
    }
}

TEST_F(Popups, ContentComesWithItsButtonsAndClosesBehindOnlyWhenAllowed)
{
    const Engine::Template note = layout("PopupContent { sizeDelta: \"600x200\" }");
    // "No" has no function, so tapping it does nothing and must not fail either; "Yes" closes the
    // popup it is handed.
    const std::vector<UI::ContentPopup::Payload::ButtonData> buttons{{"No", {}},
                                                                     {"Yes", [](auto* popup) { popup->Close(); }}};
    auto popup = open<UI::ContentPopup>(PopupIdentifier::ContentPopup, note, buttons, false);
    EXPECT_EQ(popup->contentFrame->rectSize(), QSizeF(600, 200));
    // This point lies beside the content. The last argument above was false, so neither this tap
    // nor the one on "No" may close the popup. The assertion after them also protects the next
    // line, which reads from it.
    tapAt({20, 400});
    tapAt(popup->buttonsFrame->childObjects().at(0)->screenPosition());
    ASSERT_TRUE(popup);
    tapAt(popup->buttonsFrame->childObjects().at(1)->screenPosition());
    EXPECT_FALSE(popup);

    // Without buttons their frame is hidden, and with true the same tap beside the content closes
    // the popup.
    popup = open<UI::ContentPopup>(PopupIdentifier::ContentPopup, note, decltype(buttons)(), true);
    EXPECT_FALSE(popup->buttonsFrame->isLive());
    tapAt({20, 400});
    EXPECT_FALSE(popup);
}

TEST_F(Popups, RatingIsRememberedOnlyWhenTheStoreHasAsked)
{
    // Closing without rating stores the level the popup was opened with.
    open<UI::RateUsPopup>(PopupIdentifier::RateUsPopup, 7)->closeButton->click();
    EXPECT_EQ(SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0), 7);
    // Where nobody tells whether he rated, he is asked again as late as one who declined.
    open<UI::RateUsPopup>(PopupIdentifier::RateUsPopup, 8)->rateButton->click();
    EXPECT_TRUE(navigator().OpenPopups().empty());
    EXPECT_EQ(SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0), 8);

    // On this platform the store can be asked for a review, and the fake service is told to fail.
    // Both must be set before the button is clicked.
    Engine::Platform::instance().poseAs("android");
    Engine::FakeService::order({"review", "fail"});
    TestSupport::expectLog("RequestFailed");
    const auto popup = open<UI::RateUsPopup>(PopupIdentifier::RateUsPopup, 9);
    popup->rateButton->click();
    pass(1);
    // A failed request leaves the popup open and nothing marked as rated, so the player can try
    // again.
    ASSERT_TRUE(popup);
    EXPECT_FALSE(SettingsKey::RATE_US_RATED.GetValue(false));

    // Drops the ordered failure, so a second click on the same popup succeeds.
    Engine::FakeService::resetAll();
    popup->rateButton->click();
    pass(1);
    EXPECT_FALSE(popup);
    EXPECT_TRUE(SettingsKey::RATE_US_RATED.GetValue(false));
    // Success is stored as rated alone: the level stays at 8, although this popup was opened with
    // 9.
    EXPECT_EQ(SettingsKey::RATE_US_SHOWN_ON_LEVEL.GetValue(0), 8);
}

}  // namespace
