#include "tile_source.h"

namespace Engine {

QUrl AddressTileSource::addressOf(const TileId& id) const
{
    QString address = m_address;
    address.replace(QLatin1String("{z}"), QString::number(id.zoom));
    address.replace(QLatin1String("{x}"), QString::number(id.column));
    address.replace(QLatin1String("{y}"), QString::number(id.row));
    return QUrl(address);
}

}  // namespace Engine
