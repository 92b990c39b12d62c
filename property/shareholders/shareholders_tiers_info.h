#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/button.h"
#include "game/property/portfolio_service.h"
#include "game/property/shareholders.h"
#include "ui/avatars/player_avatar.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// The top shareholder of a venue, or what it takes to become the major one; hidden until that is known. Its layout is
// TopShareholderBox.
class ShareholdersTiersInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Look look MEMBER look FINAL)
    LAYOUT_PART(UI::TranslatableText, headerText)
    LAYOUT_PART(UI::EmojiExtendedText, infoText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::TranslatableText, noTopShareholderText)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, badgeImage)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, boxImage)
    LAYOUT_PART(Engine::Button, tipButton)
    LAYOUT_PART(UI::PlayerAvatar, avatar)
    LAYOUT_PART(Engine::Behaviour, placeholder)
    LAYOUT_PART(Engine::Behaviour, tierBadge)

public:
    // Which artwork it has.
    enum Look { Ordinary, Premium, Plain };
    Q_ENUM(Look)

    using Tiers = Game::ShareholdersTiers;

    using Behaviour::Behaviour;

    void Initialize(const Tiers& told, qint64 maxShares);
    // Whole percent; halves go to the even neighbour.
    static qint64 PercentOf(qint64 shares, qint64 maxShares);

private:
    using Thresholds = Game::Portfolio::ShareHoldersTiersConfig;

    void showHolder(const Game::ShareholderInfo& holder, qint64 maxShares);
    void bindTip(const QString& key, float Thresholds::*threshold);

    Look look = Ordinary;
    Engine::Slot tip;
};

}  // namespace Property
