/*
 * Collects the configured addresses by handing Urls a visitor that notes values and ignores field
 * names.
 */
#include "server/config/server_connection_config.h"

namespace Server {

QStringList ServerConnectionConfig::Addresses() const
{
    struct Gather {
        QStringList all;
        void operator()(const char*, const QString& address) { all += address; }
    } gather;
    Urls(*this, gather);
    return gather.all;
}

}  // namespace Server
