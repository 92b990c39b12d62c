#pragma once
#include "engine/config/config_file.h"
#include "engine/text/ordered_map.h"

namespace Core {

// Replacements that are made in every translation, in their order.
class TranslationSubstringReplaceConfig : public Engine::ConfigFile {
public:
    struct StringReplacement {
        QString Substring;
        QString Value;
        static void Fields(auto& model, auto& field)
        {
            field("Substring", model.Substring);
            field("Value", model.Value);
        }
    };
    QList<StringReplacement> stringReplacements;

    // Made on first use, then always the same.
    const Engine::OrderedMap<QString>& StringReplacements() const
    {
        if (m_bySubstring.isEmpty()) {
            for (const StringReplacement& replacement : stringReplacements)
                m_bySubstring.insert(replacement.Substring, replacement.Value);
        }
        return m_bySubstring;
    }
    void Check() const override {}

    static void Fields(auto& model, auto& field) { field("stringReplacements", model.stringReplacements); }

private:
    mutable Engine::OrderedMap<QString> m_bySubstring;
};

}  // namespace Core
