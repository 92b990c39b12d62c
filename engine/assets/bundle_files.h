#pragma once
#include <QByteArrayView>
#include <QHash>
#include <QString>

#include <optional>

namespace Engine {

// The files of a bundle by their paths, as views into its bytes.
using BundleFiles = QHash<QString, QByteArrayView>;

// Reads what Qt's resource compiler writes in its first format, uncompressed. Qt's own reader trusts every offset of
// such a file; here any bytes may come in, and nothing is answered unless all that they point to is there.
std::optional<BundleFiles> readBundle(QByteArrayView bytes);

}  // namespace Engine
