#pragma once
#include <QString>
#include <QStringList>

namespace Core {

// Walks through the fields of an asset and collects the names of those texts and references that hold nothing.
class MissingFields {
public:
    template <class T>
    static QStringList Of(const T& model)
    {
        MissingFields field;
        T::Fields(model, field);
        return field.m_names;
    }

    void operator()(const char* name, const auto& value)
    {
        if constexpr (requires {
                          {
                              value.IsEmpty()
                          } -> std::same_as<bool>;
                      }) {
            if (value.IsEmpty())
                m_names += QString::fromLatin1(name);
        }
    }
    void text(const char*, const auto&) {}

private:
    QStringList m_names;
};

}  // namespace Core
