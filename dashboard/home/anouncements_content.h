#pragma once
#include "engine/async/clock.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/account/announcement.h"
#include "ui/locale/translatable_text.h"

namespace UI::Screens::Dashboard::Profile {

// The announcements that the player has not closed, one at a time and the newest first. Hidden when none is left.
class AnouncementsContent : public Engine::Behaviour {  // sic
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, title)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, infoText)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Behaviour::Behaviour;

    void Spawn(QList<Models::Anouncement::Anouncement> announcements);

protected:
    void onCreated() override;

private:
    void showNewest();
    void closeNewest();

    QList<Models::Anouncement::Anouncement> open;  // the newest last
};

}  // namespace UI::Screens::Dashboard::Profile
