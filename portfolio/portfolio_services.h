#pragma once

// Supplies the services of this folder to the service table. The program calls it once, before it builds the services.
void supplyPortfolioServices();
