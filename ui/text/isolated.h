#pragma once
#include <QString>

namespace UI {

// An amount that stands beside words: between those that run from right to left its signs would change sides.
inline QString isolated(const QString& amount, const QString& words)
{
    return words.isRightToLeft() ? QChar(0x2068) + amount + QChar(0x2069) : amount;
}

}  // namespace UI
