#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/dropdown.h"

namespace Account {

// All countries, named and sorted in the language of the interface. Its layout is CountryField.
class CountryInputField : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Dropdown, countriesDropdown)

public:
    struct Country {
        QString Code;  // "DE"
        QString Name;
    };
    using Behaviour::Behaviour;

    // In English for a language that is not known.
    static QList<Country> CollectCountries(const QString& language);

    // Nothing is chosen for a code that is not in the list.
    void SetCountriesDropdown(const QString& countryCode);
    // The code of the chosen country; empty while there is none.
    QString GetCurrentValue() const;

private:
    QList<Country> countryDict;
};

}  // namespace Account
