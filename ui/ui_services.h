#pragma once

// Supplies the services of this folder to the service table, and gives each new session its layout of colours and texts. The
// program calls it once, before it builds the services.
void supplyUiServices();
