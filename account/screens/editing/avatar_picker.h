#pragma once
#include "core/balance/balance_config.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "ui/avatars/player_avatar.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/loading_indicator.h"

namespace Account {

// A tile of the picker.
class EditAvatar : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PlayerAvatar, picture)
    LAYOUT_PART(Engine::Behaviour, mark)  // on the chosen one

public:
    using Button::Button;
};

// The photo of the player's account, and then the avatars that the player has unlocked. Its layout is AvatarGrid.
class AvatarPicker : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, gridParent)
    LAYOUT_PART(UI::ListLoadingIndicator, loader)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_TEMPLATE(tileTemplate)

public:
    static constexpr QLatin1String PHOTO_ID{"disable"};

    using Behaviour::Behaviour;

    Engine::Event<const Core::AvatarConfig&> OnAvatarClicked;

    // Builds the grid anew, until it is hidden. The tile with the picture `chosenUrl` is marked.
    Engine::Task<> Set(QString photoUrl, QString chosenUrl);
    // Also for the tiles of later builds.
    void SetInteractable(bool value);

protected:
    void onDisabled() override;

private:
    Engine::Task<> load(QString photoUrl, QString chosenUrl);
    void spawn(const Core::AvatarConfig& avatar, bool isChosen);
    void clearUI();

    Engine::CancellationSource build{this};
    bool isFailureTold = false;
    bool isInteractable = true;
};

// The placeholder for a player without a picture.
void showAvatar(UI::PlayerAvatar* view, const QString& url, const Engine::CancellationToken& token,
                std::optional<int> level = {});

}  // namespace Account
