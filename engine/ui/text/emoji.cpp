/*
 * Finds emoji in typed text and turns them into sprites or sprite tags. A table built once from
 * ICU's set of emoji maps the spellings that people may type to the full sequences, and findAll()
 * matches text against it, longest first. withTags() writes the name of each find into a tag. The
 * sheet leads such a name back through the same table to sprite(), which draws the picture with
 * Fonts::emoji() and keeps it.
 */
#include "engine/ui/text/emoji.h"

#include "engine/ui/text/fonts.h"
#include "engine/ui/text/sprite_sheets.h"

#include <QHash>
#include <QSet>

#include <unicode/uchar.h>
#include <unicode/uset.h>

namespace Engine::Emoji {
namespace {

constexpr char32_t JOINER = 0x200D;
constexpr char32_t SELECTOR = 0xFE0F;

struct Table {
    QHash<QString, QString> sequences;  // as typed, and how the font wants it
    QHash<QString, QString> byName;
    QStringList names;
    QSet<char32_t> beginnings;
    int longest = 0;

    Table()
    {
        UErrorCode error = U_ZERO_ERROR;
        const USet* const set = u_getBinaryPropertySet(UCHAR_RGI_EMOJI, &error);
        // Without ICU's data the table stays empty, and findAll() finds nothing.
        if (U_FAILURE(error))
            return;
        for (int i = 0, n = uset_getItemCount(set); i < n; ++i) {
            UChar32 first = 0;
            UChar32 last = 0;
            std::array<UChar, 64> text{};
            UErrorCode failure = U_ZERO_ERROR;
            const int length = uset_getItem(set, i, &first, &last, text.data(), int(text.size()), &failure);
            if (U_FAILURE(failure))
                continue;
            // An item is either a string, with its length, or a range of single characters from
            // first to last.
            if (length >= 2) {
                add(QString::fromUtf16(text.data(), length));
                continue;
            }
            for (UChar32 c = first; c <= last; ++c) {
                const auto code = char32_t(c);
                add(QString::fromUcs4(&code, 1));
            }
        }
    }

    void add(const QString& sequence)
    {
        const QList<uint> codes = sequence.toUcs4();
        beginnings.insert(codes.front());
        sequences.insert(sequence, sequence);
        longest = std::max(longest, int(sequence.size()));
        // Many keyboards leave the selectors out. A single character without one is a letter, though.
        QString bare = sequence;
        bare.remove(QChar(SELECTOR));
        // So U+0031 U+FE0F U+20E3 is also known as U+0031 U+20E3, but U+2764 U+FE0F gets no bare
        // form.
        if (QString(bare).toUcs4().size() > 1 && bare != sequence && !sequences.contains(bare))
            sequences.insert(bare, sequence);
        // A plain emoji may be typed with a selector that it does not need.
        if (codes.size() == 1)
            sequences.insert(sequence + QChar(SELECTOR), sequence);
        const QString name = nameOf(sequence);
        // Sequences that differ only in joiners or selectors share a name. The first keeps it, so
        // names holds no duplicates.
        if (!byName.contains(name)) {
            byName.insert(name, sequence);
            names += name;
        }
    }
};

const Table& table()
{
    static const Table known;
    return known;
}

class Sheet : public SpriteSheet {
public:
    Sheet() : SpriteSheet(QStringLiteral("emoji")) {}
    QStringList names() const override { return table().names; }
    Sprite sprite(const QString& name) const override
    {
        const QString sequence = table().byName.value(name);
        // An unknown name ends here as an empty sprite, and so does an index out of range in at().
        return sequence.isEmpty() ? Sprite() : Emoji::sprite(sequence);
    }
    Sprite at(int index) const override { return sprite(table().names.value(index)); }
};

}  // namespace

std::vector<Found> findAll(const QString& text)
{
    std::vector<Found> all;
    // Nearly all texts have none: nothing below U+203C begins one, but for the keys (a digit with a selector behind).
    const auto candidate = [](QChar c) { return c.unicode() >= 0x203C || c.unicode() == 0xA9 || c.unicode() == 0xAE; };
    // Leaving before table() also spares such texts the building of it.
    if (std::none_of(text.cbegin(), text.cend(), candidate))
        return all;
    const Table& known = table();
    for (int i = 0; i < text.size(); ++i) {
        const char32_t first = text[i].isHighSurrogate() && i + 1 < text.size()
                                   ? QChar::surrogateToUcs4(text[i], text[i + 1])
                                   : char32_t(text[i].unicode());
        if (!known.beginnings.contains(first))
            continue;
        // One more than the longest, for the selector that add() appends to a single character.
        // Counting down, U+1F469 U+200D U+1F4BB is one find of 5 units, not U+1F469 with 2.
        for (int length = std::min(known.longest + 1, int(text.size()) - i); length > 0; --length) {
            if (known.sequences.contains(text.mid(i, length))) {
                all.push_back({i, length});
                i += length - 1;
                break;
            }
        }
    }
    return all;
}

Sprite sprite(const QString& typed)
{
    constexpr int PIXELS = 128;
    static QHash<QString, Sprite> drawn;
    // The spellings of one emoji share a key, so it is drawn once. What the table does not know is
    // drawn as typed.
    const QString sequence = table().sequences.value(typed, typed);
    const auto known = drawn.constFind(sequence);
    if (known != drawn.constEnd())
        return *known;
    return *drawn.insert(sequence, Sprite(Texture::fromImage(Fonts::emoji(sequence, PIXELS)), nameOf(sequence)));
}

std::shared_ptr<SpriteSheet> sheet()
{
    static const auto all = std::make_shared<Sheet>();
    return all;
}

QString nameOf(const QString& sequence)
{
    QStringList codes;
    const QList<uint> all = sequence.toUcs4();
    for (const uint code : all) {
        if (code != JOINER && code != SELECTOR)
            codes += QString::number(code, 16);
    }
    return codes.join(u'-');
}

// Copies what lies between the finds. With 3 letters, an emoji of 5 units and a "!", the find
// begins at 3, done becomes 8 and the "!" is left for the end. The tags are plain ASCII, so a
// second run changes nothing; Label::setEmojiTags() may meet text that is already tagged.
QString withTags(const QString& text)
{
    QString tagged;
    int done = 0;
    for (const Found& emoji : findAll(text)) {
        tagged += text.mid(done, emoji.from - done)
                  + QStringLiteral("<sprite name=\"%1\">").arg(nameOf(text.mid(emoji.from, emoji.length)));
        done = emoji.from + emoji.length;
    }
    return tagged + text.mid(done);
}

}  // namespace Engine::Emoji
