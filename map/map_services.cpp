#include "map_services.h"

#include "gps_mock_service.h"
#include "platform.h"
#include "service_table.h"

using Services::ServiceTable;

void supplyMapServices()
{
    if (Engine::Platform::instance().isEditor())
        ServiceTable::supply<Services::GPSMockService>("GPSService");
    else
        ServiceTable::supply<Services::GPSService>("GPSService");
}
