#pragma once
#include "game/property/property_payload.h"
#include "server/response/service_response.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/flyout/flyout.h"

namespace UI {
class TopMask;
}
namespace Property {
class ScrolledGradient;
}
namespace Property {
class TopBeam;
}

namespace Property {

class CardBody;

// Base of every card about a venue: shows its name and colour at once. The layout holds a CardFrame.
class BaseFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the venue cards")

public:
    using BasePayload = Game::BasePayload;

    using Flyout::Flyout;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;

protected:
    void onCreated() override;

    void presetUI(const BasePayload& payload);
    // A loader stands in the place of the sections until ShowSections().
    void showLoading();
    void showSections(bool areLate = false, const UI::LoadFailure::Load& missing = {});
    void closeCard() { Close(); }

    ScrolledGradient* scrolledGradient = nullptr;

private:
    UI::TopMask* topMask = nullptr;
    TopBeam* topBeam = nullptr;
    CardBody* cardBody = nullptr;
};

}  // namespace Property
