/*
 * Copies text to the clipboard by handing it to Engine::Outside.
 */
#pragma once
#include "engine/device/outside.h"

namespace Platform {

struct ClipboardExtension {
    static void CopyToClipboard(const QString& text) { Engine::Outside::instance().copy(text); }
};

}  // namespace Platform
