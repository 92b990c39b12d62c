#include "property/shareholders/shareholders_tiers_info.h"

#include "core/balance/balance_transformations.h"
#include "core/session/game_session.h"
#include "core/session/touches.h"
#include "engine/text/logging.h"
#include "engine/text/rounding.h"
#include "game/property/portfolio_service.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace UI::New {
namespace {

struct TierArt {
    const char* bundle;
    const char* majorBox;
    const char* topBox;
};
// By look.
constexpr TierArt TIER_ART[] = {
    {"assets_property_card", "box_major_shares_property_card", "box_top_shares_property_card"},
    {"assets_property_card", "box_major_shares", "box_top_shares"},
    {"assets_ui", "st_box_major", "st_box_top"},
};

void logTiersFailure(const QString& venueId, const Server::Response::IHttpResponse& response)
{
    Engine::Log::error(QStringLiteral("Shareholders tiers request for venue {0} failed with: code - {1}."), venueId,
                       statusNameOf(response));
}

}  // namespace

void ShareholdersTiersInfo::onDisabled()
{
    Behaviour::onDisabled();
    cts.cancel();
}

Engine::Task<std::optional<ShareholdersTiersInfo::Tiers>> ShareholdersTiersInfo::Initialize(Payload payload)
{
    if (payload.VenueID.isEmpty())
        co_return std::nullopt;
    if (cts.isCancelled())
        cts = Engine::CancellationSource(this);
    const Engine::CancellationToken token = cts.token();
    auto* const portfolioService = service<Services::IPortfolioService>();

    const quint64 question = BackendCalls::nextQuestion();
    const auto asked = portfolioService->GetShareholderTiersForVenue(payload.VenueID, token);
    const auto config = co_await portfolioService->GetPortfolioConfig(token);
    if (token.isCancelled())
        co_return std::nullopt;
    if (config.Content)
        thresholds = config.Content->ShareholdersTiersConfig;
    else
        logTiersFailure(payload.VenueID, config);

    const auto tiers = co_await asked;
    if (token.isCancelled())
        co_return std::nullopt;
    if (question < shownSince)
        co_return shown;
    if (!tiers.Content) {
        logTiersFailure(payload.VenueID, tiers);
        if (!isActive())
            showVacant(std::nullopt);
        co_return std::nullopt;
    }
    shown = tiers.Content;
    shownSince = question;
    if (tiers.Content->TopShareholder)
        showHolder(*tiers.Content->TopShareholder, payload.MaxShares);
    else
        showVacant(tiers.Content);
    co_return tiers.Content;
}

qint64 ShareholdersTiersInfo::percentOf(qint64 shares, qint64 maxShares)
{
    return Engine::toInt64(Engine::roundHalfEven(100 * (float(shares) / float(maxShares))));
}

void ShareholdersTiersInfo::showVacant(const std::optional<Tiers>& tiers)
{
    if (tiers) {
        noTopShareholderText->SetKey(QStringLiteral("no_major_shareholder_info"),
                                     filledWith(Amounts::shares(tiers->Thresholds.MajorityThreshold)));
    }
    noTopShareholderText->setActive(tiers.has_value());
    tierBadge->setActive(false);
    placeholder->setActive(true);
    setActive(true);
    if (thresholds)
        bindTip(QStringLiteral("no_major_shareholder_tooltip"), thresholds->MajorityThreshold);
}

void ShareholdersTiersInfo::showHolder(const Models::Portfolio::ShareholdersTiers::ShareholderInfo& holder,
                                       qint64 maxShares)
{
    using BundlesLoader::Bundles::Core::AssetType;
    placeholder->setActive(false);
    tierBadge->setActive(true);
    setActive(true);

    const TierArt& art = TIER_ART[look];
    const QLatin1String bundle(art.bundle);
    badgeImage->LoadSprite(AssetType::sprite(bundle, QLatin1String(holder.Majority ? "st_badge" : "st_badge-1")));
    boxImage->LoadSprite(AssetType::sprite(bundle, QLatin1String(holder.Majority ? art.majorBox : art.topBox)));

    const auto& profile = holder.ShareholderProfile;
    const auto& player = profile.Player;
    avatar->LoadAvatar(player.Avatar.isEmpty() ? player.Photo : AvatarUrlNormalizer::Normalize(player.Avatar),
                       cts.token(), int(player.Level));
    infoText->setOutsideText(player.Name);
    sharesText->setText(Signs::IconShares + u' ' + QString::number(profile.Shares));
    if (!thresholds)
        return;

    if (maxShares > 0) {
        headerText->SetKey(holder.Majority ? QStringLiteral("major_shareholder_title_percentage")
                                           : QStringLiteral("top_shareholder_title_percentage"),
                           filledWith(percentOf(profile.Shares, maxShares)));
    } else {
        headerText->SetKey(holder.Majority ? QStringLiteral("major_shareholder_title")
                                           : QStringLiteral("top_shareholder_title"));
    }
    if (holder.Majority)
        bindTip(QStringLiteral("major_shareholder_tooltip"), thresholds->MajorityThreshold);
    else
        bindTip(QStringLiteral("top_shareholder_tooltip"), thresholds->TopThreshold);
}

void ShareholdersTiersInfo::bindTip(const QString& key, float threshold)
{
    tipButton->onClick.removeAll();
    tipButton->onClick.add([=, this] {
        showTip(key, filledWith(threshold * 100), tipButton, {{735, 204}, {0, -232}});
    });
}

}  // namespace UI::New
