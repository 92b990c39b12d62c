#pragma once
#include <QColor>

namespace UI {

// The colour, or a darker one of its kind on which large white letters can be read out of doors.
QColor groundForWhite(QColor colour);

}  // namespace UI
