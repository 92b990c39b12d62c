#include "ui/locale/translatable_text.h"

namespace UI {

using StringUtils::convertToTextSize;
using StringUtils::TextSizeChange;

void TranslatableText::setText(const QString& text)
{
    stringKey.clear();
    ExtendedText::setText(text);
}

void TranslatableText::PauseText()
{
    // Paused already: it has nothing more to remember.
    if (text().isEmpty() && stringKey.isEmpty())
        return;
    m_pausedKey = stringKey;
    m_pausedText = text();
    setText(QString());
}

void TranslatableText::ResumeText(const QString& text)
{
    if (text == m_pausedText && !m_pausedKey.isEmpty())
        SetKey(m_pausedKey);
    else
        setText(text);
}

void TranslatableText::updateLocalization(const QString& textValue, TextSizeChange sizeChange)
{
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
