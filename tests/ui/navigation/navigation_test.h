/*
 * Gives the navigation tests a navigator that runs on configs and layouts written to a temporary
 * folder. The constructor registers the recording types with QML and writes the configs; a test
 * may write over them until it calls start(), which puts the navigator into the scene. From then
 * on the helpers open and close things by number, and what happens lands in the shared CallList.
 * The destructor empties what outlives a single test.
 */
#pragma once
#include "core/session/game_session.h"
#include "engine/config/configs.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "tests/ui/navigation/recorders.h"

#include <QFile>
#include <QTemporaryDir>

// A navigator whose screens, popups and flyouts write down what happens to them.
class NavigationTest : public TestSupport::LoopTest {
protected:
    NavigationTest()
    {
        qmlRegisterType<RecordingScreen>("Recorders", 1, 0, "RecordingScreen");
        qmlRegisterType<RecordingPopup>("Recorders", 1, 0, "RecordingPopup");
        qmlRegisterType<TypedPopup>("Recorders", 1, 0, "TypedPopup");
        qmlRegisterType<RecordingFlyout>("Recorders", 1, 0, "RecordingFlyout");
        qmlRegisterType<RecordingBar>("Recorders", 1, 0, "RecordingBar");
        // Both texts go in with one call of arg(), so a percent sign in a layout's path is not
        // taken for a place to fill.
        write("ScreensConfig", QStringLiteral("{\"screens\": [%1], \"navBarSccreen\": %2}")
                                   .arg(list("RecordingScreen", {2, 1, 3, 12}), layout("RecordingBar", 28)));
        const QString toast = QStringLiteral("{\"id\": 1, \"layout\": \"UI/Layouts/Toast.qml\"}");
        const QString popups = list("RecordingPopup", {29, 30, 34, 37, 38, 52});
        write("PopupsConfig",
              QStringLiteral("{\"popups\": [%1, %2, %3]}").arg(popups, layout("TypedPopup", 48), toast));
        write("FlyoutsConfig", QStringLiteral("{\"flyouts\": [%1]}").arg(list("RecordingFlyout", {0, 5, 13})));
        write("PopupsPriorityConfig",
              QStringLiteral("{\"priorities\": [{\"popup\": 29, \"priority\": 1}, {\"popup\": 38, \"priority\": 4},"
                             "{\"popup\": 52, \"priority\": 7}]}"));
        orders("{\"min\": 10, \"max\": 60}");
        Engine::Configs::addFolder(folder.path());
        // Assets are kept for a whole run.
        Core::GameSession::Configuration = std::make_unique<Engine::Configs>("Config", false);
    }
    ~NavigationTest() override
    {
        // The configs and the folder stay until the last frames have run, since work that is still
        // ending may ask for them.
        Engine::Scene::instance().clear();
        frame(60);  // what still waits ends
        Engine::Input::instance().clear();
        Engine::Configs::clearFolders();
        Core::GameSession::Configuration.reset();
        // The list lives as long as the process. Calls left in it, or actions that refer to a
        // finished test, would otherwise reach the next one.
        CallList::instance() = {};
    }

    // Replaces a config of the same name, which is how tests change the defaults. ASSERT only
    // leaves this function; the test itself goes on.
    void write(const QString& name, const QString& text)
    {
        QFile file(folder.filePath(name + QStringLiteral(".json")));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text.toUtf8());
    }
    // The band gives the lowest and highest order to hand out; popups is a comma-separated list of
    // JSON entries, and empty means no exceptions.
    void orders(const QString& band, const QString& popups = {})
    {
        write("ScreenTypeSortOrderConfig",
              QStringLiteral("{\"overlaySortOrders\": %1, \"popupOverrideSortOrders\": [%2]}").arg(band, popups));
    }
    // An entry with a layout of its own.
    QString layout(const QString& type, int id)
    {
        const QString path = folder.filePath(QStringLiteral("%1%2.qml").arg(type).arg(id));
        QFile file(path);
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        // TypedPopup and RecordingBar have a fixed identifier and no number property, so setting
        // one would keep their layout from loading. For RecordingFlyout and 5 the body becomes
        // "number: 5; Sheet {}".
        const bool isNumbered = type.startsWith("Recording") && type != "RecordingBar";
        QString inside = isNumbered ? QStringLiteral("number: %1").arg(id) : QString();
        if (type == "RecordingFlyout")
            inside += QStringLiteral("; Sheet {}");
        file.write(QStringLiteral("import UI.Layouts\nimport Recorders\n%1 { %2 }\n").arg(type, inside).toUtf8());
        // The identifier goes in first; a percent sign in the address could otherwise be taken for
        // the next place.
        return QStringLiteral("{\"id\": %1, \"layout\": \"%2\"}").arg(id).arg(QUrl::fromLocalFile(path).toString());
    }
    QString list(const QString& type, const QList<int>& ids)
    {
        QStringList entries;
        for (const int id : ids)
            entries += layout(type, id);
        return entries.join(',');
    }

    // The navigator with its first screen; what that called is forgotten.
    void start(int firstScreen = 1)
    {
        // The helpers below use this pointer, so a test has to call start() before them.
        navigator = new UI::ScreensController;
        navigator->setObjectName("navigator");
        navigator->SetFirstScreen(firstScreen);
        // The listeners keep this reference after start() has returned, which works because the
        // list is static.
        CallList& all = CallList::instance();
        navigator->OnScreenWillOpen.add({[&](int id) { all.add(QStringLiteral("will open %1").arg(id)); }});
        navigator->OnScreenWillClose.add({[&](int id) { all.add(QStringLiteral("will close %1").arg(id)); }});
        navigator->OnScreenActive.add({[&](int id, Game::ScreenPayloadPtr payload) {
            all.add(QStringLiteral("screen active %1 %2").arg(id).arg(Note::of(payload)));
        }});
        navigator->OnFlyoutActive.add({[&](int id, Game::PayloadPtr payload) {
            all.add(QStringLiteral("flyout active %1 %2").arg(id).arg(Note::of(payload)));
        }});
        navigator->OnPopupActive.add({[&](int id) { all.add(QStringLiteral("popup active %1").arg(id)); }});
        Engine::Scene::instance().add(navigator, nullptr);
        frame();
        CallList::instance().take();
    }

    // The payload "-" stands for none, the same sign that Note::of() writes for it, so a test
    // reads back what it passed in.
    UI::ScreenCanvas* screen(int id, const QString& payload = "-")
    {
        return navigator->OpenScreen(id, note(payload), false);
    }
    // Gives null when the popup has to wait in the queue or is turned away.
    UI::Popup* popup(int id, const QString& payload = "-") { return navigator->EnqueuePopup(id, note(payload)); }
    UI::Flyout* flyout(int id, const QString& payload = "-", bool skipAnimation = false, bool force = false)
    {
        return navigator->EnqueueFlyout(id, note(payload), skipAnimation, force);
    }
    // Closes the open popup of an identifier.
    void closePopup(int id)
    {
        // Finds only RecordingPopup objects, so toasts and TypedPopup have to be closed in another
        // way. It stops at the first match; asking for a popup that is still queued fails the
        // test.
        for (auto* const open : Engine::Scene::instance().findAll<RecordingPopup>()) {
            if (open->number == id)
                return open->Close();
        }
        ADD_FAILURE() << "popup " << id << " is not open";
    }
    void pressBack()
    {
        // Press and release both come before the frame, so the navigator sees one complete
        // keystroke.
        Engine::Input::instance().pressKey(Qt::Key_Escape);
        Engine::Input::instance().releaseKey(Qt::Key_Escape);
        frame();
    }
    static std::shared_ptr<Note> note(const QString& text)
    {
        return text == "-" ? nullptr : std::make_shared<Note>(text);
    }

    QTemporaryDir folder;
    UI::ScreensController* navigator = nullptr;
};
