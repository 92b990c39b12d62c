/*
 * Fills the rows of the two portfolio lists. SetData stores the payload and draws texts, icon and
 * background through the shared base. The row of an own property also picks a state, which decides
 * between income and a running countdown, and redraws its icon when the trend changes. The row of
 * another player's property follows the offer locks of its collection and keeps its button busy
 * until they are known. Clicks are wired once in onCreated and read the stored payload, so a
 * reused row acts for the property it shows now.
 */
#include "portfolio/list/portfolio_element.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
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

namespace Portfolio {

using Core::TextColorStyle;
using Decoration = Game::VenueIconPayload::Decoration;

void PortfolioElement::showTexts(const Game::PropertyViewModel& property)
{
    propertyName->SetOutsideText(property.Name);
    cityCountryText->SetOutsideText(property.Address.GetShortAddress());
    valuesOfShares->setText(UI::Amounts::shortCash(property.OwnedSharesValue));
}

void PortfolioElement::showIcon(const Game::PropertyViewModel& property, Decoration decoration)
{
    using Skip = Game::VenueIconPayload::SkippableElements;
    // Both icons are switched each time, since a reused row may have shown the other kind before.
    markerIcon->setActive(!property.IsSpecial);
    premiumVenueIcon->setActive(property.IsSpecial);
    // Only the visible icon is set up. The decoration goes to the ordinary marker alone, so a
    // special venue ignores it. A missing level is passed as 0 together with Skip::Level, which
    // tells the icon to leave the level out.
    if (property.IsSpecial)
        premiumVenueIcon->Setup({.CollectionID = property.CollectionID,
                                 .CategoryNameID = property.CategoryNameID,
                                 .AreaMarkerName = Game::NFTConfig::GetNFTMarkerName(property.VenueID),
                                 .Tier = property.NftTier.value_or(0),
                                 .IsArea = Game::NFTConfig::CATEGORIES_AREAs.contains(property.CategoryNameID),
                                 .Shares = property.SharesForSale()});
    else
        markerIcon->Setup({.CollectionID = property.CollectionID,
                           .CategoryNameID = property.CategoryNameID,
                           .Level = property.Level.value_or(0),
                           .Valuation = property.CategoryValuationLevel,
                           .TopLeft = decoration,
                           .SkipElements = property.Level ? Skip::None : Skip::Level});
}

void PortfolioElement::showBackground(const QString& sprite)
{
    background->LoadSprite(Core::AssetType::Sprite(QStringLiteral("assets_lists"), sprite));
}

QString PortfolioElement::plainBackground(int index)
{
    // Neighbouring rows alternate: indexes 0 and 2 take the sprite ending in 01, indexes 1 and 3
    // the one ending in 02.
    return index % 2 ? QStringLiteral("list_tile_skill_02") : QStringLiteral("list_tile_skill_01");
}

void PortfolioElementWithEstimation::onCreated()
{
    PortfolioElement::onCreated();
    button->onClick.add({this, &PortfolioElementWithEstimation::openCard});
}

PortfolioElementWithEstimation::State PortfolioElementWithEstimation::StateOf(const Game::PropertyViewModel& property)
{
    // Paperwork wins over a construction. With a cost of 0 it does not count here, and the
    // property falls through to LevelUp or None, although showOwnIcon still marks it as paperwork.
    if (property.IsInPaperwork() && property.PaperworkCost > 0)
        return State::Paperwork;
    return property.Construction() ? State::LevelUp : State::None;
}

void PortfolioElementWithEstimation::SetData(const Payload& payload)
{
    m_payload = payload;
    const Game::PropertyViewModel& property = *payload.ViewModel;
    showTexts(property);
    showDailyProfit(profit, property.DailyProfit());
    shares->setText(UI::Amounts::shares(property.Shares, TextColorStyle::Primary) + '/'
                    + QString::number(property.TotalShares));
    sharesLeftToBuy->setText(UI::StringUtils::IconShares + ' ' + QString::number(property.SharesForSale()));
    // Zero shares left takes the negative colour; a single one is enough for the positive.
    sharesLeftToBuy->SetTextColor(property.SharesForSale() < 1 ? TextColorStyle::Negative : TextColorStyle::Positive);
    showState(StateOf(property));

    auto& categories = *service<Game::ICategoriesService>();
    m_trend = categories.CurrentTrendModel().subscribe([this](const auto&) { showOwnIcon(); }).untilHidden(this);
    // Without a current trend the subscription may have nothing to deliver yet, so the icon is
    // drawn here. Otherwise a reused row would keep the icon of its previous property.
    if (!categories.CurrentTrend())
        showOwnIcon();
}

void PortfolioElementWithEstimation::showState(State state)
{
    using Tier = Game::Portfolio::ShareholderTier;
    const Game::PropertyViewModel& property = *m_payload.ViewModel;
    // Every part below is set for both cases, idle or not, so nothing remains from the state the
    // row had before. The shareholder badges belong to the idle look only.
    const bool isIdle = state == State::None;
    incomeContent->setActive(isIdle);
    inProgressContent->setActive(!isIdle);
    button->setInteractable(isIdle);
    majorShareholder->setActive(isIdle && property.ShareholderTier == Tier::MajorShareholder);
    topShareholder->setActive(isIdle && property.ShareholderTier == Tier::TopShareholder);
    if (isIdle)
        return showBackground(plainBackground(m_payload.Index));

    const auto trends = service<Game::ICategoriesService>()->CurrentTrend();
    // The trend is just handed on to the progress content. No trend data, or an entry without a
    // value, counts as 0.
    const float trend = trends && trends->Current ? trends->Current->Trend.value_or(0) : 0;
    if (state == State::Paperwork) {
        showBackground(QStringLiteral("tile_list_paperworks"));
        inProgressContent->Initialize({{Process::Paperwork, m_payload.ViewModel, trend, m_payload.Token},
                                       property.PaperworkEndDate,
                                       [this] { paperworkTimerFinished(); }});
    } else {
        // Construction() is not null here, because StateOf gives LevelUp only when there is one.
        // When its time is up, only the icon is redrawn: the end date no longer lies in the
        // future, so the level-up mark goes, while the row keeps its progress look until the state
        // is worked out again.
        showBackground(QStringLiteral("tile_list_lvlup"));
        inProgressContent->Initialize({{Process::Construction, m_payload.ViewModel, trend, m_payload.Token},
                                       property.Construction()->EndDate,
                                       [this] { showOwnIcon(); }});
    }
}

void PortfolioElementWithEstimation::showOwnIcon()
{
    const Game::PropertyViewModel& property = *m_payload.ViewModel;
    Decoration decoration = Decoration::None;
    // The order is a ranking: paperwork hides a construction, and a construction hides the trend.
    // A construction whose end date has passed gets no decoration at all, even if a trend covers
    // the category.
    if (property.IsInPaperwork())
        decoration = Decoration::Paperwork;
    else if (property.Construction())
        decoration = property.Construction()->IsEndDateInFuture() ? Decoration::Levelup : Decoration::None;
    else if (Game::RunningTrend::covers(property.CategoryID))
        decoration = Decoration::Trend;
    showIcon(property, decoration);
}

void PortfolioElementWithEstimation::paperworkTimerFinished()
{
    // The row is redrawn from the data it already has, so it does not wait for the service. The
    // update is asked for last, with the list's token.
    showState(StateOf(*m_payload.ViewModel));
    showOwnIcon();
    service<Game::IPortfolioService>()->UpdatePortfolio(m_payload.Token);
}

void PortfolioElementWithEstimation::openCard()
{
    // The click is wired in onCreated, before the first SetData, when there is no property yet.
    if (!m_payload.ViewModel)
        return;
    const auto card = Game::VenueCard::Owned(m_payload.ViewModel->Venue, Game::OpenFromContext::List);
    UI::ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
}

void PortfolioElementWithoutEstimation::onCreated()
{
    PortfolioElement::onCreated();
    auctionButton->onClick.add([this] { makeOffer(); });
}

void PortfolioElementWithoutEstimation::SetData(const Payload& payload)
{
    m_payload = payload;
    const Game::PropertyViewModel& property = *payload.ViewModel;
    showBackground(plainBackground(payload.Index));
    showIcon(property, property.IsInPaperwork() ? Decoration::Paperwork : Decoration::None);
    showTexts(property);
    shares->setText(UI::Amounts::shares(property.Shares, TextColorStyle::Primary));
    // Cleared before subscribing, because showLocks may run during the subscribe call itself.
    // Clearing afterwards would throw away an answer that has just come, and not clearing would
    // leave the locks of the previous property.
    m_locks.reset();
    m_followedLocks = Game::Offers::OfferLocks::OfVenuesIn(property.CollectionID)
                          .subscribe([this](const auto& locks) { showLocks(locks); })
                          .untilHidden(this);
    // Still empty means that no locks came during the subscribe call. The button then stays busy
    // until showLocks releases it.
    if (!m_locks)
        m_untilLocks.emplace(auctionButton);
}

void PortfolioElementWithoutEstimation::showLocks(const Game::Offers::OfferLocks& locks)
{
    m_locks = locks;
    // Locks can arrive more than once while the row is visible. From the second time on this
    // optional is already empty, and resetting it does nothing.
    m_untilLocks.reset();
    Core::ButtonExtensions::setLocked(auctionButton, !locks.TipKey(LEVEL_TIP_KEY).isEmpty());
}

void PortfolioElementWithoutEstimation::makeOffer()
{
    // Needs m_locks to be set: showLocks stores it before it ends the busy state. A key that is
    // not empty means the offer is locked, so a tap shows the tip with the unlock level and no
    // popup opens.
    if (const QString key = m_locks->TipKey(LEVEL_TIP_KEY); !key.isEmpty())
        return UI::showTip(key, UI::filledWith(m_locks->UnlockLevel), auctionButton, {TIP_SIZE, TIP_OFFSET});
    const Game::PropertyViewModel& property = *m_payload.ViewModel;
    const Game::Profile::PlayerProfile& owner = m_payload.Player;
    // The offer goes to the player whose list this is, with the number of shares that player holds
    // in this property.
    const Game::Portfolio::ShareHolder holder{{owner.Avatar, owner.PlayerID, owner.Level, owner.Name, owner.Photo},
                                              property.Shares};
    const auto offer = std::make_shared<Game::MakeOfferPayload>(property.ShareValue, holder);
    offer->VenueID = property.VenueID;
    offer->CollectionID = property.CollectionID;
    offer->CategoryNameID = property.CategoryNameID;
    offer->CategoryID = property.CategoryID;
    offer->VenueName = property.Name;
    offer->Address = property.Address;
    offer->Valuation = property.CategoryValuationLevel;
    offer->Level = property.Level;
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::MakeOfferPopup, offer);
}

}  // namespace Portfolio
