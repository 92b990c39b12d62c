#pragma once
#include "engine/text/text_format.h"

namespace Auxiliary {

// Fills translations: {1} is the first argument, {0} stays empty. "§" becomes the sign of shares and "¤" that of coins.
struct Translations {
    static QString StringFormat(const QString& format, const QList<Engine::TextArgument>& arguments);
    template <class... Arguments>
    static QString StringFormat(const QString& format, const Arguments&... arguments)
    {
        return StringFormat(format, QList<Engine::TextArgument>{Engine::TextArgument(arguments)...});
    }
};

}  // namespace Auxiliary
