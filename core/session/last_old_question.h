#pragma once
#include <QtGlobal>

namespace Core::BackendCalls {

// The number of the last question that is at least half a minute old. A glance at another program makes no younger
// answer doubtful.
quint64 lastOldQuestion();

}  // namespace Core::BackendCalls
