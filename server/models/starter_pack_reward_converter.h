/*
 * Turns a JSON reward, where the key says what is granted and the value how much, into a record
 * with those two as members. Read builds the tree, readGrants looks for known keys, and PairField
 * poses as a field visitor so that the record's own Fields list delivers its members in order.
 * Errors gather in the tree, end the walk and leave the result without a value.
 */
#pragma once
#include "engine/json/json.h"

namespace Server {

// Reads one reward into the first two members of a record, whatever they are called: what is granted, and how much.
// Of several grants in one reward the last counts.
class StarterPackRewardConverter {
public:
    template <Engine::JsonModel T>
    static Engine::JsonResult<T> Read(QByteArrayView text)
    {
        Engine::JsonTree tree(text);
        Engine::JsonResult<T> result;
        if (Engine::JsonNode* root = tree.root()) {
            readGrants(tree, *root, result.value.emplace());
            // The record is filled in place, so a failure halfway would otherwise hand out a
            // partly read one.
            if (tree.error())
                result.value.reset();
        }
        result.error = tree.error();
        return result;
    }

private:
    // Keys outside this list are skipped without an error: {"coin": 50, "note": "x"} yields "coin"
    // and 50.
    static constexpr std::string_view grants[] = {"coin", "cash", "allSkillsByLevels", "levels", "skillName"};

    // Meets the members of the record in turn.
    struct PairField {
        Engine::JsonTree& tree;
        Engine::JsonNode& name;
        int members = 0;

        template <class T>
        void operator()(std::string_view, T& member)
        {
            // The value's node directly follows its name's node. Members after the second keep
            // their defaults.
            if (++members == 2)
                Engine::JsonReader(tree).read((&name)[1], member);
            if (members != 1)
                return;
            // The branch is chosen at compile time, so a record with another type in first place
            // still builds and fails only when read.
            if constexpr (std::is_same_v<T, QString>)
                member = QString::fromUtf8(name.text, qsizetype(name.size));
            else
                tree.fail(name, QStringLiteral("the record's first member holds no text"));
        }
        template <class T>
        void text(std::string_view name, T& member)
        {
            (*this)(name, member);
        }
    };

    template <class T>
    static void readGrants(Engine::JsonTree& tree, Engine::JsonNode& reward, T& record)
    {
        if (reward.type != Engine::JsonType::Record)
            return tree.fail(reward, QStringLiteral("a record expected"));
        // Nodes lie one after another: the first name follows the record, name[1] is its value,
        // and next() steps over that value with all it contains.
        for (Engine::JsonNode* name = &reward + 1; name != reward.end() && !tree.error(); name = name[1].next()) {
            if (std::find(std::begin(grants), std::end(grants), name->view()) == std::end(grants))
                continue;
            // A fresh visitor for each grant restarts the count at zero.
            PairField field{tree, *name};
            T::Fields(record, field);
            if (field.members < 2)
                tree.fail(*name, QStringLiteral("the record has no second member"));
        }
    }
};

}  // namespace Server
