#pragma once
#include "engine/async/waits.h"
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas_group.h"
#include "engine/ui/text/label.h"
#include "ui/navigation/popup/popup.h"

namespace Server {
struct ErrorResponse;
}

namespace UI {

// A short message that slides in from above and goes by itself. Never opened by hand: see
// ScreensController::EnqueueToast.
class Toast : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, background)  // slides
    LAYOUT_PART(Engine::Label, text)
    OPTIONAL_PART(Engine::CanvasGroup, canvasGroup)  // fades; by default the object's own

public:
    static constexpr int Y_POSITION_OFFSET = 370;
    static constexpr double SLIDE_ANIMATION_DURATION_SECONDS = 0.5;

    struct Payload : Game::IPopupPayload {
        static constexpr float DEFAULT_TTL = 2;
        Payload(const QString& textValue, float ttl, bool isTranslationKey)
            : TextValue(textValue), IsTranslationKey(isTranslationKey), TTL(ttl)
        {
        }
        Payload(const QString& textValue, bool isTranslationKey) : Payload(textValue, DEFAULT_TTL, isTranslationKey) {}
        explicit Payload(const std::optional<Server::ErrorResponse>& error, float ttl = DEFAULT_TTL);

        QString TextValue;
        bool IsTranslationKey = false;
        float TTL = DEFAULT_TTL;  // seconds on the screen
    };

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    Engine::Task<> show(std::shared_ptr<Payload> payload);
    double preferredHeight() const;
};

}  // namespace UI
