#pragma once
#include "game/property/property_payload.h"
#include "server/response/service_response.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/flyout/flyout.h"

namespace UI {
class TopMask;
}
namespace UI::Flyout::OCS {
class ScrolledGradient;
}
namespace UI::New {
class TopBeam;
}

namespace UI::New::Property {

class CardBody;

// Base of every card about a venue: shows its name and colour at once. The layout holds a CardFrame.
class BaseFlyout : public UI::Flyout::Flyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the venue cards")

public:
    using BasePayload = Property::BasePayload;

    using Flyout::Flyout;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void onCreated() override;

    void PresetUI(const BasePayload& payload);
    // A loader stands in the place of the sections until ShowSections().
    void ShowLoading();
    void ShowSections(bool areLate = false, const UI::LoadFailure::Load& missing = {});
    void closeCard() { Close(); }

    UI::Flyout::OCS::ScrolledGradient* scrolledGradient = nullptr;

private:
    UI::TopMask* topMask = nullptr;
    TopBeam* topBeam = nullptr;
    CardBody* cardBody = nullptr;
};

}  // namespace UI::New::Property
