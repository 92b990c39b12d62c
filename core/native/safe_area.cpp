/*
 * Gets the uncovered rectangle of the display through native calls, keeps it, and can hand it to
 * the engine as margins. The answers provided here work the other way round and derive the
 * rectangle from the engine's margins. GetArea() initializes the native class itself, so callers
 * need no order.
 */
#include "core/native/safe_area.h"

#include "engine/async/main_loop.h"
#include "engine/device/native_calls.h"
#include "engine/device/screen_facts.h"
#include "engine/json/json.h"

#include <QGuiApplication>
#include <QScreen>

namespace Core {
namespace {

QString className() { return QStringLiteral("co.morvesk.pallwix.safearea.SafeArea"); }

const QString VERSION_CLASS = QStringLiteral("android.os.Build$VERSION");

// Without a phone the engine knows the margins. The sides are counted from the display's upper left corner.
[[maybe_unused]] const bool SAFE_AREA_PROVIDED = [] {
    auto& calls = Engine::NativeCalls::instance();
    calls.provide(className(), QStringLiteral("initialize"), [](const QVariantList&) { return QVariant(); });
    calls.provide(className(), QStringLiteral("getRect"), [](const QVariantList&) {
        const QMargins margins =
            (Engine::ScreenFacts::instance().safeMargins.value() * qApp->devicePixelRatio()).toMargins();
        const QSize display = Engine::ScreenFacts::displaySize();
        // Right and Bottom are positions, not widths: with a ratio of 3, a display of 1080 x 2400
        // and margins of 40 above and 20 below, Top is 120, Bottom 2340 and Right 1080.
        const SafeArea::Rect rect{margins.left(), display.width() - margins.right(), margins.top(),
                                  display.height() - margins.bottom()};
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
    // The flag is set before the call is made, so an initialization that throws is not tried
    // again.
    if (!std::exchange(done, true))
        Engine::NativeCalls::instance().call(className(), QStringLiteral("initialize"), {QStringLiteral("SafeArea")});
}

SafeArea::Rect SafeArea::GetArea()
{
    static std::optional<Rect> currentRect;
    Initialize();
    // Kept only once it was read successfully: after a throw the next caller asks again, after a
    // success nobody does.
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
    const QSize display = Engine::ScreenFacts::displaySize();
    const QMarginsF margins(area.Left, area.Top, display.width() - area.Right, display.height() - area.Bottom);
    // The union with empty margins takes the larger value of each side, so a side that comes out
    // negative counts as 0.
    Engine::ScreenFacts::instance().safeMargins = margins / qApp->devicePixelRatio() | QMarginsF();
}

std::optional<int> SafeArea::GetSDKLevel()
{
    static std::optional<int> sdkLevel;
    if (!sdkLevel)
        sdkLevel = Engine::NativeCalls::instance().call(VERSION_CLASS, QStringLiteral("SDK_INT")).toInt();
    return sdkLevel;
}

}  // namespace Core
