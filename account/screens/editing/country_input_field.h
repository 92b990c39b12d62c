#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/dropdown.h"

namespace UI::Screens::Profile {

// All countries, named and sorted in the language of the interface. Its layout is CountryField.
class CountryInputField : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Dropdown, countriesDropdown)

public:
    struct CountryData {
        int Index = 0;
        QString Key;  // "DE"
    };
    struct Country {
        QString Code;
        QString Name;
    };
    using Behaviour::Behaviour;

    // In English for a language that is not known.
    static QList<Country> CollectCountries(const QString& language);

    // Nothing is chosen for a code that is not in the list.
    void SetCountriesDropdown(const QString& countryCode);
    std::optional<CountryData> GetCurrentValue() const;

    int InitialCountry = -1;  // what the last fill preselected

private:
    QList<Country> countryDict;
};

}  // namespace UI::Screens::Profile
