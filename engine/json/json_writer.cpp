/*
 * Builds JSON text by appending to one byte buffer. Scalars go out directly or through
 * writeText(), which quotes and escapes, while lists and records are framed by open() and close(),
 * with separate() called before each element or name. These three share m_empty and the depth,
 * which decide where commas, line breaks and indentation go, so their calls must be properly
 * nested.
 */
#include "engine/json/json_writer.h"

#include "engine/json/json_tree.h"
#include "engine/json/json_value.h"
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "engine/text/number_text.h"

#include <charconv>
#include <cmath>

namespace Engine {
namespace {

std::string_view viewOf(const QByteArray& bytes) { return {bytes.constData(), size_t(bytes.size())}; }

}  // namespace

void JsonWriter::write(const QString& value)
{
    if (value.isNull())
        writeNull();
    else
        writeText(viewOf(value.toUtf8()));
}

void JsonWriter::write(bool value) { m_out += value ? "true" : "false"; }
void JsonWriter::writeNull() { m_out += "null"; }

void JsonWriter::write(float value)
{
    const QByteArray text = shortestDecimal(value);
    std::isfinite(value) ? void(m_out += text) : writeText(viewOf(text));
}

void JsonWriter::write(double value)
{
    const QByteArray text = shortestDecimal(value);
    std::isfinite(value) ? void(m_out += text) : writeText(viewOf(text));
}

void JsonWriter::writeInteger(qint64 value)
{
    // The longest value, -9223372036854775808, takes 20 characters, so to_chars cannot run out of
    // room.
    char digits[24];
    m_out.append(digits, std::to_chars(digits, digits + sizeof digits, value).ptr - digits);
}

void JsonWriter::write(const BigInteger& value) { m_out += value.toStdString().c_str(); }
void JsonWriter::write(const DateTime& value) { writeText(viewOf(value.toString().toLatin1())); }

void JsonWriter::write(const RawJson& value)
{
    // The text goes out without a check or new indentation, so it must already be one complete
    // JSON value.
    if (value.text.isEmpty())
        writeNull();
    else
        m_out += value.text;
}

void JsonWriter::write(const JsonValue& value)
{
    switch (value.type()) {
    case JsonType::Null:
        writeNull();
        break;
    case JsonType::False:
    case JsonType::True:
    case JsonType::Number:
        m_out += value.toText().toLatin1();
        break;
    case JsonType::Text:
        writeText(viewOf(value.toText().toUtf8()));
        break;
    case JsonType::List:
        write(value.elements());
        break;
    case JsonType::Record:
        write(value.members());
        break;
    }
}

void JsonWriter::write(const JsonNode& node)
{
    switch (node.type) {
    case JsonType::Null:
        writeNull();
        break;
    case JsonType::False:
    case JsonType::True:
        write(node.type == JsonType::True);
        break;
    case JsonType::Number:
        m_out.append(node.text, node.size);
        break;
    case JsonType::Text:
        writeText(node.view());
        break;
    case JsonType::List:
        open('[');
        // Elements lie behind the list node in one array; next() jumps over all the nodes of a
        // nested container.
        for (const JsonNode* element = &node + 1; element != node.end(); element = element->next()) {
            separate();
            write(*element);
        }
        close(']');
        break;
    case JsonType::Record:
        open('{');
        // name[1] is the value, and the node after that value is the next name.
        for (const JsonNode* name = &node + 1; name != node.end(); name = name[1].next()) {
            separate();
            writeText(name->view());
            m_out += ':';
            write(name[1]);
        }
        close('}');
        break;
    }
}

void JsonWriter::writeName(std::string_view name)
{
    separate();
    writeText(name);
    m_out += m_indented ? ": " : ":";
}

void JsonWriter::writeName(const QString& name) { writeName(viewOf(name.toUtf8())); }

void JsonWriter::writeText(std::string_view text)
{
    m_out += '"';
    // Everything before this index is already in the buffer; plain runs are copied in one piece
    // when an escape or the end is reached.
    size_t written = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        // Unsigned, so that UTF-8 bytes from 0x80 up do not look like control characters and pass
        // through as they are.
        const auto character = uchar(text[i]);
        if (character >= 0x20 && character != '"' && character != '\\')
            continue;
        m_out.append(text.data() + written, qsizetype(i - written));
        written = i + 1;
        m_out += '\\';
        switch (character) {
        case '"':
        case '\\':
            m_out += char(character);
            break;
        case '\n':
            m_out += 'n';
            break;
        case '\r':
            m_out += 'r';
            break;
        case '\t':
            m_out += 't';
            break;
        case '\b':
            m_out += 'b';
            break;
        case '\f':
            m_out += 'f';
            break;
        default:
            m_out += "u00";
            m_out += "0123456789abcdef"[character >> 4];
            m_out += "0123456789abcdef"[character & 15];
        }
    }
    m_out.append(text.data() + written, qsizetype(text.size() - written));
    m_out += '"';
}

void JsonWriter::open(char bracket)
{
    m_out += bracket;
    ++m_depth;
    m_empty = true;
}

void JsonWriter::close(char bracket)
{
    // The depth falls first, so the bracket lines up with the line that opened the container; an
    // empty one stays on one line.
    --m_depth;
    if (!m_empty)
        breakLine();
    m_out += bracket;
    // The container just closed counts as an entry of the outer one, so the next separate() puts a
    // comma.
    m_empty = false;
}

void JsonWriter::separate()
{
    if (!m_empty)
        m_out += ',';
    m_empty = false;
    breakLine();
}

void JsonWriter::breakLine()
{
    if (m_indented)
        m_out += '\n' + QByteArray(m_depth * 2, ' ');
}

}  // namespace Engine
