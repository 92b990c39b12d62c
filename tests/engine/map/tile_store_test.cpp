/*
 * Follows tiles through a TileStore, from the wish to the finished mesh, with the timing in the
 * test's hands. want() makes the store ask the source, which notes the request until the test
 * answers it. The answer turns into a job that builds the mesh, and the loop's frames carry the
 * results back. Numbers given to answer() count the requests over the whole test, in the order in
 * which they were made.
 */
#include "engine/map/tile_mesh.h"
#include "engine/map/tile_store.h"
#include "sandbox/town/town_tile.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <zlib.h>

using namespace Engine;

namespace {

class StoreTest : public TestSupport::LoopTest {
protected:
    // Answers when the test says so.
    struct Source : TileSource {
        void fetch(const TileId& id, Receiver receiver) override { asked.emplace_back(id, std::move(receiver)); }
        // Takes the receiver out of the list before the call, so a request is answered once and a
        // fetch made during the call may grow the list without harm. at() throws for a request
        // that was not made.
        void answer(size_t which, const TileAnswer& answer) { std::exchange(asked.at(which).second, {})(answer); }
        std::vector<std::pair<TileId, Receiver>> asked;
    };
    static TileAnswer town(const TileId& id)
    {
        return {TileAnswer::Found, Sandbox::townTile(id.zoom, id.column, id.row)};
    }
    std::vector<TileId> shown() const
    {
        std::vector<TileId> ids;
        for (const TileStore::Mesh& mesh : store.meshes())
            ids.push_back(mesh->id);
        return ids;
    }
    void arrive()
    {
        frame();  // the answer reaches the main thread
        frame();  // and so does the mesh
    }

    std::shared_ptr<Source> source = std::make_shared<Source>();
    // Runs a job at once on the calling thread, so no worker is involved and a fixed number of
    // frames is enough.
    TileStore store{[](TileStore::Job job) { job(); }};
    // Halving column and row leads one zoom level up: 8296 / 2 and 8297 / 2 both give 4148, and
    // 5636 / 2 gives 2818. So this tile is the parent of both below.
    const TileId parent{13, 4148, 2818};
    const TileId first{14, 8296, 5636};
    const TileId second{14, 8297, 5636};
};

TEST_F(StoreTest, ShowsTheParentUntilAllItsChildrenAreThere)
{
    store.setSource(source);
    store.want({parent});
    source->answer(0, town(parent));
    arrive();
    store.want({first, second});
    EXPECT_EQ(shown(), std::vector{parent});
    source->answer(1, town(first));
    arrive();
    EXPECT_EQ(shown(), std::vector{parent}) << "no tile over another";
    source->answer(2, town(second));
    arrive();
    EXPECT_EQ(shown(), (std::vector{first, second}));
    // On the way back the children stand in.
    const TileId wide{13, 4148, 2818};
    // Setting a style makes the store fetch anew, which is why first is asked for again as request
    // 3.
    store.setStyle({});
    store.want({first});
    source->answer(3, town(first));
    arrive();
    store.want({wide});
    EXPECT_EQ(shown(), std::vector{first});
}

TEST_F(StoreTest, ReadsCompressedTiles)
{
    const QByteArray plain = Sandbox::townTile(first.zoom, first.column, first.row);
    // The spare 100 bytes leave room for the gzip frame if the data hardly shrinks, as deflate is
    // called just once.
    QByteArray packed(plain.size() + 100, 0);
    z_stream stream{.next_in = (Bytef*)plain.data(),
                    .avail_in = uInt(plain.size()),
                    .next_out = (Bytef*)packed.data(),
                    .avail_out = uInt(packed.size())};
    // Adding 16 to the window bits makes zlib write a gzip header and trailer instead of its own.
    deflateInit2(&stream, 1, Z_DEFLATED, 16 + MAX_WBITS, 8, Z_DEFAULT_STRATEGY);
    deflate(&stream, Z_FINISH);
    packed.truncate(qsizetype(stream.total_out));
    deflateEnd(&stream);

    TestSupport::expectLog(QStringLiteral("broken compression"));
    store.setSource(source);
    store.want({first, second});
    source->answer(0, {TileAnswer::Found, packed});
    // The cut removes the 8 bytes of the gzip trailer and the end of the compressed data, so
    // unpacking cannot finish.
    source->answer(1, {TileAnswer::Found, packed.chopped(20)});
    arrive();
    ASSERT_TRUE(store.mesh(first));
    EXPECT_FALSE(store.mesh(first)->indices.empty());
    EXPECT_FALSE(store.mesh(second));
}

TEST_F(StoreTest, AMissingTileIsPlainGroundAndAFailedOneIsAskedForAgain)
{
    TestSupport::expectLog(QStringLiteral("14/8297/5636 cannot be read"));
    store.setSource(source);
    store.want({first, second, parent});
    source->answer(0, {TileAnswer::Missing, {}});
    source->answer(1, {TileAnswer::Found, "no tile"});
    source->answer(2, {TileAnswer::Failed, {}});
    arrive();
    ASSERT_TRUE(store.mesh(first));
    // A missing tile still gets a mesh, an empty one, and so counts as loaded.
    EXPECT_TRUE(store.mesh(first)->indices.empty());
    EXPECT_FALSE(store.mesh(second)) << "an unreadable one counts as failed";
    EXPECT_FALSE(store.mesh(parent));
    store.want({parent});
    // A failed tile is not asked for again at once. The count stays at three until time has
    // passed, and then rises by one, since just the parent is still wanted.
    EXPECT_EQ(source->asked.size(), 3u);
    pass(2.1);
    store.want({parent});
    ASSERT_EQ(source->asked.size(), 4u);
    source->answer(3, town(parent));
    arrive();
    EXPECT_TRUE(store.mesh(parent));
}

TEST_F(StoreTest, TimeByHandStandsStillWhileATileIsBuiltButNotWhileItIsFetched)
{
    store.setSource(source);
    store.want({first});
    EXPECT_EQ(Clock::holds(), 0);
    source->answer(0, town(first));
    // The hold begins with the answer and lasts until the mesh is delivered, even though the job
    // itself has already run here.
    EXPECT_EQ(Clock::holds(), 1);
    arrive();
    EXPECT_EQ(Clock::holds(), 0);
}

TEST_F(StoreTest, AnswersMayComeAfterTheirStoreHasGone)
{
    auto gone = std::make_unique<TileStore>();
    gone->setSource(source);
    gone->want({first});
    gone.reset();
    // The source still holds the receiver, so the call has to cope with a store that is gone. The
    // frames afterwards would bring out a late delivery to it.
    source->answer(0, town(first));
    arrive();
}

// The program waits for the tiles that are being built when it ends. One that is built on tells that it was too large.
TEST_F(StoreTest, ATileIsGivenUpWhenItsStoreGoes)
{
    // Writes a protobuf field with a length of any size, seven bits at a time from the lowest. A
    // length of 200 becomes the bytes 200 and 1. Empty content still gets one length byte of 0.
    const auto field = [](int number, const QByteArray& content) {
        QByteArray size;
        for (qsizetype left = content.size(); left > 0 || size.isEmpty(); left >>= 7)
            size += char((left & 127) | (left > 127 ? 128 : 0));
        return char(number << 3 | 2) + size + content;
    };
    // A hundred thousand trees in one place.
    const QByteArray trees = QByteArray("\x81\xea\x30") + QByteArray(200'000, '\0');
    const QByteArray forest = field(3, field(1, "tree") + field(2, "\x18\x01" + field(4, trees)));

    std::vector<TileStore::Job> jobs;
    // Collects the jobs instead of running them, so that the store can be destroyed between the
    // first and the second.
    auto own = std::make_unique<TileStore>([&](TileStore::Job job) { jobs.push_back(std::move(job)); });
    own->setSource(source);
    own->want({first, second});
    source->answer(0, {TileAnswer::Found, forest});
    source->answer(1, {TileAnswer::Found, forest});
    frame();
    ASSERT_EQ(jobs.size(), 2u);
    // Names the first tile alone, as the second job must end without building far enough to log
    // the same.
    TestSupport::expectLog(QStringLiteral("14/8296/5636 holds more than can be drawn"));
    jobs[0]();
    own.reset();
    jobs[1]();
    frame();
}

TEST(AddressTileSource, FillsThePlacesOfTheAddress)
{
    QUrl asked;
    AddressTileSource source(QStringLiteral("https://tiles.example/{z}/{x}/{y}.pbf?v=2"),
                             [&](const QUrl& address, TileSource::Receiver) { asked = address; });
    // The receiver may be empty because the function above just notes the address and does not
    // call it.
    source.fetch({14, 8296, 5636}, {});
    EXPECT_EQ(asked, QUrl(QStringLiteral("https://tiles.example/14/8296/5636.pbf?v=2")));
}

}  // namespace
