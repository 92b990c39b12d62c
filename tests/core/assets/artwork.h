/*
 * Gives asset tests a device of their own in a temporary folder, with shipped bundles, served
 * bundles and saved downloads side by side. Tests write or pack files, load the shipped state with
 * loadShipped(), start the downloads with refresh() and judge the result by the colour of a
 * picture. What lies on disk outlives restart(), while the scene, the session and the loaded
 * bundles do not. Reachability, version and exception log are shared by the process, so the
 * destructor resets them.
 */
#pragma once
#include "core/assets/assets_service.h"
#include "engine/assets/asset_bundles.h"
#include "engine/device/files.h"
#include "engine/device/platform.h"
#include "engine/device/reachability.h"
#include "engine/object/scene.h"
#include "engine/ui/look/image.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "tools/pack_bundles/bundle_packer.h"

#include <QQmlComponent>

namespace TestSupport {

// A base class and not a member, so that the folder exists before SessionTest is given a path in
// it, and is removed after SessionTest has gone. ArtworkTest must therefore name it first among
// its bases.
struct ArtworkFolder {
    QString path(const QString& name) const { return folder.filePath(name); }
    QTemporaryDir folder;
};

// The asset service against the sandbox. The bundles that the sandbox serves lie in "served", the shipped ones in
// "shipped/Bundles"; both are empty at first.
class ArtworkTest : protected ArtworkFolder, public SessionTest {
protected:
    ArtworkTest() : SessionTest(path(SERVED))
    {
        // The folders, the version and the configuration have to stand before restart() creates
        // the service that reads them.
        Engine::Folders::use(path(QStringLiteral("data")));
        Engine::Folders::setShipped(path(QStringLiteral("shipped")));
        Engine::Platform::instance().version = QStringLiteral("1.0.0");
        writeConfig("BundlesCacheConfig", "{}");
        supply<Core::AssetsService>();
        Core::AssetsService::logException = [this](const QString& message) { reports += message; };
        restart();
    }
    ~ArtworkTest() override
    {
        // The session ends while the log function is still set. That function captures this
        // fixture, so it must be taken away before the fixture is gone.
        end();
        Core::AssetsService::logException = nullptr;
        Engine::Reachability::instance().isReachable.set(true);
        Engine::Platform::instance().reset();
    }
    // The program anew, on the same device.
    void restart()
    {
        end();
        start();
        // The pointer from before belongs to the ended session, so it is fetched anew.
        assets = service<Core::AssetsService>();
    }
    void loadShipped()
    {
        EXPECT_TRUE(finish(assets->LoadInitialBundle(TOWN, {})));
        EXPECT_TRUE(finish(assets->LoadInitialFallbacks({})));
    }
    void refresh(double seconds = 2)
    {
        // Starts the repeating refresh and lets the given seconds pass; later rounds come with
        // further pass() calls.
        assets->StartBundlesBackgroundRefreshCallbacks();
        pass(seconds);
    }

    void write(const QString& name, const QByteArray& bytes) const
    {
        // An empty string from writeFileNow() means success; otherwise it holds the error, which
        // the failed check then prints.
        EXPECT_EQ(Engine::writeFileNow(path(name), bytes), QString());
    }
    // A bundle "town" in that folder: a sprite "star" of its atlas and a picture "rug" by itself, both in that colour,
    // and the files that were written into "art/town".
    void pack(const QString& into, const QString& colour) const
    {
        const QByteArray svg = QStringLiteral("<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 8 8\">"
                                              "<rect width=\"8\" height=\"8\" fill=\"%1\"/></svg>")
                                   .arg(colour)
                                   .toUtf8();
        write(QStringLiteral("art/town/star.svg"), svg);
        write(QStringLiteral("art/town/plain/rug.svg"), svg);
        QDir().mkpath(path(into));
        // Packs everything in "art/town", so a file that a test wrote there earlier is in every
        // later bundle until it is overwritten.
        packBundle(path(QStringLiteral("art/town")), path(into) + u'/' + TOWN);
    }
    void ship(const QString& colour) const
    {
        pack(SHIPPED, colour);
        writeVersionTable(path(QStringLiteral("art")), path(SHIPPED));
    }

    // An image of that layout, in the scene.
    Engine::Image* layout(const QByteArray& text)
    {
        // The parent keeps the component for as long as the fixture lives, and frees it then.
        auto* const component = new QQmlComponent(Engine::Scene::instance().qmlEngine(), &m_components);
        component->setData("import Engine.Ui\nimport Core\n" + text, QUrl());
        EXPECT_FALSE(component->isError()) << component->errorString().toStdString();
        return Engine::Scene::instance().copy<Engine::Image>(component, nullptr);
    }

    static QString colourOf(const Engine::Sprite& sprite)
    {
        const QImage image = sprite.texture.image();
        const QPointF centre = sprite.rect.center();
        // Sprite rectangles count from the bottom and image rows from the top. In a texture 16
        // high, a sprite from 0 to 8 has its centre at 4, which is row 12.
        return sprite.isNull() ? QStringLiteral("none")
                               : image.pixelColor(int(centre.x()), int(image.height() - centre.y())).name();
    }
    // Of the picture "rug".
    QString shown() const
    {
        const auto bundle = assets->Bundles().find(TOWN);
        if (bundle == assets->Bundles().end())
            return QStringLiteral("no bundle");
        // A loaded bundle without the picture gives "none", so a failure can be told from "no
        // bundle".
        return colourOf(bundle->second->LoadAsset<Engine::Sprite>(QStringLiteral("rug")).value_or(Engine::Sprite()));
    }

    const QString RED = QStringLiteral("#d64550");
    const QString GREEN = QStringLiteral("#1fa971");
    static inline const QString TOWN = QStringLiteral("town");
    // Static, because the constructor needs it for its base class, before the members of an object
    // exist.
    static inline const QString SERVED = QStringLiteral("served");
    static inline const QString SHIPPED = QStringLiteral("shipped/Bundles");
    const QString SAVED = QStringLiteral("data/cache/Bundles/version.json");
    Core::AssetsService* assets = nullptr;
    QStringList reports;

private:
    QObject m_components;
    static void end()
    {
        // Objects in the scene go first, then the services, and the bundles that both may use come
        // last.
        Engine::Scene::instance().clear();
        Core::GameSession::Reset();
        Engine::AssetBundles::instance().unloadAll();
    }
};

}  // namespace TestSupport
