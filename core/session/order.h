#pragma once
#include "engine/async/task.h"
#include "engine/text/text_format.h"

#include <any>
#include <functional>

namespace Core::BackendCalls {

// What tells one order from another: its kind, and then all that the player saw when he pressed, as the thing, its
// price, its level and how many are left. At another price it is another order.
using Order = QList<Engine::TextArgument>;

// For BackendCalls::change: every call is an order of its own, as a watched video is, and what the client does by
// itself.
inline const Order ANEW;

// Whether an order is forgotten with its answer, or a success is kept for whoever orders it later: while nobody has
// told him of it, he still sees what he saw.
enum class Keep { Nothing, Success };

// What is known of one: for once().
struct Ordered {
    std::any answer;
    std::function<bool()> isUnderWay;
    std::function<bool()> isKept;

    static const std::any* Find(const Order& order, Keep keep);
    static void Remember(const Order& order, Ordered ordered);
};

// It is made once, and whoever orders it meanwhile waits for the same answer, and reads so where no success is kept.
//
//     return BackendCalls::once({"upgrade", venueID, price}, [&] { return upgrade(venueID); });
template <class Make>
std::invoke_result_t<Make> once(const Order& order, Make make, Keep keep = Keep::Nothing)
{
    using Answer = std::invoke_result_t<Make>;
    if (const auto* const known = std::any_cast<Answer>(Ordered::Find(order, keep)))
        return *known;
    const Answer answer = make();
    Ordered::Remember(order, {.answer = answer,
                              .isUnderWay = [answer] { return answer.isPending(); },
                              .isKept =
                                  [answer, keep] {
                                      return keep == Keep::Success && answer.isDone() && answer.result().HasNoErrors();
                                  }});
    return answer;
}

// The answers that were kept have been told: whoever orders one of this kind now makes it anew.
void forgetKept(const char* kind);

}  // namespace Core::BackendCalls
