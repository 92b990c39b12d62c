// Any bytes may come from a server: reading them must end in a value or an error, and what was read must survive being
// written and read again.
// links: engine_json
// covers: engine/json/json_tree.cpp engine/json/json_reader.cpp engine/json/json_writer.cpp engine/json/json_value.cpp
// covers: engine/text/date_time.cpp engine/text/big_integer.cpp
#include "engine/json/json.h"

#include "tests/engine/json/shop.h"

#include <cstdio>
#include <cstdlib>

namespace {

template <class T>
void readAndRepeat(QByteArrayView text)
{
    const Engine::JsonResult<T> first = Engine::readJson<T>(text);
    if (!first.value)
        return;
    const QByteArray written = Engine::writeJson(*first.value);
    const Engine::JsonResult<T> second = Engine::readJson<T>(written);
    if (!second.value || Engine::writeJson(*second.value) != written) {
        std::printf("not the same when read again: %s\n%s\n", written.constData(),
                    second.error ? qPrintable(second.error->toString()) : "");
        std::abort();
    }
}

}  // namespace

extern "C" int LLVMFuzzerInitialize(int*, char***)
{
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const QByteArrayView text(data, qsizetype(size));
    readAndRepeat<Shop>(text);
    readAndRepeat<Engine::JsonValue>(text);
    readAndRepeat<Engine::RawJson>(text);
    return 0;
}
