#pragma once
#include "engine/object/behaviour.h"

#include <QQmlListProperty>

namespace UI {

// Moves its object below its siblings each time it is shown, and on request gives it the height that they leave.
// In a VerticalGroup a LayoutElement with a flexibleHeight does it.
class ScreenContentFitter : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // Siblings that do not count.
    Q_PROPERTY(QQmlListProperty<Engine::Behaviour> exclude READ excluded FINAL)
    Q_PROPERTY(bool preserveSize MEMBER preserveSize FINAL)
    Q_PROPERTY(bool fitLeftSpace MEMBER fitLeftSpace FINAL)

public:
    using Engine::Behaviour::Behaviour;
    void RefreshFitter();

protected:
    void onEnabled() override;

private:
    QQmlListProperty<Engine::Behaviour> excluded() { return {this, &exclude}; }

    QList<Engine::Behaviour*> exclude;
    bool preserveSize = true;
    bool fitLeftSpace = false;
};

}  // namespace UI
