/*
 * Runs the life of one toast: it is made invisible, checked, slid into view, held for its time,
 * slid back and closed. onCreated hides it, OnInstantiated judges the payload, and show does the
 * rest as a routine over several frames. A payload that cannot be shown also leads to Close,
 * because ToastQueue puts up the next toast only after this one has closed.
 */
#include "ui/navigation/popup/toast.h"

#include "engine/text/logging.h"
#include "engine/ui/motion/timeline.h"
#include "game/navigation/popup_identifiers.h"
#include "server/models/error_response.h"
#include "ui/navigation/popup/message_text.h"

namespace UI {

Toast::Payload::Payload(const std::optional<Server::ErrorResponse>& error, float ttl) : TTL(ttl)
{
    const MessageText message = MessageText::Of(error);
    TextValue = message.Text;
    IsTranslationKey = message.IsTranslationKey;
}

int Toast::Identifier() const { return Game::PopupIdentifier::Toast; }

void Toast::onCreated()
{
    Popup::onCreated();
    if (!canvasGroup)
        canvasGroup = get<Engine::CanvasGroup>();
    if (canvasGroup)
        canvasGroup->setAlpha(0);
}

void Toast::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto message = Game::payloadAs<Payload>(payload);
    if (!message) {
        Engine::Log::error("Invalid payload provided to popup {0} - {1}", Identifier(), name());
        Close();
    } else if (message->TextValue.trimmed().isEmpty()) {
        // Text of nothing but spaces counts as empty too, because it was trimmed for the check.
        Engine::Log::error("Empty text provided to toast - will close immediately");
        Close();
    } else {
        Engine::startRoutine(this, [this, message] { return show(message); });
    }
}

double Toast::preferredHeight() const
{
    const Engine::Behaviour* const around = text ? text->parentObject() : nullptr;
    if (!around)
        return 0;
    const QSizeF size = around->rectSize();
    // The taller of the box and the wrapped text: a box 80 high whose text needs 120 at that width
    // gives 120, and show then moves the toast by 370 + 120 = 490.
    return std::max(size.height(), text->preferredSize(size.width()).height());
}

Engine::Task<> Toast::show(std::shared_ptr<Payload> payload)
{
    co_await Engine::nextFrame();
    if (!background || !text) {
        Close();
        co_return;
    }
    MessageText{payload->TextValue, payload->IsTranslationKey}.WriteTo(text);
    // The place where the layout puts the background is the hidden one, so the toast returns
    // exactly there at the end.
    const QPointF hidden = background->anchoredPosition();
    const QPointF shown = hidden - QPointF(0, Y_POSITION_OFFSET + preferredHeight());
    const auto slide = [this](const QPointF& to, double alpha) {
        Engine::Timeline timeline(this);
        timeline.append(Engine::Tween::position(background, to, SLIDE_ANIMATION_DURATION_SECONDS));
        // Joined, not appended: the fade runs during the slide, and both take half a second.
        if (canvasGroup)
            timeline.join(Engine::Tween::alpha(canvasGroup, alpha, SLIDE_ANIMATION_DURATION_SECONDS));
        timeline.play();
        return timeline.ended();
    };
    co_await slide(shown, 1);
    co_await Engine::delay(double(payload->TTL));
    co_await slide(hidden, 0);
    Close();
}

}  // namespace UI
