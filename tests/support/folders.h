#pragma once
#include <QString>

namespace TestSupport {

// A path below this clone, and one below its build. Said in one small file, so that all clones share the rest in the
// compiler's cache.
QString sourcePath(const QString& path);
QString buildPath(const QString& path);

}  // namespace TestSupport
