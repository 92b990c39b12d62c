/*
 * Base for tests that build widgets from QML text and operate them through the input singleton.
 * Input is cleared before a test and the scene after it, so neither carries over to the next one.
 */
#pragma once
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QQmlComponent>

// A test of interface parts that are written as layouts.
class WidgetTest : public TestSupport::LoopTest {
protected:
    WidgetTest() { Engine::Input::instance().clear(); }
    ~WidgetTest() override { Engine::Scene::instance().clear(); }

    template <class T = Engine::Behaviour>
    T* layout(const QByteArray& text, Engine::Behaviour* parent = nullptr)
    {
        // Owned by m_components, a member, and so destroyed only after the destructor's body has
        // cleared the scene of the objects made from it.
        auto* const component = new QQmlComponent(Engine::Scene::instance().qmlEngine(), &m_components);
        component->setData("import Engine.Ui\nimport Core\nimport UI\nimport UI.Layouts\n" + text, QUrl());
        EXPECT_FALSE(component->isError()) << component->errorString().toStdString();
        return Engine::Scene::instance().copy<T>(component, parent);
    }
    void press(const Engine::Behaviour* object, double seconds)
    {
        // The touch goes to a place on the screen and stays down until release is called.
        Engine::Input::instance().press(object->screenPosition());
        pass(seconds);
    }
    void release(const Engine::Behaviour* object, double seconds)
    {
        Engine::Input::instance().release(object->screenPosition());
        pass(seconds);
    }
    void tap(const Engine::Behaviour* object)
    {
        // Waits until a tap at this place would be taken; the object must get there by itself as
        // frames pass.
        while (!Engine::Input::instance().takesTap(object->screenPosition()))
            frame();
        Engine::Input::instance().tap(object->screenPosition());
        frame();
    }

private:
    QObject m_components;
};
