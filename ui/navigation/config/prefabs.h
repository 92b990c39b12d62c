#pragma once
#include "engine/text/enum_names.h"
#include "ui/navigation/config/layout_reference.h"

#include <map>

namespace UI {

// What copies of screens, popups or flyouts are made of, by identifier.
class Prefabs {
public:
    // `kind` and `component` name them in the log: "popup", "IPopup".
    Prefabs(const char* kind, const char* component) : m_kind(kind), m_component(component) {}

    // The first layout of an identifier counts.
    template <class Layout>
    void Fill(const std::vector<Layout>& layouts)
    {
        for (const Layout& entry : layouts) {
            if (entry.id)
                m_all.emplace(*entry.id, Prefab{entry.ToTemplate(), Engine::enumName(*entry.id)});
        }
    }
    bool Contains(int id) const { return m_all.contains(id); }

    // The component on a new copy or below it; nothing, with an error in the log, when there is none.
    template <class T>
    T* Make(int id, Engine::Behaviour* parent) const
    {
        Engine::Behaviour* const object = copy(id, parent);
        T* const made = object ? object->getBelow<T>() : nullptr;
        if (object && !made)
            rejectCopy(id, object);
        return made;
    }

private:
    struct Prefab {
        Engine::Template layout;
        QString name;  // of its copies
    };
    Engine::Behaviour* copy(int id, Engine::Behaviour* parent) const;
    void rejectCopy(int id, Engine::Behaviour* object) const;

    const char* m_kind;
    const char* m_component;
    std::map<int, Prefab> m_all;
};

}  // namespace UI
