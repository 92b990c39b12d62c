#pragma once
#include <QQmlEngine>

// The corners of the interface:  StyledPanel { radius: Radius.Card }
namespace UI::Radius {
Q_NAMESPACE
QML_ELEMENT

enum Size : int {
    Chip = 18,
    Button = 28,
    Card = 36,
    Sheet = 56,    // and popups
    Round = 2048,  // circles and pills
};
Q_ENUM_NS(Size)

}  // namespace UI::Radius
