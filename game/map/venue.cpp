/*
 * Writes an address on one line, dropping blank parts before the join so that no stray comma is
 * left.
 */
#include "game/map/venue.h"

namespace Game::Venues {
namespace {

QString joinedWithoutBlanks(QStringList parts)
{
    // Trimming serves the test only: a part that is kept keeps its outer spaces.
    parts.removeIf([](const QString& part) { return part.trimmed().isEmpty(); });
    return parts.join(QLatin1String(", "));
}

}  // namespace

QString Address::GetShortAddress() const { return joinedWithoutBlanks({City, Country}); }

QString Address::GetFullAddress() const { return joinedWithoutBlanks({Street, City, PostalCode, Country}); }

}  // namespace Game::Venues
