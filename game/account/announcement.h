#pragma once
#include <QString>
#include <QStringList>

namespace Models::Anouncement {

struct Anouncement {  // sic
    QString ID;
    QString Title;
    QString Content;
    QStringList Tags;
    QString Published;
};

}  // namespace Models::Anouncement
