/*
 * Acts out the survey service with two coroutines, one that looks for a survey at the start and
 * one that plays it, and sends each outcome by name to the receiver object. The receiver must be
 * set before either of them sends.
 */
#include "platform/surveys/survey_sdk.h"

#include "engine/async/waits.h"
#include "engine/device/fake_service.h"
#include "engine/device/native_calls.h"

namespace Platform {

namespace {

Engine::FakeService surveys("surveys");

}  // namespace

SurveySdk& SurveySdk::Instance()
{
    static SurveySdk sdk;
    return sdk;
}

void SurveySdk::tell(const char* message) const
{
    Engine::NativeMessages::instance().send(m_receiver, QString::fromLatin1(message), {});
}

void SurveySdk::Initialize(const QString& apiKey, const Parameters& parameters)
{
    m_starts += {apiKey, parameters};
    look();
}

void SurveySdk::Show() { play(); }

Engine::Task<> SurveySdk::look()
{
    // Only an absent service means no survey; a failing one still offers a survey, which is then
    // refused in play().
    tell(co_await surveys.respond() == Engine::FakeService::Response::Absent ? "surveyNotAvailable" : "surveyReceived");
}

Engine::Task<> SurveySdk::play()
{
    const auto response = co_await surveys.respond();
    if (response == Engine::FakeService::Response::Absent) {
        tell("surveyNotAvailable");
        co_return;
    }
    tell("surveyOpened");
    // The response was fixed before this wait, so a change of the service meanwhile does not alter
    // the outcome.
    co_await Engine::delay(SURVEY_SECONDS);
    tell(response == Engine::FakeService::Response::Done ? "surveyCompleted" : "userRejectedSurvey");
    tell("surveyClosed");
}

}  // namespace Platform
