#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/account/announcement.h"
#include "ui/locale/translatable_text.h"

namespace Dashboard {

// The announcements that the player has not closed, one at a time and the newest first. Hidden when none is left, or
// none has its words yet.
class AnouncementsContent : public Engine::Behaviour {  // sic
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Behaviour::Behaviour;

    void Spawn(QList<Game::Announcement> announcements);

protected:
    void onCreated() override;
    void onDestroyed() override;

private:
    void showNewest();
    void closeNewest();

    QList<Game::Announcement> open;  // the newest that has words last
};

}  // namespace Dashboard
