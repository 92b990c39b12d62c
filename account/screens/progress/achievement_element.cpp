/*
 * Fills one achievement row from a Payload: background, icon, status, progress, texts and stars.
 * Set overwrites each of these parts, so a row depends only on the payload last given.
 */
#include "account/screens/progress/achievement_element.h"

#include "core/utils/lookup.h"
#include "core/utils/string_format.h"
#include "ui/lists/striped_tile.h"
#include "ui/text/amounts.h"

namespace Account {

void AchievementElement::Set(const Payload& payload)
{
    using Core::AssetType;
    const Game::Achievement& achievement = payload.Achievement;
    UI::loadStripedTile(loaderBackground, payload.Index);
    spriteImg->LoadSprite(AssetType::Sprite(QStringLiteral("assets_icons"), achievement.ID));

    // The count is shown only while both level and goal are unreached, such as 30 of 120;
    // otherwise the finished text appears.
    if (achievement.Level < achievement.TotalLevels && achievement.Current < achievement.Goal)
        status->setText(UI::Amounts::brief(achievement.Current) + u'/' + UI::Amounts::brief(achievement.Goal));
    else
        status->SetKey(ACHIEVEMENT_FINISHED_KEY);
    // A goal of 0 would divide by zero, so the bar stays empty.
    progressBar->setValue(achievement.Goal == 0 ? 0 : double(achievement.Current) / double(achievement.Goal));

    content->setActive(payload.Config.has_value());
    if (payload.Config) {
        title->SetKey(Core::textKey(payload.Config->NameId));
        content->SetKey(Core::textKey(payload.Config->DescriptionID), [goal = achievement.Goal](const QString& text) {
            return Core::Translations::StringFormat(text, UI::Amounts::grouped(goal));
        });
    } else {
        title->SetOutsideText(achievement.ID);
    }

    // Children are lit from the first on: at level 2, places 0 and 1 are active and the rest are
    // not.
    int place = 0;
    for (Engine::Behaviour* star : stars->childObjects())
        star->setActive(place++ < achievement.Level);
}

}  // namespace Account
