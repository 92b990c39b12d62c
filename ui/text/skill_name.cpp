#include "ui/text/skill_name.h"

#include "core/utils/lookup.h"
#include "engine/ui/text/markup.h"
#include "game/balance/balance_lookup.h"
#include "ui/locale/localization_manager.h"

namespace UI {

QString skillName(const QString& name)
{
    const Services::BalanceConfig balance = BalanceLookup::current();
    if (balance && balance->Skills) {
        for (const Models::Configs::SkillConfig& skill : balance->Skills->Name) {
            if (skill.Name.compare(name, Qt::CaseInsensitive) == 0)
                return LocaleSystem::LocalizationManager::Translations().GetTranslation(
                    Auxiliary::textKey(skill.NameID));
        }
    }
    return Engine::Markup::plain(name);
}

}  // namespace UI
