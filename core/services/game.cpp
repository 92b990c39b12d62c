/*
 * Takes over the finished services first, then hooks them in list order, so hooks can look up
 * others.
 */
#include "core/services/game.h"

Game::Game(ServiceList list) : services(std::move(list))
{
    for (const auto& service : services)
        service->HookIntoEvents(*this);
}

void Game::reportMissing(const QString& type)
{
    qCritical("Service: %s is not defined in %s.%s", qPrintable(type), "IInitializable", "Services");
}
