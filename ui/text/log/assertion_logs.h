#pragma once
#include <QStringList>

namespace Engine {
class Behaviour;
}

namespace UI::Utils {

// Checks that a component can leave in its code. They are switched off: none costs anything.
struct AssertionLogs {
    template <class T>
    static void IsNull(const T&, const char*, const Engine::Behaviour*)
    {
    }
    template <class T>
    static void IsNotNull(const T&, const char*, const Engine::Behaviour*)
    {
    }
    template <class T>
    static void AreEqual(const T&, const T&, const char*, const char*, const Engine::Behaviour*)
    {
    }
    template <class T>
    static void AreNotEqual(const T&, const T&, const char*, const char*, const Engine::Behaviour*)
    {
    }
    static void AreApproximatelyEqual(float, float, const char*, const char*, const Engine::Behaviour*) {}
    static void AreNotApproximatelyEqual(float, float, const char*, const char*, const Engine::Behaviour*) {}
    static void IsTrue(bool, const char*, const Engine::Behaviour*) {}
    static void IsFalse(bool, const char*, const Engine::Behaviour*) {}

    // Names the object that failed, its root, and what was checked.
    static QString GenerateMessage(const Engine::Behaviour* object, const QStringList& names);
};

}  // namespace UI::Utils
