/*
 * Checks how downloaded pictures and meshes are cached, by comparing what the service returns with
 * the number of requests the backend has seen. The fixture serves one small compressed mesh under
 * every model name, while pictures come from the sandbox. Its helpers build a request through the
 * connection, hand it to the service and wait for the end. An answer has three outcomes: an empty
 * optional, a response whose Flag is false, and a response with Content.
 */
#include "core/cache/cache_service.h"

#include "server/client/web_request_http_client.h"
#include "server/connection.h"
#include "tests/support/backend.h"
#include "tests/support/log.h"

#include <draco/compression/encode.h>
#include <draco/mesh/triangle_soup_mesh_builder.h>

using Core::CacheService;

namespace {

// One triangle that faces the viewer of a right-handed world.
QByteArray compressedTriangle()
{
    // Going round these corners gives (2,0,0) x (0,1,0) = (0,0,2), so the front looks along +z.
    // The mesh test depends on this order.
    const float corners[3][3] = {{0, 0, 0}, {2, 0, 0}, {0, 1, 0}};
    draco::TriangleSoupMeshBuilder builder;
    builder.Start(1);
    const int positions = builder.AddAttribute(draco::GeometryAttribute::POSITION, 3, draco::DT_FLOAT32);
    builder.SetAttributeValuesForFace(positions, draco::FaceIndex(0), corners[0], corners[1], corners[2]);
    draco::EncoderBuffer buffer;
    // No quantization is set, so the coordinates survive exactly and can be compared with == after
    // decoding.
    EXPECT_TRUE(draco::Encoder().EncodeMeshToBuffer(*builder.Finalize(), &buffer).ok());
    // Copies the bytes, because the buffer ends with this function.
    return QByteArray(buffer.data(), qsizetype(buffer.size()));
}

class CacheServiceTest : public TestSupport::BackendTest {
protected:
    CacheServiceTest() : connection(std::make_unique<Server::WebRequestHttpClient>(10'000, true))
    {
        // The triangle is encoded once, when the handler is made, and the handler keeps its own
        // copy of the bytes.
        backend.route("GET", PICTURES, QStringLiteral("/models/{name}"), [bytes = compressedTriangle()](const auto&) {
            return Sandbox::Answer::bytes(bytes, "application/octet-stream");
        });
    }
    std::optional<CacheService::ImageResponse> image(const QString& path)
    {
        const auto task = service.GetImage(connection.CreateGetImage(backend.address(PICTURES) + path, {}));
        EXPECT_TRUE(finish(task));
        return task.result();
    }
    std::optional<CacheService::MeshResponse> mesh(const QString& path)
    {
        const auto task = service.GetMesh(connection.CreateGetByteArray(backend.address(PICTURES) + path, {}));
        EXPECT_TRUE(finish(task));
        return task.result();
    }
    // Counts pictures and meshes together, since both are fetched from the same address.
    int requests() const { return backend.countRequests("GET", PICTURES); }

    const QString PICTURES = QStringLiteral("PICTURES");
    const QString FOX = QStringLiteral("/avatars/fox.png");
    Server::Connection connection;
    CacheService service;
};

TEST_F(CacheServiceTest, AsksOnceForAPictureWithinTwoMinutes)
{
    auto first = image(FOX);
    ASSERT_TRUE(first && first->Flag);
    EXPECT_EQ(image(FOX)->Content, first->Content);
    EXPECT_EQ(requests(), 1);
    const Engine::Sprite shown = first->Content->Data();
    // Gives up the test's hold on the response before time passes. An ObjectCache entry that
    // somebody else still holds would outlive its time.
    first.reset();

    pass(121);
    ASSERT_TRUE(image(FOX)->Flag);
    EXPECT_EQ(requests(), 2);
    // The sprite copied out earlier stays usable after its entry has been replaced.
    EXPECT_FALSE(shown.isNull());

    // Not worth keeping by its address.
    EXPECT_TRUE(image(FOX + QStringLiteral("?size=1"))->Flag);
    EXPECT_TRUE(image(FOX + QStringLiteral("?size=1"))->Flag);
    // Two more than before: an address with a query is downloaded at each call, even when it
    // repeats.
    EXPECT_EQ(requests(), 4);
}

TEST_F(CacheServiceTest, AFailedDownloadIsNeitherKeptNorCalledASuccess)
{
    TestSupport::expectLog(QStringLiteral("Request response code is: 404"));
    // A 404 yields an empty optional, unlike the dropped connection below, which yields a response
    // without Flag and Content.
    EXPECT_FALSE(image(QStringLiteral("/nothing/here/at/all.png")));

    backend.command(QStringLiteral("drop PICTURES"));
    const auto lost = image(FOX);
    ASSERT_TRUE(lost);
    EXPECT_FALSE(lost->Flag || lost->Content);
    backend.command(QStringLiteral("ok"));
    EXPECT_TRUE(image(FOX)->Flag);

    const auto none = service.GetImage(connection.CreateGetImage(QString(), {}));
    // With an empty address the task is done at once and has no result, so there is nothing to
    // wait for.
    EXPECT_TRUE(none.isDone() && !none.result());
}

TEST_F(CacheServiceTest, MeshesComeReadyForTheMap)
{
    // Once for both who wait for it.
    const auto sooner = service.GetMesh(
        connection.CreateGetByteArray(backend.address(PICTURES) + QStringLiteral("/models/tower.obj.drc"), {}));
    // Asks for the same mesh while the first task is still open. Both must end with the same
    // Content from a single download.
    const auto first = mesh(QStringLiteral("/models/tower.obj.drc"));
    ASSERT_TRUE(first && first->Flag);
    ASSERT_TRUE(sooner.isDone());
    EXPECT_EQ(sooner.result()->Content, first->Content);
    const Engine::MeshData& tower = *first->Content->Data();
    ASSERT_EQ(tower.points.size(), 3);
    EXPECT_EQ(tower.indices.size(), 3);
    // The corner (2,0,0) arrives as (-2,0,0): x is mirrored on loading.
    EXPECT_EQ(std::count(tower.points.begin(), tower.points.end(), QVector3D(-2, 0, 0)), 1);
    ASSERT_EQ(tower.normals.size(), 3);
    for (const QVector3D& normal : tower.normals)
        EXPECT_EQ(normal, QVector3D(0, 0, 1));
    EXPECT_EQ(mesh(QStringLiteral("/models/tower.obj.drc"))->Content, first->Content);
    EXPECT_EQ(requests(), 1);

    TestSupport::expectLog(QStringLiteral("Mesh: The bytes are no mesh"));
    // A PNG arrives without trouble but cannot be decoded as a mesh, so the response is there with
    // Flag false.
    EXPECT_FALSE(mesh(FOX)->Flag);
}

}  // namespace
