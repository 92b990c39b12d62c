#pragma once
#include "engine/object/behaviour.h"

#include <QColor>

namespace Engine {

// How a control shows one of its states. What is not set looks as in the normal state.
class ControlLook : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor tint MEMBER tint FINAL)         // of the control's graphic
    Q_PROPERTY(QString picture MEMBER picture FINAL)  // of the control's graphic, when that is an image
    Q_PROPERTY(QQmlListProperty<Engine::Behaviour> show READ showProperty FINAL)  // children, shown in this state only
    Q_PROPERTY(qreal opacity MEMBER opacity FINAL)                                // of the whole control

public:
    QColor tint;
    QString picture;
    QList<Behaviour*> show;
    qreal opacity = 1;

    void showAll(bool shown) const
    {
        for (Behaviour* child : show)
            child->setActive(shown);
    }

private:
    QQmlListProperty<Behaviour> showProperty() { return {this, &show}; }
};

}  // namespace Engine
