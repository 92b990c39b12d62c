/*
 * Makes copies of stored layouts by identifier. Prefabs::Make() calls copy() and then looks for
 * the component in the result; without one, rejectCopy() logs it and destroys the copy, so no
 * unusable object stays behind.
 */
#include "ui/navigation/config/prefabs.h"

#include "engine/text/logging.h"
#include "engine/text/text_format.h"

namespace UI {

Engine::Behaviour* Prefabs::copy(int id, Engine::Behaviour* parent) const
{
    const auto found = m_all.find(id);
    if (found == m_all.end()) {
        Engine::Log::error("No layout for the {0} with identifier {1}", m_kind, id);
        return nullptr;
    }
    const Prefab& prefab = found->second;
    const auto name = [&](Engine::Behaviour* made) {
        // A name the copy already has wins; the entry's name only fills an empty one.
        if (made->name().isEmpty())
            made->setObjectName(prefab.name);
    };
    return Engine::Scene::instance().copy(prefab.layout, parent, Engine::Scene::As::LastChild, name);
}

void Prefabs::rejectCopy(int id, Engine::Behaviour* object) const
{
    Engine::Log::error(Engine::filled(QStringLiteral("{0} has no {1} component"), id, m_component));
    object->destroy();
}

}  // namespace UI
