#pragma once
#include "engine/map/tile_id.h"

#include <QByteArray>
#include <QString>
#include <QUrl>

#include <functional>

namespace Engine {

struct TileAnswer {
    enum State { Found, Missing, Failed };  // a missing tile is plain ground for good, a failed one is asked for again
    State state = Failed;
    QByteArray bytes;
};

// Where the map's tiles come from. Replaceable.
class TileSource {
public:
    using Receiver = std::function<void(const TileAnswer&)>;

    virtual ~TileSource() = default;
    // Calls back once, at once or later, from any thread.
    virtual void fetch(const TileId& id, Receiver receiver) = 0;
    // The map enlarges tiles of this zoom from there on.
    virtual int maximumZoom() const { return 16; }
};

// Fetches by an address with the places {z}, {x} and {y}; from the web, unless it is given another way.
class AddressTileSource : public TileSource {
public:
    using Fetch = std::function<void(const QUrl&, Receiver)>;

    static void fetchFromWeb(const QUrl& address, Receiver receiver);

    explicit AddressTileSource(QString address, Fetch fetch = fetchFromWeb, int maximumZoom = 16)
        : m_address(std::move(address)), m_fetch(std::move(fetch)), m_maximumZoom(maximumZoom)
    {
    }

    QUrl addressOf(const TileId& id) const;
    void fetch(const TileId& id, Receiver receiver) override { m_fetch(addressOf(id), std::move(receiver)); }
    int maximumZoom() const override { return m_maximumZoom; }

private:
    QString m_address;
    Fetch m_fetch;
    int m_maximumZoom;
};

}  // namespace Engine
