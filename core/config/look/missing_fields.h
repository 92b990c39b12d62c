#pragma once
#include "core/assets/asset_types.h"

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
        if (isEmpty(value))
            m_names += QString::fromLatin1(name);
    }
    void text(const char*, const auto&) {}

private:
    static bool isEmpty(const QString& text) { return text.isEmpty(); }
    static bool isEmpty(const AssetType& asset) { return asset.IsEmpty(); }
    static bool isEmpty(const auto&) { return false; }

    QStringList m_names;
};

}  // namespace Core
