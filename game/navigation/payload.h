#pragma once
#include <memory>

// What a screen, popup or flyout is opened with. Whoever opens it makes the payload; it lives as long as somebody
// needs it.
namespace Game {

class IPayload {
public:
    virtual ~IPayload() = default;
};
using PayloadPtr = std::shared_ptr<IPayload>;

// How the receiver takes it: nothing when it is of another kind.
template <class T, class Base>
std::shared_ptr<T> payloadAs(const std::shared_ptr<Base>& payload)
{
    return std::dynamic_pointer_cast<T>(payload);
}

}  // namespace Game
namespace Game {

class IScreenPayload : public IPayload {};
using ScreenPayloadPtr = std::shared_ptr<IScreenPayload>;

class IPopupPayload : public IPayload {};
}

namespace Game {
class IFlyoutPayload : public IPayload {};
}
