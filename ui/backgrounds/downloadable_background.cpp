/*
 * Shows a venue's card picture, from a venue ID, a record at hand or a plain address. Each
 * accepted call goes through begin(), which cancels the call before it and brings back the
 * placeholder. With an ID the record is fetched first, and its address then goes to the picture
 * load under the same token.
 */
#include "ui/backgrounds/downloadable_background.h"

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
        m_records.StartNow([this, venueID, token = begin(categoryID)] { return loadRecord(venueID, token); });
}

void DownloadableBackground::Initialize(const QString& categoryID, const std::optional<Game::NFT::Venue>& nftVenueData)
{
    if (nftVenueData)
        m_load.Start(nftVenueData->CardURL, begin(categoryID));
    else
        Engine::Log::error("Failed to set background due to nft venue data is null");
}

void DownloadableBackground::Initialize(const QString& cardUrl)
{
    if (!cardUrl.isEmpty())
        m_load.Start(cardUrl, begin({}));
}

Engine::CancellationToken DownloadableBackground::begin(const QString& categoryID)
{
    m_latest.cancel();
    m_latest = Engine::CancellationSource(this);
    // Set before show(), which chooses the image by it.
    m_isFlag = categoryID == QLatin1String("category.nftAreaCountry");
    show({});
    return m_latest.token();
}

Engine::Task<bool> DownloadableBackground::loadRecord(QString venueID, Engine::CancellationToken token)
{
    const auto record = co_await service<Game::INFTService>()->GetVenue(venueID, token);
    // A newer call may have come during the wait; going on would start the old venue's picture
    // over the new one.
    if (token.isCancelled())
        co_return true;
    if (!record.HasNoErrors()) {
        Engine::Log::error(QStringLiteral("Not downloaded data from building: ") + venueID);
        // A venue that doesn't exist ends the repeats; other errors are tried again.
        co_return record.StatusCode() == int(Engine::HttpStatus::NotFound);
    }
    if (record.Content && !record.Content->CardURL.isEmpty())
        m_load.Start(record.Content->CardURL, token);
    else
        Engine::Log::error("Response is null");
    co_return true;
}

void DownloadableBackground::show(const Engine::Sprite& picture)
{
    (m_isFlag ? premiumFlag : settableBackground)->setSprite(picture);
    // Exactly one of the three is active after each call: the placeholder for a null picture,
    // otherwise the flag or the plain image.
    placeholderBg->setActive(picture.isNull());
    settableBackground->setActive(!picture.isNull() && !m_isFlag);
    premiumFlag->setActive(!picture.isNull() && m_isFlag);
}

}  // namespace UI
