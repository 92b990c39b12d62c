#pragma once
#include "button.h"
#include "camera.h"
#include "canvasgroup.h"
#include "map_view.h"

// The first thing that shows: a splash while the town arrives, then a slow flight over it. From there a page with all
// basic widgets opens.
class BootScene : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, town)
    LAYOUT_PART(Engine::Camera, camera)
    LAYOUT_PART(Engine::CanvasGroup, splash)
    LAYOUT_PART(Engine::Behaviour, runner)
    LAYOUT_PART(Engine::Button, widgetsButton)
    LAYOUT_PART(Engine::Button, mapButton)
    LAYOUT_TEMPLATE(widgetsPage)

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;

private:
    void openWidgets();
    void closeWidgets();
    void showTown();
    void fly();
    // A light that runs along the bar until everything is there.
    void moveRunner();
    void endSplash();

    Engine::Ref<Engine::Behaviour> m_widgets;
    double m_time = 0;
    bool m_splashed = false;
};
