#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "ui/pictures/picture_load.h"
#include "ui/text/extended_text.h"

namespace UI {

// The ring around a player's picture, with the level on it. On an Image, beside its loader.
class PlayerLevelFrame : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, levelText)

public:
    using Behaviour::Behaviour;
    void SetFrame(int level);

protected:
    void onCreated() override;
};

// A player's picture with the frame of the level: one from the web, one that ships with the game, or the placeholder.
// Its layout is FramedAvatar.
class PlayerAvatar : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, webPicture)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, builtInPicture)
    LAYOUT_PART(UI::PlayerLevelFrame, frame)
    Q_PROPERTY(bool showFrame MEMBER showFrame FINAL)

public:
    using Behaviour::Behaviour;

    // What it showed before is gone when the call returns. A null address shows the placeholder. After a failed
    // download nothing shows until one of its repeats succeeds.
    Engine::Task<> LoadAvatar(QString avatarUrl, Engine::CancellationToken ct, std::optional<int> playerLevel = {});
    void SetLevel(int level);
    // Also drops a load that is under way.
    void Clear();
    Engine::Sprite Picture() const;

protected:
    void onCreated() override;

private:
    void show(const Engine::Sprite& downloaded);
    bool showBuiltIn(const QString& name);

    PictureLoad load{[this](const Engine::Sprite& picture) { show(picture); }};
    bool showFrame = true;
};

}  // namespace UI
