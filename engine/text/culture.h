#pragma once
#include <QString>

#include <memory>
#include <optional>

namespace Engine {

class BigInteger;
class DateTime;

// How a language and region write numbers, dates and texts; all digits are Latin ones. A small value; the default one
// is the invariant culture, which never depends on the device.
class Culture {
public:
    Culture();
    // By its name, such as "pt-BR" or "de", in any letter case. None for names that no culture has.
    static std::optional<Culture> find(const QString& name);

    // The device's culture, once start-up has set it; until then the invariant one. Any thread may ask.
    static Culture current();
    static void setCurrent(const Culture& culture);

    QString name() const;      // empty for the invariant culture
    QString language() const;  // "pt"
    QString region() const;    // "BR", or empty for a language alone

    // Digits in groups and a fixed number of decimal places, halves away from zero: 1234.5 gives "1,235", with 2 places
    // "1,234.50".
    QString grouped(qint64 value, int places = 0) const;
    QString grouped(int value, int places = 0) const { return grouped(qint64(value), places); }
    QString grouped(double value, int places = 0) const;
    QString grouped(float value, int places = 0) const;
    QString grouped(const BigInteger& value, int places = 0) const;
    // As in the invariant form (see number_text.h), with the culture's decimal sign.
    QString plain(double value) const;
    QString plain(float value) const;

    // Blanks around, a sign, groups, decimal places and an exponent are understood.
    std::optional<double> toDouble(QStringView text) const;
    // Blanks around, a sign and digits.
    static std::optional<qint64> toInt64(QStringView text);

    // Short date and full time, such as "05/01/2024 10:00:00"; the time alone.
    QString dateAndTime(const DateTime& time) const;
    QString timeOfDay(const DateTime& time) const;

    QString toUpper(const QString& text) const;
    QString toLower(const QString& text) const;
    // Below 0 when a comes first. A missing text comes before all others. Compare ids with QString's own operators.
    int compare(const QString& a, const QString& b) const;

    // Regions of the world by their two capital letters, and their names in this culture's language.
    static QStringList countryCodes();
    QString countryName(const QString& code) const;

    friend bool operator==(const Culture& a, const Culture& b) { return a.m_data == b.m_data; }

private:
    struct Data;
    explicit Culture(std::shared_ptr<const Data> data) : m_data(std::move(data)) {}
    QString withGroups(QByteArray digits, int places) const;

    std::shared_ptr<const Data> m_data;
};

}  // namespace Engine
