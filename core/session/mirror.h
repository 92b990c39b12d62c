#pragma once
#include "core/session/backend_change.h"
#include "core/session/paced_load.h"
#include "core/session/touches.h"
#include "engine/reactive/stream.h"
#include "engine/text/date_time.h"

#include <limits>

namespace Core::BackendCalls {

// What all mirrors share: when to load.
class Record : public Engine::Owner {
public:
    enum class Of { Player, Everybody };

    // The last load has failed, and nothing is known. For lists, which would otherwise call themselves empty.
    const Engine::Property<bool>& HasFailed() const { return m_hasFailed; }
    // What is known may be wrong: it is loaded again if somebody listens, else at its next use.
    void Doubt();
    // The same at once, without the pause after a failure: for a button that tries again.
    void Retry();
    // Asks at once, for whoever waits for the answer. Whether what is known is the latest.
    Engine::Task<bool> Load();

    // While one is held, the record leaves loading to whoever holds it.
    using Hold = std::shared_ptr<void>;
    Hold TakeHold();

protected:
    Record(Refresh load, Holdings holds, Of whose);
    ~Record() override;

    // Who asked, and when: answers are compared by that, not by their arrival.
    struct Question {
        quint64 number = 0;
        std::chrono::nanoseconds askedAt{0};
        QString player;
        Hold hold;
    };
    Question ask();
    static QString askingPlayer();
    // Whether an answer replaces what is known.
    bool takes(const Question& question, bool hasContent, bool wasGivenUp);
    // The same for what is no answer of its own: what was doubted before is loaded again all the same.
    bool takesWord(quint64 question, const QString& player);

    virtual bool isListened() const = 0;
    virtual std::optional<Engine::DateTime> end() const = 0;
    virtual void forget() = 0;

    void listenerCame() { m_load.LookForNewcomer(); }

    double m_patience = 60;  // seconds from its end until the backend is believed that it stays so

private:
    PacedLoad::Need need() const;
    bool isFresh() const { return m_known > m_doubted && !hasEnded(); }
    bool hasEnded() const;
    void onTouched(const Touch& touch);
    void onPlayer(const QString& player);

    Refresh m_refresh;
    Holdings m_holds;
    Of m_whose;
    quint64 m_known = 0;    // the question whose answer is known
    quint64 m_doubted = 0;  // answers to questions up to this one may be out of date
    Engine::DateTime m_toldAt;
    QString m_player;
    std::shared_ptr<int> m_held = std::make_shared<int>(0);
    Engine::Property<bool> m_hasFailed{false};
    PacedLoad m_load;
};

// One thing that the backend keeps for the signed-in player, as it was last told.
//
//     BackendCalls::Mirror<ChestPtr> chest{&IChestsService::GetChest, Holds::Chest};
//     …
//     return chest.Keep(BackendCalls::get<ChestResponse>(address, token, ToChests));  // every answer that holds it
//
// While nothing is known and somebody listens, it loads until a load has helped. A failure takes nothing away, and an
// older answer never replaces a newer one. When a change has touched what it holds, when others may have changed it and
// when its time has come, it loads again: at once if somebody listens, else at its next use. Another player's sign-in
// forgets everything. The load must be one that keeps its answer. A view may own a mirror of what it alone shows.
template <class T>
class Mirror : public Record {
public:
    explicit Mirror(Refresh load, Holdings holds = 0, Of whose = Of::Player) : Record(std::move(load), holds, whose) {}

    // A listener hears what is known at once, and every answer.
    Engine::Stream<T> Stream() const
    {
        auto* const self = const_cast<Mirror*>(this);
        return Engine::Stream<T>([self, life = life()](Engine::Handler<T> handler) {
            if (life.ended())
                return Engine::Subscription();
            const Engine::Subscription subscription = self->m_kept.subscribe(std::move(handler));
            self->listenerCame();
            return subscription;
        });
    }
    operator Engine::Stream<T>() const { return Stream(); }
    [[nodiscard]] Engine::Subscription Subscribe(Engine::Handler<T> handler) const
    {
        return Stream().subscribe(std::move(handler));
    }

    bool HasValue() const { return m_kept.hasValue(); }
    T Value() const { return m_kept.value(); }

    // Takes over the content of an answer on its way to the caller.
    template <class Response>
    Engine::Task<Response> Keep(Engine::Task<Response> answer)
    {
        return Keep(std::move(answer), [](const auto& content) { return T(content); });
    }
    template <class Response, class F>
    Engine::Task<Response> Keep(Engine::Task<Response> answer, F convert)
    {
        const Question question = ask();
        const Response response = co_await answer;
        const bool hasContent = response.Content.has_value();
        if (takes(question, hasContent, response.IsAborted))
            m_kept.publish(convert(*response.Content));
        co_return response;
    }
    // What the client concludes by itself, until the backend is asked again.
    void Assume(const T& value) { Word()(value); }
    // For what the answer to a change tells of it, too: made when the change is sent, called with what it told.
    std::function<void(const T&)> Word()
    {
        return [this, life = life(), question = nextQuestion(), player = askingPlayer()](const T& value) {
            if (!life.ended() && takesWord(question, player))
                m_kept.publish(value);
        };
    }

    // When what is known ends by itself, if it does. A minute later the backend is believed: a list may keep what is
    // over.
    void EndsAt(std::function<std::optional<Engine::DateTime>(const T&)> end) { m_end = std::move(end); }
    // The same for what then turns into something else: it is asked for until it has, however late, or for so long.
    void TurnsAt(std::function<std::optional<Engine::DateTime>(const T&)> end,
                 double seconds = std::numeric_limits<double>::infinity())
    {
        m_patience = seconds;
        m_end = std::move(end);
    }

private:
    struct Kept : Engine::Replay<T> {
        bool IsListened() const { return !this->m_state->listeners->isEmpty(); }
        void Forget() { this->m_state->value.reset(); }
    };

    bool isListened() const override { return m_kept.IsListened(); }
    std::optional<Engine::DateTime> end() const override { return m_end && HasValue() ? m_end(Value()) : std::nullopt; }
    void forget() override { m_kept.Forget(); }

    Kept m_kept;
    std::function<std::optional<Engine::DateTime>(const T&)> m_end;
};

}  // namespace Core::BackendCalls
