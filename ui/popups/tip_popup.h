#pragma once
#include "engine/async/waits.h"
#include "engine/ui/input/button.h"
#include "engine/ui/layout/groups.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace UI {

// A few words beside what they explain, kept on the screen. A tap anywhere closes it.
class TipPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, text)
    LAYOUT_PART(Engine::Group, panel)  // the room for the words, which stand at its side toward the target
    LAYOUT_PART(Engine::Button, background)
    LAYOUT_PART(Engine::Behaviour, safeArea)  // its upper anchor bounds the panel on the right and at the top

public:
    struct Payload : Game::IPopupPayload {
        using Transformation = TextTranslatable::Transformation;

        // The panel's middle lies `offset` units from the target. Without a target it lies in the screen's middle.
        Payload(const QString& textKey, Engine::Behaviour* objRect, const QSizeF& size, const QPointF& offset)
            : Payload(textKey, {}, objRect, size, offset)
        {
        }
        Payload(const QString& textKey, Transformation transformation, Engine::Behaviour* objRect, const QSizeF& size,
                const QPointF& offset);

        QString TextKey;
        Transformation TranslationKeyTransformationFunc;
        QSizeF Size;
        QPointF Offset;
        Engine::Ref<Engine::Behaviour> ObjectRect;
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override;

private:
    void show(const Game::PayloadPtr& payload);
    Engine::Task<> placePanel(std::shared_ptr<Payload> payload);

    Engine::Routine m_placing;
};

}  // namespace UI
