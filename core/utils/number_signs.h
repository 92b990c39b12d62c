#pragma once
#include <QStringList>

namespace Core {

// What the player's language writes behind numbers. English until its texts are there.
struct NumberSigns {
    QStringList Times{"d", "h", "m", "s"};
    // From thousand on, each for a thousand times the one before. Words stand apart from the number; "-" stands for an
    // amount that is written in full.
    QStringList Amounts{"K", "M", "B", "T", "q", "Q", "s", "S", "o", "n"};
    QString Percent = QStringLiteral("%");

    static NumberSigns& Current()
    {
        static NumberSigns current;
        return current;
    }
};

}  // namespace Core
