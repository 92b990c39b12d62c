#pragma once
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "platform/store/product.h"

namespace Dashboard {

// Hands over a product with a price: at once when the catalogue has it, else as soon as it has, asking every second
// while the popup is shown. `complaint` is logged once.
template <class Find, class Found>
void whenPriced(const Engine::Owner* popup, Engine::Slot& poll, const char* complaint, Find find, Found found)
{
    const auto offer = [find, found] {
        const auto product = find();
        const bool isPriced = product && !product->LocalizedPriceString.isEmpty();
        if (isPriced)
            found(*product);
        return isPriced;
    };
    poll.clear();
    if (offer())
        return;
    Engine::Log::error(complaint);
    poll = Engine::timer(1)
               .subscribe([offer, &poll](qint64) {
                   if (offer())
                       poll.clear();
               })
               .untilHidden(popup);
}

}  // namespace Dashboard
