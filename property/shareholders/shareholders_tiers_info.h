#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/input/button.h"
#include "game/property/portfolio_service.h"
#include "game/property/shareholders.h"
#include "ui/avatars/player_avatar.h"
#include "ui/locale/translatable_text.h"

namespace UI::New {

// The top shareholder of a venue, or what it takes to become the major one; hidden until that is known. Its layout is
// TopShareholderBox.
class ShareholdersTiersInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Look look MEMBER look FINAL)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, headerText)
    LAYOUT_PART(UI::EmojiExtendedText, infoText)
    LAYOUT_PART(UI::ExtendedText, sharesText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, noTopShareholderText)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, badgeImage)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, boxImage)
    LAYOUT_PART(Engine::Button, tipButton)
    LAYOUT_PART(UI::Widget::Avatars::PlayerAvatar, avatar)
    LAYOUT_PART(Engine::Behaviour, placeholder)
    LAYOUT_PART(Engine::Behaviour, tierBadge)

public:
    // Which artwork it has.
    enum Look { Ordinary, Premium, Plain };
    Q_ENUM(Look)

    using Tiers = Models::Portfolio::ShareholdersTiers::ShareholdersTiers;

    using Behaviour::Behaviour;

    void Initialize(const Tiers& told, qint64 maxShares);
    // Whole percent; halves go to the even neighbour.
    static qint64 percentOf(qint64 shares, qint64 maxShares);

private:
    using Thresholds = Models::Portfolio::ShareHoldersTiersConfig;

    void showHolder(const Models::Portfolio::ShareholdersTiers::ShareholderInfo& holder, qint64 maxShares);
    void bindTip(const QString& key, float Thresholds::*threshold);

    Look look = Ordinary;
    Engine::Slot tip;
};

}  // namespace UI::New
