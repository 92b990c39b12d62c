#include "core/session/mirror.h"

#include "core/services/time_service.h"
#include "core/session/calling_player.h"
#include "engine/async/clock.h"

namespace Core::BackendCalls {

Record::Record(Refresh load, Holdings holds, Of whose)
    : m_refresh(std::move(load)),
      m_holds(holds),
      m_whose(whose),
      m_player(callingPlayer().value()),
      m_load([this] { return need(); }, [this](bool) { return this->Load(); })
{
    touches().subscribe([this](const Touch& touch) { onTouched(touch); }).until(this);
    if (m_whose == Of::Player)
        callingPlayer().subscribe([this](const QString& player) { onPlayer(player); }).until(this);
}

// What still runs for it ends before its members do.
Record::~Record() { endLife(); }

Record::Hold Record::TakeHold()
{
    ++*m_held;
    return Hold(nullptr, [this, life = life(), held = m_held](void*) {
        --*held;
        if (!life.ended())
            m_load.Look();
    });
}

Record::Question Record::ask()
{
    return {nextQuestion(), Engine::Clock::instance().steady(), callingPlayer().value(), TakeHold()};
}

bool Record::takes(const Question& question, bool hasContent, bool wasGivenUp)
{
    if (m_whose == Of::Player && question.player != callingPlayer().value())
        return false;
    if (!hasContent) {
        if (wasGivenUp)
            return false;
        m_load.Failed(Engine::Clock::instance().steady() - question.askedAt);
        // Whoever asked anew had a reason, so that what is known may be wrong.
        if (m_known)
            m_doubted = std::max(m_doubted, question.number);
        else
            m_hasFailed = true;
        return false;
    }
    if (question.number < m_known)
        return false;
    m_known = question.number;
    m_toldAt = TimeService::UtcNow();
    m_hasFailed = false;
    return true;
}

QString Record::askingPlayer() { return callingPlayer().value(); }

bool Record::takesWord(quint64 question, const QString& player)
{
    if (question < m_known || (m_whose == Of::Player && player != callingPlayer().value()))
        return false;
    if (!isFresh())
        m_doubted = std::max(m_doubted, question);
    m_known = question;
    return true;
}

// An answer that comes right after the end may still tell of what has ended; a later one means it.
bool Record::hasEnded() const
{
    const std::optional<Engine::DateTime> time = end();
    return time && *time <= TimeService::UtcNow() && (m_toldAt - *time).totalSeconds() < m_patience;
}

void Record::Doubt()
{
    m_doubted = lastQuestion();
    m_load.Look();
}

void Record::Retry()
{
    m_hasFailed = false;
    m_doubted = lastQuestion();
    m_load.Hurry();
}

PacedLoad::Need Record::need() const
{
    using enum PacedLoad::Need;
    const bool mayAsk = m_whose == Of::Everybody || !callingPlayer().value().isEmpty();
    if (!isListened() || !mayAsk)
        return None;
    if (!isFresh())
        return *m_held ? Later : Now;
    return end() ? Later : None;
}

Engine::Task<bool> Record::Load()
{
    co_await m_refresh.Run();
    co_return isFresh();
}

void Record::onTouched(const Touch& touch)
{
    // No change that a player makes touches what is everybody's.
    const bool concernsThis = m_whose == Of::Everybody ? touch.what == EVERYTHING : (touch.what & m_holds) != 0;
    if (!concernsThis)
        return;
    m_doubted = std::max(m_doubted, touch.since);
    m_load.Look();
}

// After a sign-out the program ends: what it shows until then stays.
void Record::onPlayer(const QString& player)
{
    if (player.isEmpty() || player == m_player)
        return;
    m_player = player;
    m_known = 0;
    m_hasFailed = false;
    forget();
    m_load.Hurry();
}

}  // namespace Core::BackendCalls
