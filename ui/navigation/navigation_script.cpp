/*
 * Registers a fact and an order with ScriptFacts for each of screens, flyouts and popups. addKind
 * holds what the three share, and addNavigationToScripts supplies how the open identifiers are
 * read and how one is shown. The navigator is looked up each time a script asks, so registration
 * can come before it exists.
 */
#include "ui/navigation/navigation_script.h"

#include "engine/script/script_facts.h"
#include "engine/text/enum_names.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace UI {

using Engine::ScriptFacts;

namespace {

// A number or a name; -1 for anything else.
template <class Id>
int identifier(const QStringList& words)
{
    bool isNumber = false;
    // A number is taken as it is, without asking whether the enum has it. A missing word reads as
    // an empty string.
    const int number = words.value(0).toInt(&isNumber);
    if (isNumber)
        return number;
    const std::optional<Id> named = Engine::enumValue<Id>(words.value(0));
    return named ? int(*named) : -1;
}

// Whether the identifier is among those that are open; "none" holds without any.
template <class Id>
void addKind(const QString& kind, const std::function<std::vector<int>(const ScreensController&)>& open,
             const std::function<void(ScreensController&, int)>& show)
{
    // The lambdas are kept after this call returns, so they copy kind, open and show.
    ScriptFacts::instance().addFact(kind, [kind, open](const QStringList& words) {
        // A misspelt name is never open, and would pass for one that has closed.
        if (words.value(0) != QLatin1String("none") && identifier<Id>(words) < 0)
            throw Engine::Error(QStringLiteral("no such %1: %2").arg(kind, words.value(0)));
        // Without a navigator nothing counts as open, so "none" holds and an identifier does not.
        const ScreensController* const navigator = ScreensController::Instance();
        const std::vector<int> all = navigator ? open(*navigator) : std::vector<int>();
        QStringList names;
        for (const int id : all)
            names += QStringLiteral("%1 (%2)").arg(id).arg(Engine::enumName(Id(id)));
        // With flyouts 12 and 13 open, 13 holds and "none" does not; the answer lists both either
        // way.
        const bool holds = words.value(0) == QLatin1String("none")
                               ? all.empty()
                               : std::find(all.begin(), all.end(), identifier<Id>(words)) != all.end();
        const QString found = all.empty() ? QStringLiteral("none") : names.join(QStringLiteral(", "));
        return ScriptFacts::Answer{holds, kind + u' ' + found};
    });
    // An order answers with an empty string once it was passed on, else with the reason why it was
    // not.
    ScriptFacts::instance().addOrder(QStringLiteral("open ") + kind, [kind, show](const QStringList& words) {
        const int id = identifier<Id>(words);
        ScreensController* const navigator = ScreensController::Instance();
        if (!navigator)
            return QStringLiteral("no navigator yet");
        // Negative numbers end here too, not just unknown names.
        if (id < 0)
            return QStringLiteral("no such %1: %2").arg(kind, words.value(0));
        show(*navigator, id);
        return QString();
    });
}

template <class T>
std::vector<int> oneOf(const CurrentReference<T>& reference)
{
    // At most one is current. Without one the list is empty, which is what "none" tests for.
    return reference ? std::vector{*reference.ID()} : std::vector<int>();
}

}  // namespace

void addNavigationToScripts()
{
    addKind<Game::ScreenIdentifier>(
        QStringLiteral("screen"), [](const auto& navigator) { return oneOf(navigator.CurrentScreenReference()); },
        [](auto& navigator, int id) { navigator.OpenScreen(id); });
    // Flyouts and popups are ordered by identifier alone, without a payload.
    addKind<Game::FlyoutIdentifier>(
        QStringLiteral("flyout"), [](const auto& navigator) { return navigator.OpenFlyouts(); },
        [](auto& navigator, int id) { navigator.EnqueueFlyout(id); });
    addKind<Game::PopupIdentifier>(
        QStringLiteral("popup"), [](const auto& navigator) { return navigator.OpenPopups(); },
        [](auto& navigator, int id) { navigator.EnqueuePopup(id); });
}

}  // namespace UI
