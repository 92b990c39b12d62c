#include "portfolio/list/portfolio_element.h"

#include "core/session/game_session.h"
#include "game/map/nft_config.h"
#include "game/market/make_offer_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "game/nearby/categories_service.h"
#include "game/nearby/running_trend.h"
#include "game/property/portfolio_service.h"
#include "game/property/venue_card.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::Screens::Portfolio {

using Config::UI::TextColorStyle;
using Decoration = VenueIconPayload::Decoration;

void PortfolioElement::showTexts(const Model::PropertyViewModel& property)
{
    propertyName->setOutsideText(property.Name);
    cityCountryText->setOutsideText(property.Address.GetShortAddress());
    valuesOfShares->setText(Amounts::shortCash(property.OwnedSharesValue));
}

void PortfolioElement::showIcon(const Model::PropertyViewModel& property, Decoration decoration)
{
    markerIcon->setActive(!property.IsSpecial);
    premiumVenueIcon->setActive(property.IsSpecial);
    if (property.IsSpecial)
        premiumVenueIcon->Setup({.CollectionID = property.CollectionID,
                                 .CategoryID = property.CategoryNameID,
                                 .AreaMarkerName = ::NFT::NFTConfig::GetNFTMarkerName(property.VenueID),
                                 .Tier = property.NftTier.value_or(0),
                                 .IsArea = ::NFT::NFTConfig::CATEGORIES_AREAs.contains(property.CategoryNameID),
                                 .Shares = property.sharesForSale()});
    else
        markerIcon->Setup({.CollectionID = property.CollectionID,
                           .CategoryID = property.CategoryNameID,
                           .Level = property.Level.value_or(0),
                           .Valuation = property.CategoryValuationLevel,
                           .TopLeft = decoration});
}

void PortfolioElement::showBackground(const QString& sprite)
{
    background->LoadSprite(BundlesLoader::Bundles::Core::AssetType::sprite(QStringLiteral("assets_lists"), sprite));
}

QString PortfolioElement::plainBackground(int index)
{
    return index % 2 ? QStringLiteral("list_tile_skill_02") : QStringLiteral("list_tile_skill_01");
}

void PortfolioElementWithEstimation::onCreated()
{
    PortfolioElement::onCreated();
    button->onClick.add({this, &PortfolioElementWithEstimation::openCard});
}

PortfolioElementWithEstimation::State PortfolioElementWithEstimation::StateOf(const Model::PropertyViewModel& property)
{
    if (property.isInPaperwork() && property.PaperworkCost > 0)
        return State::Paperwork;
    return property.construction() ? State::LevelUp : State::None;
}

void PortfolioElementWithEstimation::SetData(const Payload& payload)
{
    m_payload = payload;
    const Model::PropertyViewModel& property = *payload.ViewModel;
    showTexts(property);
    showDailyProfit(profit, property.dailyProfit());
    shares->setText(Amounts::shares(property.Shares, TextColorStyle::Primary) + '/'
                    + QString::number(property.TotalShares));
    sharesLeftToBuy->setText(Utils::StringUtils::IconShares + ' ' + QString::number(property.sharesForSale()));
    sharesLeftToBuy->setTextColor(property.sharesForSale() < 1 ? TextColorStyle::Negative : TextColorStyle::Positive);
    showState(StateOf(property));

    auto& categories = *service<Services::ICategoriesService>();
    m_trend = categories.CurrentTrendModel().subscribe([this](const auto&) { showOwnIcon(); }).untilHidden(this);
    if (!categories.CurrentTrend())
        showOwnIcon();
}

void PortfolioElementWithEstimation::showState(State state)
{
    using Tier = Models::Portfolio::ShareholderTier;
    const Model::PropertyViewModel& property = *m_payload.ViewModel;
    const bool isIdle = state == State::None;
    incomeContent->setActive(isIdle);
    inProgressContent->setActive(!isIdle);
    button->setInteractable(isIdle);
    majorShareholder->setActive(isIdle && property.ShareholderTier == Tier::MajorShareholder);
    topShareholder->setActive(isIdle && property.ShareholderTier == Tier::TopShareholder);
    if (isIdle)
        return showBackground(plainBackground(m_payload.Index));

    const auto trends = service<Services::ICategoriesService>()->CurrentTrend();
    const float trend = trends && trends->Current ? trends->Current->Trend.value_or(0) : 0;
    if (state == State::Paperwork) {
        showBackground(QStringLiteral("tile_list_paperworks"));
        inProgressContent->Initalize({{New::Process::Paperwork, m_payload.ViewModel, trend, m_payload.Token},
                                      property.PaperworkEndDate,
                                      [this] { PaperworkTimerFinished(); }});
    } else {
        showBackground(QStringLiteral("tile_list_lvlup"));
        inProgressContent->Initalize({{New::Process::Construction, m_payload.ViewModel, trend, m_payload.Token},
                                      property.construction()->EndDate,
                                      [this] { showOwnIcon(); }});
    }
}

void PortfolioElementWithEstimation::showOwnIcon()
{
    const Model::PropertyViewModel& property = *m_payload.ViewModel;
    Decoration decoration = Decoration::None;
    if (property.isInPaperwork())
        decoration = Decoration::Paperwork;
    else if (property.construction())
        decoration = property.construction()->IsEndDateInFuture() ? Decoration::Levelup : Decoration::None;
    else if (RunningTrend::covers(property.CategoryID))
        decoration = Decoration::Trend;
    showIcon(property, decoration);
}

void PortfolioElementWithEstimation::PaperworkTimerFinished()
{
    showState(StateOf(*m_payload.ViewModel));
    showOwnIcon();
    service<Services::IPortfolioService>()->UpdatePortfolio(m_payload.Token);
}

void PortfolioElementWithEstimation::openCard()
{
    if (!m_payload.ViewModel)
        return;
    const auto card = New::Property::VenueCard::owned(m_payload.ViewModel->Venue, New::Property::OpenFromContext::List);
    ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
}

void PortfolioElementWithoutEstimation::onCreated()
{
    PortfolioElement::onCreated();
    auctionButton->onClick.add([this] { makeOffer(); });
}

void PortfolioElementWithoutEstimation::SetData(const Payload& payload)
{
    m_payload = payload;
    const Model::PropertyViewModel& property = *payload.ViewModel;
    showBackground(plainBackground(payload.Index));
    showIcon(property, property.isInPaperwork() ? Decoration::Paperwork : Decoration::None);
    showTexts(property);
    shares->setText(Amounts::shares(property.Shares, TextColorStyle::Primary));
    m_locks.reset();
    m_followedLocks = Models::Offers::OfferLocks::ofVenuesIn(property.CollectionID)
                          .subscribe([this](const auto& locks) { showLocks(locks); })
                          .untilHidden(this);
    if (!m_locks)
        m_untilLocks.emplace(auctionButton);
}

void PortfolioElementWithoutEstimation::showLocks(const Models::Offers::OfferLocks& locks)
{
    m_locks = locks;
    m_untilLocks.reset();
    ::Utils::Extensions::ButtonExtensions::Lock(auctionButton, !locks.tipKey(LEVEL_TIP_KEY).isEmpty());
}

void PortfolioElementWithoutEstimation::makeOffer()
{
    if (const QString key = m_locks->tipKey(LEVEL_TIP_KEY); !key.isEmpty())
        return showTip(key, filledWith(m_locks->UnlockLevel), auctionButton, {TIP_SIZE, TIP_OFFSET});
    const Model::PropertyViewModel& property = *m_payload.ViewModel;
    const Models::Profile::PlayerProfile& owner = m_payload.Player;
    const Models::Portfolio::ShareHolder holder{{owner.Avatar, owner.PlayerID, owner.Level, owner.Name, owner.Photo},
                                                property.Shares};
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::MakeOfferPopup,
        std::make_shared<New::Offers::MakeOfferPayload>(
            property.VenueID, property.CollectionID, property.CategoryNameID, property.CategoryID, property.Name,
            property.Address, property.CategoryValuationLevel, property.Level, property.ShareValue, holder));
}

}  // namespace UI::Screens::Portfolio
