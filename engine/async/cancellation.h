#pragma once
#include "engine/async/life.h"

namespace Engine {

// Tells a flow that nobody wants its result any more. Taken once at the start of a flow and asked after each wait,
// before errors are looked at. The empty token never fires. Copies share the same source, and stay readable after it.
class CancellationToken {
public:
    CancellationToken() = default;
    bool isCancelled() const { return m_source && m_source->ended(); }
    // For what must run to its end once it has begun: fired when this one has, and never later.
    CancellationToken asOfNow() const { return isCancelled() ? *this : CancellationToken(); }
    // Runs inside cancel(); at once when already cancelled.
    Life::Link onCancel(std::function<void()> hook) const
    {
        return m_source ? m_source->atEnd(std::move(hook)) : Life::Link();
    }

private:
    friend class CancellationSource;
    std::shared_ptr<const Life> m_source;
};

// Only cancel() cancels, or the destruction of the owner that it was made with: never its own destruction or dispose().
class CancellationSource {
public:
    CancellationSource() : m_life(std::make_shared<const Life>()) {}
    explicit CancellationSource(const Owner* owner) : CancellationSource()
    {
        m_owner = owner->life().atEnd([life = m_life] { life->end(); });
    }
    CancellationSource(const CancellationSource&) = delete;
    CancellationSource& operator=(const CancellationSource&) = delete;
    CancellationSource(CancellationSource&&) = default;
    CancellationSource& operator=(CancellationSource&& other)
    {
        m_owner.cut();
        m_life = std::move(other.m_life);
        m_owner = std::exchange(other.m_owner, {});
        return *this;
    }
    ~CancellationSource() { m_owner.cut(); }

    CancellationToken token() const
    {
        CancellationToken token;
        token.m_source = m_life;
        return token;
    }
    void cancel() { m_life->end(); }
    void dispose() { m_owner.cut(); }
    bool isCancelled() const { return m_life->ended(); }

private:
    std::shared_ptr<const Life> m_life;
    Life::Link m_owner;
};

}  // namespace Engine
