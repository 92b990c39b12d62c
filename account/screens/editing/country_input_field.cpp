/*
 * Offers the countries in a dropdown and gives back the code of the chosen one. The names shown
 * and countryDict are built in the same order, so the dropdown's index is also the index into the
 * list; the two have to change together.
 */
#include "account/screens/editing/country_input_field.h"

#include "core/native/device_info.h"
#include "engine/text/culture.h"
#include "engine/text/logging.h"
#include "ui/locale/localization_manager.h"

namespace Account {

QList<CountryInputField::Country> CountryInputField::CollectCountries(const QString& language)
{
    using Engine::Culture;
    const Culture culture = Culture::find(language).value_or(Culture::find(QStringLiteral("en")).value_or(Culture()));
    QList<Country> countries;
    for (const QString& code : Culture::countryCodes())
        countries.append({code, culture.countryName(code)});
    std::sort(countries.begin(), countries.end(),
              [&culture](const Country& a, const Country& b) { return culture.compare(a.Name, b.Name) < 0; });
    return countries;
}

void CountryInputField::SetCountriesDropdown(const QString& countryCode)
{
    const auto& locale = UI::LocalizationManager::LocaleCode();
    // The game's own locale goes first, the device's culture is the fallback.
    QString language = locale.hasValue() ? locale.value() : QString();
    if (language.isEmpty())
        language = Core::CultureInfoPlugin::GetCultureInfoCode();
    // The list is looked up by two letters, so a shorter code ends here and the previous list and
    // options stay.
    if (language.size() < 2) {
        Engine::Log::error("No countries!");
        return;
    }
    // "de-AT" becomes "de".
    countryDict = CollectCountries(language.left(2));
    QStringList names;
    // With -1 GetCurrentValue reads outside the list, where QList::value gives an empty Country
    // and so an empty code.
    int chosen = -1;
    for (const Country& country : std::as_const(countryDict)) {
        if (country.Code == countryCode)
            chosen = int(names.size());
        names += country.Name;
    }
    countriesDropdown->setOptions(names);
    countriesDropdown->setValueSilently(chosen);
}

QString CountryInputField::GetCurrentValue() const { return countryDict.value(countriesDropdown->value()).Code; }

}  // namespace Account
