/*
 * Opens the auction list when the screen is entered, closes it when the screen is left, and leads
 * back to where the player came from. OnEnter() keeps the payload that goBack() reads later.
 */
#include "market/auctions/marketplace_screen_canvas.h"

#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Market {

int MarketplaceScreenCanvas::Identifier() const { return Game::ScreenIdentifier::MarketplaceScreen; }

void MarketplaceScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeButton->onClick.add({this, &MarketplaceScreenCanvas::goBack});
}

void MarketplaceScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& screenPayload)
{
    ScreenCanvas::OnEnter(screenPayload);
    payload = Game::payloadAs<Payload>(screenPayload);
    if (!payload)
        Engine::Log::error("Payload is null!");
    // The list opens without a payload too: only the way back depends on it.
    auctionList->Open();
}

void MarketplaceScreenCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    auctionList->Close();
}

void MarketplaceScreenCanvas::goBack()
{
    // With no usable payload the way back leads to the map.
    const Payload back = payload ? *payload : Payload(Game::ScreenIdentifier::MapScreen, nullptr);
    UI::ScreensController::Instance()->OpenScreen(back.PreviousScreenIdentifier, back.PreviousScreenPayload, false);
}

}  // namespace Market
