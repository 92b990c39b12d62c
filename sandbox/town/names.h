/*
 * Declares repeatable names for streets, bridges, districts and cities, chosen by seed.
 */
#pragma once
#include "sandbox/town/chance.h"

#include <QByteArray>

namespace Sandbox::Town {

enum class NameKind { Avenue, Street, Lane, Bridge, District, City };
QByteArray nameOf(NameKind kind, Seed seed);

}  // namespace Sandbox::Town
