/*
 * Registers ProfitService in the service table under its own name.
 */
#include "portfolio_services.h"

#include "profit_service.h"
#include "service_table.h"

void supplyPortfolioServices() { Services::ServiceTable::supply<Services::ProfitService>("ProfitService"); }
