#pragma once
#include "engine/map/map_style.h"

#include <QHash>
#include <QImage>
#include <QMatrix4x4>
#include <QQuickItem>
#include <QThreadPool>

#include <atomic>
#include <memory>
#include <vector>

namespace Engine {

struct MapText;
struct TileMesh;

// Names of streets and places, bent along the streets as the camera sees them. They keep their size at every distance,
// never overlap, and stay where they are as long as they fit.
class MapNames : public QQuickItem {
    Q_OBJECT

public:
    struct Tile {
        std::shared_ptr<const TileMesh> mesh;
        QMatrix4x4 toItem;  // see MapDrawing

        bool operator==(const Tile&) const = default;
    };

    explicit MapNames(QQuickItem* parent = nullptr);
    void setStyle(const MapStyle& style);

    // Places where no name may stand, from the next arranging on.
    void keepOff(std::vector<QRectF> covered);
    // Chooses and places the names for what the camera sees now, up to a distance.
    void arrange(const std::vector<Tile>& tiles, float farthest, float frameTime);

    struct Shown {
        QString text;
        QPointF middle;
        qreal opacity = 0;
    };
    std::vector<Shown> shown() const;
    // For tests: waits for the workers, and tells how many names are painted.
    void finishPainting() { m_painters.waitForDone(); }
    int painted() const { return int(m_pictures.size()); }

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    // A name painted once, by a worker. Its picture is bent, never painted again.
    struct Picture {
        QImage image;
        QSizeF size;  // in the item's units, border included
        std::atomic<bool> ready = false;
        quint64 lastUse = 0;
    };
    // One name at one spot of a tile.
    struct Key {
        const TileMesh* mesh;
        int text;
        int spot;
    };
    struct Label {
        Key key;
        QString text;
        int rank = 0;
        std::shared_ptr<const TileMesh> mesh;  // keeps the key true
        std::vector<QPointF> middle;           // its course on the screen, in equal steps
        qreal opacity = 0;
        bool wanted = true;
    };
    class Room;

    bool tryLabel(const Tile& tile, const Key& key, Room& room, Label& label);
    std::shared_ptr<Picture> picture(const QString& text, int rank);

    MapStyle m_style;
    QHash<QString, std::shared_ptr<Picture>> m_pictures;
    std::vector<Label> m_labels;
    std::vector<QRectF> m_covered;
    QThreadPool m_painters;
    quint64 m_round = 0;
    float m_farthest = 0;
    // What was last arranged, and whether doing it again would change nothing.
    std::vector<Tile> m_tiles;
    QSizeF m_size;
    bool m_atRest = false;
};

}  // namespace Engine
