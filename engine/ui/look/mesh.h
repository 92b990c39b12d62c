#pragma once
#include <QColor>
#include <QRectF>

#include <array>
#include <functional>
#include <vector>

namespace Engine {

// What the shader knows at a corner of a triangle. All of it changes evenly across the triangle.
struct Vertex {
    float x = 0, y = 0;                                                           // in the item
    float u = 0, v = 0;                                                           // in the texture, 0 to 1
    float fromCentreX = 0, fromCentreY = 0, halfWidth = 1e6f, halfHeight = 1e6f;  // the rounded rectangle
    float radius = 0, border = 0, softness = 0, snap = 0;
    std::array<quint8, 4> fill{};  // multiplied by their alpha
    std::array<quint8, 4> line{};
};

std::array<quint8, 4> packed(const QColor& colour, const QColor& times = Qt::white);

// Triangles in the making.
class Mesh {
public:
    std::vector<Vertex> vertices;
    std::vector<quint16> indices;

    // Four corners: top left, top right, bottom left, bottom right.
    void addQuad(const std::array<Vertex, 4>& corners);
    void addRect(const QRectF& target, const QRectF& source, const std::array<quint8, 4>& fill);
    // Keeps what lies on the positive side of a line: a x + b y + c >= 0.
    void clip(double a, double b, double c);
    void append(const Mesh& other);
    bool isEmpty() const { return indices.empty(); }
};

}  // namespace Engine
