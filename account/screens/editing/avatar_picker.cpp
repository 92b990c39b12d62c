/*
 * Fills a grid with avatar tiles and reports the one that is tapped. Set clears the old grid and
 * starts a build, load awaits the unlock conditions and the balance, and spawn makes a tile for
 * each avatar allowed. The build source cancels whatever belongs to an earlier grid, both when a
 * new one starts and when the picker is hidden.
 */
#include "account/screens/editing/avatar_picker.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "ui/navigation/popup/failure.h"

namespace Account {

void showAvatar(UI::PlayerAvatar* view, const QString& url, const Engine::CancellationToken& token,
                std::optional<int> level)
{
    // An address of nothing but blanks counts as none; any other is passed on untrimmed.
    view->LoadAvatar(url.trimmed().isEmpty() ? QString() : url, token, level);
}

Engine::Task<> AvatarPicker::Set(QString photoUrl, QString chosenUrl)
{
    clearUI();
    build = Engine::CancellationSource(this);
    isFailureTold = false;
    co_await load(photoUrl, chosenUrl);
}

Engine::Task<> AvatarPicker::load(QString photoUrl, QString chosenUrl)
{
    // A copy of this build's token: once Set has replaced the source, the older load still sees
    // its own cancellation and leaves the new grid alone.
    const Engine::CancellationToken token = build.token();
    const auto costs = co_await service<Game::IPlayerService>()->GetContextualsCost(token);
    const auto balance = co_await service<Core::IConfigsService>()->GetConfigs(token);
    if (token.isCancelled())
        co_return;
    loader->OnStop();
    if (!costs.Content || !balance.Content) {
        // The popup comes once per Set; later failures of the same build show only loadFailed.
        if (!std::exchange(isFailureTold, true))
            UI::showFailure(costs.Content ? balance.Error : costs.Error);
        // Repeats load and not Set, which would reset isFailureTold and bring the popup again.
        co_return loadFailed->ShowAndRepeat([this, photoUrl, chosenUrl] { return load(photoUrl, chosenUrl); });
    }
    loadFailed->Hide();
    // A press on the button there and the repetition may both have brought them.
    if (!gridParent->childObjects().empty())
        co_return;
    // The photo comes first and needs no unlocking; PHOTO_ID stands in for an avatar id.
    spawn({.IconUrl = photoUrl, .Id = PHOTO_ID}, chosenUrl == photoUrl);
    const auto& conditions = costs.Content->Combined.ContextualsDict;
    const auto avatars = (*balance.Content)->Avatars.value_or(Core::AvatarsConfig());
    for (const Core::AvatarConfig& avatar : avatars.Id) {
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

void AvatarPicker::spawn(const Core::AvatarConfig& avatar, bool isChosen)
{
    auto* const tile = Engine::Scene::instance().copy<EditAvatar>(tileTemplate, gridParent);
    tile->setObjectName(QStringLiteral("avatar_") + avatar.Id);
    tile->mark->setActive(isChosen);
    // Tiles made while the picker is locked must start locked too.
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
    clearUI();
}

void AvatarPicker::clearUI()
{
    build.cancel();
    loadFailed->Hide();
    for (Engine::Behaviour* tile : gridParent->childObjects())
        tile->destroy();
}

}  // namespace Account
