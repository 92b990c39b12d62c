/*
 * Holds one sound-file address per interface event and exposes them by name through Fields. Check
 * relies on that same list to find empty addresses, so a member and its Fields entry belong
 * together.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Core {

// The sounds of the interface, as addresses of sound files.
class AudioConfig : public Engine::ConfigFile {
public:
    QString ButtonClickClip;
    QString RefillButtonClickClip;
    QString FlyoutOpenClip;
    QString FlyoutClosedClip;
    QString FlyoutCollapsedClip;
    QString ChestClickClip;
    QString ChestOpenClip;
    QString TransactionClosedClip;
    QString CalculatorCashClip;

    void Check() const override;

    // The names given here also appear in the problems that Check reports; a clip left out would
    // go unchecked.
    static void Fields(auto& model, auto& field)
    {
        field("ButtonClickClip", model.ButtonClickClip);
        field("RefillButtonClickClip", model.RefillButtonClickClip);
        field("FlyoutOpenClip", model.FlyoutOpenClip);
        field("FlyoutClosedClip", model.FlyoutClosedClip);
        field("FlyoutCollapsedClip", model.FlyoutCollapsedClip);
        field("ChestClickClip", model.ChestClickClip);
        field("ChestOpenClip", model.ChestOpenClip);
        field("TransactionClosedClip", model.TransactionClosedClip);
        field("CalculatorCashClip", model.CalculatorCashClip);
    }
};

}  // namespace Core
