/*
 * Makes objects from QML, joins them into a tree below the stage and calls their hooks in the
 * phases of the main loop. copy() creates an object and join() attaches it; wake() then calls
 * onCreated and onEnabled and queues onStarted for the Started phase. sleep() undoes the showing,
 * while doom() only marks and queues an object, which end() deletes later. Hooks may themselves
 * show, hide or doom objects, so wake(), sleep() and runFrame() first collect whom to call and
 * test the flags again right before each hook.
 */
#include "engine/object/scene.h"

#include "engine/async/main_loop.h"
#include "engine/object/carrier.h"

#include <QMetaProperty>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>

// Parts of Qt Quick that its own module calls when it is imported. Our layouts do not import it, and could not set
// colours without them.
QT_BEGIN_NAMESPACE
Q_DECL_IMPORT void QQuick_initializeModule();
QT_END_NAMESPACE
Q_DECL_IMPORT void qml_register_types_QtQuick();

namespace Engine {
namespace {

// The parts of a class that its layout hands over, see LAYOUT_PART.
struct Part {
    QMetaProperty property;
    // LAYOUT_PART and LAYOUT_TEMPLATE declare DESIGNABLE false, OPTIONAL_PART does not. That flag
    // alone tells a required part from an optional one.
    bool required = false;
};

// Searches the properties once for each type and keeps the result, as every new object of that
// type asks again.
const std::vector<Part>& partsOf(const QMetaObject* type)
{
    static QHash<const QMetaObject*, std::vector<Part>> known;
    const auto found = known.constFind(type);
    if (found != known.constEnd())
        return *found;
    // What a layout adds to its root is for those who hold the layout.
    const QMetaObject* ofClass = type;
    // A QML root that declares properties of its own gets a generated type with "_QML" in its
    // name. Climbing to the C++ class ends the search below before those additions; indices stay
    // valid, since inherited properties come first.
    while (QByteArrayView(ofClass->className()).contains("_QML"))
        ofClass = ofClass->superClass();
    std::vector<Part> parts;
    // Starting at Behaviour's property count skips what Behaviour and its bases declare. Of the
    // rest, a QObject pointer with STORED false counts as a part.
    for (int i = Behaviour::staticMetaObject.propertyCount(); i < ofClass->propertyCount(); ++i) {
        const QMetaProperty property = type->property(i);
        if (!property.isStored() && property.metaType().flags().testFlag(QMetaType::PointerToQObject))
            parts.push_back({property, !property.isDesignable()});
    }
    return *known.insert(type, std::move(parts));
}

void checkParts(Behaviour* object)
{
    for (const Part& part : partsOf(object->metaObject())) {
        QObject* const value = part.property.read(object).value<QObject*>();
        if (!value && part.required) {
            qWarning("%s (%s): the layout hands over no '%s'", qPrintable(object->name()),
                     object->metaObject()->className(), part.property.name());
        } else if (auto* const given = dynamic_cast<Behaviour*>(value); given && given->objectName().isEmpty()) {
            // The part's name is only given to an object without one, so a name written in the
            // layout wins. A part that is no Behaviour, such as a template, is left as it is.
            given->setObjectName(QString::fromLatin1(part.property.name()));
        }
    }
}

}  // namespace

struct Scene::Private {
    std::unique_ptr<QQmlEngine> qml;
    QPointer<QQuickItem> stage;
    std::vector<Behaviour*> roots;
    // Holds only the top object of each doomed subtree. The pointer turns null if that object is
    // deleted earlier, for instance along with its parent.
    std::vector<QPointer<Behaviour>> doomed;
    std::vector<QPointer<Behaviour>> toStart;
    std::vector<QPointer<Behaviour>> toLayOut;
    // One component for each document, made on first use. The components are children of the
    // engine, so these are plain pointers that must not be used after it.
    QHash<QUrl, QQmlComponent*> documents;
    std::vector<std::pair<Template, QPointer<Behaviour>>> samples;
    bool layingOut = false;
    bool focused = true;
    bool paused = false;

    // An object with its components, then its children: the order of every pass.
    template <class F>
    static void walk(Behaviour* object, const F& enter)
    {
        // A false from enter skips the components and everything below the object. What enter
        // returns for a component is ignored.
        if (!enter(object))
            return;
        // Copies of both lists, so that an enter that changes them does not upset the loops.
        const auto components = object->m_components;
        for (Behaviour* component : components)
            enter(component);
        const auto children = object->m_children;
        for (Behaviour* child : children)
            walk(child, enter);
    }
};

Scene& Scene::instance()
{
    // Allocated and never deleted, so it is still there for the post routine that qmlEngine()
    // registers.
    static Scene* const scene = new Scene;
    return *scene;
}

Scene::Scene() : d(new Private)
{
    MainLoop& loop = MainLoop::instance();
    loop.during(Phase::Started, [this](float) { runStarted(); });
    loop.during(Phase::Frame, [this](float frameTime) { runFrame(frameTime, false); });
    loop.during(Phase::LateFrame, [this](float frameTime) { runFrame(frameTime, true); });
    loop.during(Phase::Layout, [this](float) { layoutNow(); });
    loop.during(Phase::Destroyed, [this](float) {
        // Deletions go first, so that the carriers follow the tree as it is afterwards.
        runDestroyed();
        Carrier::followAll();
    });
}

QQmlEngine* Scene::qmlEngine()
{
    if (!d->qml) {
        QQuick_initializeModule();
        qml_register_types_QtQuick();
        d->qml = std::make_unique<QQmlEngine>();
        // Layouts and what they made must go while Qt is still there.
        qAddPostRoutine([] {
            // The order matters: objects made from the components go first, then the pointers to
            // the components, and last the engine that owns them.
            instance().clear();
            instance().d->documents.clear();
            instance().d->qml.reset();
        });
        d->qml->addImportPath(QStringLiteral("qrc:/qt/qml"));
    }
    return d->qml.get();
}

void Scene::setStage(QQuickItem* stage)
{
    d->stage = stage;
    const auto resize = [this] {
        for (Behaviour* root : d->roots)
            root->applyPlace();
    };
    if (stage) {
        // The stage is also the context of the connection, so it ends with the stage. The scene
        // that the lambda captures outlives both.
        QObject::connect(stage, &QQuickItem::widthChanged, stage, resize);
        QObject::connect(stage, &QQuickItem::heightChanged, stage, resize);
    }
    for (Behaviour* root : d->roots) {
        root->drawIn(nullptr);
        root->setParentItem(stage);
        root->applyPlace();
        root->moved();
    }
}

QQuickItem* Scene::stage() const { return d->stage; }

// Returns null, after a line in the log, when the source cannot be loaded or its root is no
// Behaviour. Otherwise `prepare` runs once the QML is complete but before join(), so it can set up
// the object before any hook that wake() calls.
Behaviour* Scene::copy(const Template& source, Behaviour* parent, As as, const std::function<void(Behaviour*)>& prepare)
{
    QQmlComponent* component = source.m_component;
    if (!component) {
        QQmlComponent*& known = d->documents[source.m_document];
        if (!known)
            known = new QQmlComponent(qmlEngine(), source.m_document, QQmlComponent::PreferSynchronous, qmlEngine());
        component = known;
    }
    // A template inside a layout is created in the context of that layout, so that its ids and
    // properties can be found. A component loaded from a document has no such context and takes
    // the engine's root context.
    QQmlContext* const context =
        component->creationContext() ? component->creationContext() : qmlEngine()->rootContext();
    // Creation is split in two so that the parents are set before completeCreate(). Bindings and
    // completion handlers that look at the parent then find it.
    QObject* const made = component->isReady() ? component->beginCreate(context) : nullptr;
    auto* const object = dynamic_cast<Behaviour*>(made);
    if (!object) {
        qCritical("Cannot make a copy of %s: %s", qPrintable(component->url().toString()),
                  made ? "its root is no object of the scene" : qPrintable(component->errorString()));
        // A creation that was begun has to be completed even for a root that is thrown away.
        if (made)
            component->completeCreate();
        delete made;
        return nullptr;
    }
    // Without this the JavaScript garbage collector might delete the object; here end() decides
    // when it goes.
    QQmlEngine::setObjectOwnership(object, QQmlEngine::CppOwnership);
    QQuickItem* const item = parent ? static_cast<QQuickItem*>(parent->object()) : d->stage.data();
    object->setParent(item);
    object->setParentItem(item);
    component->completeCreate();
    if (prepare)
        prepare(object);
    join(object, parent, as);
    return object;
}

// Hands out one shared copy for each template, made on first use and kept under an inactive shelf.
// Nothing here wakes the shelf, so join() does not wake the copy either.
Behaviour* Scene::sample(const Template& source)
{
    for (const auto& [known, object] : d->samples) {
        if (known == source && object)
            return object;
    }
    // A template inside a layout ends with the copy that holds it: each opening of a sheet brings new ones.
    std::erase_if(d->samples, [](const auto& sample) {
        // Deleting the object clears its QPointer, so the test below drops the entry in the same
        // step. Entries whose object was deleted elsewhere go too.
        if (sample.first.isEmpty())
            delete sample.second.data();
        return !sample.second;
    });
    static Behaviour* shelf = nullptr;
    if (!shelf) {
        shelf = new Behaviour;
        shelf->setObjectName(QStringLiteral("samples"));
        shelf->setActive(false);
        // The shelf itself never goes through join(), which sets this for others.
        shelf->m_attached = true;
    }
    Behaviour* const object = copy(source, shelf);
    if (object)
        d->samples.emplace_back(source, object);
    return object;
}

void Scene::loadAdditive(const Template& scene, std::function<void(Behaviour*)> completed)
{
    Behaviour* const root = copy(scene, nullptr);
    // Called before loadAdditive() returns, after the hooks that join() may run. A failed load
    // calls nothing.
    if (root && completed)
        completed(root);
}

void Scene::join(Behaviour* object, Behaviour* parent, As as)
{
    parent = parent ? parent->object() : nullptr;
    // An object from copy() already has its parent and is left alone. The second half catches a
    // root that has no visual parent although there is a stage.
    if (object->parentObject() != parent || (!parent && !object->parentItem() && d->stage)) {
        QQuickItem* const item = parent ? static_cast<QQuickItem*>(parent) : d->stage.data();
        object->setParent(item);
        object->setParentItem(item);
    }
    if (as == As::FirstChild)
        object->setSiblingIndex(0);
    if (!parent)
        d->roots.push_back(object);
    // Parts are checked once for each behaviour: one that is joined again, as after a change of
    // parent, is already attached.
    Private::walk(object, [](Behaviour* behaviour) {
        if (!behaviour->m_attached)
            checkParts(behaviour);
        behaviour->m_attached = true;
        return true;
    });
    object->applyPlace();
    object->moved();
    // The object is placed by now, so its first hooks find it where it belongs. Under a parent
    // that is not live it stays asleep until the parent wakes.
    if (object->m_active && (!parent || parent->m_live))
        wake(object);
}

std::vector<Behaviour*> Scene::roots() const
{
    std::vector<Behaviour*> all;
    std::copy_if(d->roots.begin(), d->roots.end(), std::back_inserter(all), [](Behaviour* b) { return !b->m_doomed; });
    return all;
}

void Scene::wake(Behaviour* object)
{
    std::vector<Behaviour*> woken;
    Private::walk(object, [&](Behaviour* behaviour) {
        // Only objects have a say through m_active; a component goes along with its object. An
        // inactive child keeps its whole subtree asleep.
        if (behaviour->m_doomed || (!behaviour->m_component && !behaviour->m_active))
            return false;
        behaviour->m_live = true;
        woken.push_back(behaviour);
        return true;
    });
    // Each onCreated of the subtree comes before the first onEnabled: for a parent and a child the
    // order is created, created, enabled, enabled. A hook can therefore count on the others being
    // set up. The flag is set before the call, so a nested wake() or ensureCreated() does not
    // repeat it.
    for (Behaviour* behaviour : woken) {
        if (behaviour->m_live && !behaviour->m_doomed && !behaviour->m_created) {
            behaviour->m_created = true;
            MainLoop::guarded("onCreated", [&] { behaviour->onCreated(); });
        }
    }
    for (Behaviour* behaviour : woken) {
        // m_enabled is already set when a hook above woke the same object in a nested call, which
        // keeps onEnabled from running twice.
        if (!behaviour->m_live || behaviour->m_doomed || !behaviour->m_on || behaviour->m_enabled)
            continue;
        // Shown again from inside a hook: what it subscribes now must not end with the hiding before.
        behaviour->endBeingShown();
        behaviour->m_enabled = true;
        // Hiding and showing again before the Started phase must not queue a second entry, which
        // m_startQueued prevents.
        if (!behaviour->m_started && !std::exchange(behaviour->m_startQueued, true))
            d->toStart.emplace_back(behaviour);
        MainLoop::guarded("onEnabled", [&] { behaviour->onEnabled(); });
    }
}

// Runs onCreated ahead of the first showing, for the object itself even if it is inactive, but not
// for inactive children. Nothing becomes live or enabled, and a later wake() skips the onCreated
// that has been done.
void Behaviour::ensureCreated()
{
    std::vector<Behaviour*> made;
    Scene::Private::walk(object(), [&](Behaviour* behaviour) {
        if (behaviour->m_doomed || (behaviour != object() && !behaviour->m_component && !behaviour->m_active))
            return false;
        made.push_back(behaviour);
        return true;
    });
    for (Behaviour* behaviour : made) {
        if (!behaviour->m_created && !behaviour->m_doomed) {
            behaviour->m_created = true;
            MainLoop::guarded("onCreated", [&] { behaviour->onCreated(); });
        }
    }
}

void Scene::sleep(Behaviour* object)
{
    std::vector<Behaviour*> slept;
    Private::walk(object, [&](Behaviour* behaviour) {
        // Below an object that is not live nothing is live either, so the walk can stop here.
        if (!behaviour->m_live)
            return false;
        behaviour->m_live = false;
        slept.push_back(behaviour);
        return true;
    });
    std::vector<Behaviour*> disabled;
    for (Behaviour* behaviour : slept) {
        // A hook before this one may have shown it again.
        if (behaviour->m_live || !behaviour->m_enabled)
            continue;
        behaviour->m_enabled = false;
        behaviour->m_hiding = true;
        disabled.push_back(behaviour);
        MainLoop::guarded("onDisabled", [&] { behaviour->onDisabled(); });
    }
    // Waits until the onDisabled hooks of the whole subtree have run, so that each of them still
    // finds what was subscribed while shown.
    for (Behaviour* behaviour : disabled)
        behaviour->endBeingShown();
}

void Scene::doom(Behaviour* object)
{
    // The whole subtree is marked at once, so its frame and start hooks stop immediately although
    // the deletion waits for runDestroyed().
    Private::walk(object, [](Behaviour* behaviour) {
        behaviour->m_doomed = true;
        return true;
    });
    d->doomed.emplace_back(object);
    if (Behaviour* const parent = object->parentObject())
        parent->requestLayout();
}

// It was deleted with the window that it was drawn in.
void Scene::forget(Behaviour* object) { std::erase(d->roots, object); }

void Scene::runStarted()
{
    // Repeats until nothing is left, so that objects shown by an onStarted are started in the same
    // phase and not a turn later.
    while (!d->toStart.empty()) {
        const auto batch = std::exchange(d->toStart, {});
        for (const QPointer<Behaviour>& behaviour : batch) {
            if (!behaviour)
                continue;
            behaviour->m_startQueued = false;
            // One that was hidden meanwhile is queued again when it is shown.
            if (behaviour->m_started || behaviour->m_doomed || !behaviour->m_enabled)
                continue;
            behaviour->m_started = true;
            MainLoop::guarded("onStarted", [&] { behaviour->onStarted(); });
        }
    }
}

void Scene::runFrame(float frameTime, bool late)
{
    std::vector<Behaviour*> ticking;
    const auto roots = d->roots;
    for (Behaviour* root : roots) {
        Private::walk(root, [&](Behaviour* behaviour) {
            // m_tickersBelow spares the walk through subtrees in which nothing wants frames.
            if (!behaviour->m_live || !behaviour->m_tickersBelow)
                return false;
            if (behaviour->m_ticking)
                ticking.push_back(behaviour);
            return true;
        });
    }
    // Objects that a hook adds now are not in the list and tick from the next pass on. Those not
    // yet started are passed over, so onStarted comes before the first onFrame.
    for (Behaviour* behaviour : ticking) {
        if (!behaviour->m_enabled || !behaviour->m_started || behaviour->m_doomed)
            continue;
        if (late)
            MainLoop::guarded("onLateFrame", [&] { behaviour->onLateFrame(frameTime); });
        else
            MainLoop::guarded("onFrame", [&] { behaviour->onFrame(frameTime); });
    }
}

void Scene::runDestroyed()
{
    // An onDestroyed may doom further objects; they are ended in this same call.
    while (!d->doomed.empty()) {
        const auto batch = std::exchange(d->doomed, {});
        for (const QPointer<Behaviour>& object : batch) {
            if (object)
                end(object);
        }
    }
}

// Takes a subtree down in fixed steps: onDisabled if it is still live, then each onDestroyed, then
// each endLife(), then the deletion. No object is deleted while hooks of the others still run.
void Scene::end(Behaviour* object)
{
    if (object->m_live)
        sleep(object);
    std::vector<Behaviour*> ended;
    Private::walk(object, [&](Behaviour* behaviour) {
        ended.push_back(behaviour);
        return true;
    });
    for (Behaviour* behaviour : ended) {
        behaviour->m_doomed = true;
        // Only what had its onCreated gets an onDestroyed, and only once.
        if (std::exchange(behaviour->m_created, false))
            MainLoop::guarded("onDestroyed", [&] { behaviour->onDestroyed(); });
    }
    for (Behaviour* behaviour : ended)
        behaviour->endLife();
    std::erase(d->roots, object);
    delete object;
}

void Scene::setFocused(bool focused)
{
    // Reports changes only; the same state set twice calls no hook. setPaused() works alike.
    if (std::exchange(d->focused, focused) == focused)
        return;
    for (Behaviour* behaviour : findAll<Behaviour>()) {
        if (behaviour->m_created && !behaviour->m_doomed)
            MainLoop::guarded("onFocusChanged", [&] { behaviour->onFocusChanged(focused); });
    }
}

void Scene::setPaused(bool paused)
{
    if (std::exchange(d->paused, paused) == paused)
        return;
    for (Behaviour* behaviour : findAll<Behaviour>()) {
        if (behaviour->m_created && !behaviour->m_doomed)
            MainLoop::guarded("onPauseChanged", [&] { behaviour->onPauseChanged(paused); });
    }
}

void Scene::markForLayout(Behaviour* object)
{
    // One entry is enough however often an object is marked in a round. The flag is cleared just
    // before its layout, so later changes can mark it again.
    if (!std::exchange(object->m_layoutQueued, true))
        d->toLayOut.emplace_back(object);
}

void Scene::layoutNow()
{
    // A layout hook that asks for a layout must not start a second pass inside this one; what it
    // marks is picked up by the loop below.
    if (std::exchange(d->layingOut, true))
        return;
    // Inner groups first, since an outer one asks for their sizes. An outer one may then change the inner ones again.
    const auto depth = [](const Behaviour* behaviour) {
        int levels = 0;
        for (; behaviour; behaviour = behaviour->parentObject())
            ++levels;
        return levels;
    };
    // Each round takes the whole list away, and what its layouts mark forms the next round.
    for (int rounds = 0; !d->toLayOut.empty(); ++rounds) {
        if (rounds == 100) {
            qWarning("Groups keep changing each other's layout: %s", qPrintable(d->toLayOut.front()->name()));
            for (const auto& object : std::exchange(d->toLayOut, {}))
                object->m_layoutQueued = false;
            break;
        }
        std::vector<std::pair<int, Behaviour*>> batch;
        for (const QPointer<Behaviour>& object : std::exchange(d->toLayOut, {})) {
            if (object)
                batch.emplace_back(depth(object), object);
        }
        // Deepest first: a group at level 3 goes before its parent at level 2. Groups of equal
        // depth keep the order in which they were marked.
        std::stable_sort(batch.begin(), batch.end(), [](const auto& a, const auto& b) { return a.first > b.first; });
        for (const auto& [level, object] : batch) {
            object->m_layoutQueued = false;
            if (object->m_doomed)
                continue;
            object->m_applyingLayout = true;
            if (object->isGroup())
                object->layoutChildren();
            for (Behaviour* component : object->components()) {
                if (component->isGroup() && component->isOn())
                    component->layoutChildren();
            }
            object->m_applyingLayout = false;
        }
    }
    d->layingOut = false;
}

void Scene::clear()
{
    for (Behaviour* root : roots())
        root->destroy();
    // Ends what is doomed right away instead of waiting for the Destroyed phase.
    runDestroyed();
    // Samples hang below the shelf and not among the roots, so the loop above does not reach them.
    for (const auto& [source, object] : std::exchange(d->samples, {}))
        delete object.data();
    d->toStart.clear();
    d->toLayOut.clear();
}

}  // namespace Engine
