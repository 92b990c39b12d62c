/*
 * Parses a JSON text in place into one flat array of nodes, whose texts point into the tree's own
 * buffer. The constructor copies the text and lets the parser drive Builder; after two particular
 * errors it copies again, runs mend() and parses once more. A failed parse leaves no nodes. Later,
 * readers report values that do not fit through fail(), which finds the path to a node from its
 * address alone.
 */
#include "engine/json/json_tree.h"

// Blanks and plain text are skipped 16 bytes at a time; the buffer is long enough for it.
#if defined(__SSE2__)
#define RAPIDJSON_SSE2
#endif
// Its empty stack adds to a null pointer, which the sanitizer would report.
#pragma clang attribute push(__attribute__((no_sanitize("pointer-overflow"))), apply_to = function)
#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#pragma clang attribute pop

#include <deque>

namespace Engine {
namespace {

constexpr size_t MOST_NODES = 4'000'000;  // 64 MB

}  // namespace

// A handler that returns false stops the parser. Nodes are appended in the order of the text: a
// container, then its contents, which in a record are name and value by turns.
class JsonTree::Builder : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, Builder> {
public:
    explicit Builder(std::vector<JsonNode>& nodes) : m_nodes(nodes) {}

    // Changes in place what the parser refuses although it is sound: integers beyond its range become texts for it, and
    // turn up as numbers all the same; half an emoji, which servers send when they cut a name, becomes U+FFFD.
    void mend(char* text);

    // Why it stopped the parser, or nothing.
    const char* excess() const
    {
        return m_depth > MaximumDepth ? "nested too deep" : m_nodes.size() > MOST_NODES ? "too many values" : nullptr;
    }

    bool Null() { return add(JsonType::Null); }
    bool Bool(bool value) { return add(value ? JsonType::True : JsonType::False); }
    bool RawNumber(const char* text, rapidjson::SizeType size, bool) { return add(JsonType::Number, text, size); }
    bool String(const char* text, rapidjson::SizeType size, bool)
    {
        // Shown on a short number: 12345 was disguised as "234", so the text starts at the 2 with
        // size 3. The outer digits are put back, and the node starts one byte earlier with size 5.
        if (!isDisguised(text))
            return add(JsonType::Text, text, size);
        const Disguised integer = m_disguised.front();
        m_disguised.pop_front();
        integer.place[0] = integer.first;
        integer.place[size + 1] = integer.last;
        return add(JsonType::Number, text - 1, size + 2);
    }
    bool Key(const char* text, rapidjson::SizeType size, bool)
    {
        // Quotes would let a long integer pass as the name of a member, where JSON allows no
        // number; so it is refused here.
        return !isDisguised(text) && add(JsonType::Text, text, size);
    }
    bool StartObject() { return open(JsonType::Record); }
    bool StartArray() { return open(JsonType::List); }
    bool EndObject(rapidjson::SizeType count) { return close(count); }
    bool EndArray(rapidjson::SizeType count) { return close(count); }

private:
    bool add(JsonType type, const char* text = nullptr, rapidjson::SizeType size = 0)
    {
        JsonNode& node = m_nodes.emplace_back();
        node.text = text;
        node.size = size;
        node.type = type;
        return m_nodes.size() <= MOST_NODES;
    }
    // While a container is open, `size` holds the place of the one around it.
    bool open(JsonType type)
    {
        // An index and not a pointer, because appending may move the nodes.
        const quint32 place = quint32(m_nodes.size());
        add(type, nullptr, m_open);
        m_open = place;
        ++m_depth;
        // Covers both depth and number of nodes, so the result of add() can be ignored above.
        return !excess();
    }
    bool close(quint32 count)
    {
        // For {"a":[1,2]} the nodes are record, name, list, 1, 2. The list at place 2 closes with
        // 5 - 2 = 3 nodes and 2 elements, and m_open returns to 0; the record then gets 5 nodes
        // and 1 member.
        JsonNode& node = m_nodes[m_open];
        const quint32 nodes = quint32(m_nodes.size()) - m_open;
        m_open = node.size;
        node.size = 0;
        node.inner = {nodes, count};
        --m_depth;
        return true;
    }

    struct Disguised {
        char* place;
        char first;
        char last;
    };
    // Comparing the front is enough: mend() queues the integers in the order in which the parser
    // meets them.
    bool isDisguised(const char* text) const { return !m_disguised.empty() && m_disguised.front().place == text - 1; }

    std::vector<JsonNode>& m_nodes;
    std::deque<Disguised> m_disguised;
    quint32 m_open = 0;
    int m_depth = 0;
};

void JsonTree::Builder::mend(char* text)
{
    // Doubles end near 1.8e308, so integers of up to 300 characters are within the parser's range
    // and need no disguise.
    constexpr size_t longest = 300;
    const auto isSurrogate = [](const char* escape, const char* thirdDigits) {
        return escape[0] == '\\' && escape[1] == 'u' && (escape[2] | 0x20) == 'd' && escape[3] != 0
               && std::strchr(thirdDigits, escape[3] | 0x20);
    };
    while (*text != 0) {
        if (*text == '"') {
            for (++text; *text != 0 && *text != '"'; ++text) {
                if (isSurrogate(text, "89ab") && !isSurrogate(text + 6, "cdef"))
                    std::memcpy(text + 2, "FFFD", 4);
                if (*text == '\\' && text[1] != 0)
                    ++text;
            }
            text += *text == '"';
            continue;
        }
        const size_t size = std::strspn(text, "+-.0123456789eE");
        const char* digits = text + (*text == '-');
        // Only a plain integer is disguised. One with a leading zero, a fraction or an exponent is
        // left for the parser to judge, since quotes would hide a wrong spelling from it.
        if (size > longest && *digits != '0' && digits + std::strspn(digits, "0123456789") == text + size) {
            m_disguised.push_back({text, text[0], text[size - 1]});
            text[0] = text[size - 1] = '"';
        }
        text += std::max<size_t>(size, 1);
    }
}

JsonTree::JsonTree(QByteArrayView text)
{
    constexpr qsizetype padding = 32;
    constexpr qsizetype maximumSize = qsizetype(1) << 30;
    if (text.startsWith("\xEF\xBB\xBF"))
        text = text.sliced(3);
    if (text.size() > maximumSize) {
        m_error = {QStringLiteral("byte 0"), QStringLiteral("the text is too long")};
        return;
    }
    m_nodes.reserve(size_t(text.size() / 8 + 1));

    rapidjson::ParseResult result;
    size_t end = 0;
    const char* excess = nullptr;
    const auto parse = [&](bool mended) {
        m_nodes.clear();
        m_buffer.reserve(size_t(text.size() + padding));
        // Parsing in place overwrites the buffer, so a second try has to start from a fresh copy.
        m_buffer.assign(text.begin(), text.end());
        // The added zero bytes end the text for the parser and for mend().
        m_buffer.resize(size_t(text.size() + padding));
        Builder builder(m_nodes);
        if (mended)
            builder.mend(m_buffer.data());
        // Iterative parsing keeps nesting off the call stack, and numbers as strings keep all
        // their digits for the reader to convert.
        constexpr unsigned flags =
            rapidjson::kParseInsituFlag | rapidjson::kParseIterativeFlag | rapidjson::kParseNumbersAsStringsFlag;
        rapidjson::Reader reader;
        rapidjson::InsituStringStream stream(m_buffer.data());
        result = reader.Parse<flags>(stream, builder);
        end = result.IsError() ? result.Offset() : stream.Tell();
        excess = builder.excess();
    };
    parse(false);
    // Mending walks the whole text, so it is done only after the two errors that it can cure.
    if (result.Code() == rapidjson::kParseErrorNumberTooBig
        || result.Code() == rapidjson::kParseErrorStringUnicodeSurrogateInvalid)
        parse(true);

    // The parser takes a zero byte for the end. With one after {} in a text of 5 bytes it succeeds
    // at 2, which is reported as a zero byte at byte 2.
    const bool whole = end == size_t(text.size());
    if (!result.IsError() && whole)
        return;
    m_nodes.clear();
    // A text that is empty or all blanks leaves neither nodes nor an error.
    if (result.Code() == rapidjson::kParseErrorDocumentEmpty && whole)
        return;
    // The builder's reason goes first, because the parser's own would only say that a handler
    // stopped it.
    const QString reason = excess             ? QString::fromLatin1(excess)
                           : result.IsError() ? QString::fromLatin1(rapidjson::GetParseError_En(result.Code()))
                                              : QStringLiteral("a zero byte");
    m_error = {QStringLiteral("byte %1").arg(end), reason};
}

void JsonTree::fail(const JsonNode& at, const QString& reason)
{
    // The first error stays; later ones may merely follow from it.
    if (!m_error)
        m_error = {pathTo(at), reason};
}

QString JsonTree::pathTo(const JsonNode& wanted) const
{
    QString path;
    const JsonNode* container = m_nodes.data();
    while (container != &wanted && container->isContainer()) {
        const bool record = container->type == JsonType::Record;
        const JsonNode* inner = container + 1;
        for (int index = 0; inner != container->end(); ++index) {
            const JsonNode* value = record ? inner + 1 : inner;
            // Nodes lie in the order of the text and earlier siblings are already passed, so an
            // address before next() means that the wanted node is inside this value. For the 1 in
            // {"items":[{"id":1}]} the path grows from items to items[0] to items[0].id.
            if (&wanted < value->next()) {
                if (record)
                    path +=
                        QString::fromLatin1(path.isEmpty() ? "" : ".") + QString::fromUtf8(inner->text, inner->size);
                else
                    path += QStringLiteral("[%1]").arg(index);
                inner = value;
                break;
            }
            inner = value->next();
        }
        container = inner;
    }
    return path.isEmpty() ? QStringLiteral("the whole text") : path;
}

}  // namespace Engine
