// Any text before a secret, and any text as one: the log shows neither.
// links: server engine_json
// covers: server/request/exchange_text.cpp
#include "engine/json/json.h"
#include "engine/json/json_value.h"
#include "server/request/exchange_text.h"

#include <cstdio>
#include <cstdlib>

static void expect(bool isClean, const QString& shown)
{
    if (!isClean) {
        std::printf("in the log: %s\n", qPrintable(shown));
        std::abort();
    }
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    const QString text = QString::fromUtf8(data, qsizetype(size));
    const QString before = Server::withoutSecrets(text + QStringLiteral("?token=s3cret"));
    expect(!before.contains(QStringLiteral("s3cret")), before);

    Engine::JsonValue record = Engine::JsonValue::record();
    record.set(QStringLiteral("token"), Engine::JsonValue(text));
    const QString inside = Server::withoutSecrets(QString::fromUtf8(Engine::writeJson(record)));
    expect(inside == QStringLiteral("{\"token\":***}"), inside);
    return 0;
}
