#pragma once
#include <QString>
#include <QStringList>

namespace App {

// `reload portfolio cards`: fetches again what the client keeps, for scripts that have changed the backend behind its
// back. Much quicker than a restart.
QString reloadPlayer(const QStringList& words);

}  // namespace App
