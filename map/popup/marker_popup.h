#pragma once
#include "map/popup/marker_content.h"
#include "ui/navigation/popup/popup.h"

namespace Map::Markers {

// Says what a tapped marker stands for. The map behind it can still be dragged; a tap beside it closes it.
class MarkerPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, background)
    LAYOUT_PART(Map::Markers::NearMarkerContent, nearData)
    LAYOUT_PART(Map::Markers::PremiumMarkerContent, premiumMarkerData)

public:
    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;
    void OnReopened(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void onLateFrame(float frameTime) override;

private:
    void Init(const UI::PayloadPtr& payload);
    // A finger that landed beside the popup.
    struct Press {
        QPointF at;
        bool isOnMap = false;
    };

    std::optional<Press> press;
    bool wasCovered = false;  // in the last frame, or not there yet
};

}  // namespace Map::Markers
