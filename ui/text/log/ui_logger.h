#pragma once
#include "engine/async/waits.h"
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas.h"
#include "ui/text/extended_text.h"
#include "ui/text/log/shake_toggle.h"

#include <memory>

namespace UI {

// Shows the program's log on the screen of a test build, coloured by level. Shaking the phone hides and shows it.
class UILogger : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ShakeToggle, shakeToggle)
    LAYOUT_PART(Engine::Canvas, canvasUI)
    LAYOUT_PART(UI::ExtendedText, logText)

public:
    // Older ones go.
    static constexpr int MAX_LINES = 200;

    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    struct Lines;
    void shakeToggle_OnShake();
    Engine::Task<> updateLogText();

    std::shared_ptr<Lines> sb;  // received since the last refresh
    QStringList shown;
    Engine::Routine refresh;
};

// Makes the on-screen log on phones that play against the staging backend.
class UILoggerSpawner : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(logger)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
};

}  // namespace UI
