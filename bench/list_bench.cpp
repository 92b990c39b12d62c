// What a frame of scrolling costs the main thread: a list of 10,000 rows against a list of 100, and against Qt Quick's
// own ListView, which reuses its rows too and shows the same row component. Counted is everything up to the moment when
// the renderer has what it draws. Needs a display (xvfb-run does).
#include "engine/async/main_loop.h"
#include "engine/ui/text/label.h"
#include "ui/lists/pool/custom_object_pool_d.h"

#include <QElapsedTimer>
#include <QFile>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTemporaryDir>

#include <algorithm>
#include <cstdio>

using UI::CustomObjectPoolD;
using UI::IPoolDataD;

namespace {

constexpr int ROW = 150, GAP = 10;
constexpr int STEP = 45;     // units a frame: a fast fling
constexpr int FRAMES = 100;  // of a round
constexpr int ROUNDS = 5;

const char* const VENUE_ROW = R"(import Engine.Ui
Panel {
    property alias title: name.text
    property alias value: value.text
    width: 1080; height: 150; radius: 36; color: "white"
    Panel { x: 20; y: 20; width: 110; height: 110; radius: 28; color: "#1D3557" }
    Icon { x: 40; y: 40; width: 70; height: 70; glyph: "home"; color: "white" }
    Label { id: name; objectName: "name"; x: 160; y: 20; width: 600; height: 50; fontSize: 40 }
    Label { x: 160; y: 80; width: 600; height: 44; fontSize: 32; text: "Open until late" }
    Label { id: value; objectName: "value"; x: 800; y: 50; width: 260; height: 50; fontSize: 40 }
})";

const char* const LIST_VIEW = R"(import QtQuick
ListView {
    width: 1080; height: 1920; model: 10000; spacing: 10; reuseItems: true
    delegate: VenueRow { title: "Venue " + index; value: index * 7 }
})";

QUrl write(const QTemporaryDir& folder, const char* name, const char* text)
{
    QFile file(folder.filePath(QLatin1String(name)));
    if (!file.open(QIODevice::WriteOnly) || file.write(text) < 0)
        qFatal("Cannot write %s", name);
    return QUrl::fromLocalFile(file.fileName());
}

// Measures one frame up to the end of its hand-over, without the wait for the graphics driver to finish the frame
// before.
class Stage {
public:
    Stage()
    {
        window.resize(1080, 1920);
        const auto stop = [this] { spent += timer.nsecsElapsed(); };
        const auto goOn = [this] { timer.start(); };
        QObject::connect(&window, &QQuickWindow::afterAnimating, &window, stop, Qt::DirectConnection);
        QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &window, goOn, Qt::DirectConnection);
        QObject::connect(&window, &QQuickWindow::afterSynchronizing, &window, stop, Qt::DirectConnection);
        window.show();
    }
    template <class F>
    double microseconds(const F& scroll)
    {
        spent = 0;
        timer.start();
        scroll();
        window.grabWindow();
        return double(spent) / 1000;
    }

    QQuickWindow window;

private:
    QElapsedTimer timer;
    qint64 spent = 0;
};

CustomObjectPoolD* makeList(const QUrl& row, int count)
{
    Engine::Scene& scene = Engine::Scene::instance();
    Engine::Behaviour* const view = scene.copy(QUrl("qrc:/qt/qml/UI/Layouts/RowList.qml"), nullptr);
    view->setStretched(true);
    auto* const list = view->get<CustomObjectPoolD>();
    std::vector<std::shared_ptr<IPoolDataD>> items;
    for (int i = 0; i < count; ++i) {
        items.push_back(std::make_shared<IPoolDataD>());
        items.back()->PoolElementId = QString::number(i);
        items.back()->PrefabHeight = ROW;
        items.back()->PrefabVerticalPosition = -(ROW + GAP) * i;
    }
    list->SetPoolElement(row, 10);
    list->Setup(items, [](Engine::Behaviour* made, const IPoolDataD& item) {
        static_cast<Engine::Label*>(made->findBelow("name"))->setText("Venue " + item.PoolElementId);
        static_cast<Engine::Label*>(made->findBelow("value"))->setText(QString::number(item.PoolElementId.toInt() * 7));
    });
    return list;
}

double median(std::vector<double> times)
{
    std::nth_element(times.begin(), times.begin() + std::ptrdiff_t(times.size() / 2), times.end());
    return times[times.size() / 2];
}

}  // namespace

int main(int argc, char** argv)
{
    qputenv("QSG_RENDER_LOOP", "basic");
    QGuiApplication application(argc, argv);
    QTemporaryDir folder;
    const QUrl row = write(folder, "VenueRow.qml", VENUE_ROW);
    const QUrl listView = write(folder, "List.qml", LIST_VIEW);

    Stage ours, theirs;
    Engine::Scene& scene = Engine::Scene::instance();
    scene.setStage(ours.window.contentItem());
    CustomObjectPoolD* const lists[] = {makeList(row, 10'000), makeList(row, 100)};

    QQmlComponent component(scene.qmlEngine(), listView);
    auto* const view = qobject_cast<QQuickItem*>(component.create());
    if (!view)
        qFatal("%s", qPrintable(component.errorString()));
    view->setParentItem(theirs.window.contentItem());

    // The mean of each round: rows come with some frames only. The rounds take turns, as the machine has other work.
    std::vector<double> times[3];
    for (int round = 0; round < ROUNDS; ++round) {
        for (int which = 0; which < 3; ++which) {
            double sum = 0;
            for (int i = 0; i < 2; ++i)
                lists[i]->object()->setActive(i == which);
            const int from = which == 1 ? 0 : round * FRAMES * STEP;
            for (int i = 0; i <= FRAMES; ++i) {
                const double y = from + i * STEP;
                const auto scrollOurs = [&] {
                    lists[which]->ScrollRectElement()->content->setAnchoredPosition({0, y});
                    Engine::MainLoop::instance().frame();
                };
                const double time = which < 2 ? ours.microseconds(scrollOurs)
                                              : theirs.microseconds([&] { view->setProperty("contentY", y); });
                sum += i > 0 ? time : 0;  // the first is a jump
            }
            times[which].push_back(sum / FRAMES);
        }
    }
    const double many = median(times[0]), few = median(times[1]), qt = median(times[2]);
    std::printf("a frame of a plain list: %.0f us with 10,000 rows, %.0f us with 100; Qt's ListView %.0f us\n", many,
                few, qt);
    delete view;
    scene.clear();
    return 0;
}
