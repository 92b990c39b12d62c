#include "account/screens/progress/achievement_element.h"

#include "core/utils/lookup.h"
#include "core/utils/string_format.h"
#include "ui/lists/striped_tile.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Profile::Elements {

void AchievementElement::Set(const Payload& payload)
{
    using BundlesLoader::Bundles::Core::AssetType;
    const Models::Achievement::Achievement& achievement = payload.Achievement;
    loadStripedTile(loaderBackground, payload.Index);
    spriteImg->LoadSprite(AssetType::sprite(QStringLiteral("assets_icons"), achievement.ID));

    if (achievement.Level < achievement.TotalLevels && achievement.Current < achievement.Goal)
        status->setText(Amounts::brief(achievement.Current) + u'/' + Amounts::brief(achievement.Goal));
    else
        status->SetKey(ACHIEVEMENT_FINISHED_KEY);
    progressBar->setValue(achievement.Goal == 0 ? 0 : double(achievement.Current) / double(achievement.Goal));

    content->setActive(payload.Config.has_value());
    if (payload.Config) {
        title->SetKey(Auxiliary::textKey(payload.Config->NameId));
        content->SetKey(Auxiliary::textKey(payload.Config->DescriptionID),
                        [goal = achievement.Goal](const QString& text) {
                            return Auxiliary::Translations::StringFormat(text, Amounts::grouped(goal));
                        });
    } else {
        title->setOutsideText(achievement.ID);
    }

    int place = 0;
    for (Engine::Behaviour* star : stars->childObjects())
        star->setActive(place++ < achievement.Level);
}

}  // namespace UI::Screens::Profile::Elements
