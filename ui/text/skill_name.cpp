/*
 * Looks a skill up in the current balance by its name, ignoring case, and returns the translation
 * of its text key.
 */
#include "ui/text/skill_name.h"

#include "core/utils/lookup.h"
#include "engine/ui/text/markup.h"
#include "game/balance/balance_lookup.h"
#include "ui/locale/localization_manager.h"

namespace UI {

QString skillName(const QString& name)
{
    const Core::BalanceConfig balance = Game::BalanceLookup::current();
    if (balance && balance->Skills) {
        for (const Core::SkillConfig& skill : balance->Skills->Name) {
            if (skill.Name.compare(name, Qt::CaseInsensitive) == 0)
                return LocalizationManager::Translations().GetTranslation(Core::textKey(skill.NameID));
        }
    }
    // Reached without a balance, without skills or without a match. The name came from the caller,
    // so its tags are made plain.
    return Engine::Markup::plain(name);
}

}  // namespace UI
