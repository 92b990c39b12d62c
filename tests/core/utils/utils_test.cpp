/*
 * Checks small helpers that do not depend on each other: text formatting, the device's culture,
 * time spans, lists, amounts, distances, pictures and widgets. Many tests run a table of inputs
 * with the expected answers. Expected log messages are announced before the call that causes them.
 * The native calls and the number signs are shared state, so tests that change them replace or
 * reset them at the end, and the widget tests clear the scene.
 */
#include "core/utils/button_extensions.h"
#include "core/utils/coordinates.h"
#include "core/utils/date_and_time.h"
#include "core/utils/device_culture.h"
#include "core/utils/list_extensions.h"
#include "core/utils/number_signs.h"
#include "core/utils/picture_tools.h"
#include "core/utils/sequences.h"
#include "core/utils/string_format.h"
#include "engine/device/native_calls.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"

using namespace Core;
using Engine::BigInteger;
using Engine::TimeSpan;
using TestSupport::expectLog;
using Core::CalculationUtils;

namespace {

// What the section sign turns into when it stands in the text to format.
const QString SHARES = QStringLiteral("<sprite=\"ic_text_currencies\" index=0>");

TEST(Texts, ArgumentsCountFromOneAndSignsBecomeSprites)
{
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("{1} coins"), 5), QStringLiteral("5 coins"));
    // Arguments count from one, so {0} refers to nothing and vanishes without a complaint.
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("{0}{1}"), "a"), QStringLiteral("a"));
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("§100")), SHARES + QStringLiteral("100"));
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("100 %s %n")), QStringLiteral("100 %s %n"));
    // What players are called is not read, and does not turn the words around it.
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("{1} buys"), "§¤"), QStringLiteral("§¤ buys"));
    // The Arabic name comes first, and the direction of a text normally follows its first strongly
    // directed letter. Inserted bare, the name would turn the whole sentence.
    EXPECT_FALSE(Translations::StringFormat(QStringLiteral("{1} buys {2}"), "سمير", 5).isRightToLeft());
    // In a text that already runs from right to left the name goes in unchanged, as the exact
    // comparison shows.
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("يشتري {1}"), "سمير"), QStringLiteral("يشتري سمير"));
    expectLog(QStringLiteral("Exception when formatting translation string with params: "));
    // An argument that is missing leaves its placeholder in place and is logged, but the sign
    // after it is still replaced.
    EXPECT_EQ(Translations::StringFormat(QStringLiteral("{2}§"), "one"), QStringLiteral("{2}") + SHARES);
    expectLog(QStringLiteral("Provided string to format was null or empty!"));
    EXPECT_EQ(Translations::StringFormat(QString(), "one"), QString());
}

TEST(Texts, TheDevicesCultureOrThatOfItsLanguage)
{
    struct Case {
        const char* locale;
        const char* culture;
        int complaints;
    };
    const auto answer = [](const Engine::NativeCalls::Function& function) {
        Engine::NativeCalls::instance().provide(QStringLiteral("com.morveskgames.appbase.CultureInfo"),
                                                QStringLiteral("getDeviceLocaleCode"), function);
    };
    // An unknown region falls back to the language with one complaint, an unknown language costs a
    // second and gives no name, and a blank answer gives none without complaint.
    const Case cases[] = {{"pt-BR", "pt-BR", 0}, {"de-XX", "de", 1}, {"xx-YY", "", 2}, {" ", "", 0}};
    for (const auto& one : cases) {
        // The lambda refers to an entry of the local table, so it must not stay registered past
        // this test. The empty function after the loop replaces it.
        answer([&](const QVariantList&) { return QVariant(QLatin1String(one.locale)); });
        // The first complaint names the whole code, five characters as in "xx-YY", and the second
        // just the language, "xx".
        for (int i = 0; i < one.complaints; ++i)
            expectLog(QStringLiteral("Could not create culture info of ") + QLatin1String(one.locale).left(i ? 2 : 5));
        EXPECT_EQ(Culture::GetCultureInfo().name(), QLatin1String(one.culture)) << one.locale;
    }
    // With an empty function the call fails, which must end in the default culture and not in an
    // exception.
    answer({});
    expectLog(QStringLiteral("Caught an exception while getting native culture info via CultureInfoPlugin: "));
    EXPECT_EQ(Culture::GetCultureInfo(), Engine::Culture());
}

TEST(Times, InFewLetters)
{
    const TimeSpan long_ = TimeSpan::fromSeconds(((24 + 2) * 60 + 3) * 60 + 4);  // 1 day, 2 hours, 3 minutes, 4 seconds
    // One column for each format. Fractions are cut, not rounded, so 59.9 seconds give 59. The
    // two-part form leaves out zeros, while the three-part form shows hours, minutes and seconds
    // below a day even when they are zero. The clock form drops whole days: 26 hours read as 02.
    const struct {
        TimeSpan span;
        const char* one;
        const char* two;
        const char* three;
        const char* clock;
        const char* days;
    } cases[] = {
        {long_, "1d", "1d 2h", "1d 2h 3m", "02:03:04", "1d 02:03:04"},
        {TimeSpan::fromMinutes(90), "1h", "1h 30m", "1h 30m 0s", "01:30:00", "01:30:00"},
        {TimeSpan::fromSeconds(61), "1m", "1m 1s", "0h 1m 1s", "00:01:01", "00:01:01"},
        {TimeSpan::fromSeconds(59.9), "59s", "59s", "0h 0m 59s", "00:00:59", "00:00:59"},
        {TimeSpan(), "0s", "0s", "0h 0m 0s", "00:00:00", "00:00:00"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.days);
        EXPECT_EQ(DateAndTime::ToOneSignificant(one.span), QLatin1String(one.one));
        EXPECT_EQ(DateAndTime::ToTwoSignificant(one.span), QLatin1String(one.two));
        EXPECT_EQ(DateAndTime::ToThreeSignificant(one.span), QLatin1String(one.three));
        EXPECT_EQ(DateAndTime::ToHHMMSS(one.span), QLatin1String(one.clock));
        EXPECT_EQ(DateAndTime::ToDDHHMMSS(one.span), QLatin1String(one.days));
    }
    EXPECT_EQ(DateAndTime::ToTwoSignificant(TimeSpan::fromSeconds(-5)), QStringLiteral("-5s"));
    // The option turns a negative span into zero, where the default keeps the minus sign.
    EXPECT_EQ(DateAndTime::ToTwoSignificant(TimeSpan::fromSeconds(-5), {true}), QStringLiteral("0s"));

    // The signs are shared by the whole process, so they are reset below. EXPECT does not leave
    // the test on failure, so the reset is reached.
    Core::NumberSigns::Current().Times = {"T", "h", "min", "s"};
    EXPECT_EQ(DateAndTime::ToThreeSignificant(long_), QStringLiteral("1T 2h 3min"));
    EXPECT_EQ(DateAndTime::ToDDHHMMSS(long_), QStringLiteral("1T 02:03:04"));
    Core::NumberSigns::Current() = {};
}

TEST(Lists, SectionsAndKeys)
{
    using Core::section;
    using Core::distinctBy;
    // Gives the sizes of the sections that a list of this length falls into, with at most 100
    // entries in each.
    const auto lengths = [](int count) {
        QList<int> found;
        for (const QStringList& part : section(QStringList(count, QStringLiteral("id")), 100))
            found += int(part.size());
        return found;
    };
    EXPECT_EQ(lengths(250), QList<int>({100, 100, 50}));
    // An exact multiple must not leave an empty section at the end.
    EXPECT_EQ(lengths(200), QList<int>({100, 100}));
    EXPECT_EQ(lengths(0), QList<int>());
    // The key is the first letter. The first entry with a key stays, so "a2" goes and the order is
    // kept.
    EXPECT_EQ(distinctBy(QStringList{"a1", "b1", "a2", "c1"}, [](const QString& text) { return text.left(1); }),
              QStringList({"a1", "b1", "c1"}));
}

TEST(Amounts, StepsGrowWithTheAmount)
{
    constexpr qint64 MAX = std::numeric_limits<qint64>::max();
    // The step is the largest power of ten within the amount, and the result lands on a multiple
    // of it: 1234 goes up to 2000 and down to 1000. Going down from an exact power the step is a
    // tenth of it, so 1000 gives 900 and not 0. The largest qint64 stays where it is on the way
    // up, as the next multiple would overflow.
    const struct {
        qint64 from;
        qint64 up;
        qint64 down;
    } cases[] = {{0, 1, 0},
                 {1, 2, 1},
                 {5, 6, 4},
                 {7, 8, 6},
                 {10, 20, 9},
                 {99, 100, 90},
                 {100, 200, 90},
                 {1000, 2000, 900},
                 {1234, 2000, 1000},
                 {2000, 3000, 1000},
                 {MAX, MAX, 9'000'000'000'000'000'000}};
    for (const auto& one : cases) {
        SCOPED_TRACE(one.from);
        EXPECT_EQ(CalculationUtils::GetIncreasedValueWithDynamicStep(one.from, 0, MAX), one.up);
        EXPECT_EQ(CalculationUtils::GetDecreasedValueWithDynamicStep(one.from, 0, MAX), one.down);
    }
    // The step would lead from 95 to 100, but the upper limit cuts it to 97.
    EXPECT_EQ(CalculationUtils::GetIncreasedValueWithDynamicStep(95, 0, 97), 97);
    const BigInteger huge = BigInteger::powerOfTen(30);
    // An amount far beyond 64 bits follows the same rule: from 10 to the power of 30 the step down
    // is 10 to the power of 29.
    EXPECT_EQ(CalculationUtils::GetDecreasedValueWithDynamicStep(huge, 0, huge), huge - BigInteger::powerOfTen(29));
}

TEST(Places, DistancesAndOffsets)
{
    using Core::Coordinates;
    using namespace Core;
    // One degree of latitude on a sphere with a radius of 6371 km is about 111195 metres. The
    // second case is half the way around it.
    EXPECT_NEAR(distanceCoordinates(Coordinates{0, 0}, Coordinates{1, 0}), 111195, 1);
    EXPECT_NEAR(distanceCoordinates(Coordinates{0, 0}, Coordinates{0, 180}), 20015087, 1);
    // East counts as at the equator, wherever one stands.
    const Coordinates moved = offset(Coordinates{60, 10}, QPointF(1000, -1000));
    // 1000 metres divided by 111195 metres per degree are 0.008993 degrees, the same for both
    // axes. Scaled to latitude 60, the longitude would change by twice as much.
    EXPECT_NEAR(moved.Longitude, 10.008993, 1e-6);
    EXPECT_NEAR(moved.Latitude, 59.991007, 1e-6);
}

TEST(Pictures, OnlyRealPicturesBecomeSprites)
{
    EXPECT_FALSE(Image::CreateTexture(QByteArray()));
    EXPECT_FALSE(Image::CreateTexture("no picture"));
    // Two pixels of four bytes each make the eight bytes.
    const auto sprite = Image::TextureToSprite(Engine::Texture::fromPixels(QSize(2, 1), QByteArray(8, 'x')), {50});
    ASSERT_TRUE(sprite);
    EXPECT_EQ(sprite->rect, QRectF(0, 0, 2, 1));
    EXPECT_EQ(sprite->pixelsPerUnit, 50);
    expectLog(QStringLiteral("Can't create sprite from null texture!"));
    EXPECT_FALSE(Image::TextureToSprite(Engine::Texture()));
}

class WidgetsTest : public TestSupport::LoopTest {
protected:
    ~WidgetsTest() override { Engine::Scene::instance().clear(); }
    // The locked look is optional, because the helpers treat a button without one differently. It
    // becomes a child of the button and so is deleted with it. The name turns up in a log message
    // that a test expects.
    static Engine::Button* button(bool canLookLocked)
    {
        auto* const made = new Engine::Button;
        if (canLookLocked) {
            made->lockedLook = new Engine::ControlLook;
            made->lockedLook->setParent(made);
        }
        made->setObjectName(QStringLiteral("Buy"));
        return Engine::Scene::instance().add(made, nullptr);
    }
};

// Writes down the calls it gets. SetDiscount replaces the text and Play adds to it, so the text
// also shows the order of the calls.
struct Discountable : Engine::Behaviour, Core::Locking::IDiscountable {
    void SetDiscount(const QString& resourceType, double oldPrice, double newPrice) override
    {
        shown = QStringLiteral("%1 %2 %3").arg(resourceType).arg(oldPrice).arg(newPrice);
    }
    void Play() override { shown += QStringLiteral(" plays"); }
    void Stop() override { shown = QStringLiteral("stopped"); }
    QString shown;
};

struct Indicator : Engine::Behaviour, Core::IListLoadingIndicator {
    void OnStart() override { isLoading = true; }
    void OnStop() override { isLoading = false; }
    bool isLoading = false;
};

TEST_F(WidgetsTest, AButtonDoesWhatItsPriceAllows)
{
    using namespace Core::ButtonExtensions;
    QStringList done;
    const Engine::Action<> buy([&] { done += QStringLiteral("buy"); });
    const Engine::Action<> bank([&] { done += QStringLiteral("bank"); });
    Engine::Button* const priced = button(true);
    // 5 against a price of 10 is too little: the button looks locked, but a click still gets
    // through and leads to the bank.
    subscribeBasedOnPrice(priced, 5, 10, buy, bank);
    EXPECT_TRUE(priced->isLocked());
    priced->click();
    // An amount equal to the price is enough. This subscription replaces the first, or the second
    // click would add "bank" once more.
    subscribeBasedOnPrice(priced, 10, 10, buy, bank);
    EXPECT_FALSE(priced->isLocked());
    priced->click();
    EXPECT_EQ(done, QStringList({"bank", "buy"}));

    setLocked(priced, true);
    EXPECT_TRUE(priced->isLocked() && priced->isInteractable());
    Engine::Button* const plain = button(false);
    expectLog(QStringLiteral("No specified button components!, locking interacatble flag"));
    setLocked(plain, true);
    // Without a locked look the button can only be locked by making it deaf to clicks, unlike the
    // one above.
    EXPECT_FALSE(plain->isInteractable());
    expectLog(QStringLiteral("No CustomNotLockedButton component on button!"));
    subscribeBasedOnPrice(plain, 5, 10, buy, bank);
    expectLog(QStringLiteral("No Button component found!"));
    setLocked(nullptr, true);
}

TEST_F(WidgetsTest, LoadingShowsOnAList)
{
    Engine::Button* const loading = button(false);
    expectLog(QStringLiteral("No loading indicator component on list: Buy!"));
    Core::ListExtensions::startLoading(loading);
    // The indicator is added after the first attempt, so startLoading has to look for it at each
    // call.
    auto* const indicator = Engine::Scene::instance().add(new Indicator, loading);
    Core::ListExtensions::startLoading(loading);
    EXPECT_TRUE(indicator->isLoading);
    Core::ListExtensions::stopLoading(loading);
    EXPECT_FALSE(indicator->isLoading);
}

TEST_F(WidgetsTest, ADiscountShowsOnlyWhereThereIsOne)
{
    using Core::ButtonExtensions::setDiscount;
    Engine::Button* const offer = button(false);
    expectLog(QStringLiteral("No DiscountableButton component on button!"));
    setDiscount(offer, QStringLiteral("¤"), 10, 7, true);
    auto* const discount = new Discountable;
    offer->addComponent(discount);
    setDiscount(offer, QStringLiteral("¤"), 10, 7, true);
    EXPECT_EQ(discount->shown, QStringLiteral("¤ 10 7 plays"));
    // Without a discount the component is stopped and gets no prices, as the text holds nothing
    // else.
    setDiscount(offer, QStringLiteral("¤"), 10, 7, false);
    EXPECT_EQ(discount->shown, QStringLiteral("stopped"));
}

}  // namespace
