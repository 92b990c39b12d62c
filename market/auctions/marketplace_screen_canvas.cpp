#include "market/auctions/marketplace_screen_canvas.h"

#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Marketplace {

int MarketplaceScreenCanvas::Identifier() const { return UI::ScreenIdentifier::MarketplaceScreen; }

void MarketplaceScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeButton->onClick.add({this, &MarketplaceScreenCanvas::goBack});
}

void MarketplaceScreenCanvas::OnEnter(const ScreenPayloadPtr& screenPayload)
{
    ScreenCanvas::OnEnter(screenPayload);
    payload = payloadAs<Payload>(screenPayload);
    if (!payload)
        qCritical("Payload is null!");
    auctionList->Open();
}

void MarketplaceScreenCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    auctionList->Close();
}

void MarketplaceScreenCanvas::goBack()
{
    const Payload back = payload ? *payload : Payload(ScreenIdentifier::MapScreen, nullptr);
    ScreensController::Instance()->OpenScreen(back.PreviousScreenIdentifier, back.PreviousScreenPayload, false);
}

}  // namespace UI::Screens::Marketplace
