#pragma once
#include "engine/text/logging.h"
#include "ui/navigation/popup/popup.h"

namespace UI {

// Stands beside Popup in the bases of a popup that takes one kind of payload, and hands it over typed:
//     class ChancesPopup : public UI::Popup, public UI::PopupWithPayload<ChancesPayload>
// With any other payload the popup opens with none, and an error line says so.
template <class T>
class PopupWithPayload : public PayloadReceiver {
public:
    std::shared_ptr<T> PopUpPayload;

    void TakePayload(const Game::PayloadPtr& payload) final
    {
        PopUpPayload = Game::payloadAs<T>(payload);
        if (!PopUpPayload)
            Engine::Log::error("Failed to set the popup payload due to unexpected payload type");
    }
};

}  // namespace UI
