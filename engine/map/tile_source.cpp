/*
 * Fetches tiles from the web and sorts the answers into found, missing and failed. An address
 * pattern is filled with a tile's numbers, and a coroutine sends the request, waits and passes the
 * outcome to the receiver.
 */
#include "engine/map/tile_source.h"

#include "engine/web/web_request.h"

namespace Engine {
namespace {

constexpr int TimeoutSeconds = 20;
constexpr qint64 LargestTile = 8 << 20;

// Both parameters are taken by value: the coroutine goes on after its caller has returned, when
// references might no longer hold.
Task<> fetchTile(QByteArray address, TileSource::Receiver receiver)
{
    const WebAnswer answer = co_await WebRequests::instance().send(
        {.address = address, .maximumSize = LargestTile, .timeoutSeconds = TimeoutSeconds});
    const bool found = answer.isAnswer() && answer.status == 200;
    const bool missing = answer.isAnswer() && (answer.status == 204 || answer.status == 404 || answer.status == 410);
    const bool failed = !found && !missing;
    // Tiles are asked for again and again: only the first failure in a row says why. The address may hold a key.
    static bool isTold = false;
    if (failed && !isTold) {
        const QString reason = answer.isAnswer() ? QStringLiteral("status %1").arg(answer.status) : answer.failureText;
        qInfo("No map tiles from %s: %s", qUtf8Printable(QUrl::fromEncoded(address).host()), qUtf8Printable(reason));
    }
    // A tile that is found or missing resets this, so the next failure is told again; the flag is
    // shared by all requests.
    isTold = failed;
    receiver({found ? TileAnswer::Found : missing ? TileAnswer::Missing : TileAnswer::Failed, answer.body});
}

}  // namespace

void AddressTileSource::fetchFromWeb(const QUrl& address, Receiver receiver)
{
    fetchTile(address.toEncoded(), std::move(receiver));
}

QUrl AddressTileSource::addressOf(const TileId& id) const
{
    QString address = m_address;
    address.replace(QLatin1String("{z}"), QString::number(id.zoom));
    address.replace(QLatin1String("{x}"), QString::number(id.column));
    address.replace(QLatin1String("{y}"), QString::number(id.row));
    return QUrl(address);
}

}  // namespace Engine
