#pragma once
#include <QByteArray>
#include <QString>

namespace Sandbox {

// A compressed mesh of a landmark, in metres with y up. Its shape follows from the name.
QByteArray buildingModel(const QString& name);

}  // namespace Sandbox
