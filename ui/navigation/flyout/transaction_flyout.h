#pragma once
#include "game/bank/transaction_payload.h"
#include "ui/navigation/flyout/flyout_dragger.h"

namespace UI {

class TransactionFlyout;

// Base of the pages of the transaction sheet.
class TransactionContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of transaction pages")
    OPTIONAL_PART(UI::TopHandlerMover, handlerMover)  // of a page with a handle of its own

public:
    using Behaviour::Behaviour;

    virtual void Initialize(const std::shared_ptr<Game::ITransactionPayload>& payload) = 0;
    virtual void OnOpened() = 0;
    void Close();

    Engine::Event<> OnTransactionComplete;  // the page raises it; the sheet closes then
    TransactionFlyout* Parent = nullptr;
};

// One kind of page:  TransactionData { type: TransactionData.CASHREFILL; content: CashRefill {} }
class TransactionData : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Kind type MEMBER Type FINAL)
    Q_PROPERTY(QQmlComponent* content MEMBER Content FINAL)

public:
    enum Kind {
        CASHREFILL = int(Game::TransactionType::CASHREFILL),
        INFLUENCECONVERT = int(Game::TransactionType::INFLUENCECONVERT),
    };
    Q_ENUM(Kind)

    Kind Type = CASHREFILL;
    QQmlComponent* Content = nullptr;
};

// The sheet in which cash is refilled and coins become influence. It shows one page at a time.
class TransactionFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<UI::TransactionData> transactionDatas READ pagesProperty FINAL)
    OPTIONAL_PART(UI::FlyoutDragger, dragger)  // of a sheet with a list

public:
    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override;
    // The page before is lost, with what was entered on it.
    void OpenContent(Game::TransactionType type);
    void Clear();

    Engine::Event<> OnTransactionCompleted;

private:
    void open(const std::shared_ptr<Game::TransactionFlyoutPayload>& payload);
    void completed();
    QQmlListProperty<TransactionData> pagesProperty() { return {this, &transactionDatas}; }

    QList<TransactionData*> transactionDatas;
    std::shared_ptr<Game::TransactionFlyoutPayload> payloadTransactionData;
    Engine::Ref<Engine::Behaviour> currentContent;
    std::optional<Game::TransactionType> currentTransactionType;
};

}  // namespace UI
