/*
 * Each row has a button and a background button from the base class and supplies its own open.
 * LinkRow overrides onCreated for the setup the rows share. The two rows with a text of their own,
 * for referrals and for investing, override it once more, while InBankCashRefill adds nothing but
 * open.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"

// The rows of the bank that only lead elsewhere.
namespace Bank {

class LinkRow : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of the rows that lead elsewhere")
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(Engine::Button, backgroundButton)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    // Private, so a subclass must override it but cannot call it through the base type.
    virtual void open() = 0;
};

// Coins for inviting a friend.
class CoinsForReferral : public Bank::LinkRow {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, referralRewardText)

public:
    using LinkRow::LinkRow;

protected:
    void onCreated() override;

private:
    void open() override;
};

class InBankCashRefill : public Bank::LinkRow {
    Q_OBJECT
    QML_ELEMENT

public:
    using LinkRow::LinkRow;

private:
    void open() override;
};

class InfluenceInvestButton : public Bank::LinkRow {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, refreshText)

public:
    using LinkRow::LinkRow;

protected:
    void onCreated() override;

private:
    void open() override;
};

}  // namespace Bank
