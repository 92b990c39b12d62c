/*
 * Fills the rows with an auction's highest bids and opens a bidder's profile on a tap.
 * Initialize() may run every few seconds, so rows and profiles are kept: it sorts and cuts the
 * bids, reuses or copies rows, and hands each its bid with the stream from profileOf(). A row
 * renews name and avatar only when its bidder changes.
 */
#include "market/card/bidders_info.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "game/account/player_service.h"
#include "game/account/profile_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screen/screen_canvas.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

using Game::Bid;
using Game::Profile::PlayerProfile;

namespace Market {

void Bidder::onCreated()
{
    Button::onCreated();
    onClick.add({this, &Bidder::OpenProfile});
}

void Bidder::Set(const Bid& bid, const Engine::Stream<PlayerProfile>& profile)
{
    amountText->setText(u'~' + UI::Amounts::shortCash(bid.Amount));
    // The list is filled every few seconds, and a picture that loads anew blinks.
    if (std::exchange(playerID, bid.Bidder) == bid.Bidder)
        return;
    background->setActive(playerID == service<Game::IPlayerService>()->CurrentPlayerID());
    // While nothing is known a default profile is shown, so a reused row does not keep the name
    // and picture of its former bidder.
    news = Engine::orNothing(profile, 0).subscribe([this](const std::optional<PlayerProfile>& known) {
        const PlayerProfile player = known.value_or(PlayerProfile());
        biderNameText->SetOutsideText(player.Name);
        bidderAvatar->LoadAvatar(player.PrimaryAvatarUrl(), {}, player.Level);
    });
}

void Bidder::OpenProfile()
{
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    const bool isOwn = playerID == service<Game::IPlayerService>()->CurrentPlayerID();
    const auto back = std::make_shared<Game::ProfileScreenPayload>(
        playerID, Game::ScreenIdentifier::MarketplaceScreen, navigator->CurrentScreenReference()->ScreenPayload());
    navigator->OpenScreen(
        isOwn ? Game::ScreenIdentifier::ProfileScreen : Game::ScreenIdentifier::OtherPlayerProfileScreen, back, false);
}

QList<Bid> BiddersInfo::topBids(QList<Bid> bids)
{
    // The list was passed by value, so sorting leaves the caller's order alone. Amounts of 300,
    // 500, 200, 100, 50 and 400 become 500, 400, 300, 200 and 100.
    std::stable_sort(bids.begin(), bids.end(), [](const Bid& a, const Bid& b) { return a.Amount > b.Amount; });
    return bids.mid(0, MOST_ROWS);
}

void BiddersInfo::Initialize(const QList<Bid>& bids)
{
    setActive(true);
    noBids->setActive(bids.isEmpty());
    std::size_t used = 0;
    for (const Bid& bid : topBids(bids)) {
        if (used == rows.size())
            rows.push_back(Engine::Scene::instance().copy<Bidder>(bidderElement, biddersParent));
        rows[used]->setActive(true);
        rows[used++]->Set(bid, profileOf(bid.Bidder));
    }
    // When three bids follow five, the last two rows are hidden and wait to be used again.
    for (; used < rows.size(); ++used)
        rows[used]->setActive(false);
}

Engine::Stream<PlayerProfile> BiddersInfo::profileOf(const QString& player)
{
    // The loader looks up its mirror by key when it runs, so the entry must stay in the map. The
    // key is copied because the reference may be gone by then.
    const auto ask = [this, player] {
        return profiles.at(player).Keep(service<Game::IPlayerService>()->GetPlayerProfileByIDWithoutAvatar(player, {}));
    };
    return profiles.try_emplace(player, ask).first->second;
}

}  // namespace Market
