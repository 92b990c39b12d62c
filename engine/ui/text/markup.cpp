/*
 * Turns text with tags in angle brackets into visible characters and a list of spans that say how
 * each stretch looks. parse() walks the source once and gathers ordinary characters; at a "<" that
 * readTag() can split it hands them to the Parser before the tag is applied, so a tag changes only
 * what follows it. The Parser keeps the current look in counters and stacks and copies it into a
 * span with each stretch or sprite. literal() feeds the same Parser without reading tags.
 * Gradients are looked up by name while parsing, so addGradient() has to come before the text that
 * uses one.
 */
#include "engine/ui/text/markup.h"

#include "engine/ui/look/colours.h"
#include "engine/ui/text/emoji.h"
#include "engine/ui/text/sprite_sheets.h"

#include <QHash>

namespace Engine::Markup {
namespace {

// Invisible. Behind a "<" it says that no tag begins there.
constexpr QChar GUARD(0x2060);
// Stands in the text where a sprite is drawn: a shape of no direction that no line breaks beside digits.
constexpr QChar PLACE(0x25A0);

// Built at the first call, so a gradient can be added even while other static objects are still
// being set up.
QHash<QString, CornerColors>& gradients()
{
    static QHash<QString, CornerColors> known;
    return known;
}

// "<name=value key=value ...>", split.
struct Tag {
    QString name;
    QString value;
    QHash<QString, QString> more;
    bool ends = false;
};

// Takes what stands between "<" and ">". From sprite="coins" index=3 come the name "sprite", the
// value "coins" and the entry index=3. Keys become lower case, values keep theirs. A first word
// without a name gives nothing, so "a < b > c" stays text, and so does a quote that is not closed.
std::optional<Tag> readTag(QStringView inside)
{
    Tag tag;
    if (inside.startsWith(u'/')) {
        tag.ends = true;
        inside = inside.mid(1);
    }
    bool first = true;
    while (!inside.isEmpty()) {
        qsizetype end = 0;
        while (end < inside.size() && inside[end] != u'=' && inside[end] != u' ')
            ++end;
        const QString key = inside.left(end).toString().toLower();
        QString value;
        inside = inside.mid(end);
        if (inside.startsWith(u'=')) {
            inside = inside.mid(1);
            if (inside.startsWith(u'"')) {
                const qsizetype close = inside.indexOf(u'"', 1);
                if (close < 0)
                    return {};
                value = inside.mid(1, close - 1).toString();
                inside = inside.mid(close + 1);
            } else {
                // Without quotes a value runs to the next space, so it may itself contain "=".
                const qsizetype space = inside.indexOf(u' ');
                value = inside.left(space < 0 ? inside.size() : space).toString();
                inside = inside.mid(value.size());
            }
        }
        if (first) {
            if (key.isEmpty())
                return {};
            tag.name = key;
            tag.value = value;
        } else if (!key.isEmpty()) {
            tag.more.insert(key, value);
        }
        first = false;
        while (inside.startsWith(u' '))
            inside = inside.mid(1);
    }
    return first ? std::nullopt : std::optional(tag);
}

class Parser {
public:
    StyledText result;

    void add(const QString& text)
    {
        if (text.isEmpty())
            return;
        // Marks the end of the last emoji, so the finds must come in order and apart from each
        // other.
        int done = 0;
        for (const Emoji::Found& emoji : Emoji::findAll(text)) {
            addCharacters(text.mid(done, emoji.from - done));
            addSprite(Emoji::sprite(text.mid(emoji.from, emoji.length)));
            done = emoji.from + emoji.length;
        }
        addCharacters(text.mid(done));
    }

    // Whether it was a tag that we know.
    bool apply(const Tag& tag)
    {
        const QString& name = tag.name;
        if (tag.ends)
            return end(name);
        if (name == QLatin1String("b") || name == QLatin1String("i") || name == QLatin1String("s")) {
            // "<i am here>" is no tag.
            if (!tag.value.isEmpty() || !tag.more.isEmpty())
                return false;
            ++(name == QLatin1String("b") ? m_bold : name == QLatin1String("i") ? m_italic : m_strike);
        } else if (name == QLatin1String("br")) {
            addCharacters(QStringLiteral("\n"));
        } else if (name == QLatin1String("color") || (name.startsWith(u'#') && tag.value.isEmpty())) {
            QColor color;
            if (!Colours::parse(name == QLatin1String("color") ? tag.value : name, color))
                return false;
            // The new entry has no alpha: an earlier <alpha> does not reach into this colour, but
            // holds again after </color>.
            m_colors.push_back({color, std::nullopt});
        } else if (name == QLatin1String("alpha")) {
            bool read = false;
            // Only "#" and two characters are read: "#80" is 128, which gives an alpha of about
            // 0.5.
            const int alpha =
                tag.value.startsWith(u'#') && tag.value.size() == 3 ? tag.value.mid(1).toInt(&read, 16) : 0;
            if (!read)
                return false;
            // Alpha has no stack of its own but belongs to the innermost colour. A second <alpha>
            // replaces the first, and </alpha> clears it rather than bringing the first back.
            m_colors.back().alpha = alpha / 255.0;
        } else if (name == QLatin1String("gradient")) {
            const auto known = gradients().constFind(tag.value);
            if (known == gradients().constEnd())
                return false;
            m_gradients.push_back(*known);
        } else if (name == QLatin1String("link")) {
            // Every link tag gets an entry of its own, even when ids repeat, so the index tells
            // two links with the same id apart.
            m_link = int(result.links.size());
            result.links += tag.value.isEmpty() ? tag.more.value(QStringLiteral("id")) : tag.value;
        } else if (name == QLatin1String("sprite")) {
            const Sprite sprite = find(tag);
            if (sprite.isNull())
                return false;
            addSprite(sprite);
        } else {
            return false;
        }
        return true;
    }

private:
    struct Color {
        std::optional<QColor> color;
        std::optional<qreal> alpha;
    };

    // A name goes before an index, and an index before a bare number. A value that reads as a
    // number is not taken for a sheet: <sprite=3> is the sprite at 3 in the default sheet.
    static Sprite find(const Tag& tag)
    {
        const auto index = tag.more.constFind(QStringLiteral("index"));
        const auto name = tag.more.constFind(QStringLiteral("name"));
        bool number = false;
        const int own = tag.value.toInt(&number);
        const QString sheet = number ? QString() : tag.value;
        if (name != tag.more.constEnd())
            return SpriteSheets::find(sheet, *name);
        if (index != tag.more.constEnd()) {
            const int at = index->toInt(&number);
            return number ? SpriteSheets::at(sheet, at) : Sprite();
        }
        return number ? SpriteSheets::at({}, own) : Sprite();
    }

    bool end(const QString& name)
    {
        // Stops at zero, or a stray </b> would swallow the <b> that comes after it.
        const auto less = [](int& count) { count = std::max(0, count - 1); };
        if (name == QLatin1String("b"))
            less(m_bold);
        else if (name == QLatin1String("i"))
            less(m_italic);
        else if (name == QLatin1String("s"))
            less(m_strike);
        else if (name == QLatin1String("color") && m_colors.size() > 1)
            m_colors.pop_back();
        else if (name == QLatin1String("alpha"))
            m_colors.back().alpha.reset();
        else if (name == QLatin1String("gradient") && !m_gradients.empty())
            m_gradients.pop_back();
        else if (name == QLatin1String("link"))
            m_link = -1;
        else
            return name == QLatin1String("color") || name == QLatin1String("gradient");
        return true;
    }

    TextSpan look() const
    {
        TextSpan span;
        // The span begins where the text now ends, so look() must be called before the characters
        // are appended.
        span.from = int(result.text.size());
        span.bold = m_bold > 0;
        span.italic = m_italic > 0;
        span.strike = m_strike > 0;
        span.color = m_colors.back().color;
        span.alpha = m_colors.back().alpha;
        if (!m_gradients.empty())
            span.gradient = m_gradients.back();
        span.link = m_link;
        return span;
    }

    void addCharacters(const QString& text)
    {
        if (text.isEmpty())
            return;
        TextSpan span = look();
        span.length = int(text.size());
        result.text += text;
        result.spans.push_back(span);
    }

    void addSprite(const Sprite& sprite)
    {
        TextSpan span = look();
        span.length = 1;
        span.sprite = sprite;
        result.text += PLACE;
        result.spans.push_back(span);
    }

    int m_bold = 0;
    int m_italic = 0;
    int m_strike = 0;
    int m_link = -1;
    // Starts with one entry that has neither colour nor alpha, which leaves both to the label.
    std::vector<Color> m_colors{{}};
    std::vector<CornerColors> m_gradients;
};

QString withLineBreaks(QString text)
{
    // The pair goes first, or "\r\n" would become two line breaks.
    return text.replace(QLatin1String("\r\n"), QLatin1String("\n")).replace(u'\r', u'\n');
}

}  // namespace

StyledText parse(const QString& source)
{
    // A "<" whose ">" is further away stays text. The limit also keeps a text full of "<" from
    // being searched to its end for each of them.
    constexpr qsizetype LONGEST_TAG = 256;
    const QString marked = withLineBreaks(source);
    Parser parser;
    QString pending;
    for (qsizetype i = 0; i < marked.size(); ++i) {
        const QChar c = marked[i];
        if (c != u'<') {
            pending += c;
            continue;
        }
        if (i + 1 < marked.size() && marked[i + 1] == GUARD) {
            pending += c;
            // Drops the whole row of guards, since text that went through plain() twice has two
            // behind each "<".
            while (i + 1 < marked.size() && marked[i + 1] == GUARD)
                ++i;
            continue;
        }
        const QStringView ahead = QStringView(marked).mid(i + 1, LONGEST_TAG);
        if (const qsizetype end = ahead.indexOf(u'>'); end >= 0) {
            const std::optional<Tag> tag = readTag(ahead.left(end));
            if (tag) {
                // The characters before the tag still take the old look. If the tag is then
                // refused, its "<" simply begins the next stretch.
                parser.add(std::exchange(pending, {}));
                if (parser.apply(*tag)) {
                    // The position of ">" counts from behind the "<". For "<b>" at 0 it is 1, so i
                    // becomes 2 and the loop goes on at 3.
                    i += end + 1;
                    continue;
                }
            }
        }
        pending += c;
    }
    parser.add(pending);
    return parser.result;
}

// Guards are not taken out here, so text for this function should not go through plain().
StyledText literal(const QString& text)
{
    Parser parser;
    parser.add(withLineBreaks(text));
    return parser.result;
}

QString plain(const QString& outside)
{
    QString safe = outside;
    // These would turn whatever stands behind them, and make an amount read backwards.
    safe.removeIf([](QChar c) { return c >= QChar(0x202A) && c <= QChar(0x202E); });
    // A ">" needs no guard, because parse() begins a tag only at "<".
    return safe.replace(QStringLiteral("<"), QStringLiteral("<") + GUARD);
}

// Replaces a gradient of the same name. Texts already parsed keep the old colours, as their spans
// hold copies.
void addGradient(const QString& name, const CornerColors& colors) { gradients().insert(name, colors); }

}  // namespace Engine::Markup
