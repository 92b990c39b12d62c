#pragma once
#include <functional>

namespace Core {

// The part of a pause that is waited before something is tried again: by chance from half to whole, so that phones that
// have failed together do not ask together. Whole where time is driven by hand, unless a test sets another.
std::function<double()>& partOfPause();

}  // namespace Core
