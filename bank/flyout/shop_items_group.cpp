#include "bank/flyout/shop_items_group.h"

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
    pendingHeight = pending ? std::optional(rectSize().height()) : std::nullopt;
    showState();
}

void ShopItemsGroup::showState()
{
    const bool waits = isLoading || pendingHeight;
    layoutElement->setPreferredHeight(isLoading ? loading_HEIGHT() : pendingHeight.value_or(-1));
    contentParent->setActive(!waits);
    waits ? loader->Play() : loader->Stop();
}

Engine::CancellationToken ShopItemsGroup::beginLoad(bool shows)
{
    CTS.cancel();
    CTS = Engine::CancellationSource(this);
    for (Behaviour* card : contentParent->childObjects())
        card->destroy();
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
    setActive(false);
}

void ShopItemsGroup::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

}  // namespace Bank
