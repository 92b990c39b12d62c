/*
 * Declares the language list and its buttons. The opener may pass a callback in the payload to
 * learn of the choice.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "game/account/select_language_payload.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/flyout/flyout.h"
#include "ui/text/extended_text.h"

namespace Dashboard {

// Copied from a template once per language.
class SelectLanguageButton : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, textLabel)
    LAYOUT_PART(Engine::Behaviour, background)  // marks the current language

public:
    using Button::Button;
};

// The languages of the game; a tap switches to one.
class SelectLanguageFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, container)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_TEMPLATE(buttonTemplate)

public:
    using Payload = Game::SelectLanguagePayload;
    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

private:
    // Appends to the container without clearing it, so it must not run again once buttons are
    // there.
    void showLanguages();
    Engine::Task<> load();
    // Closes the flyout as well as setting the language.
    void choose(const Server::Translations::Language& language);
};

}  // namespace Dashboard
