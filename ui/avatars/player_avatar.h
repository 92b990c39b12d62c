#pragma once
#include "ui/avatars/avatar.h"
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

// A player's picture with the frame of the level. Its layout is FramedAvatar.
class PlayerAvatar : public UI::Avatar {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerLevelFrame, frame)
    Q_PROPERTY(bool showFrame MEMBER showFrame FINAL)

public:
    using Avatar::Avatar;

    // What it showed before is gone when the call returns. A null address shows the placeholder.
    Engine::Task<> LoadAvatar(QString avatarUrl, Engine::CancellationToken ct, std::optional<int> playerLevel = {});
    void SetLevel(int level);

protected:
    void onCreated() override;

private:
    bool showFrame = true;
};

}  // namespace UI
