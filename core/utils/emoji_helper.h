#pragma once
#include "engine/ui/text/emoji.h"
#include "engine/ui/text/label.h"

namespace Core {

// Emoji as sprite tags, as labels keep them.
struct EmojiHelper {
    static QString ParseEmojiSequence(const QString& text) { return Engine::Emoji::withTags(text); }
    static void CheckAndParseEmoji(Engine::Label* textField, const QString& text)
    {
        if (textField)
            textField->setText(ParseEmojiSequence(text));
    }
};

}  // namespace Core
