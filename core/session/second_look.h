#pragma once

namespace Core::BackendCalls {

// Whether the backend is asked once more some seconds after a change, since it may book slowly. Tests that count its
// requests go without.
bool& looksTwice();

}  // namespace Core::BackendCalls
