#include "platform/plugins/keyboard_height_plugin.h"

#include "engine/device/native_calls.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"

namespace Platform {

namespace {

Engine::Ref<KeyboardHeightPlugin>& plugin()
{
    static Engine::Ref<KeyboardHeightPlugin> component;
    return component;
}

// The Android class, where there is no Android.
class KeyboardSize {
public:
    KeyboardSize()
    {
        provide(KeyboardHeightPlugin::INIT_METHOD_NAME, [this](const QVariantList& arguments) {
            m_listener = arguments.value(0).toString();
            return QVariant();
        });
        provide(KeyboardHeightPlugin::LISTEN_METHOD_NAME, [this](const QVariantList&) {
            m_changes = Engine::ScreenFacts::instance().keyboardHeight.subscribe([this](int height) {
                Engine::NativeMessages::instance().send(m_listener, QStringLiteral("onKeyboardSizeChanged"),
                                                        QString::number(height));
            });
            return QVariant();
        });
        provide(KeyboardHeightPlugin::STOP_LISTENING_METHOD_NAME, [this](const QVariantList&) {
            m_changes.clear();
            return QVariant();
        });
    }

private:
    static void provide(const char* method, Engine::NativeCalls::Function function)
    {
        Engine::NativeCalls::instance().provide(QString::fromLatin1(KeyboardHeightPlugin::CLASS_NAME),
                                                QString::fromLatin1(method), std::move(function));
    }
    QString m_listener;
    Engine::Slot m_changes;
};

void call(const char* method, const QVariantList& arguments = {})
{
    static KeyboardSize* const keyboard = new KeyboardSize;
    Q_UNUSED(keyboard)
    Engine::NativeCalls::instance().call(QString::fromLatin1(KeyboardHeightPlugin::CLASS_NAME),
                                         QString::fromLatin1(method), arguments);
}

}  // namespace

bool KeyboardHeightPlugin::IsInitialized() { return bool(plugin()); }

void KeyboardHeightPlugin::Init()
{
    if (IsInitialized()) {
        Engine::Log::warning("KeyboardHeightPlugin is already initialized!");
        return;
    }
    auto* const component = new KeyboardHeightPlugin;
    component->setObjectName(QString::fromLatin1(GAME_OBJECT_NAME));
    plugin() = Engine::Scene::instance().add(component, nullptr);
    call(INIT_METHOD_NAME, {QString::fromLatin1(GAME_OBJECT_NAME)});
}

void KeyboardHeightPlugin::ListenForKeyboardSizeChange() { call(LISTEN_METHOD_NAME); }
void KeyboardHeightPlugin::StopListeningForKeyboardSizeChange() { call(STOP_LISTENING_METHOD_NAME); }

void KeyboardHeightPlugin::onCreated()
{
    Behaviour::onCreated();
    Engine::NativeMessages::instance()
        .listen(QString::fromLatin1(GAME_OBJECT_NAME), QStringLiteral("onKeyboardSizeChanged"),
                [this](const QString& value) { onKeyboardSizeChanged(value); })
        .until(this);
}

void KeyboardHeightPlugin::onKeyboardSizeChanged(const QString& value)
{
    Engine::Log::info(QStringLiteral("Keyboard size: ") + value);
    const int height = value.toInt();
    if (std::exchange(lastPosition, height) == height)
        return;
    constexpr int IOS_PIXELS_PER_POINT = 3;
    if (OnKeyboardSizeChanged)
        OnKeyboardSizeChanged(Engine::Platform::instance().isIos() ? height * IOS_PIXELS_PER_POINT : height);
}

}  // namespace Platform
