#pragma once
#include <QString>
#include <QStringList>

namespace Game {

struct Anouncement {  // sic
    QString ID;
    QString Title;
    QString Content;
    QStringList Tags;
    QString Published;
};

}  // namespace Game
