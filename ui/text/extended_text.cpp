/*
 * Text elements that report each setText() through an event, raised after the base has taken the
 * text. SetOutsideText() strips the meaning from tags first and then takes the same path, so
 * listeners hear of it too.
 */
#include "ui/text/extended_text.h"

namespace UI {

void ExtendedText::setText(const QString& text)
{
    TextStyleLayout::setText(text);
    OnTextUpdated.raise(text);
}

void ExtendedText::SetOutsideText(const QString& text) { setText(Engine::Markup::plain(text)); }

EmojiExtendedText::EmojiExtendedText(QQuickItem* parent) : TextStyleLayout(parent) { setEmojiTags(true); }

Engine::Event<const QString&>& EmojiExtendedText::OnTextUpdate()
{
    // One event shared by all instances, made at the first call.
    static Engine::Event<const QString&> event;
    return event;
}

void EmojiExtendedText::setText(const QString& text)
{
    TextStyleLayout::setText(text);
    // Sends the text as read back from the base, not the argument.
    OnTextUpdate().raise(this->text());
}

void EmojiExtendedText::SetOutsideText(const QString& text) { setText(Engine::Markup::plain(text)); }

}  // namespace UI
