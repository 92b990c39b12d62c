/*
 * Feeds payloads to the venue icons of lists and of the map and compares the sprites they end up
 * with. The images are turned into sprite names by shown(), which gives "-" for one that is not
 * displayed, so a whole icon can be compared as one line of text. Ordinary venues come first, then
 * the share count on the map, then premium venues and areas.
 */
#include "tests/support/screens_test.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/icons/venue_icon.h"

namespace {

using Decoration = Game::VenueIconPayload::Decoration;
using Skip = Game::VenueIconPayload::SkippableElements;
using PremiumSkip = Game::PremiumVenueIconPayload::SkippableElements;

class Icons : public ScreensTest {};

// One icon takes all cases in turn, so whatever stays of the venue before shows, too.
TEST_F(Icons, AVenueIsComposedOfItsSpritesOrTheirDefaults)
{
    TestSupport::expectLog("no sprite: ");
    // The expected text names collection, category, stars, level badge, top left decoration and
    // level number. In the first case "category.cafe" becomes cafe and 3 stars become stars_3. In
    // the second, 31 sets the five lowest flags and everything is hidden, the number too. Level 0
    // has the default badge and an empty number; no stars and 9 stars both leave the stars out.
    // Unknown names fall back to default sprites.
    const std::pair<Game::VenueIconPayload, const char*> cases[] = {
        {{"collection.food", "category.cafe", 7, 3, 0, Decoration::Levelup},
         "collection.food cafe stars_3 levels_collection.food levelup_collection.food '7'"},
        {{"collection.food", "category.cafe", 7, 3, 0, Decoration::Trend, 31}, "- - - - - '-'"},
        {{"collection.travel", "category.hotel", 0, {}, 0, Decoration::Trend},
         "collection.travel hotel - level_default trend_1 ''"},
        {{"collection.new", "category.new", 2, 9, 0, Decoration::Paperwork},
         "collection.default default - level_default paperwork_default '2'"},
        {{"collection.food", "category.cafe", 1, 1}, "collection.food cafe stars_1 levels_collection.food - '1'"},
    };
    auto* const icon = make<UI::VenueIcon>("ListVenueIcon {}");
    for (const auto& [payload, expected] : cases) {
        icon->Setup(payload);
        // A hidden number is written '-' and a visible but empty one '', so the two cannot be
        // confused.
        const QStringList parts{
            shown(icon->collectionImage), shown(icon->categoryImage),
            shown(icon->starsImage),      shown(icon->levelImage),
            shown(icon->topLeftImage),    "'" + (icon->levelText->isLive() ? icon->levelText->text() : "-") + "'"};
        EXPECT_EQ(parts.join(' '), expected);
    }
}

TEST_F(Icons, OnTheMapSharesAreCountedAndGapsAreReported)
{
    auto* const icon = make<UI::VenueIconSpriteRenderer>("MapVenueIcon {}");
    // The fifth value is the number of shares. With none, the label and a 0 both show; the texts
    // are compared in capitals so that the case of the tags and hex digits does not matter.
    icon->Setup({"collection.food", "category.cafe", 1, 1, 0});
    EXPECT_TRUE(icon->noSharesLabel->isLive());
    EXPECT_EQ(icon->sharesText->text().toUpper(), "<COLOR=#B02F3AFF>0</COLOR>");
    // Skipping the label takes the number away with it.
    icon->Setup({"collection.food", "category.cafe", 1, 1, 0, Decoration::None, Skip::NoSharesLabel});
    EXPECT_FALSE(icon->noSharesLabel->isLive() || icon->sharesText->isLive());

    // The expected messages have to be announced before the Setup() that causes them. Even with
    // Skip::Category the category is looked up: the gap is reported and the default sprite is
    // shown.
    TestSupport::expectLog("Failed to show Venue icon due to missed icon for category: category.new");
    TestSupport::expectLog("Failed to show stars due for category: category.new");
    icon->Setup({"collection.food", "category.new", 1, {}, 12, Decoration::None, Skip::Category});
    EXPECT_EQ(shown(icon->categoryImage), "default");
    EXPECT_FALSE(icon->noSharesLabel->isLive());
    // Twelve shares are written in another colour than none.
    EXPECT_EQ(icon->sharesText->text().toUpper(), "<COLOR=#14213DFF>12</COLOR>");
}

TEST_F(Icons, APremiumVenueHasItsTierAndAnAreaItsMarker)
{
    struct Case {
        // The payload starts with collection, category, area and tier, then tells whether it is an
        // area, as the cases below show.
        Game::PremiumVenueIconPayload payload;
        const char* insideFrameVignette;
        const char* inLists;
        const char* onTheMap;  // marker and symbol
    };
    // Tier 4 gives the t4 sprites, but collection.premium with 3 gives t5, and an empty payload
    // t2. Areas keep the t2 inside and add a land frame and vignette. An area with a name shows it
    // as the marker on the map; without one the map shows the country symbol and the list the
    // default. Skipping the collection removes inside, frame and vignette but leaves the category.
    const Case cases[] = {
        {{"", "category.nftHqPremium", "", 4}, "hex_prem_t4_inside hex_prem_t4_frame -", "nftHq", "- nftHq"},
        {{"", "", "area_city", {}, true},
         "hex_prem_t2_inside hex_prem_land_frame hex_prem_land_inside",
         "area_city",
         "area_city -"},
        {{"", "", "", {}, true}, "hex_prem_t2_inside hex_prem_land_frame hex_prem_land_inside", "default", "- country"},
        {{"", "category.nftHqPremium", "", 4, false, 0, PremiumSkip::Collection}, "- - -", "nftHq", "- nftHq"},
        {{"collection.premium", "category.cafe", "", 3}, "hex_prem_t5_inside hex_prem_t5_frame -", "cafe", "- cafe"},
        {{}, "hex_prem_t2_inside hex_prem_t2_frame -", "default", "- default"},
    };
    auto* const listed = make<UI::PremiumVenueIcon>("ListPremiumIcon {}");
    auto* const mapped = make<UI::PremiumVenueIconSpriteRenderer>("MapPremiumIcon {}");
    for (const Case& one : cases) {
        // Both kinds of icon must agree on these three images, which they have from their common
        // base. The array names the base type because the two pointers differ in type.
        for (UI::PremiumIconBase* const icon : std::array<UI::PremiumIconBase*, 2>{listed, mapped}) {
            icon->Setup(one.payload);
            EXPECT_EQ(shown(icon->collectionImage) + ' ' + shown(icon->frameImage) + ' ' + shown(icon->vignetteImage),
                      one.insideFrameVignette);
        }
        EXPECT_EQ(shown(listed->categoryImage), one.inLists);
        EXPECT_EQ(shown(mapped->flagIcon) + ' ' + shown(mapped->categoryIcon), one.onTheMap);
    }
}

}  // namespace
