#pragma once
#include "account/screens/editing/country_input_field.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/ui/input/text_field.h"
#include "game/account/player_service.h"
#include "ui/locale/translatable_text.h"

namespace Account {

// Name and country, as registration and the profile edit them. The name is checked while it is typed. Its layout is
// NameAndCountry.
class PlayerDataForm : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::TextField, nameField)
    LAYOUT_PART(UI::TranslatableText, wordProblemText)
    LAYOUT_PART(Engine::Behaviour, checkLoader)
    LAYOUT_PART(Account::CountryInputField, countryInputField)

public:
    static constexpr QLatin1String EMPTY_NAME_KEY{"empty_name"};
    static constexpr QLatin1String WHITE_SPACE_KEY{"name_is_whitespace"};
    static constexpr QLatin1String NAME_TOO_LONG_KEY{"name_too_long"};
    static constexpr QLatin1String BAD_WORD_KEY{"bad_word_in_name"};

    using Behaviour::Behaviour;

    // The key of what is wrong with a name, as far as the client can tell; empty when nothing is.
    static QString ProblemOf(const QString& name, std::optional<int> maxLength);

    void Set(const QString& name, const QString& countryCode);
    // Another phone may have changed them: the player sees what he has not touched here as it is.
    void Follow(const QString& name, const QString& countryCode);
    // Without the blanks that keyboards leave behind a word.
    QString Name() const { return nameField->text().trimmed(); }
    bool IsNameChanged() const { return Name() != knownName.trimmed(); }
    // Empty while none is chosen.
    QString CountryCode() const { return countryInputField->GetCurrentValue(); }
    bool IsCountryChanged() const { return !CountryCode().isEmpty() && CountryCode() != knownCountry; }

    Engine::Property<bool> IsNameAccepted{false};

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    void setName(const QString& name);
    void setCountry(const QString& countryCode);
    Engine::Task<> onNameChanged(QString name);
    Engine::Task<> showSlowCheck(Engine::CancellationToken token);

    QString knownName;
    QString knownCountry;
    Engine::CancellationSource check{this};  // of the text that is in the field now
};

}  // namespace Account
