/*
 * Builds the fixture for tests that walk through the account's screens. EntryTest supplies test
 * services to the session, writes the screen and popup configs as JSON, and then puts a controller
 * into the scene that starts on a plain screen. A listener on that controller collects the ids of
 * opened screens in `opened`. Tests go on with open(), fetch popups from the scene with popup(),
 * and compare `opened` and payload() with what the screen should have led to.
 */
#pragma once
#include "core/balance/configs_service.h"
#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/ui/look/image.h"
#include "game/tutorial/tutorials.h"
#include "tests/account/account.h"
#include "ui/locale/translation_service.h"
#include "ui/navigation/screens_controller.h"

// A screen that only shows that it was opened.
class PlainScreen : public UI::ScreenCanvas {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER number)

public:
    int number = 0;
    int Identifier() const override { return number; }
};

// Answers a frame later, as the test says.
class Balance : public Core::IConfigsService {
public:
    // Read after the frame's wait in GetConfigs(), so a test can still change it once the session
    // stands. With 1 the balance asks for more than the supported 0.
    int neededVersion = 0;  // this client supports 0
    bool fails = false;

    Engine::Property<Core::BalanceConfig>& Configs() override { return configs; }
    void ForgetConfigs() override {}
    // The caller has to let a frame run before there is an answer. A failure leaves `configs` as
    // it was; a success sets it before returning, so whoever reads Configs() after the answer
    // finds the new balance.
    Engine::Task<Core::BalanceResponse> GetConfigs(Engine::CancellationToken) override
    {
        co_await Engine::nextFrame();
        Core::BalanceResponse response;
        response.IsContentError = fails;
        if (fails) {
            response.SetError(Server::CallError::Unspecified, QStringLiteral("gone"));
        } else {
            auto balance = std::make_shared<Core::Config>();
            balance->FeatureSetVersion = Core::FeatureSetVersion{neededVersion};
            response.SetContent(balance);
            configs.set(balance);
        }
        co_return response;
    }
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    Engine::Property<Core::BalanceConfig> configs;
};

// Keeps the calls in their order instead of running a tour: begun and then skipped gives {"begun",
// "completed"}.
struct OnlineTutorial : Core::IService, Game::IOnlineTutorial {
    void Initialize() override { told += QStringLiteral("begun"); }
    void Complete() override { told += QStringLiteral("completed"); }
    bool IsRunning() const override { return false; }
    void HookIntoEvents(Core::ServiceRegistry&) override {}
    QStringList told;
};

// Has to be the first base of EntryTest: bases are constructed in order, so the finder is there
// before AccountTest begins.
struct PlaceholderPictures {
    PlaceholderPictures()
    {
        // Without the bundles any picture will do.
        static const bool hasPictures = [] {
            // The static runs this once per process; without it each test's fixture would add
            // another finder. A name such as "assets_loader/x" gets a picture of 2 by 2 pixels,
            // one without that prefix an empty sprite.
            Engine::Image::addFinder([](const QString& name) {
                const bool isOurs = name.startsWith(QLatin1String("assets_loader/"));
                return isOurs ? Engine::Sprite(Engine::Texture::fromImage(QImage(2, 2, QImage::Format_RGB32)), name)
                              : Engine::Sprite();
            });
            return true;
        }();
        Q_UNUSED(hasPictures)
    }
};

// The real screens of the way to the map; where they lead out of the account, plain ones stand.
class EntryTest : PlaceholderPictures, public AccountTest {
protected:
    EntryTest()
        : AccountTest([](SessionTest& session) {
              session.supply<Balance>();
              session.supply<OnlineTutorial>();
              session.supply<UI::TranslationService>();
          })
    {
        // The files written by plain() import this module, so the type must be registered before
        // one of them is loaded.
        qmlRegisterType<PlainScreen>("Plain", 1, 0, "PlainScreen");
        writeConfig("ScreensConfig",
                    list("screens", {plain(1), plain(21), plain(25), real("LogInScreen"), real("LoadingScreen"),
                                     real("IDFAScreen"), real("TOSAcceptScreen")}));
        writeConfig("PopupsConfig", list("popups", {real("GuestAttentionPopup"), real("RegisterReminderPopup"),
                                                    real("SkipOnlineTutorialPopup"),
                                                    "{\"id\": 1, \"layout\": \"UI/Layouts/Toast.qml\"}"}));
        navigator = new UI::ScreensController;
        navigator->SetFirstScreen(21);
        Engine::Scene::instance().add(navigator, nullptr);
        frame();
        // Attached after the first frame, so what opens during the start stays out of `opened`.
        navigator->OnScreenWillOpen.add({[this](int id) { opened += id; }});
    }
    ~EntryTest() override
    {
        // Runs before the members are destroyed, so the scene is emptied while the listener's
        // `opened` and the layout files still exist.
        Engine::Scene::instance().clear();
        Engine::Platform::instance().reset();
    }

    // Clears `opened` after the opening, so the list then holds what the screen leads to and not
    // the screen itself. A screen of another type fails the expectation but still returns null,
    // since ASSERT_TRUE can't be used in a function with a result.
    template <class T>
    T* open(int id, const Game::ScreenPayloadPtr& payload = {})
    {
        T* const screen = dynamic_cast<T*>(navigator->OpenScreen(id, payload));
        EXPECT_TRUE(screen);
        opened.clear();
        return screen;
    }
    template <class T>
    T* popup() const
    {
        return Engine::Scene::instance().find<T>();
    }

    UI::ScreensController* navigator = nullptr;
    // What the current screen was opened with.
    template <class T>
    std::shared_ptr<T> payload() const
    {
        // Empty if the screen was opened with a payload of another type, so check it before
        // reading.
        return std::dynamic_pointer_cast<T>(navigator->CurrentScreenReference()->ScreenPayload());
    }
    QList<int> opened;  // since the last open()

private:
    // list("popups", {a, b}) gives {"popups": [a,b]}; the entries must be finished JSON.
    static QByteArray list(const char* name, const QByteArrayList& entries)
    {
        return QByteArrayLiteral("{\"") + name + "\": [" + entries.join(',') + "]}";
    }
    static QByteArray real(const QByteArray& name)
    {
        return "{\"id\": \"" + name + "\", \"layout\": \"Account/Layouts/" + name + ".qml\"}";
    }
    // plain(21) writes Plain21.qml with `number: 21`, which Identifier() then returns. The file is
    // closed on return, so its text is complete before a screen is loaded from it.
    QByteArray plain(int id)
    {
        const QString path = m_layouts.filePath(QStringLiteral("Plain%1.qml").arg(id));
        QFile file(path);
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write("import Plain\nPlainScreen { number: " + QByteArray::number(id) + " }\n");
        const QByteArray address = QUrl::fromLocalFile(path).toEncoded();
        return "{\"id\": " + QByteArray::number(id) + ", \"layout\": \"" + address + "\"}";
    }
    // Deletes its directory when destroyed, so it has to live as long as screens may be loaded.
    QTemporaryDir m_layouts;
};
