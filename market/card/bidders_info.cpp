#include "market/card/bidders_info.h"

#include "game/account/profile_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "market/shared/trader.h"
#include "ui/navigation/screen/screen_canvas.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

using Game::Bid;

namespace Market {

void Bidder::onCreated()
{
    Button::onCreated();
    onClick.add({this, &Bidder::OpenProfile});
}

void Bidder::Set(const Payload& newPayload, const Engine::CancellationToken& ct)
{
    // The list is filled every few seconds, and a picture that loads anew blinks.
    if (!payload || payload->PlayerID != newPayload.PlayerID)
        bidderAvatar->LoadAvatar(newPayload.PlayerAvatarUrl, ct, newPayload.PlayerLevel);
    payload = newPayload;
    background->setActive(payload->PlayerID == service<Game::IPlayerService>()->CurrentPlayerID());
    biderNameText->SetOutsideText(payload->PlayerName);
    amountText->setText(u'~' + UI::Amounts::shortCash(payload->BidAmount));
}

void Bidder::OpenProfile()
{
    if (!payload)
        return;
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    const bool isOwn = payload->PlayerID == service<Game::IPlayerService>()->CurrentPlayerID();
    const auto back =
        std::make_shared<Game::ProfileScreenPayload>(payload->PlayerID, Game::ScreenIdentifier::MarketplaceScreen,
                                                     navigator->CurrentScreenReference()->ScreenPayload());
    navigator->OpenScreen(
        isOwn ? Game::ScreenIdentifier::ProfileScreen : Game::ScreenIdentifier::OtherPlayerProfileScreen, back, false);
}

QList<Bid> BiddersInfo::TopBids(QList<Bid> bids)
{
    std::stable_sort(bids.begin(), bids.end(), [](const Bid& a, const Bid& b) { return a.Amount > b.Amount; });
    return bids.mid(0, MOST_ROWS);
}

void BiddersInfo::Initialize(const QList<Bid>& bids, const Profiles& players, const Engine::CancellationToken& ct)
{
    setActive(true);
    noBids->setActive(bids.isEmpty());
    std::size_t used = 0;
    for (const Bid& bid : TopBids(bids)) {
        const auto player = players.find(bid.Bidder);
        if (player == players.end())
            continue;
        if (used == rows.size())
            rows.push_back(Engine::Scene::instance().copy<Bidder>(bidderElement, biddersParent));
        rows[used]->setActive(true);
        rows[used++]->Set({player->PlayerID, player->PrimaryAvatarUrl(), player->Level, player->Name, bid.Amount}, ct);
    }
    for (; used < rows.size(); ++used)
        rows[used]->setActive(false);
}

}  // namespace Market
