#pragma once
#include "map/popup/marker_content.h"
#include "ui/navigation/popup/popup.h"

namespace Map {

// Says what a tapped marker stands for. The map behind it can still be dragged; a tap beside it closes it.
class MarkerPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, background)
    LAYOUT_PART(Map::NearMarkerContent, nearData)
    LAYOUT_PART(Map::PremiumMarkerContent, premiumMarkerData)

public:
    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void onLateFrame(float frameTime) override;

private:
    void init(const Game::PayloadPtr& payload);
    // A finger that landed beside the popup.
    struct Press {
        QPointF at;
        bool isOnMap = false;
    };

    std::optional<Press> press;
    bool wasCovered = false;  // in the last frame, or not there yet
};

}  // namespace Map
