/*
 * Carries the survey SDK's messages to the game in two steps: a hidden listener object turns each
 * named message into an event of its own, and the service relays that event to a static one and
 * updates the availability flag. The keys must be configured before the first Init, since later
 * ones do not start the SDK again.
 */
#include "platform/surveys/survey_service.h"

#include "engine/device/native_calls.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "platform/surveys/survey_sdk.h"

#include <optional>

namespace Platform {

void SurveyEventsListener::onCreated()
{
    Behaviour::onCreated();
    const std::pair<const char*, const Engine::Event<>*> messages[] = {
        {"surveyReceived", &OnSurveyReceived},
        {"surveyCompleted", &OnSurveyCompletedEvent},
        {"surveyNotAvailable", &OnSurveyNotAvailableEvent},
        {"userRejectedSurvey", &OnUserRejectedSurveyEvent},
        {"surveyOpened", &OnOpenSurveyEvent},
        {"surveyClosed", &OnClosedSurveyEvent}};
    for (const auto& [message, event] : messages) {
        const QString name = QString::fromLatin1(message);
        // The name and the event's address are copied because the handler outlives this loop. The
        // event is a member of this object, so the handler is tied to the object's life by
        // until(this).
        const auto hear = [name, event = event](const QString&) {
            Engine::Log::info(QStringLiteral("Survey listener: ") + name);
            event->raise();
        };
        Engine::NativeMessages::instance().listen(QString::fromLatin1(OBJECT_NAME), name, hear).until(this);
    }
}

void SurveyService::Configure(const QString& androidKey, const QString& iosKey)
{
    ANDROID_API_KEY = androidKey;
    IOS_API_KEY = iosKey;
}

void SurveyService::Init(const std::function<void()>& result)
{
    // This happens at every Init, a repeated one too. The relays survive it, because they hang on
    // the listener's events and not on these.
    for (Engine::Event<>* event :
         {&OnServiceSurveyReceived, &OnServiceSurveyCompletedEvent, &OnServiceSurveyNotAvailableEvent,
          &OnServiceUserRejectedSurveyEvent, &OnServiceSurveyClosedEvent, &OnServiceSurveyOpenEvent})
        event->removeAll();
    // The listener is made before the SDK starts, so that the first answer finds somebody to hear
    // it. A second pass would add a second set of relays.
    if (!isInitialized) {
        listen();
        SurveySdk::Instance().SetReceiver(QString::fromLatin1(SurveyEventsListener::OBJECT_NAME));
        SurveySdk::Instance().Initialize(ANDROID_API_KEY,
                                         {.OfferWallMode = true, .ReleaseMode = RELEASE_MODE, .RewardMode = true});
    }
    isInitialized = true;
    if (result)
        result();
}

void SurveyService::listen()
{
    auto* const made = new SurveyEventsListener;
    made->setObjectName(QString::fromLatin1(SurveyEventsListener::OBJECT_NAME));
    listener = Engine::Scene::instance().add(made, nullptr);
    // The event comes before the flag changes.
    const auto relay = [](Engine::Event<>& from, Engine::Event<>& to, std::optional<bool> available) {
        // The target is captured by reference, which holds because the targets are static events.
        // A handler of OnServiceSurveyReceived that asks IsSurveyAvailable() may still get the old
        // value.
        from.add(Engine::Action<>([&to, available] {
            to.raise();
            if (available) {
                isSurveyAvailable = *available;
                Engine::Log::info("Surveys: available {0}", *available);
            }
        }));
    };
    relay(made->OnSurveyReceived, OnServiceSurveyReceived, true);
    relay(made->OnSurveyCompletedEvent, OnServiceSurveyCompletedEvent, false);
    relay(made->OnSurveyNotAvailableEvent, OnServiceSurveyNotAvailableEvent, false);
    relay(made->OnUserRejectedSurveyEvent, OnServiceUserRejectedSurveyEvent, false);
    // Opening and closing pass no value and leave the flag alone; a survey that runs to its end
    // clears it at "surveyCompleted", before "surveyClosed" arrives.
    relay(made->OnClosedSurveyEvent, OnServiceSurveyClosedEvent, std::nullopt);
    relay(made->OnOpenSurveyEvent, OnServiceSurveyOpenEvent, std::nullopt);
}

void SurveyService::Show() { SurveySdk::Instance().Show(); }

}  // namespace Platform
