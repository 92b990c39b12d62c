#pragma once
#include "core/utils/string_format.h"
#include "ui/locale/localization_manager.h"
#include "ui/locale/text_translatable.h"
#include "ui/text/string_utils.h"

// How the sections of a venue's card write their amounts.
namespace UI::New {

namespace Signs = UI::Utils::StringUtils;

// Fills the places of a translation, anew in every language.
template <class... Arguments>
UI::LocaleSystem::TextTranslatable::Transformation filledWith(Arguments... arguments)
{
    return [=](const QString& text) { return Auxiliary::Translations::StringFormat(text, arguments...); };
}

// "1,234,567"
template <class Number>
QString grouped(const Number& number)
{
    return UI::LocaleSystem::LocalizationManager::NumberToCultureInfo(number);
}

// As the device's culture writes it, which is how the short notation reads it.
inline QString numberText(const Engine::TextArgument& number) { return number.toString().value_or(QString()); }

// The sign of cash and "1.23M".
inline QString shortCash(const Engine::TextArgument& amount)
{
    return Signs::PriceShortNotation(numberText(amount), Signs::IconCash);
}

// Of a category's name id: "category.cafe" is translated by "category_cafe".
inline QString translationKeyOf(QString nameId) { return nameId.replace(u'.', u'_'); }

}  // namespace UI::New
