/*
 * Hands out the flyout entries whose layout exists, and reports missing layouts, unfitting
 * contents, repeated identifiers and identifiers without an entry.
 */
#include "ui/navigation/config/flyouts_config.h"

#include "ui/navigation/config/layout_check.h"
#include "ui/navigation/flyout/flyout.h"

namespace UI {

std::vector<FlyoutLayout> FlyoutsConfig::Flyouts() const { return LayoutCheck::withLayout(flyouts); }

void FlyoutsConfig::Check() const
{
    // An empty list ends the check silently; otherwise each named identifier would be reported as
    // missed.
    if (flyouts.empty())
        return;
    if (LayoutCheck::hasMissing(flyouts))
        report(QStringLiteral("Config contains null references"));
    LayoutCheck::contents<Flyout>(flyouts, "Flyout", [this](const QString& text) { report(text); });
    const auto counts = LayoutCheck::counts(flyouts);
    for (const auto& [id, count] : counts) {
        if (count > 1)
            report(QStringLiteral("%1 entries for identifier %2").arg(count).arg(Engine::enumName(id)));
    }
    for (const Game::FlyoutIdentifier id : LayoutCheck::everyIdentifier<Game::FlyoutIdentifier>()) {
        // counts leaves out entries without a layout, so an identifier whose only entry lacks its
        // file is reported here too.
        if (!counts.count(id))
            report(QStringLiteral("Missed flyout with identifier: ") + Engine::enumName(id));
    }
}

}  // namespace UI
