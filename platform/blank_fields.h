#pragma once
#include <QStringList>

namespace Platform {

// The names of those texts of an asset that hold nothing but blanks.
class BlankFields {
public:
    template <class T>
    static QStringList Of(const T& model)
    {
        BlankFields field;
        T::Fields(model, field);
        return field.m_names;
    }

    void operator()(const char* name, const auto& value)
    {
        if constexpr (std::is_same_v<std::decay_t<decltype(value)>, QString>) {
            if (value.trimmed().isEmpty())
                m_names += QString::fromLatin1(name);
        }
    }

private:
    QStringList m_names;
};

}  // namespace Platform
