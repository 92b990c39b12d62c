#pragma once
#include <QByteArray>
#include <QString>
#include <QVector2D>
#include <QVector3D>

#include <vector>

namespace Engine {

// Triangles as they are drawn: three indices each. Normals and texture places are empty or one a point.
struct MeshData {
    // The largest mesh that is taken from outside.
    static constexpr qsizetype MAX_BYTES = 16 << 20;
    static constexpr quint32 MAX_POINTS = 1'000'000;
    static constexpr quint32 MAX_TRIANGLES = 1'000'000;

    std::vector<QVector3D> points;
    std::vector<QVector3D> normals;
    std::vector<QVector2D> textures;
    std::vector<quint32> indices;

    bool isEmpty() const { return indices.empty(); }
    // Of a compressed mesh. Its counts are checked before memory is taken for them. Empty when it cannot be read;
    // `error` says why. Any thread.
    static MeshData fromCompressed(const QByteArray& bytes, QString* error = nullptr);
};

}  // namespace Engine
