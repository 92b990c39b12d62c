/*
 * Shows a bundle of contracts as a card to buy, and apart from that the count a player holds.
 */
#pragma once
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/pictures/remote_picture.h"
#include "ui/text/extended_text.h"

namespace Bank {

struct ContractDataModel {
    QString ID;
    qint64 Price = 0;
    qint64 Amount = 0;
    qint32 Tier = 0;
    QString ImageUrl;
    // Compares every field, which lets ContractBundlesGroup keep the card of an unchanged bundle.
    // A new price or picture alone makes it a different one.
    bool operator==(const ContractDataModel&) const = default;
};

// Contracts for coins. Its layout is ContractCard.
class ContractBundleItem : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, costText)
    LAYOUT_PART(UI::ExtendedText, amountText)
    LAYOUT_PART(UI::RemotePicture, picture)
    LAYOUT_PART(Engine::Button, card)
    LAYOUT_PART(Engine::Button, buyButton)

public:
    using Behaviour::Behaviour;
    void Initialize(const ContractDataModel& bundle);

private:
    Engine::Task<> buy(QString id);

    // Its token goes to both the picture load and the purchase request, so one cancellation
    // reaches them both.
    Engine::CancellationSource CTS{this};
};

// How many contracts of one tier the player has.
class ContractDisplay : public UI::ExtendedText {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int tier MEMBER tier FINAL)  // 1 to 5

public:
    using ExtendedText::ExtendedText;

protected:
    void onCreated() override;

private:
    int tier = 1;
};

}  // namespace Bank
