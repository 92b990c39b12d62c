#include "bank/flyout/shop_items_group.h"

#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Bank {

void ShopItemsGroup::ToggleLoading(bool loading)
{
    isLoading = loading;
    if (loadFailed)
        loadFailed->hide();
    showState();
}

void ShopItemsGroup::OnPendingPurchase(bool pending)
{
    pendingHeight = pending ? std::optional(rectSize().height()) : std::nullopt;
    showState();
}

void ShopItemsGroup::showState()
{
    const bool waits = isLoading || pendingHeight;
    layoutElement->setPreferredHeight(isLoading ? LOADING_HEIGHT() : pendingHeight.value_or(-1));
    contentParent->setActive(!waits);
    waits ? loader->Play() : loader->Stop();
}

Engine::CancellationToken ShopItemsGroup::beginLoad()
{
    CTS.cancel();
    CTS = Engine::CancellationSource(this);
    for (Behaviour* card : contentParent->childObjects())
        card->destroy();
    if (!loadFailed || !loadFailed->isActive())
        ToggleLoading(true);
    setActive(true);
    return CTS.token();
}

void ShopItemsGroup::fail(const std::optional<Server::Models::ErrorResponse>& error, const LoadFailure::Load& load)
{
    if (!loadFailed->isActive()) {
        showFailure(error);
        ToggleLoading(false);
    }
    loadFailed->showAndRepeat(load);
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

}  // namespace UI::Screens::Bank
