/*
 * Takes a section through loading, filled, pending purchase and empty. The flags isLoading and
 * isPending decide in showState on the height, the cards and the loader, so a change of either
 * flag is followed by that call. beginLoad empties the section and hands out a token, while fail
 * and hide end the loading. Across all this keptAt marks that a minimum height is held, until the
 * list moves or, after hide, nothing has been touched for three seconds.
 */
#include "bank/flyout/shop_items_group.h"

#include "engine/async/clock.h"
#include "engine/async/waits.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/scroll_view.h"
#include "ui/navigation/popup/failure.h"

namespace Bank {

void ShopItemsGroup::ToggleLoading(bool loading)
{
    isLoading = loading;
    if (loadFailed)
        loadFailed->Hide();
    showState();
}

void ShopItemsGroup::onPendingPurchase(bool pending)
{
    isPending = pending;
    keepHeight();
    showState();
}

void ShopItemsGroup::showState()
{
    const bool waits = isLoading || isPending;
    layoutElement->setPreferredHeight(isLoading ? loading_HEIGHT() : -1);
    contentParent->setActive(!waits);
    waits ? loader->Play() : loader->Stop();
}

void ShopItemsGroup::keepHeight()
{
    // While a height is held, a further call keeps the first one: a load that follows a pending
    // purchase must not measure again.
    if (!isLive() || isEmpty() || keptAt)
        return;
    keptAt = parentObject()->anchoredPosition();
    layoutElement->setMinHeight(rectSize().height());
    getAbove<Engine::ScrollView>()->onValueChanged.add({this, &ShopItemsGroup::onScrolled});
}

void ShopItemsGroup::onScrolled(const QPointF&)
{
    if (!keptAt || parentObject()->anchoredPosition() == keptAt)
        return;
    keptAt = {};
    layoutElement->setMinHeight(-1);
    setActive(contentParent->isActive() || loader->isActive());
}

Engine::CancellationToken ShopItemsGroup::beginLoad(bool shows)
{
    // Has to come before the cards are destroyed, because keepHeight does nothing for an empty
    // section.
    keepHeight();
    CTS.cancel();
    CTS = Engine::CancellationSource(this);
    for (Behaviour* card : contentParent->childObjects())
        card->destroy();
    // A repeated load leaves a visible failure in place, since ToggleLoading would hide it.
    if (!loadFailed || !loadFailed->isActive())
        ToggleLoading(true);
    if (shows)
        setActive(true);
    return CTS.token();
}

void ShopItemsGroup::fail(const std::optional<Server::ErrorResponse>& error, const UI::LoadFailure::Load& load)
{
    if (!loadFailed->isActive()) {
        UI::showFailure(error);
        ToggleLoading(false);
    }
    loadFailed->ShowAndRepeat(load);
}

void ShopItemsGroup::hide()
{
    ToggleLoading(false);
    contentParent->setActive(false);
    // With a height held the section stays as a blank space, otherwise it goes at once.
    setActive(keptAt.has_value());
    goWhenUntouched();
}

Engine::Task<> ShopItemsGroup::goWhenUntouched()
{
    constexpr std::chrono::seconds UNTOUCHED(3);
    const auto now = [] { return Engine::Clock::instance().steady(); };
    // Each touch starts the wait again: one at 2 s moves the earliest end from 3 s to 5 s.
    const auto isUntouched = [=, touchedAt = now()]() mutable {
        if (!Engine::Input::instance().touches().empty())
            touchedAt = now();
        return now() - touchedAt >= UNTOUCHED;
    };
    // It may have been filled meanwhile.
    if (!co_await Engine::until(isUntouched, CTS.token()) || contentParent->isActive())
        co_return;
    keptAt = {};
    layoutElement->setMinHeight(-1);
    setActive(false);
}

void ShopItemsGroup::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

}  // namespace Bank
