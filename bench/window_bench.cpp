// The time from the start of a process to its first frame: the client's first scene against an empty Qt Quick window,
// and against one that shows a word, for which Qt needs its QML engine, the fonts and a shader. Prints the
// milliseconds.
#include "app/client.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>

#include <algorithm>
#include <cstdio>
#include <unistd.h>

namespace {

constexpr int ROUNDS = 9;

// Ends the process with the first frame on the screen, without a tidy end that nobody times.
void endWith(QQuickWindow& window)
{
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &window, [] { ::_exit(0); }, Qt::DirectConnection);
}

int show(int argc, char** argv, std::string_view what)
{
    QGuiApplication application(argc, argv);
    if (what == "client") {
        App::Client ours(QSize(480, 960));
        endWith(ours.GetWindow());
        return ours.Play();
    }
    QQuickWindow window;
    window.resize(480, 960);
    if (what == "word") {
        QQmlComponent layout(new QQmlEngine(&window));
        layout.setData("import QtQuick\nText { text: 'Word' }", QUrl());
        auto* const word = qobject_cast<QQuickItem*>(layout.create());
        if (!word)
            qFatal("%s", qPrintable(layout.errorString()));
        word->setParentItem(window.contentItem());
    }
    endWith(window);
    window.show();
    return QGuiApplication::exec();
}

double milliseconds(const QString& what)
{
    QElapsedTimer timer;
    timer.start();
    QProcess process;
    process.start(QCoreApplication::applicationFilePath(), {what});
    if (!process.waitForFinished(60'000) || process.exitCode() != 0)
        qFatal("No frame came: %s", process.readAllStandardError().constData());
    return double(timer.nsecsElapsed()) / 1e6;
}

}  // namespace

int main(int argc, char** argv)
{
    if (argc == 2)
        return show(argc, argv, argv[1]);
    QCoreApplication application(argc, argv);
    std::vector<double> ours, bare, word;
    for (int i = 0; i < ROUNDS; ++i) {
        ours.push_back(milliseconds("client"));
        bare.push_back(milliseconds("bare"));
        word.push_back(milliseconds("word"));
    }
    const auto median = [](std::vector<double>& times) {
        std::nth_element(times.begin(), times.begin() + ROUNDS / 2, times.end());
        return times[ROUNDS / 2];
    };
    std::printf("%f %f %f\n", median(ours), median(bare), median(word));
}
