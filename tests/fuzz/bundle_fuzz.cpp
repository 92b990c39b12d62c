// Any bytes as a bundle with the right hash: opening it and asking for all that it names must end in assets or errors.
// links: engine_assets
// covers: engine/assets/bundle_files.cpp engine/assets/asset_bundle.cpp
#include "engine/assets/asset_bundle.h"

#include <QTemporaryDir>

extern "C" int LLVMFuzzerInitialize(int*, char***)
{
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    static const QTemporaryDir folder;
    QFile file(folder.filePath(QStringLiteral("bundle")));
    if (!file.open(QIODevice::WriteOnly) || file.write(data, qint64(size)) != qint64(size))
        __builtin_trap();
    file.close();
    const auto bundle = Engine::AssetBundle::mount(file.fileName(), QStringLiteral("town"), {});
    if (!bundle)
        return 0;
    for (const QString& name : bundle->assetNames()) {
        bundle->load<Engine::Sprite>(name);
        if (const auto atlas = bundle->load<Engine::SpriteAtlas>(name))
            atlas->names();
        // Reads each byte.
        if (const auto bytes = bundle->load<QByteArray>(name))
            bytes->count('x');
    }
    return 0;
}
