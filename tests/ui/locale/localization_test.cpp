/*
 * Follows the texts of the program from the translation service to the labels on screen. Most
 * tests let LocalizationManager load or change a language against a sandbox backend, which can be
 * told to refuse or to answer with other bodies, and then read labels, settings and formatted
 * numbers. The manager is static, so the fixture resets it after each test, and a reset in the
 * middle of a test stands for a new start of the program. The last test takes the table model by
 * itself and needs neither a session nor a backend.
 */
#include "ui/locale/localization_manager.h"

#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "engine/async/waits.h"
#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/text/big_integer.h"
#include "engine/ui/input/button.h"
#include "engine/ui/layout/groups.h"
#include "platform/analytics/analytics_sdk.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "ui/buttons/busy_button.h"
#include "ui/locale/reading_order.h"
#include "ui/locale/translatable_text.h"
#include "ui/locale/translation_service.h"
#include "ui/locale/translations_cache.h"
#include "ui/navigation/popup/message_text.h"
#include "ui/text/amounts.h"
#include "ui/text/isolated.h"
#include "ui/ui_setup.h"

using namespace UI;
using Core::SettingsKey;

namespace {

// What the fixture's label shows in the three languages; comparing with these tells which texts
// are in use.
const QString ENGLISH = QStringLiteral("Shareholders");
const QString GERMAN = QStringLiteral("Anteilseigner");
const QString ARABIC = QStringLiteral("المساهمون");

class LocalizationTest : public TestSupport::SessionTest {
protected:
    LocalizationTest()
    {
        UI::setUp();
        supply<UI::TranslationService>();
        start();
        Engine::Platform::instance().locale = QStringLiteral("en-GB");
        label = textOf("buyvenue_shareholders_label");
    }
    ~LocalizationTest() override
    {
        // The manager and the platform outlive the fixture, so a language or a device locale left
        // behind would decide what the next test sees.
        LocalizationManager::Reset();
        Engine::Scene::instance().clear();
        Engine::Platform::instance().reset();
    }
    static TranslatableText* textOf(const char* key, TextTranslatable::Transformation transformation = {})
    {
        auto* const made = new TranslatableText;
        // The key is set before the label joins the scene. The transformation, if there is one, is
        // applied to the translated text, not to the key.
        made->SetKey(QLatin1String(key), std::move(transformation));
        return Engine::Scene::instance().add(made, nullptr);
    }
    // An ASSERT leaves only the function it stands in, so after a failure here the test itself
    // goes on.
    void load() { ASSERT_TRUE(finish(LocalizationManager::Init())); }
    void choose(const char* code)
    {
        // Waits until the change is done. Tests that need a change still under way call
        // SetLanguage() themselves. Only the code of the language is filled in.
        ASSERT_TRUE(
            finish(LocalizationManager::SetLanguage(Server::Translations::Language{{}, QLatin1String(code), {}})));
    }
    void comeBack()
    {
        // Going to the background and returning is what makes the manager look for newer texts;
        // the second that follows gives the download time to arrive.
        Engine::Scene::instance().setPaused(true);
        Engine::Scene::instance().setPaused(false);
        pass(1);
    }
    void refuse(const char* path)
    {
        // The refusal holds until the command "ok" is sent. The log entry has to be announced, as
        // the refused request is sure to write it.
        backend.command(QStringLiteral("fail TRANSLATIONS_URL%1 400").arg(QLatin1String(path)));
        TestSupport::expectLog(QStringLiteral("Request response code is: 400"));
    }
    int downloads() const
    {
        return backend.countRequests("GET", QStringLiteral("TRANSLATIONS_URL"), QStringLiteral("/translation-file"));
    }
    // Only for states in which a language is settled: after a start on the shipped texts alone
    // LocaleCode() has no value.
    static QString code() { return LocalizationManager::LocaleCode().value(); }
    // What a new start of the program finds.
    void restart() { LocalizationManager::Reset(); }

    TranslatableText* label = nullptr;
};

TEST_F(LocalizationTest, TheDevicesLanguageIsTakenWhenItIsOffered)
{
    const struct {
        const char* device;
        const char* chosen;
        QString text;
    } cases[] = {
        {"en-GB", "en-GB", ENGLISH}, {"de-AT", "de-AT", GERMAN}, {"ar-EG", "ar-EG", ARABIC},
        {"fi-FI", "en", ENGLISH},    {"", "en", ENGLISH},
    };
    for (const auto& [device, chosen, text] : cases) {
        SCOPED_TRACE(device);
        restart();
        // Each round saves the language it has chosen, and that would win over the device's locale
        // in the next one.
        settings()->DeleteKey(SettingsKey::LANGUAGE_SAVE_KEY);
        Engine::Platform::instance().locale = QLatin1String(device);
        load();
        // The full code of the device is kept where it is offered, as with de-AT. Finnish is not
        // on offer and falls back to en.
        EXPECT_EQ(code(), QLatin1String(chosen));
        EXPECT_EQ(settings()->GetValue(SettingsKey::LANGUAGE_SAVE_KEY, QString()), QLatin1String(chosen));
        EXPECT_EQ(label->text(), text);
        // CurrentLanguage() may hold just the beginning of the code, such as de for de-AT.
        EXPECT_TRUE(QString::fromLatin1(chosen).startsWith(LocalizationManager::CurrentLanguage()->Code));
        const auto& event = Platform::AnalyticsSdk::Instance().Events().last();
        EXPECT_EQ(event.name, QStringLiteral("lang_used"));
        EXPECT_EQ(std::get<QString>(*event.Find(QStringLiteral("locale_key"))), QLatin1String(chosen));
    }
}

TEST_F(LocalizationTest, AnOpenScreenFollowsANewLanguageAtOnce)
{
    load();
    // The number is put in by the transformation, which has to run again with the new text when
    // the language changes.
    const auto* const filled =
        textOf("text_current_level", [](const QString& text) { return Core::Translations::StringFormat(text, 7); });
    EXPECT_EQ(filled->text(), QStringLiteral("Level 7"));
    choose("de");
    EXPECT_EQ(label->text(), GERMAN);
    EXPECT_EQ(filled->text(), QStringLiteral("Stufe 7"));
    EXPECT_EQ(LocalizationManager::NumberToCultureInfo(1234567), QStringLiteral("1.234.567"));
    // The sign of the currency comes before the minus, with a space between them.
    EXPECT_EQ(LocalizationManager::NumberToCultureInfo(Engine::BigInteger(-1234), QStringLiteral("$")),
              QStringLiteral("$ -1.234"));

    // Two quick changes: only the second one counts.
    LocalizationManager::SetLanguage(Server::Translations::Language{{}, QStringLiteral("en"), {}});
    choose("ar");
    EXPECT_EQ(label->text(), ARABIC);

    const int before = downloads();
    comeBack();
    // The texts were loaded moments ago, so the return asks for no file.
    EXPECT_EQ(downloads(), before) << "nothing new to load";
}

TEST_F(LocalizationTest, WithoutTheServiceTheShippedTextsServeUntilItIsBack)
{
    refuse("");
    EXPECT_EQ(label->text(), ENGLISH) << "also before anything was loaded";
    load();
    // Shipped texts count as loaded, yet no language is settled, which is why LocaleCode() stays
    // without a value.
    EXPECT_TRUE(LocalizationManager::IsLocaleLoaded());
    EXPECT_FALSE(LocalizationManager::LocaleCode().hasValue());
    // The fraction is rounded away from zero: 1234.5 becomes 1,235.
    EXPECT_EQ(LocalizationManager::NumberToCultureInfo(1234.5), QStringLiteral("1,235"));
    EXPECT_EQ(label->text(), ENGLISH);

    backend.command(QStringLiteral("ok"));
    settings()->SetValue(SettingsKey::LANGUAGE_SAVE_KEY, QStringLiteral("de"));
    // The return tries again what failed at the start, and takes the language saved in the
    // meantime.
    comeBack();
    EXPECT_EQ(label->text(), GERMAN);

    refuse("");
    restart();
    // Both keys have to go, so that only the device's locale is left to decide.
    settings()->DeleteKey(SettingsKey::LANGUAGE_SAVE_KEY);
    settings()->DeleteKey(SettingsKey::LAST_SAVED_LOCALE_CODE);
    Engine::Platform::instance().locale = QStringLiteral("ar-EG");
    // Resetting the manager does not touch labels that are already on screen, so this one is told
    // to read its text again.
    label->UpdateText();
    EXPECT_EQ(label->text(), ARABIC) << "in the device's language, before anything was loaded";
    load();
    EXPECT_EQ(label->text(), ARABIC);
    // The digits and commas stay as they are in English although the texts are Arabic.
    EXPECT_EQ(LocalizationManager::NumberToCultureInfo(1234567), QStringLiteral("1,234,567"));
}

TEST_F(LocalizationTest, ALanguageChosenWithoutAConnectionShowsAtOnceAndIsDownloadedLater)
{
    load();
    refuse("");
    // Not waited for, because the point is that the label changes within this call, before any
    // answer could come.
    LocalizationManager::SetLanguage(Server::Translations::Language{{}, QStringLiteral("de"), {}});
    EXPECT_EQ(label->text(), GERMAN);
    EXPECT_EQ(code(), QStringLiteral("de"));
    pass(5);
    EXPECT_FALSE(LocalizationManager::AreTextsCurrent());
    backend.command(QStringLiteral("ok"));
    // Nothing but time passes here: the manager repeats the download by itself, without a return
    // to the program.
    EXPECT_TRUE(finish(Engine::until([] { return LocalizationManager::AreTextsCurrent(); })));
    EXPECT_EQ(label->text(), GERMAN);
}

TEST_F(LocalizationTest, NumbersTimesAndRefusalsFollowTheTexts)
{
    using Core::DateAndTime;
    // Turns a refusal of the server into what the player would read. MessageText::Of() gives
    // either a key, which is looked up here, or the server's own words, which are passed on as
    // they are.
    const auto told = [](const char* subcode) {
        Server::ErrorResponse error(QStringLiteral("The rate has changed"));
        error.Subcode = QLatin1String(subcode);
        const auto message = UI::MessageText::Of(error);
        return message.IsTranslationKey ? LocalizationManager::Translations().GetTranslation(message.Text)
                                        : message.Text;
    };
    load();
    // In English the server's own sentence is shown. In German the same subcode gives a general
    // refusal, as the server writes no German, while NOT_ENOUGH_COINS has a text of its own.
    EXPECT_EQ(told("RATE_EXPIRED"), QStringLiteral("The rate has changed"));
    choose("de");
    // 298 seconds are 4 times 60 plus 58.
    EXPECT_EQ(DateAndTime::ToTwoSignificant(Engine::TimeSpan::fromSeconds(298)),
              QStringLiteral("4\u00a0min 58\u00a0s"));
    // 1,234,567 is cut to two decimals of a million; the decimal sign and the unit both come with
    // the language.
    EXPECT_EQ(UI::Amounts::shortCash(1234567), UI::StringUtils::IconCash + QStringLiteral("1,23\u00a0Mio."));
    EXPECT_EQ(UI::Amounts::percent(4.5f), QStringLiteral("4,5\u00a0%"));
    EXPECT_EQ(told("RATE_EXPIRED"), QStringLiteral("Das ist gerade nicht möglich."));
    EXPECT_EQ(told("NOT_ENOUGH_COINS"), QStringLiteral("Du hast nicht genug Münzen."));
    choose("en");
    EXPECT_EQ(UI::Amounts::shortCash(1234567), UI::StringUtils::IconCash + QStringLiteral("1.23M"));
}

TEST_F(LocalizationTest, WhatTheOperatorLeftEmptyTakesNothingAway)
{
    load();
    choose("de");
    const auto answerWith = [this](const char* path, const QByteArray& body) {
        // The body is captured by value, since the route answers requests made after this helper
        // has returned.
        backend.route("GET", QStringLiteral("TRANSLATIONS_URL"), QLatin1String(path),
                      [body](const auto&) { return Sandbox::Answer::bytes(body, "application/json"); });
    };
    answerWith("/translation-file/de", R"({"buyvenue_shareholders_label":"","number_amount_signs":"-  Mio. Mrd."})");
    // Without a new start the manager would keep the texts it has already loaded.
    restart();
    load();
    label->UpdateText();
    // An empty text from the service counts as none, so the shipped one is shown.
    EXPECT_EQ(label->text(), GERMAN);
    EXPECT_EQ(UI::Amounts::shortCash(1234567), UI::StringUtils::IconCash + QStringLiteral("1,23\u00a0Mio."));

    answerWith("/languages", "[]");
    restart();
    load();
    // An empty list of languages must not undo the player's choice, neither for now nor in the
    // settings.
    EXPECT_EQ(code(), QStringLiteral("de"));
    EXPECT_EQ(settings()->GetValue(SettingsKey::LANGUAGE_SAVE_KEY, QString()), QStringLiteral("de"));
}

TEST_F(LocalizationTest, AFailureTakesNoLanguageAwayAndIsMadeUpForLater)
{
    load();
    choose("de");
    refuse("/translation-file");
    // The change still reports success although its file was refused: the list of languages was
    // served, and the shipped texts fill in.
    choose("ar");
    EXPECT_EQ(label->text(), ARABIC) << "the shipped texts";
    EXPECT_EQ(settings()->GetValue(SettingsKey::LANGUAGE_SAVE_KEY, QString()), QStringLiteral("ar"))
        << "the choice stays";
    backend.command(QStringLiteral("ok"));
    comeBack();
    EXPECT_EQ(label->text(), ARABIC);

    // The next start finds no network, but the file of this one.
    refuse("");
    restart();
    load();
    // Unlike a start with nothing but shipped texts, this one has a language settled, thanks to
    // the file downloaded before.
    EXPECT_EQ(code(), QStringLiteral("ar"));
    label->UpdateText();
    EXPECT_EQ(label->text(), ARABIC);
}

TEST_F(LocalizationTest, TextsThatHaveChangedComeAtAReturnAfterAnHour)
{
    load();
    const auto publish = [this](const QByteArray& text) {
        backend.route("GET", QStringLiteral("TRANSLATIONS_URL"), QStringLiteral("/translation-file/en"),
                      [text](const auto&) {
                          return Sandbox::Answer::bytes(R"({"buyvenue_shareholders_label":")" + text + R"("})",
                                                        "application/json");
                      });
    };
    publish("Owners");
    pass(3500);
    // 3500 seconds after loading the hour is not over, so the published text is not fetched. With
    // the second spent in comeBack() and the 101 that follow it is 3602, and the next return
    // fetches it.
    comeBack();
    EXPECT_EQ(label->text(), ENGLISH);
    pass(101);
    comeBack();
    EXPECT_EQ(label->text(), QStringLiteral("Owners"));

    pass(3601);
    refuse("/translation-file");
    comeBack();
    EXPECT_EQ(label->text(), QStringLiteral("Owners"));
    // A refresh that fails leaves the loaded texts valid, unlike a language whose file has not
    // come at all.
    EXPECT_TRUE(LocalizationManager::AreTextsCurrent());
    backend.command(QStringLiteral("ok"));
    publish("Partners");
    // No further hour has to pass: only a refresh that succeeds starts the waiting time again.
    comeBack();
    EXPECT_EQ(label->text(), QStringLiteral("Partners")) << "at the next return, as the last one brought none";
}

TEST_F(LocalizationTest, LiteralTextsAndHiddenLabels)
{
    load();
    auto* const literal = textOf("action_claim");
    // Setting the text by hand takes the label out of the hands of its key, so later languages
    // leave it alone.
    literal->setText(QStringLiteral("Ana"));
    label->setActive(false);
    choose("de");
    EXPECT_EQ(literal->text(), QStringLiteral("Ana"));
    // A hidden label is not kept up to date; it catches up when it is shown again.
    EXPECT_EQ(label->text(), ENGLISH);
    label->setActive(true);
    EXPECT_EQ(label->text(), GERMAN);

    TestSupport::expectLog(QStringLiteral("Failed to get the translation for key: no_such_key"));
    TestSupport::expectLog(QStringLiteral("LocalizationManager LocaleCode[de]: KEY_NOT_FOUND:no_such_key"));
    label->SetKey(QStringLiteral("no_such_key"));
    // A key without a translation is logged and leaves the label empty, so that the player never
    // reads a bare key.
    EXPECT_EQ(label->text(), QString());
}

TEST_F(LocalizationTest, PhrasesRunAsTheirLanguageIsRead)
{
    load();
    auto* const phrase = Engine::Scene::instance().add(new Engine::HorizontalGroup, nullptr);
    phrase->addComponent(new ReadingOrder);
    // Gives the component time to start, so that it is there to hear of the language chosen next.
    pass(0.1);
    for (const auto& [language, isReversed] : {std::pair("ar", true), std::pair("de", false)}) {
        choose(language);
        EXPECT_EQ(phrase->isReversed(), isReversed) << language;
    }
    // The second argument is the text around the amount. Only a right-to-left one needs the
    // isolating marks, which keep the sign in front of its number.
    EXPECT_EQ(UI::isolated(QStringLiteral("£1.99"), ARABIC), QStringLiteral("\u2068£1.99\u2069"));
    EXPECT_EQ(UI::isolated(QStringLiteral("£1.99"), GERMAN), QStringLiteral("£1.99"));
}

TEST_F(LocalizationTest, AButtonFollowsTheLanguageAfterItsLoader)
{
    load();
    auto* const button = Engine::Scene::instance().add(new Engine::Button, nullptr);
    auto* const caption = Engine::Scene::instance().add(new TranslatableText, button);
    caption->SetKey(label->Key());
    {
        const UI::BusyButton busy(button);
        // The language changes while the loader hides the caption. The caption must stay empty
        // until then, and come back in German instead of the English it had before. The end of the
        // block is what ends the loader.
        choose("de");
        EXPECT_EQ(caption->text(), QString()) << "it still loads";
    }
    EXPECT_EQ(caption->text(), GERMAN);
}

TEST(TranslationsModel, TheServicesTextsWinAndReplacementsAreMadeInAll)
{
    using UI::Table;
    const auto table = [](std::initializer_list<std::pair<QString, QString>> entries) {
        Table made;
        for (const auto& [key, text] : entries)
            made.insert(key, text);
        return made;
    };
    UI::TranslationsModel model;
    const Table replacements = table({{QStringLiteral("$"), QStringLiteral("€")}});
    // The first table is from the service and the second one is shipped. Key a is in both and
    // takes the first; b is only in the second and is kept. The sign is replaced in texts from
    // either, and at each place where it occurs.
    model.Update(table({{"a", "1$ 2$"}}), table({{"a", "old"}, {"b", "3$"}}), replacements);
    // Leaving out the shipped table keeps what is there: a and b can still be read after c has
    // come in.
    model.Update(table({{"c", "new"}}), std::nullopt, replacements);
    EXPECT_EQ(model.GetTranslation("a"), QStringLiteral("1€ 2€"));
    EXPECT_EQ(model.GetTranslation("b"), QStringLiteral("3€"));
    EXPECT_THROW(model.Update(std::nullopt, std::nullopt, replacements), Engine::Error);

    // What stands in an Arabic text keeps its own direction, with the signs that belong to it.
    model.Update(table({{"price", "السعر ¤{1}"}, {"tax", "الضريبة {1}%"}, {"step", "تخطي ({1}/{2})"}}), std::nullopt,
                 {});
    EXPECT_EQ(model.GetTranslation("price"), QStringLiteral("السعر \u2068¤{1}\u2069"));
    EXPECT_EQ(model.GetTranslation("tax"), QStringLiteral("الضريبة \u2068{1}%\u2069"));
    // The marks take in what belongs to the placeholders, such as the currency sign, the percent
    // sign or the slash between two of them, but leave the brackets outside.
    EXPECT_EQ(model.GetTranslation("step"), QStringLiteral("تخطي (\u2068{1}/{2}\u2069)"));
}

}  // namespace
