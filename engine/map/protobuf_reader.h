#pragma once
#include <QByteArrayView>

#include <cstring>

namespace Engine {

// Walks the fields of one protobuf message without copying it. After bad input `failed()` holds and every further value
// is zero or empty, so callers may check once at the end. No read ever leaves the given bytes.
class ProtobufReader {
public:
    enum WireType { Varint = 0, Fixed64 = 1, Bytes = 2, Fixed32 = 5 };

    explicit ProtobufReader(QByteArrayView bytes) : m_at(bytes.data()), m_end(bytes.data() + bytes.size()) {}

    bool failed() const { return m_failed; }
    bool atEnd() const { return m_at == m_end; }
    qsizetype remaining() const { return m_end - m_at; }
    int field() const { return m_field; }

    // Goes to the next field; false at the end and after bad input. Its value must then be read or skipped.
    bool next()
    {
        if (m_failed || atEnd())
            return false;
        const quint64 key = number();
        m_field = int(key >> 3);
        m_type = int(key & 7);
        if (m_field == 0 || key >> 32)
            fail();
        return !m_failed;
    }

    bool is(int field, WireType type) const { return m_field == field && m_type == type; }

    quint64 number()
    {
        quint64 value = 0;
        for (int shift = 0; shift < 64; shift += 7) {
            if (m_at == m_end)
                break;
            const auto byte = quint8(*m_at++);
            value |= quint64(byte & 0x7f) << shift;
            if (!(byte & 0x80))
                return value;
        }
        fail();
        return 0;
    }

    static qint64 signedOf(quint64 value) { return qint64(value >> 1) ^ -qint64(value & 1); }

    template <typename T>
    T fixed()
    {
        T value{};
        if (remaining() < qsizetype(sizeof(T))) {
            fail();
            return value;
        }
        std::memcpy(&value, m_at, sizeof(T));
        m_at += sizeof(T);
        return value;
    }

    QByteArrayView bytes()
    {
        const quint64 size = number();
        if (size > quint64(remaining())) {
            fail();
            return {};
        }
        const QByteArrayView view(m_at, qsizetype(size));
        m_at += size;
        return view;
    }

    void skip()
    {
        switch (m_type) {
        case Varint:
            number();
            break;
        case Fixed64:
            fixed<quint64>();
            break;
        case Bytes:
            bytes();
            break;
        case Fixed32:
            fixed<quint32>();
            break;
        default:
            fail();
        }
    }

    void fail()
    {
        m_failed = true;
        m_at = m_end;
    }

private:
    const char* m_at;
    const char* m_end;
    int m_field = 0;
    int m_type = 0;
    bool m_failed = false;
};

}  // namespace Engine
