#pragma once
#include "engine/device/outside.h"

struct ClipboardExtension {
    static void CopyToClipboard(const QString& text) { Engine::Outside::instance().copy(text); }
};
