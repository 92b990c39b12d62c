#pragma once
#include "engine/object/behaviour.h"

namespace UI {

// In the `components` of a HorizontalGroup whose parts are read as one phrase: they follow each other as the language
// runs. "Level 3" begins at the right in Arabic.
class ReadingOrder : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void follow();
};

}  // namespace UI
