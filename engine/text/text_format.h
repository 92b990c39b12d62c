#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/culture.h"
#include "engine/text/date_time.h"
#include "engine/text/enum_names.h"

#include <exception>
#include <variant>

namespace Engine {

// One value for a place of a text. Enumerations show their names.
class TextArgument {
public:
    TextArgument(const QString& text) : m_value(text) {}
    TextArgument(const char* text) : m_value(QString::fromUtf8(text)) {}
    TextArgument(const std::exception& error) : m_value(QString::fromUtf8(error.what())) {}
    TextArgument(bool value) : m_value(value) {}
    TextArgument(std::integral auto value) : m_value(qint64(value)) {}
    TextArgument(float value) : m_value(value) {}
    TextArgument(double value) : m_value(value) {}
    TextArgument(const BigInteger& value) : m_value(value) {}
    TextArgument(const DateTime& value) : m_value(value) {}
    TextArgument(TimeSpan value) : m_value(value) {}
    template <class E>
        requires std::is_enum_v<E>
    TextArgument(E value) : m_value(Named{qint64(value), enumName(value)})
    {
    }

    // Formats: none or "G"; "d2" at least two digits; "n0" groups and places; "000" digits. None for any other.
    std::optional<QString> toString(QStringView format = {}, const Culture& culture = Culture::current()) const;

private:
    struct Named {
        qint64 value;
        QString name;
    };
    std::variant<QString, bool, qint64, float, double, BigInteger, DateTime, TimeSpan, Named> m_value;
};

struct FilledText {
    QString text;  // the unfilled one when there is a fault
    QString fault;
};

// Puts the arguments into the places {0}, {1:d2} and so on; "{{" and "}}" stand for braces. Text that comes from
// outside may be a format: nothing but these places is ever interpreted.
FilledText fillText(const QString& format, const QList<TextArgument>& arguments);

// The same, with a fault logged.
QString filled(const QString& format, const QList<TextArgument>& arguments);
template <class... Arguments>
QString filled(const QString& format, const Arguments&... arguments)
{
    return filled(format, QList<TextArgument>{TextArgument(arguments)...});
}

}  // namespace Engine
