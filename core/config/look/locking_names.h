#pragma once
#include <QQmlEngine>

// Names for the looks of locked buttons. Assets hold them by number.
//     SpriteSwapLockedButton { buttonType: Locking.PromoRectangle }
namespace Core::Locking {
Q_NAMESPACE
QML_NAMED_ELEMENT(Locking)

enum class ButtonType : qint32 {
    PositiveRectangle = 0,
    PositiveSquare = 1,
    PositiveCircle = 2,
    PromoRectangle = 3,
    PromoCircle = 4,
    LockedTexture = 5,
    LockedSquareTexture = 6,
    NegativeRectangle = 7,
    PrizeRectangle = 8,
};
Q_ENUM_NS(ButtonType)

enum class LockedEffect : qint32 { Grayout = 0, TextRedout = 1 };
Q_ENUM_NS(LockedEffect)

}  // namespace Core::Locking
