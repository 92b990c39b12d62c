// Any bytes as a picture, from the web and from a bundle: refused, or no larger than pictures may be.
// links: engine_picture
// covers: engine/picture/texture.cpp
#include "engine/picture/texture.h"

using Engine::Texture;

extern "C" int LLVMFuzzerInitialize(int*, char***)
{
    qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    const QByteArray bytes(data, qsizetype(size));
    for (const Texture& texture : {Texture::fromPacked(bytes), Texture::fromEncoded(bytes)}) {
        const QImage image = texture.image();
        if (image.width() > Texture::MAX_SIDE || image.height() > Texture::MAX_SIDE)
            __builtin_trap();
    }
    return 0;
}
