#include "ui/navigation/config/prefabs.h"

#include "engine/text/text_format.h"

Engine::Behaviour* Prefabs::copy(int id, Engine::Behaviour* parent) const
{
    const auto found = m_all.find(id);
    if (found == m_all.end()) {
        qCritical("No layout for the %s with identifier %d", m_kind, id);
        return nullptr;
    }
    const Prefab& prefab = found->second;
    const auto name = [&](Engine::Behaviour* made) {
        if (made->name().isEmpty())
            made->setObjectName(prefab.name);
    };
    return Engine::Scene::instance().copy(prefab.layout, parent, Engine::Scene::As::LastChild, name);
}

void Prefabs::rejectCopy(int id, Engine::Behaviour* object) const
{
    qCritical("%s", qPrintable(Engine::filled(QStringLiteral("{0} has no {1} component"), id, m_component)));
    object->destroy();
}
