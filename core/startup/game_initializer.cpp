/*
 * Supplies five groups of services, builds the service list from them and names the loading screen
 * as the first to show.
 */
#include "game_initializer.h"

#include "account_services.h"
#include "core_services.h"
#include "identifiers.h"
#include "map_services.h"
#include "portfolio_services.h"
#include "service_table.h"
#include "ui_services.h"

namespace Initializer {

Game::ServiceList GameInitializer::Services() const
{
    supplyCoreServices();
    supplyUiServices();
    supplyAccountServices();
    supplyMapServices();
    supplyPortfolioServices();
    // Built last, so that the list can hold what the calls above have supplied.
    return ::Services::ServiceTable::build();
}

int GameInitializer::InitialScreen() const { return UI::ScreenIdentifier::LoadingScreen; }

}  // namespace Initializer
