/*
 * Checks which version of a bundle wins among the shipped, the saved and the served one, and what
 * happens when one of them is damaged, outdated or out of reach. The colours tell them apart:
 * tests mostly ship red and serve green, then look at what is shown after a load, a refresh or a
 * restart. Loading the shipped state also takes up a usable download from disk, whereas new
 * versions arrive through the refresh or a full load. Log lines and exception reports show which
 * path was taken.
 */
#include "tests/core/assets/artwork.h"

#include <QCryptographicHash>

using Core::AssetsService;
using TestSupport::expectLog;

namespace {

using AssetsServiceTest = TestSupport::ArtworkTest;

TEST_F(AssetsServiceTest, ANewVersionArrivesWhileTheClientRunsAndStaysForTheNextStart)
{
    ship(RED);
    pack(SERVED, RED);
    loadShipped();
    ASSERT_EQ(shown(), RED);
    // Held to show later that an update changes this same object, so that those who listen to it
    // hear of the new content.
    const std::shared_ptr<Core::Bundle> town = assets->Bundles().at(TOWN);
    int changes = 0;
    town->OnAssetsChanged.add([&](Core::Bundle&) { ++changes; });

    // What was shipped is not fetched once more.
    expectLog(QStringLiteral("is already loaded, omitting!"));
    refresh();
    // The two requests are the manifest and the version table. A third would be the bundle itself,
    // which is the same as the shipped one.
    EXPECT_EQ(backend.countRequests("GET", QStringLiteral("ASSET_BUNDLES_URL")), 2);
    EXPECT_EQ(changes, 0);

    pack(SERVED, GREEN);
    // No new refresh() is called: the running one has to come round by itself.
    pass(AssetsService::RETRY_TIMER_INTERVAL_SECONDS);
    EXPECT_EQ(shown(), GREEN);
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(assets->Bundles().at(TOWN), town);

    // Without a connection green can come from nowhere but the saved download.
    Engine::Reachability::instance().isReachable.set(false);
    restart();
    loadShipped();
    EXPECT_EQ(shown(), GREEN);
    EXPECT_EQ(reports, QStringList());

    // A later version of the program, which the downloaded bundle was not made for.
    Engine::Platform::instance().version = QStringLiteral("1000.0");
    restart();
    loadShipped();
    EXPECT_EQ(shown(), RED);
}

TEST_F(AssetsServiceTest, AnOldDownloadDoesNotComeBackAfterAnUpdateOfTheProgram)
{
    ship(RED);
    pack(SERVED, GREEN);
    loadShipped();
    refresh();
    ASSERT_EQ(shown(), GREEN);

    // The download was made for versions up to 0.9, and the service now offers what this version ships.
    write(SAVED, Engine::readFileNow(path(SAVED)).bytes.replace("999.0.0", "0.9"));
    pack(SERVED, RED);
    // The second round matters as much as the first: the refresh at the end of round 0 writes its
    // findings, and these must not make the old green file valid again.
    for (int start = 0; start < 2; ++start) {
        restart();
        loadShipped();
        EXPECT_EQ(shown(), RED) << start;
        refresh();
    }
}

TEST_F(AssetsServiceTest, DamagedFilesCountAsMissing)
{
    ship(RED);
    pack(SERVED, GREEN);
    loadShipped();
    refresh();
    ASSERT_EQ(shown(), GREEN);
    const Engine::BundleCache& cache = Engine::AssetBundles::instance().cache();
    // Cuts the temporary folder and the slash off the front, since write() and path() expect names
    // relative to it.
    const QString cached = cache.file(TOWN, cache.versions(TOWN).value(0)).mid(folder.path().size() + 1);

    const struct {
        QString file;
        const char* line;
        QString expected;
    } cases[] = {
        {SAVED, "version.json: byte", RED},
        {cached, "OFFLINE PROVIDER: Bundle town loading canceled due to error", RED},
        {SHIPPED + u'/' + TOWN, "OFFLINE PROVIDER: Failed to get bundle: town content from streaming assets!",
         QStringLiteral("no bundle")},
        {SHIPPED + QStringLiteral("/version.json"), "version.json: byte", QStringLiteral("no bundle")},
    };
    // The cases build on each other. Just the saved table is repaired, so the cached bundle is
    // still unusable when the shipped one is cut in half, and then nothing is left to show.
    for (const auto& [file, line, expected] : cases) {
        const QByteArray whole = Engine::readFileNow(path(file)).bytes;
        ASSERT_FALSE(whole.isEmpty()) << file.toStdString();
        // Half a file is still there and readable, so the damage has to be noticed from the
        // content.
        write(file, whole.left(whole.size() / 2));
        restart();
        expectLog(QString::fromLatin1(line));
        loadShipped();
        EXPECT_EQ(shown(), expected) << file.toStdString();
        if (file == SAVED)
            write(file, whole);
    }
}

TEST_F(AssetsServiceTest, EntriesWithUnsafeNamesAreSkipped)
{
    pack(SERVED, GREEN);
    const QByteArray bundle = Engine::readFileNow(path(SERVED) + u'/' + TOWN).bytes;
    const QByteArray hash = QCryptographicHash::hash(bundle, QCryptographicHash::Md5).toHex();
    const QByteArray entry = ":{\"hash\":\"" + hash + "\",\"minVersion\":\"0.0\",\"maxVersion\":\"9.0\"}";
    // One good entry among three bad ones. The first name would lead out of the cache folder, the
    // second would take the place of the saved version table, and the third has a path as its
    // hash.
    const QByteArray table =
        "{\"../../town\"" + entry + ",\"version.json\"" + entry + ",\"bad\":{\"Hash\":\"../x\"},\"town\"" + entry + "}";
    backend.route("GET", QStringLiteral("ASSET_BUNDLES_URL"), QStringLiteral("/{platform}/{folder}/version.json"),
                  [table](const auto&) { return Sandbox::Answer::bytes(table, "application/json"); });
    for (const char* name : {"../../town", "version.json", "bad"})
        expectLog(QStringLiteral("Bundle versions: skipped '%1'").arg(QLatin1String(name)));
    refresh();
    EXPECT_EQ(shown(), GREEN);
    EXPECT_EQ(assets->Bundles().size(), 1);
    // The folder holds the good bundle and the table and nothing else, so the skipped entries have
    // left no files.
    EXPECT_EQ(QDir(path(QStringLiteral("data/cache/Bundles"))).entryList(QDir::AllEntries | QDir::NoDotAndDotDot),
              (QStringList{TOWN, QStringLiteral("version.json")}));

    backend.route("GET", QStringLiteral("ASSET_BUNDLES_URL"), QStringLiteral("/mainfest.json"),
                  [](const auto&) { return Sandbox::Answer::bytes(R"({"1.0.0":".."})", "application/json"); });
    expectLog(QStringLiteral("Bundle manifest: skipped the folder '..'"));
    const int before = backend.countRequests("GET", QStringLiteral("ASSET_BUNDLES_URL"));
    refresh();
    // One more request is the manifest alone: with its folder refused, no version table is asked
    // for.
    EXPECT_EQ(backend.countRequests("GET", QStringLiteral("ASSET_BUNDLES_URL")), before + 1);
}

TEST_F(AssetsServiceTest, AFailedRefreshLeavesWhatIsLoadedAndTheNextOneTriesAgain)
{
    ship(RED);
    loadShipped();
    pack(SERVED, GREEN);
    // Order for the backend, expected log line, and part of the expected exception report. An
    // empty report means that the failure is logged but not reported.
    const struct {
        const char* order;
        const char* line;
        const char* report;
    } cases[] = {
        {"fail ASSET_BUNDLES_URL/mainfest.json 404", "Error downloading manifest file: ", ""},
        {"fail ASSET_BUNDLES_URL//current/version.json 404", "Error downloading versions file with message: ", ""},
        {"garbage ASSET_BUNDLES_URL//current/town", "ONLINE PROVIDER: Bundle town getting failed due to error: ",
         "BUNDLE EXCEPTION -> RETRIEVER: ONLINETYPE: FAILED, BUNDLE:town, MESSAGE: Bundle town getting failed"},
        {"delay ASSET_BUNDLES_URL//current/town 30", "getting failed due to error: Request timeout!",
         "BUNDLE EXCEPTION"},
    };
    expectLog(QStringLiteral("Request response code is: 404"));
    for (const auto& [order, line, report] : cases) {
        EXPECT_EQ(backend.command(QString::fromLatin1(order)), QStringLiteral("ok"));
        expectLog(QString::fromLatin1(line));
        reports.clear();
        // Has to outlast the request timeout, which the last case waits for, yet end before the
        // delayed answer of 30 seconds could come.
        refresh(21);
        EXPECT_EQ(shown(), RED) << order;
        // This count is what checks the cases without a report, because the search for an empty
        // text below succeeds anyway.
        EXPECT_EQ(reports.size(), *report ? 1 : 0) << order;
        EXPECT_TRUE(reports.join(u' ').contains(QLatin1String(report))) << reports.join(u' ').toStdString();
        backend.command(QStringLiteral("ok"));
    }

    Engine::Reachability::instance().isReachable.set(false);
    expectLog(QStringLiteral("No retrying download bundles without internet!"));
    refresh();
    Engine::Reachability::instance().isReachable.set(true);
    // The manifest has no entry for this version, so the round ends before any bundle is looked
    // at.
    Engine::Platform::instance().version = QStringLiteral("7.7");
    expectLog(QStringLiteral("No entry in dictionary with key: 7.7, won't restart refreshing!"));
    pass(AssetsService::RETRY_TIMER_INTERVAL_SECONDS);
    EXPECT_EQ(shown(), RED);

    Engine::Platform::instance().version = QStringLiteral("1.0.0");
    // The refresh goes on after the rounds that were given up, and needs no new call to succeed.
    pass(AssetsService::RETRY_TIMER_INTERVAL_SECONDS);
    EXPECT_EQ(shown(), GREEN);
}

TEST_F(AssetsServiceTest, AFullLoadTakesTheNewestThatCanBeHad)
{
    ship(RED);
    pack(SERVED, GREEN);
    std::vector<float> progress;
    assets->OnProgressChanged = [&](float done) { progress.push_back(done); };
    Engine::Reachability::instance().isReachable.set(false);
    EXPECT_TRUE(finish(assets->GetAssets({})));
    EXPECT_EQ(shown(), RED);

    Engine::Reachability::instance().isReachable.set(true);
    EXPECT_TRUE(finish(assets->GetAssets({})));
    EXPECT_EQ(shown(), GREEN);
    // One bundle makes one step, so each of the two loads reports 1 once: the offline one and the
    // online one.
    EXPECT_EQ(progress, (std::vector<float>{1, 1}));

    Engine::CancellationSource source;
    pack(SERVED, RED);
    backend.command(QStringLiteral("delay ASSET_BUNDLES_URL//current/town 5"));
    const auto load = assets->GetAssets(source.token());
    pass(1);
    // Cancelled after 1 of the 5 seconds of delay. The load still ends well and within a second,
    // with the bundle it had before.
    source.cancel();
    expectLog(QStringLiteral("ONLINE PROVIDER: Bundle town getting failed due canceled task!"));
    EXPECT_TRUE(finish(load, 1));
    EXPECT_EQ(shown(), GREEN);
}

}  // namespace
