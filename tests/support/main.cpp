/*
 * Runs the tests under a Qt application and turns the complaints of the log into failures. The
 * listener's two events enclose the fixture's life, so lines from its constructor and destructor
 * count too.
 */
#include "tests/support/log.h"

#include <gtest/gtest.h>

#include <QGuiApplication>

namespace {

class LogListener : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { TestSupport::beginTest(); }
    void OnTestEnd(const testing::TestInfo&) override
    {
        for (const QString& complaint : TestSupport::endTest())
            ADD_FAILURE() << complaint.toStdString();
    }
};

}  // namespace

int main(int argc, char** argv)
{
    testing::InitGoogleTest(&argc, argv);
    // Has to precede the application, which reads it; a platform chosen outside wins.
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    QGuiApplication application(argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new LogListener);
    return RUN_ALL_TESTS();
}
