#pragma once
#include "app/desktop/remote_control/objects.h"

#include <QJsonObject>

// Where a script's fingers must go. Places are layout units from the upper left; an answer with "fault" says why there
// is none.
namespace App::Hands {

// x, y: the middle of what is wanted. takesTap: false for a price that nobody can have seen yet.
QJsonObject placeOf(const Wanted& wanted);
// from, to: the drag that moves the slider at or below what is wanted to a value.
QJsonObject wayOfSlider(const Wanted& wanted, double value);
// from, to: the drag that moves the list at, below or around what is wanted down by parts of its height; neither when
// it is at that end. position: where it is, in layout units.
QJsonObject wayInList(const Wanted& wanted, double pages);
// all: name and place of everything that takes a tap now; off: of controls that are switched off; width and height of
// the screen.
QJsonObject targets();

}  // namespace App::Hands
