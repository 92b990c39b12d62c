/*
 * Hands out the screens that have a layout and reports what is wrong with the list. Check() goes
 * on after each finding except an empty list, so one run can report several.
 */
#include "ui/navigation/config/screens_config.h"

#include "ui/navigation/config/layout_check.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI {

std::vector<ScreenLayout> ScreensConfig::Screens() const { return LayoutCheck::withLayout(screens); }

void ScreensConfig::Check() const
{
    if (screens.empty()) {
        report(QStringLiteral("No screens defined in config!"));
        // Going on would also report nearly every identifier as missed.
        return;
    }
    if (LayoutCheck::hasMissing(screens))
        report(QStringLiteral("Config contains null references in screens list!"));
    LayoutCheck::contents<ScreenCanvas>(screens, "ScreenCanvas", [this](const QString& text) { report(text); });
    // Entries per identifier: above 1 is a duplicate, no entry at all is a missed screen.
    const auto counts = LayoutCheck::counts(screens);
    for (const auto& [id, count] : counts) {
        if (count > 1)
            report(QStringLiteral("Duplicate entry for %1 in config: %2 entries in config").arg(int(id)).arg(count));
    }
    for (const Game::ScreenIdentifier id : LayoutCheck::everyIdentifier<Game::ScreenIdentifier>()) {
        // TutorialScreen is the one identifier that may be absent.
        if (id != Game::ScreenIdentifier::TutorialScreen && !counts.count(id))
            report(QStringLiteral("Missed screen with identifier: ") + Engine::enumName(id));
    }
}

}  // namespace UI
