#pragma once
#include "ui/text/extended_text.h"
#include "ui/text/string_utils.h"

#include <functional>

namespace UI {

// A text bound to the key of a translation. It is translated whenever it is enabled and whenever the texts change, so
// an open screen follows the language at once. A literal text ends the binding.
class TextTranslatable {
public:
    using Transformation = std::function<QString(const QString&)>;

    virtual ~TextTranslatable() = default;

    // A transformation puts numbers or names into the translated text. It stays for later keys.
    void SetKey(const QString& key);
    void SetKey(const QString& key, Transformation transform);
    QString Key() const { return stringKey; }
    void UpdateText();

    virtual QString text() const = 0;
    virtual void setText(const QString& text) = 0;
    virtual void SetColor(const QColor& color) = 0;

protected:
    virtual void updateLocalization(const QString& textValue, StringUtils::TextSizeChange sizeChange) = 0;
    virtual QString nameInLog() const = 0;
    // By its object's hooks.
    void followTranslations(bool follow);

    QString stringKey;
    StringUtils::TextSizeChange textSizeChange = StringUtils::TextSizeChange::Default;
    Transformation transformation;
};

}  // namespace UI
