#include "core/native/safe_area.h"

#include "engine/async/main_loop.h"
#include "engine/device/native_calls.h"
#include "engine/device/screen_facts.h"
#include "engine/json/json.h"

namespace Native {
namespace {

QString className() { return QStringLiteral("co.morvesk.pallwix.safearea.SafeArea"); }

const QString VERSION_CLASS = QStringLiteral("android.os.Build$VERSION");

// Without a phone the engine knows the screen. The sides are counted from its upper left corner.
[[maybe_unused]] const bool SAFE_AREA_PROVIDED = [] {
    auto& calls = Engine::NativeCalls::instance();
    calls.provide(className(), QStringLiteral("initialize"), [](const QVariantList&) { return QVariant(); });
    calls.provide(className(), QStringLiteral("getRect"), [](const QVariantList&) {
        const Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
        const QRectF area = screen.safeArea();
        const int height = screen.size.value().height();
        const SafeArea::Rect rect{qRound(area.left()), qRound(area.right()), height - qRound(area.bottom()),
                                  height - qRound(area.top())};
        return QVariant(QString::fromUtf8(Engine::writeJson(rect)));
    });
    constexpr int POSED_SDK_LEVEL = 33;
    calls.provide(VERSION_CLASS, QStringLiteral("SDK_INT"), [](const QVariantList&) { return POSED_SDK_LEVEL; });
    return true;
}();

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

void SafeArea::KeepClear()
{
    const Rect area = GetArea();
    Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
    const qreal ratio = screen.pixelRatio();
    const QSize size = screen.size.value();
    screen.safeMargins = QMarginsF(area.Left / ratio, area.Top / ratio, size.width() - area.Right / ratio,
                                   size.height() - area.Bottom / ratio);
}

std::optional<int> SafeArea::GetSDKLevel()
{
    static std::optional<int> sdkLevel;
    if (!sdkLevel)
        sdkLevel = Engine::NativeCalls::instance().call(VERSION_CLASS, QStringLiteral("SDK_INT")).toInt();
    return sdkLevel;
}

}  // namespace Native
