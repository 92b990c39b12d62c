/*
 * Hands out the popup entries that have a layout and the priorities by identifier, and checks both
 * lists. The checks only report and change nothing: Popups filters the entries and Priorities
 * settles duplicates on its own. The check of the popups goes on after each kind of problem, so
 * one run can report several.
 */
#include "ui/navigation/config/popups_config.h"

#include "ui/navigation/config/layout_check.h"
#include "ui/navigation/popup/popup.h"

namespace UI {

std::vector<PopupLayout> PopupsConfig::Popups() const { return LayoutCheck::withLayout(popups); }

void PopupsConfig::Check() const
{
    if (popups.empty()) {
        // Ends the check, as otherwise each named identifier would be reported as not registered,
        // too.
        report(QStringLiteral("No popups defined in config!"));
        return;
    }
    if (LayoutCheck::hasMissing(popups)) {
        report(QStringLiteral("Config contains null references in screens list!"));
        // Walks the full list and not the filtered one, so that the reported number is the entry's
        // place in the config, counted from 0.
        for (std::size_t i = 0; i < popups.size(); ++i) {
            if (!popups[i].Exists())
                report(QStringLiteral("entry %1 has no layout: %2").arg(i).arg(popups[i].layout));
        }
    }
    LayoutCheck::contents<Popup>(popups, "IPopup", [this](const QString& text) { report(text); });
    const auto counts = LayoutCheck::counts(popups);
    for (const auto& [id, count] : counts) {
        if (count > 1) {
            report(QStringLiteral("Duplicate entry for %1 in config: %2 entries in config")
                       .arg(Engine::enumName(id))
                       .arg(count));
        }
    }
    for (const Game::PopupIdentifier id : LayoutCheck::everyIdentifier<Game::PopupIdentifier>()) {
        // An identifier whose only entry has no layout is reported here as well as above, since
        // counts skips such entries.
        if (!counts.count(id))
            report(QStringLiteral("No popup with identifier %1 registered in config!").arg(Engine::enumName(id)));
    }
}

std::map<int, int> PopupsPriorityConfig::Priorities() const
{
    std::map<int, int> map;
    // emplace keeps the first entry of an identifier: 7 with priority 1, followed by 7 with
    // priority 5, gives 1.
    for (const PopupPriority& entry : priorities)
        map.emplace(entry.Identifier, entry.Priority);
    return map;
}

void PopupsPriorityConfig::Check() const
{
    if (priorities.empty()) {
        report(QStringLiteral("No popups priority defined in config!"));
        return;
    }
    // Counted from the list itself, because the map from Priorities() holds each identifier once
    // and would hide duplicates.
    std::map<int, int> counts;
    for (const PopupPriority& entry : priorities)
        ++counts[entry.Identifier];
    for (const auto& [id, count] : counts) {
        if (count > 1)
            report(QStringLiteral("there are %1 popup priorities registered in config as %2").arg(count).arg(id));
        // The same test as in everyIdentifier: a name that is only the number means that the enum
        // has no such value.
        if (Engine::enumName(Game::PopupIdentifier(id)) == QString::number(id)) {
            report(QStringLiteral("popup identifier value (%1) that does not exist has been registered in config!")
                       .arg(id));
        }
    }
}

}  // namespace UI
