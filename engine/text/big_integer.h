#pragma once
#include <QString>

#ifndef Q_MOC_RUN
#include <compare>
#include <concepts>
#endif
#include <memory>
#include <optional>

namespace Engine {

// A whole number of any size, with value semantics. What fits 64 bits is kept and computed there.
class BigInteger {
public:
    static constexpr bool isValue = true;

    // Longer texts are refused, so that a hostile body cannot keep the program busy.
    static constexpr qsizetype MaximumDigits = 10'000;

    constexpr BigInteger() = default;
    template <std::integral T>
        requires(sizeof(T) < sizeof(qint64) || std::is_signed_v<T>)
    constexpr BigInteger(T value) : m_small(value)
    {
    }

    // White space around, one sign and digits; anything else gives none.
    static std::optional<BigInteger> parse(QStringView text);
    static std::optional<BigInteger> parse(std::string_view latin1);
    // Cuts towards zero; not-a-number and infinities give 0.
    static BigInteger fromDouble(double value);
    static BigInteger powerOfTen(int exponent);

    QString toString() const;
    std::string toStdString() const;
    double toDouble() const;
    // The nearest 64-bit value.
    qint64 toInt64() const;
    bool fitsInt64() const { return !m_big; }
    int sign() const;
    BigInteger abs() const { return sign() < 0 ? -*this : *this; }

    BigInteger operator-() const;
    friend BigInteger operator+(const BigInteger& a, const BigInteger& b);
    friend BigInteger operator-(const BigInteger& a, const BigInteger& b);
    friend BigInteger operator*(const BigInteger& a, const BigInteger& b);
    // Both cut towards zero; a division by 0 is logged and gives 0.
    friend BigInteger operator/(const BigInteger& a, const BigInteger& b);
    friend BigInteger operator%(const BigInteger& a, const BigInteger& b);
    BigInteger& operator+=(const BigInteger& other) { return *this = *this + other; }
    BigInteger& operator-=(const BigInteger& other) { return *this = *this - other; }
    BigInteger& operator*=(const BigInteger& other) { return *this = *this * other; }
    BigInteger& operator/=(const BigInteger& other) { return *this = *this / other; }

    friend bool operator==(const BigInteger& a, const BigInteger& b) { return (a <=> b) == 0; }
    friend std::strong_ordering operator<=>(const BigInteger& a, const BigInteger& b)
    {
        return a.m_big || b.m_big ? compareBig(a, b) : a.m_small <=> b.m_small;
    }

private:
    struct Big;
    static std::strong_ordering compareBig(const BigInteger& a, const BigInteger& b);
    static BigInteger fromBig(Big&& value);
    static Big widen(const BigInteger& value);

    qint64 m_small = 0;
    std::shared_ptr<const Big> m_big;  // set only for values beyond 64 bits
};

}  // namespace Engine
