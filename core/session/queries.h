/*
 * Builds pieces of a query without a leading "?" or a joining "&", which are left to the caller.
 */
#pragma once
#include "core/utils/coordinates.h"
#include "engine/text/addresses.h"
#include "engine/text/number_text.h"

#include <QStringList>

// Pieces of the query of an address.
namespace Core::Queries {

// "id=a&id=b"
inline QString each(const char* name, const QStringList& values)
{
    QStringList terms;
    // Only the values are encoded; the name goes in as it is. An empty list gives an empty text.
    for (const QString& value : values)
        terms += QLatin1String(name) + u'=' + Engine::percentEncoded(value);
    return terms.join(u'&');
}

// "latitude=48.5&longitude=2.25"
inline QString position(const Coordinates& at)
{
    return QStringLiteral("latitude=%1&longitude=%2")
        .arg(Engine::plainDecimal(at.Latitude), Engine::plainDecimal(at.Longitude));
}

}  // namespace Core::Queries
