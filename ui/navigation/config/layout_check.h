/*
 * Holds the checks shared by the configurations that map identifiers to layout files. withLayout
 * drops the entries whose file doesn't exist; contents and counts work on what is left, while
 * hasMissing tells whether anything was dropped. Problems found in the contents go to the caller's
 * Report callback, so each configuration reports them in its own way.
 */
#pragma once
#include "engine/text/enum_names.h"
#include "ui/navigation/config/layout_reference.h"

#include <functional>
#include <map>
#include <vector>

namespace UI::LayoutCheck {

using Report = std::function<void(const QString& problem)>;

template <class Layout>
std::vector<Layout> withLayout(const std::vector<Layout>& all)
{
    std::vector<Layout> found;
    std::copy_if(all.begin(), all.end(), std::back_inserter(found), [](const Layout& one) { return one.Exists(); });
    return found;
}

// Tells every entry whose layout holds no T, or one that answers to another identifier.
template <class T, class Layout>
void contents(const std::vector<Layout>& all, const char* component, const Report& report)
{
    for (const Layout& entry : withLayout(all)) {
        Engine::Behaviour* const sample = Engine::Scene::instance().sample(entry.ToTemplate());
        // A layout that gives no sample is reported like one without the component.
        const T* const found = sample ? sample->template getBelow<T>() : nullptr;
        if (!found)
            report(QStringLiteral("%1 has no %2 component").arg(entry.layout, QLatin1String(component)));
        else if (entry.ID() != found->Identifier())
            report(QStringLiteral("%1 answers to %2").arg(entry.layout).arg(found->Identifier()));
    }
}

// How often each identifier that has a layout stands in the list.
template <class Id>
std::map<Id, int> counts(const std::vector<LayoutReference<Id>>& all)
{
    std::map<Id, int> counts;
    for (const auto& entry : withLayout(all)) {
        // An entry whose identifier wasn't recognised has no id and isn't counted.
        if (entry.id)
            ++counts[*entry.id];
    }
    return counts;
}

// All identifiers that have a name.
template <class Id>
std::vector<Id> everyIdentifier()
{
    std::vector<Id> all;
    // A value whose enumName is just its number counts as unnamed and is left out. Only 0 to 255
    // are tried, so an identifier outside that range isn't listed.
    for (int value = 0; value < 256; ++value) {
        if (Engine::enumName(Id(value)) != QString::number(value))
            all.push_back(Id(value));
    }
    return all;
}

template <class Id>
bool hasMissing(const std::vector<LayoutReference<Id>>& all)
{
    return std::any_of(all.begin(), all.end(), [](const auto& entry) { return !entry.Exists(); });
}

}  // namespace UI::LayoutCheck
