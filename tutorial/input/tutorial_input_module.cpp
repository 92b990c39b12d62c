/*
 * Lets touches through to chosen objects alone: install and uninstall follow the component's
 * enabling and disabling, and in between the filter's two questions are answered from a press list
 * and a drag list.
 */
#include "tutorial/input/tutorial_input_module.h"

namespace Tutorial {
namespace {

// Compares the object itself, so a child or parent of a listed object does not match. Null never
// does.
bool isListed(const TutorialInputModule::Objects& list, const Engine::Behaviour* object)
{
    return object && std::any_of(list.begin(), list.end(), [&](const auto& entry) { return entry.get() == object; });
}

}  // namespace

void TutorialInputModule::PassInteractableObjects(Objects toPress, Objects toDrag)
{
    _pressInteractableObjects = std::move(toPress);
    _dragInteractableObjects = std::move(toDrag);
}

void TutorialInputModule::AddInteractableObject(Behaviour* toPress, Behaviour* toDrag)
{
    // Checked first, so an object passed twice is still listed once.
    if (toPress && !allowsPress(toPress))
        _pressInteractableObjects.emplace_back(toPress);
    if (toDrag && !allowsDrag(toDrag))
        _dragInteractableObjects.emplace_back(toDrag);
}

void TutorialInputModule::onEnabled()
{
    Behaviour::onEnabled();
    install();
}

void TutorialInputModule::onDisabled()
{
    Behaviour::onDisabled();
    uninstall();
}

bool TutorialInputModule::allowsPress(const Behaviour* target) const
{
    return isListed(_pressInteractableObjects, target);
}

bool TutorialInputModule::allowsDrag(const Behaviour* target) const
{
    return isListed(_dragInteractableObjects, target);
}

}  // namespace Tutorial
