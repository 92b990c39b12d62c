#pragma once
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
    struct Payload {
        QString PlayerID;
        QString PlayerAvatarUrl;
        qint32 PlayerLevel = 0;
        QString PlayerName;
        qint64 BidAmount = 0;
    };

    using Button::Button;

    void Set(const Payload& newPayload, const Engine::CancellationToken& ct);
    void OpenProfile();

protected:
    void onCreated() override;

private:
    std::optional<Payload> payload;
};

// The five highest bids of an auction, the highest first. Its layout is BiddersSection.
class BiddersInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, biddersParent)
    LAYOUT_PART(Engine::Behaviour, noBids)
    LAYOUT_TEMPLATE(bidderElement)

public:
    using Profiles = QHash<QString, Game::Profile::PlayerProfile>;  // by the players' ids

    static constexpr qsizetype MOST_ROWS = 5;

    using Behaviour::Behaviour;

    // Equal amounts keep their order.
    static QList<Game::Bid> TopBids(QList<Game::Bid> bids);

    // A bid without a profile gets no row.
    void Initialize(const QList<Game::Bid>& bids, const Profiles& players, const Engine::CancellationToken& ct);

private:
    std::vector<Bidder*> rows;
};

}  // namespace Market
