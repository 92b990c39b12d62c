/*
 * Declares the screen that holds the auction list and remembers, from entering until going back,
 * which screen the player came from.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/market/marketplace_screen_payload.h"
#include "market/auctions/auction_list.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Market {

// All running auctions on a screen of their own.
class MarketplaceScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Market::AuctionList, auctionList)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Payload = Game::MarketplaceScreenPayload;

    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& screenPayload) override;
    void OnExit() override;

protected:
    void onCreated() override;

private:
    void goBack() override;

    // Replaced on each entry. Null when OnEnter() got no usable payload, which goBack() allows
    // for.
    std::shared_ptr<Payload> payload;
};

}  // namespace Market
