#include "core_services.h"

#include "assets_service.h"
#include "cache_service.h"
#include "configs_service.h"
#include "service_table.h"
#include "time_service.h"

void supplyCoreServices()
{
    using Services::ServiceTable;
    ServiceTable::supply<Services::TimeService>("TimeService");
    ServiceTable::supply<Services::AssetsService>("AssetsService");
    ServiceTable::supply<Services::CacheService>("CacheService");
    ServiceTable::supply<Services::ConfigsService>("ConfigsService");
}
