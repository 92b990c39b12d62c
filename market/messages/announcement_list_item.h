#pragma once
#include "engine/object/layout_part.h"
#include "game/account/announcement.h"
#include "ui/locale/translatable_text.h"
#include "ui/styles/image_style_layout.h"

namespace Market {

// The text with its first web address as a link to itself.
QString withFirstLinkMarked(const QString& text);

// One of the game's announcements. Its layout is AnnouncementRow.
class AnnouncementListItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, date)
    LAYOUT_PART(UI::TranslatableText, content)
    LAYOUT_PART(UI::StyledPanel, background)

public:
    static constexpr double PADDING = 30;

    using Behaviour::Behaviour;

    QString Id;

    void Set(const Game::Announcement& announcement, double height, Core::ColorStyleID color);
    // In a row of this width.
    double GetPreferredTextHeight(const Game::Announcement& announcement, double width);

private:
    void setTexts(const Game::Announcement& announcement);
};

}  // namespace Market
