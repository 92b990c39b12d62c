#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

#include <functional>

namespace Platform {

// Hears the survey service from the hidden object that the service addresses.
class SurveyEventsListener : public Engine::Behaviour {
    Q_OBJECT

public:
    static constexpr const char* OBJECT_NAME = "SurveyEventsListener";
    using Engine::Behaviour::Behaviour;

    Engine::Event<> OnSurveyReceived, OnSurveyCompletedEvent, OnSurveyNotAvailableEvent, OnUserRejectedSurveyEvent,
        OnOpenSurveyEvent, OnClosedSurveyEvent;

protected:
    void onCreated() override;
};

// Paid surveys. Configure it, initialise it, add to its events, and show a survey while there is one.
class SurveyService {
public:
    static constexpr bool RELEASE_MODE = true;

    static inline Engine::Event<> OnServiceSurveyReceived, OnServiceSurveyCompletedEvent,
        OnServiceSurveyNotAvailableEvent, OnServiceUserRejectedSurveyEvent, OnServiceSurveyClosedEvent,
        OnServiceSurveyOpenEvent;

    static void Configure(const QString& androidKey, const QString& iosKey);
    // Whoever listened before must add itself anew.
    static void Init(const std::function<void()>& result);
    static void Show();
    static bool IsInitialized() { return isInitialized; }
    static bool IsSurveyAvailable() { return isSurveyAvailable; }

private:
    static void listen();
    static inline QString ANDROID_API_KEY;
    static inline QString IOS_API_KEY;
    static inline bool isInitialized = false;
    static inline bool isSurveyAvailable = false;
    static inline Engine::Ref<SurveyEventsListener> listener;
};

}  // namespace Platform
