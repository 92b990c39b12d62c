#pragma once
#include "engine/text/text_format.h"

namespace Core {

// Fills translations: {1} is the first argument, {0} stays empty. "§" becomes the sign of shares and "¤" that of coins.
struct Translations {
    // A value that runs from right to left would turn the words around it, unless it is set apart from them.
    static QString Apart(const QString& value, const QString& words);
    static QString StringFormat(const QString& format, const QList<Engine::TextArgument>& arguments);
    template <class... Arguments>
    static QString StringFormat(const QString& format, const Arguments&... arguments)
    {
        return StringFormat(format, QList<Engine::TextArgument>{Engine::TextArgument(arguments)...});
    }
};

}  // namespace Core
