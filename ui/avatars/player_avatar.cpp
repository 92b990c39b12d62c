/*
 * Shows a player's picture and, around it, a frame chosen by level. LoadAvatar clears the old
 * picture, sets the level if one is given, then tries the pictures that ship with the game and
 * only after them the web. Downloads come back through show(), which falls back to the
 * placeholder.
 */
#include "ui/avatars/player_avatar.h"

#include "core/config/look/avatar_frames_config.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"

#include <QFileInfo>

namespace UI {
namespace {

const QString BUNDLE = QStringLiteral("assets_avatars");
const QString PLACEHOLDER = QStringLiteral("avatar_default_man");

}  // namespace

void PlayerLevelFrame::onCreated()
{
    Behaviour::onCreated();
    // Without a sprite an image is a plain rectangle.
    auto* const image = get<Engine::Image>();
    // Alpha follows the sprite for as long as the frame lives, so the ring stays invisible until
    // the loader has delivered one.
    Engine::watch([image] {
        return image->sprite().isNull();
    }).subscribe([image](bool missing) {
          image->setAlpha(missing ? 0 : 1);
      }).until(this);
}

void PlayerLevelFrame::SetFrame(int level)
{
    // Levels begin with 1; there is none before the player is known.
    levelText->setText(level > 0 ? QString::number(level) : QString());
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::AvatarFramesConfig>();
    auto* const bundleLoader = get<Core::RuntimeTextureBundleLoader>();
    if (!config || !bundleLoader)
        return;
    const auto& frames = config->avatarFrames;
    // Both ends of a range count, and the first range that fits wins. A level outside all of them,
    // or a range without a path, gets the default frame.
    const auto range = std::find_if(frames.begin(), frames.end(), [level](const Core::FrameLevel& frame) {
        return frame.minLevel <= level && level <= frame.maxLevel;
    });
    const bool named = range != frames.end() && !range->frameBundlePath.isEmpty();
    bundleLoader->LoadSprite(config->FRAMES_ASSET_BUNDLE_NAME, config->FRAMES_ASSET_BUNDLE_NAME,
                             named ? range->frameBundlePath : config->DEFAULT_FRAME_PATH);
}

void PlayerAvatar::onCreated()
{
    Behaviour::onCreated();
    frame->object()->setActive(showFrame);
}

Engine::Task<> PlayerAvatar::LoadAvatar(QString avatarUrl, Engine::CancellationToken ct, std::optional<int> playerLevel)
{
    // Stops the earlier load as well, so its picture can't arrive over the new one.
    Clear();
    // Before the download, or a reused row would show the level of the player before.
    if (playerLevel)
        SetLevel(*playerLevel);
    if (avatarUrl.isNull()) {
        showBuiltIn(PLACEHOLDER);
        co_return;
    }
    // Built-in pictures are named after their address: "a:b/c.png" becomes "a+b+c.png". With the
    // slash left in, showBuiltIn would cut the name down to "c".
    const QString name = QString(avatarUrl).replace(u'/', u'+').replace(u':', u'+');
    // A name that passes IsAsset but isn't found in the bundle is still downloaded, by its
    // unchanged address.
    if (!Core::AssetRetriever::IsAsset(name) || !showBuiltIn(name))
        co_await load.Start(avatarUrl, ct);
}

void PlayerAvatar::show(const Engine::Sprite& downloaded)
{
    webPicture->setSprite(downloaded);
    webPicture->setActive(!downloaded.isNull());
    // Needed because Clear() has hidden the built-in picture, and nothing would show otherwise.
    if (downloaded.isNull())
        showBuiltIn(PLACEHOLDER);
}

bool PlayerAvatar::showBuiltIn(const QString& name)
{
    const bool isKnown = builtInPicture->LoadSprite(BUNDLE, BUNDLE, QFileInfo(name).completeBaseName());
    // An unknown name hides the image, so a picture from before doesn't stay in its place.
    builtInPicture->object()->setActive(isKnown);
    return isKnown;
}

void PlayerAvatar::Clear()
{
    load.Stop();
    webPicture->setSprite({});
    webPicture->setActive(false);
    builtInPicture->object()->setActive(false);
}

Engine::Sprite PlayerAvatar::Picture() const
{
    // The web picture goes first; with neither image active the answer is a null sprite.
    if (webPicture->isActive())
        return webPicture->sprite();
    const auto* const builtIn = builtInPicture->get<Engine::Image>();
    return builtIn->isActive() ? builtIn->sprite() : Engine::Sprite();
}

void PlayerAvatar::SetLevel(int level)
{
    // Without a frame the level is dropped, not kept for later.
    if (showFrame)
        frame->SetFrame(level);
}

}  // namespace UI
