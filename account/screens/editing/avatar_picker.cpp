#include "account/screens/editing/avatar_picker.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Profile {

void showAvatar(UI::Widget::Avatars::PlayerAvatar* view, const QString& url, const Engine::CancellationToken& token,
                std::optional<int> level)
{
    view->LoadAvatar(url.trimmed().isEmpty() ? QString() : url, token, level);
}

Engine::Task<> AvatarPicker::Set(QString photoUrl, QString chosenUrl)
{
    ClearUI();
    build = Engine::CancellationSource(this);
    isFailureTold = false;
    co_await load(photoUrl, chosenUrl);
}

Engine::Task<> AvatarPicker::load(QString photoUrl, QString chosenUrl)
{
    const Engine::CancellationToken token = build.token();
    const auto costs = co_await service<Services::IPlayerService>()->GetContextualsCost(token);
    const auto balance = co_await service<Services::IConfigsService>()->GetConfigs(token);
    if (token.isCancelled())
        co_return;
    loader->OnStop();
    if (!costs.Content || !balance.Content) {
        if (!std::exchange(isFailureTold, true))
            showFailure(costs.Content ? balance.Error : costs.Error);
        co_return loadFailed->showAndRepeat([this, photoUrl, chosenUrl] { return load(photoUrl, chosenUrl); });
    }
    loadFailed->hide();
    // A press on the button there and the repetition may both have brought them.
    if (!gridParent->childObjects().empty())
        co_return;
    spawn({.IconUrl = photoUrl, .Id = PHOTO_ID}, chosenUrl == photoUrl);
    const auto& conditions = costs.Content->Combined.ContextualsDict;
    const auto avatars = (*balance.Content)->Avatars.value_or(Models::Configs::AvatarsConfig());
    for (const Models::Configs::AvatarConfig& avatar : avatars.Id) {
        if (conditions.value(avatar.Id).Satisfied)
            spawn(avatar, chosenUrl == avatar.IconUrl);
    }
}

void AvatarPicker::SetInteractable(bool value)
{
    isInteractable = value;
    for (EditAvatar* tile : gridParent->getAllBelow<EditAvatar>())
        tile->setInteractable(value);
}

void AvatarPicker::spawn(const Models::Configs::AvatarConfig& avatar, bool isChosen)
{
    auto* const tile = Engine::Scene::instance().copy<EditAvatar>(tileTemplate, gridParent);
    tile->setObjectName(QStringLiteral("avatar_") + avatar.Id);
    tile->mark->setActive(isChosen);
    tile->setInteractable(isInteractable);
    showAvatar(tile->picture, avatar.IconUrl, build.token());
    tile->onClick.add([this, tile, avatar] {
        for (EditAvatar* other : gridParent->getAllBelow<EditAvatar>())
            other->mark->setActive(other == tile);
        OnAvatarClicked(avatar);
    });
}

void AvatarPicker::onDisabled()
{
    Behaviour::onDisabled();
    ClearUI();
}

void AvatarPicker::ClearUI()
{
    build.cancel();
    loadFailed->hide();
    for (Engine::Behaviour* tile : gridParent->childObjects())
        tile->destroy();
}

}  // namespace UI::Screens::Profile
