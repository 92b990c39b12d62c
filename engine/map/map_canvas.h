#pragma once
#include "engine/map/map_mesh.h"

#include <QColor>
#include <QMatrix4x4>
#include <QQuickItem>

#include <memory>
#include <vector>

namespace Engine {

// One mesh and where it lies.
struct MapDrawing {
    std::shared_ptr<const MapMesh> mesh;
    QMatrix4x4 toItem;      // from the mesh's x, y and height to (x, y, -, w) of the item, see Lens
    float heightScale = 1;  // what the mesh's heights are multiplied with
    float layoutUnit = 1;   // one layout unit in units of the mesh

    bool operator==(const MapDrawing&) const = default;
};

struct MapPicture {
    std::vector<MapDrawing> drawings;
    QColor sky;
    QColor haze;
    float nearest = 1;  // depths that solid things can have
    float farthest = 1000;
    float hazeBegins = 1000;  // depths between which the haze thickens
    float hazeCloses = 2000;

    bool operator==(const MapPicture&) const = default;
};

// Draws meshes with a camera. Each mesh is uploaded once; a moved camera changes a few numbers alone.
// The item draws into a layer of its own, where solid things hide each other by their true distance.
class MapCanvas : public QQuickItem {
    Q_OBJECT

public:
    explicit MapCanvas(QQuickItem* parent = nullptr);
    // The same picture again costs no drawing.
    void show(MapPicture picture);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    MapPicture m_picture;
    QSize m_pixels;  // of the window
};

}  // namespace Engine
