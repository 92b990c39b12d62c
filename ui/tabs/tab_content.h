#pragma once
#include "ui/tabs/tab_strip.h"

namespace UI {

class Tab;

// A page of a tab group. It makes its content when it opens for the first time.
class TabContent : public Engine::Behaviour, public UI::ITabPage {
    Q_OBJECT
    QML_ELEMENT

public:
    struct Payload {
        Engine::Template TabPrefab;
        double Width = 0;
    };

    using Behaviour::Behaviour;

    void Init(const Payload& payload);
    // What was made of another template goes.
    void SetContent(const Engine::Template& prefab);
    // Makes the content, when there is none yet.
    void InitContent();
    void OpenTab() override;
    void CloseTab() override;
    Tab* Content() const;

private:
    Engine::Template tabPrefab;
    Engine::Ref<Engine::Behaviour> content;
};

}  // namespace UI
