/*
 * Edits name and country and judges the name after each change. Local rules come first, and only a
 * name that passes them is sent to the player service for the bad word check. Each change cancels
 * the check before it, so the last text decides IsNameAccepted. The known values are what the
 * fields are compared with to tell whether the player changed something.
 */
#include "account/screens/editing/player_data_form.h"

#include "core/config/look/profile_config.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "ui/loading/show_loader.h"

namespace Account {

QString PlayerDataForm::ProblemOf(const QString& name, std::optional<int> maxLength)
{
    if (name.isEmpty())
        return EMPTY_NAME_KEY;
    if (name.trimmed().isEmpty())
        return WHITE_SPACE_KEY;
    // The length is taken without outer blanks, as Name() sends it: with a limit of 3, "Ann "
    // passes.
    if (maxLength && name.trimmed().size() > *maxLength)
        return NAME_TOO_LONG_KEY;
    return {};
}

void PlayerDataForm::onCreated()
{
    Behaviour::onCreated();
    nameField->onValueChanged.add([this](const QString& name) { onNameChanged(name); });
}

void PlayerDataForm::onDisabled()
{
    Behaviour::onDisabled();
    check.cancel();
}

void PlayerDataForm::Set(const QString& name, const QString& countryCode)
{
    setName(name);
    setCountry(countryCode);
}

void PlayerDataForm::Follow(const QString& name, const QString& countryCode)
{
    // What the player typed stays, and only the value it is compared with moves on. If "Ann" was
    // known, "Bob" is typed and "Eve" arrives, the field keeps "Bob" and knownName becomes "Eve".
    if (IsNameChanged())
        knownName = name;
    else if (name != knownName)
        setName(name);
    if (IsCountryChanged())
        knownCountry = countryCode;
    else if (countryCode != knownCountry)
        setCountry(countryCode);
}

void PlayerDataForm::setName(const QString& name)
{
    knownName = name;
    // Not accepted until onNameChanged, called below, has judged the new text.
    IsNameAccepted = false;
    wordProblemText->setActive(false);
    nameField->setTextSilently(name);
    onNameChanged(name);
}

void PlayerDataForm::setCountry(const QString& countryCode)
{
    knownCountry = countryCode;
    countryInputField->SetCountriesDropdown(countryCode);
}

Engine::Task<> PlayerDataForm::onNameChanged(QString name)
{
    check.cancel();
    check = Engine::CancellationSource(this);
    const Engine::CancellationToken token = check.token();
    // The cancelled check returns without hiding its loader, so it is done here.
    UI::showLoader(checkLoader, false);
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::ProfileConfig>();
    QString problem = ProblemOf(name, config ? std::optional(config->nicknameMaxLength) : std::nullopt);
    if (problem.isEmpty()) {
        showSlowCheck(token);
        const auto response = co_await service<Game::IPlayerService>()->CheckForBadWords(Name(), token);
        if (token.isCancelled())
            co_return;
        // Stops showSlowCheck as well; otherwise the loader could appear after the answer.
        check.cancel();
        UI::showLoader(checkLoader, false);
        // A check that fails lets the name pass.
        if (response.Content.value_or(false))
            problem = BAD_WORD_KEY;
    }
    wordProblemText->setActive(!problem.isEmpty());
    if (!problem.isEmpty())
        wordProblemText->SetKey(problem);
    IsNameAccepted = problem.isEmpty();
}

// A quick answer to each letter would make a loader flicker.
Engine::Task<> PlayerDataForm::showSlowCheck(Engine::CancellationToken token)
{
    constexpr double QUICK_SECONDS = 0.5;
    if (co_await Engine::delay(QUICK_SECONDS, token))
        UI::showLoader(checkLoader, true);
}

}  // namespace Account
