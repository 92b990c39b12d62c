#pragma once
#include <memory>

// What a screen, popup or flyout is opened with. Whoever opens it makes the payload; it lives as long as somebody
// needs it. The receiver finds its own kind by std::dynamic_pointer_cast.
namespace UI {

class IPayload {
public:
    virtual ~IPayload() = default;
};
using PayloadPtr = std::shared_ptr<IPayload>;

}  // namespace UI

class IScreenPayload : public UI::IPayload {};
using ScreenPayloadPtr = std::shared_ptr<IScreenPayload>;

namespace UI::Widget {
class IPopupPayload : public UI::IPayload {};
}

namespace UI::Flyout {
class IFlyoutPayload : public UI::IPayload {};
}
