#pragma once
#include "engine/object/behaviour.h"

#include <QUrl>

#include <functional>
#include <memory>

class QQmlComponent;
class QQmlEngine;

namespace Engine {

// A layout document, or an object inside one, of which copies are made. Cheap to copy.
class Template {
public:
    Template() = default;
    Template(const QUrl& document) : m_document(document) {}
    Template(QQmlComponent* component) : m_component(component) {}
    bool isEmpty() const { return m_document.isEmpty() && !m_component; }
    friend bool operator==(const Template&, const Template&) = default;

private:
    friend class Scene;
    QUrl m_document;
    QPointer<QQmlComponent> m_component;
};

// All objects that there are. Owns the tree's roots, makes copies of templates, and runs the hooks.
class Scene {
public:
    static Scene& instance();

    // The engine that reads layouts. Made at the first use.
    QQmlEngine* qmlEngine();

    // Where roots are drawn: an item of the window. Without one the tree lives all the same.
    void setStage(QQuickItem* stage);
    QQuickItem* stage() const;

    // A copy of a template as last child of its parent (or its first), or as a root. When the call returns, the copy is
    // filled, and its created and enabled hooks have run if it is live. `prepare` runs before them. Logs why and
    // returns nothing when the layout cannot be read.
    enum class As { LastChild, FirstChild };
    Behaviour* copy(const Template& source, Behaviour* parent, As as = As::LastChild,
                    const std::function<void(Behaviour*)>& prepare = {});
    template <class T>
    T* copy(const Template& source, Behaviour* parent, As as = As::LastChild,
            const std::function<void(T*)>& prepare = {})
    {
        const auto typed = [&](Behaviour* made) {
            if (T* object = dynamic_cast<T*>(made); object && prepare)
                prepare(object);
        };
        return dynamic_cast<T*>(copy(source, parent, as, std::function<void(Behaviour*)>(typed)));
    }

    // An object made by code joins the scene: like a copy, without a template.
    template <class T>
    T* add(T* object, Behaviour* parent)
    {
        join(object, parent, As::LastChild);
        return object;
    }

    // One inactive copy a template, kept for reading sizes.
    Behaviour* sample(const Template& source);
    template <class T>
    T* sample(const Template& source)
    {
        return dynamic_cast<T*>(sample(source));
    }

    // Loads a template beside those that are there. Created and enabled run, then `completed`, all in one frame and
    // before started.
    void loadAdditive(const Template& scene, std::function<void(Behaviour*)> completed = {});

    std::vector<Behaviour*> roots() const;
    template <class T>
    T* find() const
    {
        for (const Behaviour* root : roots()) {
            if (T* found = root->getBelow<T>())
                return found;
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> findAll() const
    {
        std::vector<T*> all;
        for (const Behaviour* root : roots()) {
            const std::vector<T*> found = root->getAllBelow<T>();
            all.insert(all.end(), found.begin(), found.end());
        }
        return all;
    }

    // Focus and pause of the program, told to all created objects. Only real changes are told.
    void setFocused(bool focused);
    void setPaused(bool paused);

    // Lays out now whatever has changed.
    void layoutNow();

    // Destroys everything at once. For the end of the program and for tests.
    void clear();

private:
    friend class Behaviour;
    Scene();
    ~Scene() = delete;  // outlives everything
    void join(Behaviour* object, Behaviour* parent, As as);
    void wake(Behaviour* object);
    void sleep(Behaviour* object);
    void doom(Behaviour* object);
    void forget(Behaviour* object);
    void markForLayout(Behaviour* object);
    void runStarted();
    void runFrame(float frameTime, bool late);
    void runDestroyed();
    void end(Behaviour* object);

    struct Private;
    Private* d;
};

}  // namespace Engine
