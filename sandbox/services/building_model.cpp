#include "sandbox/services/building_model.h"

#include <draco/compression/encode.h>
#include <draco/mesh/triangle_soup_mesh_builder.h>

#include <QHash>

#include <vector>

namespace Sandbox {
namespace {

struct Corner {
    float x, y, z;
};

// Square frustums on one another: each from `bottom` to `top` with half widths at both ends.
struct Storey {
    float bottom, top, lower, upper;
};

std::vector<Storey> storeysOf(const QString& name)
{
    const int shape = int(qHash(name, 3) % 3);
    if (shape == 0)  // a tower with a spire
        return {{0, 8, 16, 16}, {8, 44, 9, 8}, {44, 50, 11, 11}, {50, 70, 7, 0.2f}};
    if (shape == 1)  // a hall with a dome
        return {{0, 14, 24, 24}, {14, 18, 20, 20}, {18, 26, 12, 10}, {26, 32, 10, 3}};
    return {{0, 4, 22, 20}, {4, 20, 15, 15}, {20, 36, 11, 11}, {36, 52, 7, 7}};  // steps
}

}  // namespace

QByteArray buildingModel(const QString& name)
{
    std::vector<Corner> triangles;
    const auto quad = [&](Corner a, Corner b, Corner c, Corner d) {
        triangles.insert(triangles.end(), {a, b, c, a, c, d});
    };
    for (const auto& [bottom, top, lower, upper] : storeysOf(name)) {
        const Corner low[] = {
            {-lower, bottom, -lower}, {lower, bottom, -lower}, {lower, bottom, lower}, {-lower, bottom, lower}};
        const Corner high[] = {{-upper, top, -upper}, {upper, top, -upper}, {upper, top, upper}, {-upper, top, upper}};
        for (int side = 0; side < 4; ++side)
            quad(low[side], high[side], high[(side + 1) % 4], low[(side + 1) % 4]);
        quad(high[3], high[2], high[1], high[0]);
    }

    draco::TriangleSoupMeshBuilder builder;
    builder.Start(int(triangles.size() / 3));
    const int positions = builder.AddAttribute(draco::GeometryAttribute::POSITION, 3, draco::DT_FLOAT32);
    for (size_t face = 0; face < triangles.size() / 3; ++face)
        builder.SetAttributeValuesForFace(positions, draco::FaceIndex(uint32_t(face)), &triangles[face * 3],
                                          &triangles[face * 3 + 1], &triangles[face * 3 + 2]);
    const std::unique_ptr<draco::Mesh> mesh = builder.Finalize();
    draco::Encoder encoder;
    encoder.SetAttributeQuantization(draco::GeometryAttribute::POSITION, 12);
    draco::EncoderBuffer buffer;
    if (!mesh || !encoder.EncodeMeshToBuffer(*mesh, &buffer).ok())
        return {};
    return QByteArray(buffer.data(), qsizetype(buffer.size()));
}

}  // namespace Sandbox
