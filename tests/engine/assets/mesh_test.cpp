/*
 * Encodes a tetrahedron with Draco and checks what MeshData makes of it, both whole and damaged.
 * The helper sets the encoding method, the further values at each corner and the length of an
 * attached remark; the tests run both encodings, because their data is laid out differently.
 * Damaged data must give an empty mesh or one whose indices all lie within its points.
 */
#include "engine/assets/mesh_data.h"

#include <gtest/gtest.h>

#include <draco/compression/encode.h>
#include <draco/mesh/triangle_soup_mesh_builder.h>

using Engine::MeshData;

namespace {

// Each corner may carry further values besides its place.
QByteArray compressed(int method, int furtherValues = 0, const std::string& remark = {})
{
    const float corners[4][3] = {{0, 0, 0}, {1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
    // The four faces name twelve corners, but only four different places, so the finished mesh has
    // 12 indices and 4 points.
    const int faces[4][3] = {{0, 2, 1}, {0, 1, 3}, {0, 3, 2}, {1, 2, 3}};
    draco::TriangleSoupMeshBuilder builder;
    builder.Start(4);
    const int positions = builder.AddAttribute(draco::GeometryAttribute::POSITION, 3, draco::DT_FLOAT32);
    const int further = furtherValues == 0 ? -1
                                           : builder.AddAttribute(draco::GeometryAttribute::GENERIC,
                                                                  int8_t(furtherValues), draco::DT_FLOAT32);
    for (int i = 0; i < 4; ++i) {
        const auto corner = [&](int which) { return corners[faces[i][which]]; };
        builder.SetAttributeValuesForFace(positions, draco::FaceIndex(i), corner(0), corner(1), corner(2));
        // The further values are equal at every corner; different ones would keep corners of the
        // same place from becoming one point.
        const std::vector<float> values(std::size_t(furtherValues), 1.0F);
        if (further >= 0)
            builder.SetAttributeValuesForFace(further, draco::FaceIndex(i), values.data(), values.data(),
                                              values.data());
    }
    const auto mesh = builder.Finalize();
    auto remarks = std::make_unique<draco::GeometryMetadata>();
    remarks->AddEntryString("remark", remark);
    if (!remark.empty())
        mesh->AddMetadata(std::move(remarks));
    draco::Encoder encoder;
    encoder.SetEncodingMethod(method);
    draco::EncoderBuffer buffer;
    EXPECT_TRUE(encoder.EncodeMeshToBuffer(*mesh, &buffer).ok());
    return QByteArray(buffer.data(), qsizetype(buffer.size()));
}

TEST(MeshTest, ReadsCompressedMeshes)
{
    for (const int method : {draco::MESH_SEQUENTIAL_ENCODING, draco::MESH_EDGEBREAKER_ENCODING}) {
        const MeshData mesh = MeshData::fromCompressed(compressed(method));
        EXPECT_EQ(mesh.indices.size(), 12);
        EXPECT_EQ(mesh.points.size(), 4);
        EXPECT_TRUE(mesh.normals.empty());
        // An encoding may reorder the points, so the corner is counted and not looked up by its
        // index.
        EXPECT_EQ(std::count(mesh.points.begin(), mesh.points.end(), QVector3D(0, 0, 1)), 1);
    }
}

TEST(MeshTest, DamagedMeshesAreRefusedBeforeMemoryIsTaken)
{
    for (const int method : {draco::MESH_SEQUENTIAL_ENCODING, draco::MESH_EDGEBREAKER_ENCODING}) {
        const QByteArray good = compressed(method);
        // Every shorter piece, from nothing to one byte less than the whole, has to be refused.
        for (qsizetype size = 0; size < good.size(); ++size)
            EXPECT_TRUE(MeshData::fromCompressed(good.left(size)).isEmpty()) << size;
        // Each byte in turn; what is read in spite of that must be whole.
        for (qsizetype i = 0; i < good.size(); ++i) {
            for (const char value : {'\x00', '\x7f', '\xff'}) {
                QByteArray bad = good;
                bad[i] = value;
                const MeshData mesh = MeshData::fromCompressed(bad);
                for (const quint32 index : mesh.indices)
                    ASSERT_LT(index, mesh.points.size());
            }
        }
        // With a million points this would be half a gigabyte.
        EXPECT_FALSE(MeshData::fromCompressed(compressed(method, 4)).isEmpty());
        // 120 further floats are 480 bytes for each corner and too many, while the four above are
        // accepted.
        EXPECT_TRUE(MeshData::fromCompressed(compressed(method, 120)).isEmpty());
        EXPECT_FALSE(MeshData::fromCompressed(compressed(method, 0, "made by hand")).isEmpty());
        // A short remark is harmless, but one of 100,000 characters is refused.
        EXPECT_TRUE(MeshData::fromCompressed(compressed(method, 0, std::string(100'000, 'x'))).isEmpty());
        // Four billion triangles in a few bytes.
        const qsizetype counts = method == draco::MESH_SEQUENTIAL_ENCODING ? 11 : 12;
        QString error;
        // Each byte of such a number carries seven bits, lowest first: four times 0xff and then
        // 0x0f set 28 + 4 = 32 bits, which is 4,294,967,295. It stands twice because two counts
        // follow each other, and the zeros keep the data from simply ending too early.
        EXPECT_TRUE(MeshData::fromCompressed(good.left(counts) + QByteArray("\xff\xff\xff\xff\x0f").repeated(2)
                                                 + QByteArray(1000, '\0'),
                                             &error)
                        .isEmpty());
        EXPECT_TRUE(error.contains(QStringLiteral("beyond all measure")));
    }
}

}  // namespace
