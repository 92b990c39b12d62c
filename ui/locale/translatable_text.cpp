/*
 * Joins the key binding of TextTranslatable to the interface text and the world text: enabling
 * starts following the translations, disabling stops it, and a literal text drops the key.
 */
#include "ui/locale/translatable_text.h"

namespace UI {

using StringUtils::convertToTextSize;
using StringUtils::TextSizeChange;

void TranslatableText::setText(const QString& text)
{
    // With the key empty, a later UpdateText only warns and returns, so it can't overwrite the
    // literal text.
    stringKey.clear();
    ExtendedText::setText(text);
}

void TranslatableText::updateLocalization(const QString& textValue, TextSizeChange sizeChange)
{
    // Calls the base setter, since this class's own setText would clear the key and end the
    // binding after the first translation.
    ExtendedText::setText(convertToTextSize(textValue, sizeChange));
}

void TranslatableText::onEnabled()
{
    ExtendedText::onEnabled();
    followTranslations(true);
}

void TranslatableText::onDisabled()
{
    ExtendedText::onDisabled();
    followTranslations(false);
}

void TranslatableWorldText::setText(const QString& text)
{
    stringKey.clear();
    ExtendedWorldText::setText(text);
}

void TranslatableWorldText::updateLocalization(const QString& textValue, TextSizeChange sizeChange)
{
    ExtendedWorldText::setText(convertToTextSize(textValue, sizeChange));
}

void TranslatableWorldText::onEnabled()
{
    ExtendedWorldText::onEnabled();
    followTranslations(true);
}

void TranslatableWorldText::onDisabled()
{
    ExtendedWorldText::onDisabled();
    followTranslations(false);
}

}  // namespace UI
