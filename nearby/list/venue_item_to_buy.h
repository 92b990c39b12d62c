#pragma once
#include "engine/ui/input/button.h"
#include "game/nearby/venue_reactive_model.h"
#include "game/property/purchase_context.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/icons/venue_icon.h"
#include "ui/locale/translatable_text.h"

namespace Nearby {

// A row of the nearby and lands lists. It follows its model while it is shown; a tap opens the venue's card.
class VenueItemToBuy : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, venueButton)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, background)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(UI::PremiumVenueIcon, premiumVenueIcon)
    LAYOUT_PART(Engine::Behaviour, noSharesImage)
    LAYOUT_PART(UI::ExtendedText, nameText)
    LAYOUT_PART(UI::ExtendedText, locationText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::TranslatableText, rightText)
    // Active where a beginner can buy, for the tour to point at.
    LAYOUT_PART(Engine::Behaviour, beginnersMark)

public:
    static constexpr QLatin1String OWNED_KEY{"venue_owned"};
    static constexpr QLatin1String LIST_BUNDLE{"assets_lists"};

    struct Payload {
        std::shared_ptr<Game::VenueReactiveModel> ReactiveModel;
        int Index = 0;  // in the order shown
        Game::PurchaseContext PurchaseContext;
    };

    using Behaviour::Behaviour;

    void Initialize(const Payload& payload);
    // The count in the colour that says whether any are left.
    static QString SetShares(std::optional<qint64> availableShares);

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void followModel();
    void showIcon();
    void showStanding(bool isOwned, std::optional<qint32> unlockedByLevel);
    void showShares(std::optional<qint64> available, std::optional<qint64> all);
    void showKind(bool isSpecial);
    void onItemClick();

    Payload shown;
    Engine::Bag modelSubscriptions;
};

}  // namespace Nearby
