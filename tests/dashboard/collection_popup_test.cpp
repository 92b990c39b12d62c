/*
 * Drives the collection popup through the navigator and reads back its texts, its picture and how
 * taps close it. The fixture wraps a collection and its config in a payload, enqueues the popup
 * and lets test time pass, so a test chooses only the two values of the next level. Leaving both
 * empty makes the collection complete.
 */
#include "dashboard/achievements/collection_popup.h"
#include "game/navigation/popup_identifiers.h"
#include "tests/support/screens_test.h"

namespace {

class Collections : public ScreensTest {
protected:
    Engine::Ref<Dashboard::CollectionPopup> open(std::optional<qint64> nextThreshold, std::optional<qint64> nextBonus)
    {
        Game::Collection collection;
        collection.RentBonusCurrent = 4;
        collection.RentBonusNext = nextBonus;
        collection.ProgressCurrent = 7;
        collection.ProgressNextThreshold = nextThreshold;
        Core::CollectionConfig config;
        config.NameId = "collection.food";
        const auto payload = std::make_shared<Game::CollectionPopupPayload>(collection, config);
        const Engine::Ref popup = dynamic_cast<Dashboard::CollectionPopup*>(
            navigator().EnqueuePopup(Game::PopupIdentifier::CollectionPopup, payload));
        pass(0.5);
        return popup;
    }
    static QStringList numbers(const Dashboard::CollectionPopup* popup)
    {
        return {popup->progressText->text(), popup->nextLevelText->text(), popup->collectionBoostText->text(),
                popup->nextLevelBoostText->text()};
    }
};

TEST_F(Collections, TheHighestLevelTellsOfNoNextOneAndOnlyATapBesideTheCardClosesIt)
{
    TestSupport::expectLog("key: collection_food");  // the backend's texts are not loaded
    const auto popup = open(10, 6);
    // With 7 of 10 reached, 3 are left to the next level.
    EXPECT_EQ(numbers(popup), (QStringList{"7/10", "3", "+4%", "+6%"}));
    EXPECT_EQ(shown(popup->collectionImage), "collection.food");
    tapAt(popup->progressText->screenPosition());
    // The reference turns false once the popup is gone, so this shows that a tap on the card left
    // it open.
    ASSERT_TRUE(popup);
    tapAt({540, 100});
    EXPECT_FALSE(popup);

    const auto complete = open({}, {});
    EXPECT_EQ(numbers(complete).first(), "7");
    EXPECT_FALSE(complete->nextLevelText->isLive());
    EXPECT_FALSE(complete->nextLevelBoostText->isLive());
}

}  // namespace
