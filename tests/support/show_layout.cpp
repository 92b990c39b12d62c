// Draws a layout into a PNG:  show_layout qrc:/qt/qml/Engine/Ui/WidgetsPage.qml out.png [width height [object...]]
// The objects named last are tapped one after the other before the picture is taken.
#include "engine/async/main_loop.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "ui/text/text_sprites.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QTimer>

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    const QStringList arguments = QGuiApplication::arguments();
    // The program's own name counts, so three arguments are the least: name, layout and picture.
    if (arguments.size() < 3) {
        qCritical("show_layout LAYOUT PICTURE [WIDTH HEIGHT [OBJECT...]]");
        return 2;
    }
    UI::TextSprites::Load();
    QQuickWindow window;
    window.setColor(QColor(0xEE, 0xF3, 0xFA));
    window.resize(arguments.value(3, QStringLiteral("1080")).toInt(),
                  arguments.value(4, QStringLiteral("2200")).toInt());
    Engine::Scene& scene = Engine::Scene::instance();
    scene.setStage(window.contentItem());
    window.show();
    Engine::Input::instance().listenTo(&window);
    const Engine::Behaviour* const page = scene.copy(Engine::Template(QUrl(arguments[1])), nullptr);
    if (!page)
        return 1;
    QStringList taps = arguments.mid(5);
    int frames = 0;
    QTimer timer;
    QObject::connect(&timer, &QTimer::timeout, &timer, [&] {
        Engine::MainLoop::instance().frame();
        // Acts on each 20th frame, about 320 ms apart, so that the page can settle. With two
        // objects to tap, the taps fall on frames 20 and 40 and the picture on frame 60.
        if (++frames % 20 != 0)
            return;
        if (!taps.isEmpty()) {
            // A name that is not found is passed over but still uses up its turn.
            if (const Engine::Behaviour* const object = page->findBelow(taps.takeFirst()))
                Engine::Input::instance().tap(object->screenPosition());
            return;
        }
        const bool saved = window.grabWindow().save(arguments[2]);
        // Ends the event loop with the program's result: 1 if the picture could not be written.
        QCoreApplication::exit(saved ? 0 : 1);
    });
    timer.start(16);
    const int result = QGuiApplication::exec();
    // The scene outlives the window, so it is emptied while the window's content item still
    // exists.
    scene.clear();
    return result;
}
