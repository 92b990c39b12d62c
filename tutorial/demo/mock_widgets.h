/*
 * Declares three views of the tutorial whose labels and images come from their layouts and are
 * filled by the code. The venue view and the map marker show fixed values only. The top bar alone
 * takes a figure from outside, first as a property and afterwards through UpdatedCash.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "ui/icons/icon_layers.h"
#include "ui/locale/translatable_text.h"
#include "ui/text/amounts.h"

// Look-alikes of the game's views with the fixed figures of the story. They need no backend.
namespace Tutorial {

class TutorialTopBar : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, johnCashBalance)
    LAYOUT_PART(Engine::Label, johnLevel)
    Q_PROPERTY(int cashAmount MEMBER cashAmount FINAL)

public:
    using Engine::Behaviour::Behaviour;
    // Changes the label only; cashAmount keeps its starting value.
    void UpdatedCash(qint64 amount) { johnCashBalance->setText(UI::Amounts::brief(amount)); }

protected:
    void onCreated() override;

private:
    // Read once, in onCreated. A later change of the property does not reach the label.
    int cashAmount = 0;
};

class TutorialNearbyVenueView : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, propertyName)
    LAYOUT_PART(Engine::Label, propertyAdress)  // sic
    LAYOUT_PART(UI::TranslatableText, sharesToBuy)
    LAYOUT_PART(Engine::Label, sharesPrice)
    LAYOUT_PART(Engine::Label, sharesAmount)

public:
    static constexpr int SHARES_TO_BUY = 1;
    static constexpr qint64 SHARE_PRICE = 120000;
    static constexpr int AVAILABLE_SHARES = 1000;
    // Passed to SetKey as a key, not shown as it stands.
    static constexpr QLatin1String BUY_KEY{"action_buy"};
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
};

// The category picture comes from an atlas of its own, the other three share one.
class TutorialMapMarker : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, collectionImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, categoryImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, starsImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, levelImage)
    LAYOUT_PART(Engine::Label, levelText)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onEnabled() override;
};

}  // namespace Tutorial
