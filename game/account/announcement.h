/*
 * Plain record of one announcement, with every field kept as text, Published included.
 */
#pragma once
#include <QString>
#include <QStringList>

namespace Game {

struct Announcement {
    QString ID;
    QString Title;
    QString Content;
    QStringList Tags;
    QString Published;
};

}  // namespace Game
