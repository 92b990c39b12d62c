/*
 * Fills one sheet with a page for the kind of transaction asked for. Opening and reopening both
 * lead to open(), which keeps the payload and has OpenContent swap the old page for a copy of the
 * matching component. The page is tied to the sheet before it is initialised, and when it reports
 * completion the sheet passes that on and closes.
 */
#include "ui/navigation/flyout/transaction_flyout.h"

#include "engine/object/scene.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "game/navigation/flyout_identifiers.h"

namespace UI {

void TransactionContent::Close()
{
    if (Parent)
        Parent->Close();
}

int TransactionFlyout::Identifier() const { return Game::FlyoutIdentifier::TransactionFlyout; }

void TransactionFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    open(Game::payloadAs<Game::TransactionFlyoutPayload>(payload));
}

void TransactionFlyout::OnReopened(const Game::PayloadPtr& payload, int sortOrder)
{
    Flyout::OnReopened(payload, sortOrder);
    open(Game::payloadAs<Game::TransactionFlyoutPayload>(payload));
}

void TransactionFlyout::open(const std::shared_ptr<Game::TransactionFlyoutPayload>& payload)
{
    // A request for the type last opened changes nothing, so the page stays with what was entered
    // on it.
    if (!payload || payload->Type == currentTransactionType)
        return;
    // Kept first, because OpenContent hands its inner payload to the page's Initialize.
    payloadTransactionData = payload;
    OpenContent(payload->Type);
}

void TransactionFlyout::OpenContent(Game::TransactionType type)
{
    currentTransactionType = type;
    // The two enums are different types with the same numbers, so they are compared as int.
    const auto data = std::find_if(transactionDatas.begin(), transactionDatas.end(),
                                   [type](const TransactionData* entry) { return int(entry->Type) == int(type); });
    if (data == transactionDatas.end() || !(*data)->Content) {
        Engine::Log::error("Transaction data content for type {0} was null", Engine::enumName(type));
        return;
    }
    Clear();
    currentContent = Engine::Scene::instance().copy((*data)->Content, content);
    auto* const page = currentContent ? currentContent->get<TransactionContent>() : nullptr;
    if (!page)
        return;
    if (dragger && page->handlerMover)
        dragger->topHandlerMover = page->handlerMover;
    // Parent and the listener are set before Initialize, so the page can already close the sheet
    // or complete from there.
    page->Parent = this;
    page->OnTransactionComplete.add({this, &TransactionFlyout::completed});
    page->Initialize(payloadTransactionData ? payloadTransactionData->Payload : nullptr);
    page->OnOpened();
}

void TransactionFlyout::Clear()
{
    if (!currentContent)
        return;
    // Taken back only while the dragger still uses this page's handle, and before the page is
    // destroyed.
    if (const auto* const page = currentContent->get<TransactionContent>();
        page && dragger && dragger->topHandlerMover == page->handlerMover)
        dragger->topHandlerMover = nullptr;
    currentContent->destroy();
}

void TransactionFlyout::completed()
{
    OnTransactionCompleted.raise();
    Close();
}

}  // namespace UI
