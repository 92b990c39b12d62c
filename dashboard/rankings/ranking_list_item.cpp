#include "dashboard/rankings/ranking_list_item.h"

#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/account/profile_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Ranking {
namespace {

constexpr int MEDALS = 3;

}  // namespace

void RankingListItem::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &RankingListItem::OpenPlayerDetails});
}

void RankingListItem::Refresh(const RankingModelPtr& ranking)
{
    Dispose();
    CTS = Engine::CancellationSource(this);
    model = ranking;
    const auto* const players = service<Services::IPlayerService>();
    isCurrentPlayer = model && model->Player.ID.value() == players->CurrentPlayerID();
}

void RankingListItem::OnPlayerItemSpawn(const RankingModelPtr& ranking,
                                        const BundlesLoader::Bundles::Core::AssetType& tile, bool isHighlighted)
{
    background->LoadSprite(tile);
    Refresh(ranking);
    Highlight(isHighlighted);
    if (!model) {
        qCritical("No data model for player inside ranking!");
        return;
    }
    const auto score = model->Score.value();
    nameText->setOutsideText(model->Player.Name.value());
    scoreText->setText(score ? Amounts::shortCash(*score) : QString());
    showRank(model->Rank.value());
    avatar->LoadAvatar(model->Player.AvatarUrl.value(), CTS.token(), model->Player.Level.value());
}

void RankingListItem::PlayerDataSubscribe(const RankingModelPtr& ranking, bool isHighlighted)
{
    Refresh(ranking);
    Highlight(isHighlighted);
    subscriptions = std::make_unique<Engine::Bag>();
    *subscriptions += model->Player.Name.subscribe([this](const QString& name) { nameText->setOutsideText(name); });
    *subscriptions += model->Rank.subscribe([this](int rank) { showRank(rank); });
    *subscriptions += model->Score.subscribe([this](const std::optional<Engine::BigInteger>& score) {
        scoreText->setText(score ? Amounts::cash(*score) : QString());
    });
    avatar->LoadAvatar(model->Player.AvatarUrl.value(), {}, model->Player.Level.value());
}

void RankingListItem::showRank(int rank)
{
    rankText->setText(QStringLiteral("%1.").arg(rank));
    medal->setActive(rank >= 1 && rank <= MEDALS);
}

void RankingListItem::Dispose()
{
    CTS.cancel();
    subscriptions.reset();
    if (model && !isCurrentPlayer)
        avatar->Dispose();
    isCurrentPlayer = false;
    model.reset();
}

void RankingListItem::OpenPlayerDetails()
{
    ScreensController* const navigator = ScreensController::Instance();
    const auto here = navigator->CurrentScreenReference();
    if (!model || !here.ID())
        return;
    navigator->OpenScreen(isCurrentPlayer ? ScreenIdentifier::ProfileScreen
                                          : ScreenIdentifier::OtherPlayerProfileScreen,
                          std::make_shared<UI::Screens::Profile::ProfileScreenPayload>(
                              model->Player.ID.value(), ScreenIdentifier(*here.ID()), here->ScreenPayload()));
}

}  // namespace UI::Screens::Ranking
