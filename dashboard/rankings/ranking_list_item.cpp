/*
 * Shows one player on a ranking board in two ways: a list row is filled once, while the pinned row
 * follows its model through subscriptions. Both go through refresh(), which lets go of the
 * previous model before taking the new one, so a row can be reused for another player. The token
 * covers a list row's avatar, the bag the pinned row's updates. A tap opens the player's profile
 * and passes along the way back.
 */
#include "dashboard/rankings/ranking_list_item.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/profile_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Dashboard {
namespace {

constexpr int MEDALS = 3;

}  // namespace

void RankingListItem::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &RankingListItem::openPlayerDetails});
}

void RankingListItem::refresh(const RankingModelPtr& ranking)
{
    // Has to come first: it decides by the old model and the old isCurrentPlayer whether to clear
    // the avatar. It also cancels the token source, hence the new one.
    Dispose();
    CTS = Engine::CancellationSource(this);
    model = ranking;
    const auto* const players = service<Game::IPlayerService>();
    isCurrentPlayer = model && model->Player.ID.value() == players->CurrentPlayerID();
}

void RankingListItem::OnPlayerItemSpawn(const RankingModelPtr& ranking, const Core::AssetType& tile, bool isHighlighted)
{
    background->LoadSprite(tile);
    // Runs ahead of the null check, so a row given no model still drops its previous player.
    refresh(ranking);
    Highlight(isHighlighted);
    if (!model) {
        Engine::Log::error("No data model for player inside ranking!");
        return;
    }
    const auto score = model->Score.value();
    nameText->SetOutsideText(model->Player.Name.value());
    scoreText->setText(score ? UI::Amounts::shortCash(*score) : QString());
    showRank(model->Rank.value());
    avatar->LoadAvatar(model->Player.AvatarUrl.value(), CTS.token(), model->Player.Level.value());
}

void RankingListItem::PlayerDataSubscribe(const RankingModelPtr& ranking, bool isHighlighted)
{
    refresh(ranking);
    Highlight(isHighlighted);
    subscriptions = std::make_unique<Engine::Bag>();
    *subscriptions += model->Player.Name.subscribe([this](const QString& name) { nameText->SetOutsideText(name); });
    *subscriptions += model->Rank.subscribe([this](int rank) { showRank(rank); });
    *subscriptions += model->Score.subscribe([this](const std::optional<Engine::BigInteger>& score) {
        scoreText->setText(score ? UI::Amounts::shortCash(*score) : QString());
    });
    // Picture and level are read once here, unlike the name, rank and score above.
    avatar->LoadAvatar(model->Player.AvatarUrl.value(), {}, model->Player.Level.value());
}

void RankingListItem::showRank(int rank)
{
    // Rank 3 gives "3." with a medal, rank 4 just "4."; zero and negative ranks get no medal
    // either.
    rankText->setText(QStringLiteral("%1.").arg(rank));
    medal->setActive(rank >= 1 && rank <= MEDALS);
}

void RankingListItem::Dispose()
{
    CTS.cancel();
    subscriptions.reset();
    // The current player's picture is left in place. The test needs both fields as they were, so
    // they are reset after it.
    if (model && !isCurrentPlayer)
        avatar->Clear();
    isCurrentPlayer = false;
    model.reset();
}

void RankingListItem::openPlayerDetails()
{
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    const auto here = navigator->CurrentScreenReference();
    // Nothing opens without a model, a player ID or a current screen to return to.
    if (!model || model->Player.ID.value().isEmpty() || !here.ID())
        return;
    navigator->OpenScreen(
        isCurrentPlayer ? Game::ScreenIdentifier::ProfileScreen : Game::ScreenIdentifier::OtherPlayerProfileScreen,
        std::make_shared<Game::ProfileScreenPayload>(model->Player.ID.value(), Game::ScreenIdentifier(*here.ID()),
                                                     here->ScreenPayload()));
}

}  // namespace Dashboard
