#pragma once
#include "engine/object/scene.h"
#include "ui/navigation/popup/popup_button.h"

namespace UI {

// Shows whatever its payload brings, over a row of buttons.
class ContentPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, contentFrame)  // without a width it takes the content's size
    LAYOUT_PART(Engine::Behaviour, buttonsFrame)
    LAYOUT_PART(Engine::Button, backgroundButton)
    LAYOUT_TEMPLATE(buttonTemplate)  // with a PopupButon

public:
    struct Payload : Game::IPopupPayload {
        using ButtonData = PopupButtonData;

        Payload(const Engine::Template& contentTemplate, std::vector<ButtonData> buttonsData,
                bool allowBackgroundClickClose)
            : ContentTemplate(contentTemplate),
              ButtonsData(std::move(buttonsData)),
              AllowBackgroundClickClose(allowBackgroundClickClose)
        {
        }

        Engine::Template ContentTemplate;  // a PopupContent
        std::vector<ButtonData> ButtonsData;
        bool AllowBackgroundClickClose = false;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    PopupContent* GetPopupContent() const { return m_popupContent; }

protected:
    void onCreated() override;
    void onLateFrame(float frameTime) override;

private:
    void spawnContent(const Engine::Template& contentTemplate);
    void spawnButtons(const std::vector<Payload::ButtonData>& data);
    void handleOnBackgroundClick();

    Engine::Ref<PopupContent> m_popupContent;
    // Until a payload says otherwise: one without content and buttons could not be left.
    bool m_backgroundClickCloses = true;
};

}  // namespace UI
