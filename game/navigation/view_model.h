#pragma once

namespace UI {

// Base of what widgets show: reactive values, without a look.
class ViewModel {
public:
    virtual ~ViewModel() = default;
};

}  // namespace UI
