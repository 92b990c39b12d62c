#include "ui/backgrounds/downloadable_background.h"

#include "core/cache/cache_service.h"
#include "core/session/game_session.h"
#include "engine/text/http_status.h"
#include "engine/text/logging.h"
#include "game/map/nft_service.h"

namespace UI {

void DownloadableBackground::Initialize(const QString& venueID, const QString& categoryID)
{
    if (venueID.isEmpty())
        Engine::Log::error("Trying to set background but venueID is null");
    else
        m_downloads.StartNow([this, venueID, categoryID] { return getNftBackground(venueID, categoryID); });
}

void DownloadableBackground::Initialize(const QString& categoryID, const std::optional<Game::NFT::Venue>& nftVenueData)
{
    if (nftVenueData)
        load(nftVenueData->CardURL, lookOf(categoryID));
    else
        Engine::Log::error("Failed to set background due to nft venue data is null");
}

void DownloadableBackground::Initialize(const QString& cardUrl)
{
    if (!cardUrl.isEmpty())
        load(cardUrl, Look::Picture);
}

void DownloadableBackground::load(const QString& url, Look look)
{
    m_downloads.StartNow([this, url, look] { return loadbackground(url, look); });
}

DownloadableBackground::Look DownloadableBackground::lookOf(const QString& categoryID)
{
    return categoryID == QLatin1String("category.nftAreaCountry") ? Look::Flag : Look::Picture;
}

Engine::Task<bool> DownloadableBackground::getNftBackground(QString venueID, QString categoryID)
{
    show(Look::Waiting);
    const Engine::CancellationToken token = CTS.token();
    const auto record = co_await service<Game::INFTService>()->GetVenue(venueID, token);
    if (token.isCancelled())
        co_return true;
    if (!record.HasNoErrors()) {
        Engine::Log::error(QStringLiteral("Not downloaded data from building: ") + venueID);
        co_return record.StatusCode() == int(Engine::HttpStatus::NotFound);
    }
    if (!record.Content || record.Content->CardURL.isEmpty()) {
        Engine::Log::error("Response is null");
        co_return true;
    }
    co_return co_await loadbackground(record.Content->CardURL, lookOf(categoryID));
}

Engine::Task<bool> DownloadableBackground::loadbackground(QString backgroundUrl, Look look)
{
    show(Look::Waiting);
    const Engine::CancellationToken token = CTS.token();
    auto* const cache = service<Core::ICacheService>();
    const auto answer =
        co_await cache->GetImage(Core::GameSession::ServerConnection->CreateGetImage(backgroundUrl, token));
    if (!answer)
        co_return true;
    if (token.isCancelled()) {
        Engine::Log::warning(QStringLiteral("Canceled request for icon with url = ") + backgroundUrl);
        co_return true;
    }
    if (!answer->Flag) {
        Engine::Log::error(QStringLiteral("Error downloading image url: ") + backgroundUrl);
        co_return false;
    }
    if (!answer->Content || answer->Content->Data().isNull()) {
        Engine::Log::warning(QStringLiteral("Missed icon with url = ") + backgroundUrl);
        co_return true;
    }

    if (const auto cached = std::dynamic_pointer_cast<Core::CachedSprite>(answer->Content)) {
        cached->Aquire();
        m_cacheHold = Engine::Subscription::action([cached] { cached->Release(); }).untilHidden(this);
    }
    if (look == Look::Flag)
        premiumFlag->Initialize(answer->Content->Data());
    else
        settableBackground->setSprite(answer->Content->Data());
    show(look);
    co_return true;
}

void DownloadableBackground::show(Look look)
{
    placeholderBg->setActive(look == Look::Waiting);
    settableBackground->setActive(look == Look::Picture);
    premiumFlag->setActive(look == Look::Flag);
}

}  // namespace UI
