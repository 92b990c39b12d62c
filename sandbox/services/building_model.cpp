/*
 * Stacks frusta into a solid and returns it as Draco-compressed bytes. The name picks a list of
 * storeys; each storey becomes a ring of walls with a cap, collected as loose triangles that Draco
 * then joins into a mesh and encodes. Nothing is kept between calls, so equal names give equal
 * shapes. An empty array means that building or encoding the mesh failed.
 */
#include "sandbox/services/building_model.h"

#include <draco/compression/encode.h>
#include <draco/mesh/triangle_soup_mesh_builder.h>

#include <cmath>
#include <numbers>
#include <vector>

namespace Sandbox {
namespace {

struct Corner {
    float x, y, z;
};

// A frustum from `bottom` to `top`, with half widths at both ends.
struct Storey {
    // Half widths run from the axis to the middle of a side, not to a corner.
    float bottom, top, lower, upper;
    int sides = 4;
    float east = 0, north = 0;
};

std::vector<Storey> storeysOf(const QString& name)
{
    // The first match wins: a name with both "Airport" and "Hq" becomes a tower.
    if (name.contains("Tourist") || name.contains("Airport")) {  // a tower with a gallery and a spire
        return {{0, 5, 20, 19},       {5, 12, 14, 12, 8},  {12, 58, 8, 5, 8},       {58, 64, 5, 13, 12},
                {64, 71, 13, 13, 12}, {71, 76, 12, 4, 12}, {76, 100, 2.5f, 0.2f, 6}};
    }
    if (name.contains("Hq") || name.contains("Famous"))  // a skyscraper in steps
        return {{0, 6, 22, 22}, {6, 34, 16, 16}, {34, 56, 12, 12}, {56, 70, 8, 8}, {70, 78, 8, 2}, {78, 92, 1, 0.2f}};
    // A hall with a dome and four turrets.
    std::vector<Storey> hall{{0, 3, 27, 26},      {3, 18, 21, 21},    {18, 28, 12, 12, 12},   {28, 34, 13, 11, 12},
                             {34, 39, 11, 7, 12}, {39, 42, 7, 2, 12}, {42, 52, 1.5f, 0.2f, 6}};
    for (const float east : {-20.f, 20.f}) {
        for (const float north : {-20.f, 20.f})
            hall.insert(hall.end(), {{3, 25, 4.5f, 4.5f, 8, east, north}, {25, 35, 5.5f, 0.1f, 8, east, north}});
    }
    return hall;
}

}  // namespace

QByteArray buildingModel(const QString& name)
{
    std::vector<Corner> triangles;
    for (const Storey& storey : storeysOf(name)) {
        const float step = 2 * std::numbers::pi_v<float> / float(storey.sides);
        const auto corner = [&](int side, float height, float halfWidth) {
            // Half a step of turn sets four-sided storeys square to the axes. With 4 sides and a
            // half width of 20, reach is about 28.3 and the first corner lies at (20, 20).
            const float angle = step * (float(side) + 0.5f), reach = halfWidth / std::cos(step / 2);
            return Corner{storey.east + reach * std::cos(angle), height, storey.north + reach * std::sin(angle)};
        };
        for (int side = 0; side < storey.sides; ++side) {
            const Corner a = corner(side, storey.bottom, storey.lower), b = corner(side, storey.top, storey.upper);
            const Corner c = corner(side + 1, storey.top, storey.upper),
                         d = corner(side + 1, storey.bottom, storey.lower);
            // Two wall triangles and one of the cap, all wound to face outward; the underside
            // stays open.
            triangles.insert(triangles.end(), {a, b, c, a, c, d, b, corner(side, storey.top, 0), c});
        }
    }

    draco::TriangleSoupMeshBuilder builder;
    builder.Start(int(triangles.size() / 3));
    const int positions = builder.AddAttribute(draco::GeometryAttribute::POSITION, 3, draco::DT_FLOAT32);
    for (size_t face = 0; face < triangles.size() / 3; ++face)
        builder.SetAttributeValuesForFace(positions, draco::FaceIndex(uint32_t(face)), &triangles[face * 3],
                                          &triangles[face * 3 + 1], &triangles[face * 3 + 2]);
    const std::unique_ptr<draco::Mesh> mesh = builder.Finalize();
    draco::Encoder encoder;
    // Twelve bits over the largest extent: a 100 m tower keeps steps of about 2.4 cm.
    encoder.SetAttributeQuantization(draco::GeometryAttribute::POSITION, 12);
    draco::EncoderBuffer buffer;
    if (!mesh || !encoder.EncodeMeshToBuffer(*mesh, &buffer).ok())
        return {};
    return QByteArray(buffer.data(), qsizetype(buffer.size()));
}

}  // namespace Sandbox
