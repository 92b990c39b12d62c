#pragma once
#include "core/session/mirror.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "game/account/player_profile.h"
#include "game/market/auction.h"
#include "ui/avatars/player_avatar.h"
#include "ui/text/extended_text.h"

namespace Market {

// A bid and who made it. A tap opens the bidder's profile. Its layout is BidderRow.
class Bidder : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, background)  // behind the player's own bid
    LAYOUT_PART(UI::PlayerAvatar, bidderAvatar)
    LAYOUT_PART(UI::EmojiExtendedText, biderNameText)  // sic
    LAYOUT_PART(UI::ExtendedText, amountText)

public:
    using Button::Button;

    void Set(const Game::Bid& bid, const Engine::Stream<Game::Profile::PlayerProfile>& profile);
    void OpenProfile();

protected:
    void onCreated() override;

private:
    QString playerID;
    Engine::Slot news;  // of the profile
};

// The five highest bids of an auction, the highest first. Its layout is BiddersSection.
class BiddersInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, biddersParent)
    LAYOUT_PART(Engine::Behaviour, noBids)
    LAYOUT_TEMPLATE(bidderElement)

public:
    static constexpr qsizetype MOST_ROWS = 5;

    using Behaviour::Behaviour;

    void Initialize(const QList<Game::Bid>& bids);

private:
    // Equal amounts keep their order.
    static QList<Game::Bid> topBids(QList<Game::Bid> bids);
    Engine::Stream<Game::Profile::PlayerProfile> profileOf(const QString& player);

    std::map<QString, Core::BackendCalls::Mirror<Game::Profile::PlayerProfile>> profiles;  // each asked for once
    std::vector<Bidder*> rows;
};

}  // namespace Market
