/*
 * Fills the card of the marker popup from a payload and answers its buttons. SetUI stores the
 * payload, sets the parts common to both cards and then calls the virtual show for the rest. The
 * button handlers read the stored payload later, so SetUI must have run before a click. The card
 * does not close itself but raises OnClosed for its owner.
 */
#include "map/popup/marker_content.h"

#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "engine/ui/look/colours.h"
#include "game/map/nft_config.h"
#include "ui/locale/filled_with.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/notices.h"
#include "ui/styles/collection_tint.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/text/string_utils.h"
#include "ui/text/unknown.h"

using Map::PropertyMarkerData;

namespace Map {

void MarkerContent::onCreated()
{
    Behaviour::onCreated();
    lockedTipButton->onClick.add({this, &MarkerContent::showTipInfo});
    viewButton->onClick.add({this, &MarkerContent::onViewOpened});
    closeButton->onClick.add({this, &MarkerContent::onClosedClicked});
}

void MarkerContent::SetUI(const std::shared_ptr<MarkerPopupContentPayload>& payload)
{
    basePayload = payload;
    const PropertyMarkerData& data = payload->Data;
    // UnlockedByLevel holds a level only for a locked venue, so its presence turns off the view
    // button and brings up the tip button.
    viewButton->setInteractable(!data.UnlockedByLevel);
    lockedTipButton->setActive(data.UnlockedByLevel.has_value());
    propertyName->SetOutsideText(data.Name);
    showShares(data);
    show(data);
}

void MarkerContent::showShares(const PropertyMarkerData& data)
{
    using Core::ColorStyleID;
    using Core::TextColorStyle;
    // Without a value the count is unknown, which is not treated as sold out. A count of 0 or less
    // is, and gets the negative colours.
    const std::optional<qint64> free = data.FreeShares();
    const bool isSoldOut = free && *free < 1;
    const auto colour =
        UI::UILayoutProvider::Current().GetTextColor(isSoldOut ? TextColorStyle::Negative : TextColorStyle::Highlight);
    // With 12 of 100 shares free, only the 12 is coloured and /100 keeps the text's own colour.
    const QString count = free ? QStringLiteral("<color=#%1>%2</color>/%3")
                                     .arg(Engine::Colours::toHex(colour.value_or(UI::FontColor()).Value),
                                          QString::number(*free), QString::number(data.Shares->MaxShares))
                               : UI::UNKNOWN;
    shares->setText(UI::StringUtils::IconShares + count);
    sharesBg->SetStyle(isSoldOut ? ColorStyleID::BgBarNegative : ColorStyleID::BgLayer03);
}

void MarkerContent::showTipInfo()
{
    UI::showTip(LOCKED_VENUE_KEY, UI::filledWith(basePayload->Data.UnlockedByLevel.value_or(0)), lockedTipButton,
                {LOCKED_INFO_SIZE, LOCKED_INFO_OFFSET});
}

void MarkerContent::onViewOpened()
{
    // The click is handled before OnClosed, while the popup has not yet been told to close.
    basePayload->OnClicked();
    OnClosed();
}

void NearMarkerContent::show(const PropertyMarkerData& data)
{
    const QString words = UI::LocalizationManager::Translations().GetTranslation("text_current_level");
    // Level 0 means that the level is not known.
    const QString ofVenue = data.Level ? QString::number(data.Level) : UI::UNKNOWN;
    // A locked venue shows the level it needs instead of its own: 12 becomes the sprite followed
    // by 12.
    level->setText(data.UnlockedByLevel ? QStringLiteral("<sprite index=0>%1").arg(*data.UnlockedByLevel)
                                        : Core::Translations::StringFormat(words, ofVenue));
    venueIcon->Setup(data.Icon());
    UI::tintByCollection(backgroundImage, data.CollectionID);
}

void PremiumMarkerContent::show(const PropertyMarkerData& data)
{
    premiumVenueIcon->Setup(data.PremiumIcon());
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::PremiumPropertyConfig>();
    // The icon is already set at this point; without a config the header and the background stay
    // as they were.
    if (!config)
        return;
    const Core::PremiumPropertyAssetTypes& assets = config->PremiumPropertyAssetsByTier(data.NftTier.value_or(0));
    // This collection has a fixed header whatever its tier, yet the background below still takes
    // the tier's colour. A venue without a tier is looked up as tier 0.
    if (data.CollectionID == Game::NFTConfig::COLLECTION_PREMIUM)
        premiumHeader->LoadSprite(ASSETS_PREMIUM, ASSETS_PREMIUM, NON_NFT_HEADER);
    else
        premiumHeader->LoadSprite(assets.HeaderBankSlotPremium);
    backgroundImage->setColor(QColor(assets.TierColor));
}

}  // namespace Map
