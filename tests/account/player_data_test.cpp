/*
 * Checks two rules behind the player data form, without a screen or a session: which problem a
 * name has, and how countries are named and ordered in a language.
 */
#include "account/screens/editing/player_data_form.h"

#include <gtest/gtest.h>

namespace {

using Account::CountryInputField;
using Account::PlayerDataForm;

TEST(PlayerData, ANameIsJudgedByItsSixteenBitUnits)
{
    // With a limit of 100, a hundred letters and a trailing space still pass, so that space is not
    // counted. A character outside the basic plane takes two UTF-16 units, so 99 letters and one
    // of these make 101 and are too long. Without a limit even 500 letters pass.
    const struct {
        QString name;
        std::optional<int> limit;
        const char* problem;
    } cases[] = {{"", 100, "empty_name"},
                 {" \t ", 100, "name_is_whitespace"},
                 {QString(100, u'a'), 100, ""},
                 {QString(100, u'a') + u' ', 100, ""},
                 {QString(101, u'a'), 100, "name_too_long"},
                 {QString(99, u'a') + QStringLiteral("\U0001F98A"), 100, "name_too_long"},
                 {QString(500, u'a'), std::nullopt, ""}};
    for (const auto& entry : cases)
        EXPECT_EQ(PlayerDataForm::ProblemOf(entry.name, entry.limit).toStdString(), entry.problem) << entry.name.size();
}

TEST(PlayerData, CountriesAreNamedAndSortedInTheLanguage)
{
    const auto namesIn = [](const char* language) {
        QStringList names;
        // Only four countries are compared, which keeps the expected order short and independent
        // of the rest of the list.
        for (const auto& country : CountryInputField::CollectCountries(QLatin1String(language))) {
            if (QStringList{"AT", "DE", "EG", "PL"}.contains(country.Code))
                names += country.Name;
        }
        return names.join(u' ').toStdString();
    };
    // German sorts Ä with A and Ö with O; a comparison by code units would put both names behind
    // Polen. The unknown language "qq" falls back to the English names.
    EXPECT_EQ(namesIn("de"), "Ägypten Deutschland Österreich Polen");
    EXPECT_EQ(namesIn("en"), "Austria Egypt Germany Poland");
    EXPECT_EQ(namesIn("qq"), "Austria Egypt Germany Poland");
}

}  // namespace
