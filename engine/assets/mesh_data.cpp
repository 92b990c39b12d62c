/*
 * Unpacks Draco meshes into plain arrays for drawing, and refuses those that are too large or
 * unsound. The limits are applied in stages: the size of the bytes, the counts in the header by
 * methodOf, the attributes by CheckingDecoder once the triangles are known, and the finished mesh
 * once more at the end. Only then does fromCompressed copy the indices and have values fill one
 * entry a point for each attribute. A refusal at any stage gives an empty MeshData and, where
 * wanted, its reason.
 */
#include "engine/assets/mesh_data.h"

#include <draco/compression/config/decoder_options.h>
#include <draco/compression/mesh/mesh_edgebreaker_decoder.h>
#include <draco/compression/mesh/mesh_sequential_decoder.h>
#include <draco/core/varint_decoding.h>
#include <draco/metadata/metadata_decoder.h>

namespace Engine {
namespace {

MeshData refuse(QString* error, const QString& why)
{
    if (error)
        *error = why;
    return {};
}

// How the mesh is packed. The decoder takes memory for as many triangles as the text claims to hold, so the claim is
// read first; nothing when it is unsound.
std::optional<int> methodOf(const QByteArray& bytes)
{
    // Remarks stand before the counts, and grow in memory.
    constexpr qsizetype FARTHEST_COUNTS = 1 << 16;
    // Sees at most the first 65,536 bytes. When the metadata reaches beyond them, the counts
    // cannot be read and the mesh is refused.
    draco::DecoderBuffer buffer;
    buffer.Init(bytes.constData(), std::size_t(std::min(bytes.size(), FARTHEST_COUNTS)));
    draco::DracoHeader header{};
    if (!draco::PointCloudDecoder::DecodeHeader(&buffer, &header).ok() || header.encoder_type != draco::TRIANGULAR_MESH)
        return {};
    const int version = header.version_major << 8 | header.version_minor;
    if (version != 0x0202)  // the only one written since 2017
        return {};
    buffer.set_bitstream_version(uint16_t(version));
    // Decoded only to get past it to the counts; the result is dropped.
    if (header.flags & METADATA_FLAG_MASK) {
        draco::GeometryMetadata metadata;
        if (!draco::MetadataDecoder().DecodeGeometryMetadata(&buffer, &metadata))
            return {};
    }
    quint32 first = 0;
    quint32 second = 0;
    const int method = header.encoder_method;
    const bool isSequential = method == draco::MESH_SEQUENTIAL_ENCODING;
    uint8_t traversal = 0;
    if ((!isSequential && !buffer.Decode(&traversal)) || !draco::DecodeVarint(&first, &buffer)
        || !draco::DecodeVarint(&second, &buffer))
        return {};
    // The two methods store their counts in opposite order: sequential has the triangles first,
    // edgebreaker the points. Mixed up, each count would be held against the wrong limit.
    const quint32 points = isSequential ? second : first;
    const quint32 triangles = isSequential ? first : second;
    // An unknown method has been read above as if it were edgebreaker; the first comparison throws
    // it out whatever its counts say.
    const bool isSound = method <= draco::MESH_EDGEBREAKER_ENCODING && points <= MeshData::MAX_POINTS
                         && triangles <= MeshData::MAX_TRIANGLES;
    return isSound ? std::optional(method) : std::nullopt;
}

// Places, normals, two textures and colours take less.
constexpr qint64 MOST_BYTES_A_POINT = 80;

// Looks at the attributes once they are known and before memory is taken for their values.
template <class Decoder>
class CheckingDecoder : public Decoder {
protected:
    // Returning false makes Decode fail, and fromCompressed then refuses the mesh. Places and
    // normals as floats take 12 bytes each, two textures 16 together and colours of four floats
    // 16: 56 of the 80 allowed. With the limit on points, the values stay within 80,000,000 bytes.
    bool DecodeAllAttributes() override
    {
        const draco::PointCloud& mesh = *this->point_cloud();
        qint64 bytes = 0;
        for (int i = 0; i < mesh.num_attributes(); ++i) {
            // Conversion would trust their bytes to be 0 or 1.
            if (mesh.attribute(i)->data_type() == draco::DT_BOOL)
                return false;
            bytes += mesh.attribute(i)->byte_stride();
        }
        return bytes <= MOST_BYTES_A_POINT && mesh.num_points() <= MeshData::MAX_POINTS
               && Decoder::DecodeAllAttributes();
    }
};

// Gives one vector for each point, in the order of the points, so the arrays can share one list of
// indices. Without such an attribute the result is empty. SIZE must be the number of components
// that Vector has.
template <class Vector, int SIZE>
std::vector<Vector> values(const draco::Mesh& mesh, draco::GeometryAttribute::Type type)
{
    const draco::PointAttribute* const attribute = mesh.GetNamedAttribute(type);
    std::vector<Vector> all;
    if (!attribute)
        return all;
    all.reserve(mesh.num_points());
    for (draco::PointIndex point(0); point < mesh.num_points(); ++point) {
        float value[SIZE] = {};
        // Points may share a stored value, so the point's number has to be mapped to the value's
        // number first.
        attribute->ConvertValue<float>(attribute->mapped_index(point), SIZE, value);
        Vector vector;
        for (int i = 0; i < SIZE; ++i)
            vector[i] = value[i];
        all.push_back(vector);
    }
    return all;
}

}  // namespace

MeshData MeshData::fromCompressed(const QByteArray& bytes, QString* error)
{
    if (bytes.size() > MAX_BYTES)
        return refuse(error, QStringLiteral("The mesh has %1 bytes").arg(bytes.size()));
    const std::optional<int> method = methodOf(bytes);
    if (!method)
        return refuse(error, QStringLiteral("The bytes are no mesh, or a mesh beyond all measure"));
    draco::DecoderBuffer buffer;
    // A new buffer from the first byte on, because the decoder reads the header again itself.
    buffer.Init(bytes.constData(), std::size_t(bytes.size()));
    const draco::DecoderOptions options;
    draco::Mesh mesh;
    const draco::Status status = *method == draco::MESH_SEQUENTIAL_ENCODING
                                     ? CheckingDecoder<draco::MeshSequentialDecoder>().Decode(options, &buffer, &mesh)
                                     : CheckingDecoder<draco::MeshEdgebreakerDecoder>().Decode(options, &buffer, &mesh);
    if (!status.ok())
        return refuse(error, QString::fromStdString(status.error_msg_string()));
    // The counts are now those of the decoded mesh, not those claimed in its header. A mesh
    // without triangles is refused here, since its result would look like a failure without a
    // reason.
    if (mesh.num_points() > MAX_POINTS || mesh.num_faces() > MAX_TRIANGLES || mesh.num_faces() == 0
        || !mesh.GetNamedAttribute(draco::GeometryAttribute::POSITION))
        return refuse(error, QStringLiteral("The mesh has no triangles, or too many"));

    MeshData data;
    data.indices.reserve(std::size_t(mesh.num_faces()) * 3);
    for (draco::FaceIndex face(0); face < mesh.num_faces(); ++face) {
        for (const draco::PointIndex& point : mesh.face(face)) {
            // Indices are places in `points`, which gets exactly num_points entries; one that is
            // equal to that number would already point past the end.
            if (point.value() >= mesh.num_points())
                return refuse(error, QStringLiteral("A triangle of the mesh has a corner that does not exist"));
            data.indices.push_back(point.value());
        }
    }
    data.points = values<QVector3D, 3>(mesh, draco::GeometryAttribute::POSITION);
    data.normals = values<QVector3D, 3>(mesh, draco::GeometryAttribute::NORMAL);
    data.textures = values<QVector2D, 2>(mesh, draco::GeometryAttribute::TEX_COORD);
    return data;
}

}  // namespace Engine
