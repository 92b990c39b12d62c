/*
 * Checks the list of layouts and reports each problem to the log; it neither throws nor repairs
 * anything. It counts the entries of each ID first, then reads both duplicates and absences from
 * the counts.
 */
#include "ui/styles/ui_layout_provider_config.h"

#include "engine/text/enum_names.h"
#include "engine/text/logging.h"

namespace UI {

void UILayoutProviderConfig::Check() const
{
    using Engine::Log;
    if (layouts.isEmpty()) {
        Log::error("No layouts defined in config!");
        // Ends here, since an empty list would also be reported as lacking `Light`.
        return;
    }
    QMap<Core::UILayoutID, int> counts;
    for (const UILayoutReference& layout : layouts) {
        ++counts[layout.ID];
        if (layout.Config.isEmpty())
            Log::error("Layout with ID {0} has no {1} specified", layout.ID, "UILayoutConfig");
    }
    for (auto entry = counts.cbegin(); entry != counts.cend(); ++entry) {
        if (*entry > 1)
            Log::error("Duplicate entry for {0} in config: {1} entries in config", entry.key(), *entry);
    }
    // IDs that have to be there; `Light` is what UILayoutProvider falls back on.
    for (const Core::UILayoutID id : {Core::UILayoutID::Light}) {
        if (!counts.contains(id))
            Log::error("Config/{0}: Missed layout with identifier: {1}", Name, id);
    }
}

}  // namespace UI
