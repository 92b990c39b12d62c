/*
 * Writes and reads numbers, dates and texts by culture on top of ICU. A culture is a shared
 * pointer to constant data; find() builds that data once per locale name and keeps it in a table
 * for the whole process, so equal cultures share one pointer. Grouped numbers first become a bare
 * string of digits, into which withGroups() puts the separators, while dates go through a clone of
 * the stored ICU formatter. One mutex guards the table and the current culture; formatting takes
 * no lock, as it only reads the data.
 */
#include "engine/text/culture.h"

#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "engine/text/number_text.h"

#include <QHash>
#include <QMutex>
#include <QSet>
#include <QStringList>

#include <unicode/coll.h>
#include <unicode/decimfmt.h>
#include <unicode/gregocal.h>
#include <unicode/locid.h>
#include <unicode/smpdtfmt.h>
#include <unicode/uloc.h>
#include <unicode/unistr.h>

#include <charconv>
#include <cmath>

namespace Engine {
namespace {

// The length goes along because ICU's buffer need not end in a zero.
QString toQt(const icu::UnicodeString& text) { return QString::fromUtf16(text.getBuffer(), text.length()); }
icu::UnicodeString toIcu(const QString& text)
{
    return icu::UnicodeString(reinterpret_cast<const char16_t*>(text.utf16()), int32_t(text.size()));
}

// All names that ICU knows, older ones such as "zh_TW" included.
const QSet<QByteArray>& knownLocales()
{
    static const QSet<QByteArray> names = [] {
        QSet<QByteArray> found;
        UErrorCode status = U_ZERO_ERROR;
        UEnumeration* list = uloc_openAvailableByType(ULOC_AVAILABLE_WITH_LEGACY_ALIASES, &status);
        // ICU returns null after the last name and also when the status holds an error. If the
        // list cannot be opened, the set stays empty and find() gives no culture.
        while (const char* name = uenum_next(list, nullptr, &status))
            found.insert(name);
        uenum_close(list);
        return found;
    }();
    return names;
}

// The decimal digits of the shortest form without their point, rounded half away from zero to the given places.
template <class T>
QByteArray fixedDigits(T value, int places)
{
    // Rounds the magnitude, so -2.5 without places becomes "-3". Minus zero is not below 0 and
    // keeps the sign that to_chars writes; withGroups() drops it.
    if (value < 0)
        return '-' + fixedDigits(-value, places);
    // Large enough for the fixed form: the largest double has 309 digits before the point, and the
    // smallest ones need fewer than 350 characters.
    char text[512];
    const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::fixed);
    QByteArray digits(text, end.ptr - text);
    const qsizetype point = digits.indexOf('.');
    QByteArray whole = point < 0 ? digits : digits.first(point);
    const QByteArray fraction = point < 0 ? QByteArray() : digits.sliced(point + 1);
    // The first dropped digit alone decides. As the digits are the shortest ones, 1.005 with two
    // places gives "101", although its binary value lies slightly below 1.005.
    const bool up = fraction.size() > places && fraction.at(places) >= '5';
    // Pads short fractions, because withGroups() takes the last `places` characters as decimals:
    // 1234.5 with two places gives "123450".
    whole += fraction.first(std::min<qsizetype>(fraction.size(), places)).leftJustified(places, '0');
    if (up) {
        qsizetype at = whole.size() - 1;
        // Carries through nines: 9.99 with one place starts as "99", turns into "00" and gets a
        // leading 1, so "100" stands for 10.0.
        while (at >= 0 && whole[at] == '9')
            whole[at--] = '0';
        if (at >= 0)
            ++whole.data()[at];
        else
            whole.prepend('1');
    }
    return whole;
}

}  // namespace

// The initial separators and group sizes serve the invariant culture as they are, and other
// cultures when ICU yields no decimal format.
struct Culture::Data {
    icu::Locale locale;
    QString name;
    QString group = QStringLiteral(",");
    QString point = QStringLiteral(".");
    // The group next to the decimal sign and those further left may differ: sizes of 3 and 2 give
    // 12,34,567.
    int lastGroup = 3;
    int otherGroups = 3;
    // Both are costly to make and safe to share between threads.
    std::unique_ptr<icu::Collator> collator;
    std::unique_ptr<icu::DateFormat> date;
    std::unique_ptr<icu::DateFormat> time;

    explicit Data(const icu::Locale& from) : locale(from)
    {
        UErrorCode status = U_ZERO_ERROR;
        // The digits that programs write everywhere else, with the separators that go with them.
        locale.setKeywordValue("numbers", "latn", status);
        const std::unique_ptr<icu::NumberFormat> numbers(icu::NumberFormat::createInstance(locale, status));
        if (const auto* decimal = dynamic_cast<const icu::DecimalFormat*>(numbers.get())) {
            const icu::DecimalFormatSymbols* symbols = decimal->getDecimalFormatSymbols();
            group = toQt(symbols->getSymbol(icu::DecimalFormatSymbols::kGroupingSeparatorSymbol));
            point = toQt(symbols->getSymbol(icu::DecimalFormatSymbols::kDecimalSeparatorSymbol));
            lastGroup = decimal->getGroupingSize();
            // Without a positive secondary size, all groups are as long as the last one.
            otherGroups = decimal->getSecondaryGroupingSize() > 0 ? decimal->getSecondaryGroupingSize() : lastGroup;
        }
        collator.reset(icu::Collator::createInstance(locale, status));
        // The skeleton only names the wanted fields; ICU chooses their order and separators for
        // the locale.
        date.reset(icu::DateFormat::createInstanceForSkeleton("yMd", locale, status));
        time.reset(icu::DateFormat::createTimeInstance(icu::DateFormat::kMedium, locale));
    }
    // The invariant culture takes fixed patterns and the root locale, so the device's settings
    // have no part in it.
    Data() : locale(icu::Locale::getRoot())
    {
        UErrorCode status = U_ZERO_ERROR;
        collator.reset(icu::Collator::createInstance(locale, status));
        date = std::make_unique<icu::SimpleDateFormat>(icu::UnicodeString(u"MM/dd/yyyy"), locale, status);
        time = std::make_unique<icu::SimpleDateFormat>(icu::UnicodeString(u"HH:mm:ss"), locale, status);
    }

    // Works on a clone, since it replaces calendar and zone while the stored formatter is shared
    // by all holders of the culture.
    static QString write(const icu::DateFormat& format, const DateTime& time)
    {
        // The parts stand as they are: no zone takes part.
        const std::unique_ptr<icu::DateFormat> own(format.clone());
        // So the calendar must not turn Julian before 1582, as ICU's does.
        icu::Calendar* const calendar = own->getCalendar()->clone();
        UErrorCode status = U_ZERO_ERROR;
        // With the change moved to the earliest date, the Gregorian rules hold throughout.
        // Calendars of other classes stay as they are.
        if (auto* const gregorian = dynamic_cast<icu::GregorianCalendar*>(calendar))
            gregorian->setGregorianChange(U_DATE_MIN, status);
        // The calendar must come before the zone: the formatter keeps its zone in the calendar, so
        // a later swap would lose it. Both calls take ownership.
        own->adoptCalendar(calendar);
        own->adoptTimeZone(icu::TimeZone::getGMT()->clone());
        icu::UnicodeString text;
        // Relabels the parts as UTC instead of converting them; with the GMT zone above, 10:00 is
        // written as 10:00 whatever the kind.
        own->format(UDate(time.as(DateKind::Utc).toUnixMilliseconds()), text);
        // Some cultures put a narrow blank before "AM" that not every font has.
        return toQt(text).replace(QChar(0x202F), u' ');
    }

    // Never destroyed: the log needs them until the very end of the program.
    struct Shared {
        // Guards `current` and `made`. `invariant` does not change once it is set, so it is read
        // without the lock.
        QMutex mutex;
        std::shared_ptr<const Data> invariant = std::make_shared<const Data>();
        std::shared_ptr<const Data> current = invariant;
        QHash<QByteArray, std::shared_ptr<const Data>> made;
    };
    static Shared& shared()
    {
        // Only the reference is static, so no destructor runs at exit.
        static Shared& instance = *new Shared;
        return instance;
    }
};

Culture::Culture() : m_data(Data::shared().invariant) {}

std::optional<Culture> Culture::find(const QString& name)
{
    // ICU settles the letter case, so "pt-br" and "PT-BR" both arrive at the key "pt_BR" and share
    // one object.
    const icu::Locale locale(name.toLatin1().replace('-', '_').constData());
    const QByteArray key = locale.getName();
    // ICU builds a locale from unknown names too and falls back to more general data, so the list
    // has to decide.
    if (name.isEmpty() || !knownLocales().contains(key))
        return std::nullopt;
    const QMutexLocker lock(&Data::shared().mutex);
    // A new key gets an empty entry here, which the reference then fills. The lock is held while
    // the culture is built, so two threads cannot build the same one twice.
    std::shared_ptr<const Data>& data = Data::shared().made[key];
    if (!data) {
        const auto created = std::make_shared<Data>(locale);
        created->name = QString::fromLatin1(key).replace(u'_', u'-');
        data = created;
    }
    return Culture(data);
}

Culture Culture::current()
{
    const QMutexLocker lock(&Data::shared().mutex);
    return Culture(Data::shared().current);
}

// Affects later calls of current(); cultures already handed out keep their data.
void Culture::setCurrent(const Culture& culture)
{
    const QMutexLocker lock(&Data::shared().mutex);
    Data::shared().current = culture.m_data;
}

QString Culture::name() const { return m_data->name; }
QString Culture::language() const { return QString::fromLatin1(m_data->locale.getLanguage()); }
QString Culture::region() const { return QString::fromLatin1(m_data->locale.getCountry()); }

// Expects digits without a point, at least `places` of them after an optional minus. "-123450"
// with two places gives "-1,234.50" in the invariant culture.
QString Culture::withGroups(QByteArray digits, int places) const
{
    // The minus stays only beside a digit other than zero: -0.001 with two places arrives as
    // "-000", where three zeros and the sign fill the whole size, and comes out as "0.00".
    const bool negative = digits.startsWith('-') && digits.count('0') + 1 != digits.size();
    if (digits.startsWith('-'))
        digits = digits.sliced(1);
    const QString all = QString::fromLatin1(digits);
    QString whole = all.chopped(places);
    // Goes from right to left, so an insertion does not shift the positions still to come.
    // "1234567" is split at 4 and 1, or with sizes 3 and 2 at 4 and 2. A size of 0 turns grouping
    // off, and `at > 0` keeps a separator from the front.
    for (qsizetype at = whole.size() - m_data->lastGroup; at > 0 && m_data->lastGroup > 0; at -= m_data->otherGroups)
        whole.insert(at, m_data->group);
    return (negative ? QStringLiteral("-") : QString()) + whole
           + (places > 0 ? m_data->point + all.last(places) : QString());
}

QString Culture::grouped(qint64 value, int places) const { return grouped(BigInteger(value), places); }

QString Culture::grouped(const BigInteger& value, int places) const
{
    // The added zeros are the decimals of a whole number: 1234 with two places goes on as
    // "123400".
    return withGroups(QByteArray::fromStdString(value.toStdString()) + QByteArray(places, '0'), places);
}

QString Culture::grouped(double value, int places) const
{
    // Infinity and NaN have no digits to group, so they take the general form.
    return std::isfinite(value) ? withGroups(fixedDigits(value, places), places) : plain(value);
}

// Not forwarded to the double version, because the shortest digits depend on the type: 0.1f gives
// "0.1", but widened to double it gives "0.10000000149011612".
QString Culture::grouped(float value, int places) const
{
    return std::isfinite(value) ? withGroups(fixedDigits(value, places), places) : plain(value);
}

QString Culture::plain(double value) const { return generalDecimal(value).replace(u'.', m_data->point); }
QString Culture::plain(float value) const { return generalDecimal(value).replace(u'.', m_data->point); }

// Rewrites the text with a plain point and leaves its check to parseDecimal(): with German
// separators, "1.234,5" becomes "1234.5".
std::optional<double> Culture::toDouble(QStringView text) const
{
    const QString plain = text.trimmed().toString();
    const qsizetype point = plain.indexOf(m_data->point);
    QString digits = point < 0 ? plain : plain.first(point);
    // Group signs go wherever they stand before the decimal sign, so the invariant culture reads
    // "1,2,3" as 123.
    digits.remove(m_data->group);
    // Some cultures part groups with a blank that keyboards do not have.
    if (m_data->group.at(0).isSpace())
        digits.removeIf([](QChar character) { return character.isSpace(); });
    if (point >= 0)
        digits += u'.' + plain.sliced(point + m_data->point.size());
    if (digits.startsWith(u'+'))
        digits = digits.sliced(1);
    return parseDecimal(digits.toStdString());
}

std::optional<qint64> Culture::toInt64(QStringView text)
{
    // Reads into a big integer first, so that a number beyond 64 bits gives none.
    const std::optional<BigInteger> value = BigInteger::parse(text);
    return value && value->fitsInt64() ? std::optional(value->toInt64()) : std::nullopt;
}

QString Culture::dateAndTime(const DateTime& time) const
{
    return Data::write(*m_data->date, time) + u' ' + timeOfDay(time);
}
QString Culture::timeOfDay(const DateTime& time) const { return Data::write(*m_data->time, time); }

// The locale matters for letter case: in Turkish, "i" becomes "İ".
QString Culture::toUpper(const QString& text) const { return toQt(toIcu(text).toUpper(m_data->locale)); }
QString Culture::toLower(const QString& text) const { return toQt(toIcu(text).toLower(m_data->locale)); }

int Culture::compare(const QString& a, const QString& b) const
{
    // Gives -1 when only a is null, 1 when only b is, and 0 when both are. An empty text that is
    // not null goes on to the comparison below.
    if (a.isNull() || b.isNull())
        return int(b.isNull()) - int(a.isNull());
    UErrorCode status = U_ZERO_ERROR;
    // Without a collator, the order is that of the UTF-16 units.
    return m_data->collator ? m_data->collator->compare(toIcu(a), toIcu(b), status) : a.compare(b);
}

QStringList Culture::countryCodes()
{
    QStringList codes;
    // ICU ends its list with a null pointer.
    for (const char* const* code = icu::Locale::getISOCountries(); *code; ++code)
        codes += QString::fromLatin1(*code);
    // The standard only reserves these; their people live in a country with a code of its own.
    codes.removeIf([](const QString& code) { return QStringList{"IC", "EA", "DG"}.contains(code); });
    return codes;
}

QString Culture::countryName(const QString& code) const
{
    icu::UnicodeString name;
    // The code stands as the region of a locale without a language.
    icu::Locale("", code.toLatin1().constData()).getDisplayCountry(m_data->locale, name);
    return toQt(name);
}

}  // namespace Engine
