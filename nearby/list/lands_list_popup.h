/*
 * Declares the popup that lists what can be bought nearby, along with the state it keeps between
 * stream values. Player and agent have separate lists and flags, so either side can be drawn from
 * what is stored.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/layout/layout_element.h"
#include "game/nearby/lands_list_payload.h"
#include "game/nearby/venue_reactive_model.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/navigation/popup/popup.h"

namespace Nearby {

// The lands, cities and countries that can be bought from where the focus is.
class LandsListPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, emptyListInfo)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::LayoutElement, listSize)
    LAYOUT_TEMPLATE(venueItemPrefab)

public:
    using Payload = Game::LandsListPayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    void draw();
    void showState();

    // Kept as a member because the retry reaches the controller through it after OnInstantiated
    // has returned.
    std::shared_ptr<Payload> lands;
    Game::NearVenuesViewModel venuesViewModel;
    // False while the two sides are being subscribed, so that their first values fill the view
    // model without drawing.
    bool isFollowing = false;
    // The last flags of one side, stored so that draw can refresh the notices without a new stream
    // value.
    struct State {
        bool isLoading = false;
        bool hasFailed = false;
    };
    State agentState;
    State playerState;
};

}  // namespace Nearby
