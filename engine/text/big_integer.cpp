/*
 * Computes with whole numbers in a qint64 as long as operands and result fit, and with Boost's
 * cpp_int beyond that. Sums, differences and products try the 64-bit way first; on overflow, or
 * with a big operand, both sides are widened and the result passes through fromBig, which narrows
 * whatever fits again. So m_big is set only for numbers outside the 64-bit range, and the
 * conversions rely on that.
 */
#include "engine/text/big_integer.h"

#include <QtDebug>

#include <boost/multiprecision/cpp_int.hpp>

#include <charconv>
#include <cmath>

namespace Engine {

struct BigInteger::Big {
    boost::multiprecision::cpp_int value;
};

BigInteger::Big BigInteger::widen(const BigInteger& value) { return value.m_big ? *value.m_big : Big{value.m_small}; }

BigInteger BigInteger::fromBig(Big&& value)
{
    static const boost::multiprecision::cpp_int lowest = std::numeric_limits<qint64>::min();
    static const boost::multiprecision::cpp_int highest = std::numeric_limits<qint64>::max();
    BigInteger result;
    // Both limits still count as small: 9223372036854775807 stays a qint64, one more becomes a
    // Big.
    if (value.value >= lowest && value.value <= highest)
        result.m_small = value.value.convert_to<qint64>();
    else
        result.m_big = std::make_shared<const Big>(std::move(value));
    return result;
}

std::optional<BigInteger> BigInteger::parse(QStringView text)
{
    const QStringView trimmed = text.trimmed();
    std::string latin1;
    latin1.reserve(size_t(trimmed.size()));
    for (const QChar character : trimmed) {
        // The cast below would cut a wider character down to another one: U+0130 would pass for
        // the digit 0.
        if (character.unicode() > 127)
            return std::nullopt;
        latin1 += char(character.unicode());
    }
    return parse(std::string_view(latin1));
}

std::optional<BigInteger> BigInteger::parse(std::string_view text)
{
    constexpr std::string_view blanks = " \t\r\n\v\f";
    // A text of blanks alone finds npos; the minimum turns that into its length, and it ends up
    // empty.
    text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
    // On an empty text npos + 1 wraps round to 0, so nothing is taken.
    text = text.substr(0, text.find_last_not_of(blanks) + 1);
    const bool negative = text.starts_with('-');
    if (negative || text.starts_with('+'))
        text.remove_prefix(1);
    if (text.empty() || text.find_first_not_of("0123456789") != std::string_view::npos)
        return std::nullopt;
    // Boost would take a leading zero for an octal number.
    text.remove_prefix(std::min(text.find_first_not_of('0'), text.size() - 1));
    // One digit is always left, so "000" is "0" here. Eighteen digits fit a qint64 with either
    // sign; nineteen may not, so they take the long way and fromBig narrows them if it can.
    if (text.size() <= 18) {
        qint64 small = 0;
        std::from_chars(text.data(), text.data() + text.size(), small);
        return BigInteger(negative ? -small : small);
    }
    // Leading zeros are gone by now and do not count towards the limit.
    if (qsizetype(text.size()) > MaximumDigits)
        return std::nullopt;
    Big big{boost::multiprecision::cpp_int(std::string(text))};
    if (negative)
        big.value = -big.value;
    return fromBig(std::move(big));
}

BigInteger BigInteger::fromDouble(double value)
{
    if (!std::isfinite(value))
        return {};
    return fromBig(Big{boost::multiprecision::cpp_int(std::trunc(value))});
}

BigInteger BigInteger::powerOfTen(int exponent)
{
    // A negative power of ten is a fraction, which leaves 0 as a whole number.
    if (exponent < 0)
        return {};
    return fromBig(Big{boost::multiprecision::pow(boost::multiprecision::cpp_int(10), unsigned(exponent))});
}

std::string BigInteger::toStdString() const { return m_big ? m_big->value.str() : std::to_string(m_small); }

QString BigInteger::toString() const
{
    return m_big ? QString::fromStdString(m_big->value.str()) : QString::number(m_small);
}

double BigInteger::toDouble() const { return m_big ? m_big->value.convert_to<double>() : double(m_small); }

qint64 BigInteger::toInt64() const
{
    if (!m_big)
        return m_small;
    // A big value lies outside the 64-bit range, so its sign alone tells which limit is nearer.
    return sign() < 0 ? std::numeric_limits<qint64>::min() : std::numeric_limits<qint64>::max();
}

int BigInteger::sign() const { return m_big ? m_big->value.sign() : (m_small > 0) - (m_small < 0); }

// The lowest qint64 has no positive counterpart in 64 bits; the subtraction notices the overflow
// and gives a Big.
BigInteger BigInteger::operator-() const { return BigInteger() - *this; }

BigInteger operator+(const BigInteger& a, const BigInteger& b)
{
    qint64 small = 0;
    // The builtin returns true on overflow, and then small is not used.
    if (!a.m_big && !b.m_big && !__builtin_add_overflow(a.m_small, b.m_small, &small))
        return small;
    return BigInteger::fromBig({BigInteger::widen(a).value + BigInteger::widen(b).value});
}

BigInteger operator-(const BigInteger& a, const BigInteger& b)
{
    qint64 small = 0;
    if (!a.m_big && !b.m_big && !__builtin_sub_overflow(a.m_small, b.m_small, &small))
        return small;
    return BigInteger::fromBig({BigInteger::widen(a).value - BigInteger::widen(b).value});
}

BigInteger operator*(const BigInteger& a, const BigInteger& b)
{
    qint64 small = 0;
    if (!a.m_big && !b.m_big && !__builtin_mul_overflow(a.m_small, b.m_small, &small))
        return small;
    return BigInteger::fromBig({BigInteger::widen(a).value * BigInteger::widen(b).value});
}

BigInteger operator/(const BigInteger& a, const BigInteger& b)
{
    if (b.sign() == 0) {
        qCritical("Division of a big integer by zero");
        return {};
    }
    // The lowest qint64 divided by -1 does not fit 64 bits and would be undefined, so every
    // division by -1 goes through Boost.
    if (!a.m_big && !b.m_big && b.m_small != -1)
        return a.m_small / b.m_small;
    return BigInteger::fromBig({BigInteger::widen(a).value / BigInteger::widen(b).value});
}

// The remainder takes the sign of a, as the quotient is cut towards zero: -7 / 3 is -2, and -7 + 6
// leaves -1.
BigInteger operator%(const BigInteger& a, const BigInteger& b) { return a - a / b * b; }

std::strong_ordering BigInteger::compareBig(const BigInteger& a, const BigInteger& b)
{
    return widen(a).value.compare(widen(b).value) <=> 0;
}

}  // namespace Engine
