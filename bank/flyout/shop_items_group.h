#pragma once
#include "bank/flyout/bundle_group_loader.h"
#include "engine/async/cancellation.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "engine/ui/layout/layout_element.h"
#include "server/response/service_response.h"
#include "ui/lists/load_failure.h"

namespace Bank {

// A section of the bank that loads a list of cards. While it loads it has a fixed height and shows a row of coins; then
// it is as high as its cards. What the player buys of it moves nothing under his finger: until he scrolls, the section
// keeps the height that it had. When it is empty, it goes once he has touched nothing for a while.
class ShopItemsGroup : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the bank's sections")
    LAYOUT_PART(Engine::Behaviour, contentParent)
    LAYOUT_PART(Bank::BundleGroupLoader, loader)
    LAYOUT_PART(Engine::LayoutElement, layoutElement)
    OPTIONAL_PART(UI::LoadFailure, loadFailed)

public:
    using Behaviour::Behaviour;

    void ToggleLoading(bool loading);

protected:
    virtual float loading_HEIGHT() const { return 550; }
    // Shows it loading.
    void onPendingPurchase(bool pending);

    // Empties the section, and shows it loading. The token fires when it is hidden, and with the next load.
    Engine::CancellationToken beginLoad(bool shows = true);
    void hide();
    // Says in place of the cards that they could not be loaded, and repeats `load` until that ends otherwise.
    void fail(const std::optional<Server::ErrorResponse>& error, const UI::LoadFailure::Load& load);

    template <class Card>
    Card* spawn(const Engine::Template& card)
    {
        return Engine::Scene::instance().copy<Card>(card, contentParent);
    }
    bool isEmpty() const { return contentParent->childObjects().empty(); }

    void onDisabled() override;

private:
    void showState();
    void keepHeight();
    void onScrolled(const QPointF&);
    Engine::Task<> goWhenUntouched();

    Engine::CancellationSource CTS{this};
    bool isLoading = false;
    bool isPending = false;
    std::optional<QPointF> keptAt;  // where the list stood then
};

}  // namespace Bank
