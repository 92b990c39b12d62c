/*
 * Fills a row with an announcement's date and text and turns the first web address into a link.
 * GetPreferredTextHeight sets the same texts in order to measure them, and its result is meant to
 * come back as the height given to Set.
 */
#include "market/messages/announcement_list_item.h"

#include "engine/text/culture.h"
#include "engine/text/date_time.h"

#include <QRegularExpression>

namespace Market {

QString withFirstLinkMarked(const QString& text)
{
    // Quotes and brackets would end the tag that the address stands in.
    static const QRegularExpression address(QStringLiteral(R"(https?://[^\s"<>]*)"),
                                            QRegularExpression::CaseInsensitiveOption);
    const QRegularExpressionMatch found = address.match(text);
    if (!found.hasMatch())
        return text;
    // The one argument fills both places, so the link's target and its bold text are the same
    // address.
    return QString(text).replace(found.capturedStart(), found.capturedLength(),
                                 QStringLiteral("<link=\"%1\"><b>%1</b></link>").arg(found.captured()));
}

void AnnouncementListItem::Set(const Game::Announcement& announcement, double height, Core::ColorStyleID color)
{
    Id = announcement.ID;
    setTexts(announcement);
    setSizeDelta({sizeDelta().width(), height});
    background->SetStyle(color);
}

void AnnouncementListItem::setTexts(const Game::Announcement& announcement)
{
    // A date that can't be parsed is shown just as it came.
    const auto published = Engine::DateTime::parse(announcement.Published);
    date->SetOutsideText(published ? Engine::Culture::current().dateAndTime(published->toLocal())
                                   : announcement.Published);
    content->setText({});
    content->SetKey(announcement.Content, withFirstLinkMarked);
    content->setActive(true);
}

double AnnouncementListItem::GetPreferredTextHeight(const Game::Announcement& announcement, double width)
{
    setTexts(announcement);
    // A row 600 wide leaves 600 - 60 = 540 for the texts, and 2.5 * 30 = 75 is added to their
    // heights.
    const double room = width - 2 * PADDING;
    return date->preferredSize(room).height() + content->preferredSize(room).height() + 2.5 * PADDING;
}

}  // namespace Market
