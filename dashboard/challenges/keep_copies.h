#pragma once
#include "engine/object/scene.h"

namespace Dashboard {

// Makes or destroys copies until there are `count`. The others stay, and with them a claim that one of them waits for.
template <class T>
void keepCopies(std::vector<T*>& copies, qsizetype count, const Engine::Template& source, Engine::Behaviour* parent)
{
    for (; std::ssize(copies) > count; copies.pop_back())
        copies.back()->destroy();
    while (std::ssize(copies) < count)
        copies.push_back(Engine::Scene::instance().copy<T>(source, parent));
}

}  // namespace Dashboard
