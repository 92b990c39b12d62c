#include "safe_area.h"

#include "json.h"
#include "mainloop.h"
#include "nativecalls.h"

namespace Native {
namespace {

QString className() { return QStringLiteral("co.morvesk.pallwix.safearea.SafeArea"); }

}  // namespace

void SafeArea::Initialize()
{
    static bool done = false;
    if (!std::exchange(done, true))
        Engine::NativeCalls::instance().call(className(), QStringLiteral("initialize"), {QStringLiteral("SafeArea")});
}

SafeArea::Rect SafeArea::GetArea()
{
    static std::optional<Rect> currentRect;
    Initialize();
    if (!currentRect) {
        const QString text = Engine::NativeCalls::instance().call(className(), QStringLiteral("getRect")).toString();
        const Engine::JsonResult<Rect> rect = Engine::readJson<Rect>(text.toUtf8());
        if (rect.error || !rect.value)
            throw Engine::Error(QStringLiteral("Unreadable safe area from the phone"));
        currentRect = rect.value;
    }
    return *currentRect;
}

std::optional<int> SafeArea::GetSDKLevel()
{
    static std::optional<int> sdkLevel;
    if (!sdkLevel) {
        sdkLevel = Engine::NativeCalls::instance()
                       .call(QStringLiteral("android.os.Build$VERSION"), QStringLiteral("SDK_INT"))
                       .toInt();
    }
    return sdkLevel;
}

}  // namespace Native
