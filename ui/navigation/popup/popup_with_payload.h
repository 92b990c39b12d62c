#pragma once
#include "ui/navigation/popup/popup.h"

namespace UI::Widget {

// Stands beside Popup in the bases of a popup that takes one kind of payload, and hands it over typed:
//     class ChancesPopup : public UI::Widget::Popup, public UI::Widget::PopupWithPayload<ChancesPayload>
// With any other payload the popup opens with none, and an error line says so.
template <class T>
class PopupWithPayload : public PayloadReceiver {
public:
    std::shared_ptr<T> PopUpPayload;

    void takePayload(const PayloadPtr& payload) final
    {
        PopUpPayload = payloadAs<T>(payload);
        if (!PopUpPayload)
            qCritical("Failed to set the popup payload due to unexpected payload type");
    }
};

}  // namespace UI::Widget
