#pragma once

namespace Game {

// Base of what widgets show: reactive values, without a look.
class ViewModel {
public:
    virtual ~ViewModel() = default;
};

}  // namespace Game
