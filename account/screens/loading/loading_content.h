#pragma once
#include "core/balance/configs_service.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/slider.h"
#include "ui/text/extended_text.h"

namespace Account {

// Waits for the balance and the texts, behind a progress bar, and leads on to the first question to the player. What a
// slow service still owes by then arrives later; only a version that is too old ends here. A load whose token has fired
// ends with its current step and leads nowhere.
class LoadingContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Slider, progressSlider)
    LAYOUT_PART(UI::ExtendedText, percentageText)

public:
    static constexpr double CONFIGS_PERCENTAGE = 0.5;
    static constexpr double TRANSLATIONS_PERCENTAGE = 0.5;
    static constexpr double PATIENCE_SECONDS = 3;

    using Engine::Behaviour::Behaviour;
    Engine::Task<> LoadGame(Engine::CancellationToken ct);

protected:
    void onCreated() override;

private:
    Engine::Task<> loadConfigs(Engine::CancellationToken ct);
    Engine::Task<> loadLocalization(Engine::CancellationToken ct);
    void advance(double part);
    void onPercentageChanged(double value);

    Core::IConfigsService* configService = nullptr;
};

}  // namespace Account
