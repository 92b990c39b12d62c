#pragma once
#include "engine/object/layout_part.h"
#include "game/market/marketplace_screen_payload.h"
#include "market/auctions/auction_list.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI::Screens::Marketplace {

// All running auctions on a screen of their own.
class MarketplaceScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Screens::Marketplace::AuctionList, auctionList)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Payload = MarketplaceScreenPayload;

    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const ScreenPayloadPtr& screenPayload) override;
    void OnExit() override;

protected:
    void onCreated() override;

private:
    void goBack() override;

    std::shared_ptr<Payload> payload;
};

}  // namespace UI::Screens::Marketplace
