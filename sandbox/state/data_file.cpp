/*
 * Reads data files from the program's own Qt resources, ending the program if one is missing, and
 * parses balance.json once, at the first call.
 */
#include "sandbox/state/data_file.h"

#include <QFile>

namespace Sandbox {

QByteArray dataFile(const char* name)
{
    QFile file(QString(":/sandbox/data/%1").arg(QLatin1String(name)));
    if (!file.open(QIODevice::ReadOnly))
        qFatal("The sandbox's data is not built into the program: %s", name);
    return file.readAll();
}

const Json& balanceData()
{
    static const Json data = Engine::readJson<Json>(dataFile("balance.json")).value.value();
    return data;
}

}  // namespace Sandbox
