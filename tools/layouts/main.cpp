// Checks layouts against the rules:  check_layouts PROJECT
#include "tools/layouts/layout_rules.h"

#include <QDir>
#include <QDirIterator>
#include <QFile>

#include <cstdio>

// The exit status tells a caller how it went: 2 for a wrong call, 1 when there was a breach, 0
// otherwise.
int main(int argc, char** argv)
{
    if (argc != 2) {
        std::fputs("check_layouts PROJECT\n", stderr);
        return 2;
    }
    const QDir project(QString::fromLocal8Bit(argv[1]));
    QStringList breaches;
    int count = 0;
    for (const QString& folder : project.entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        // Goes by the names of the top folders alone: build and build-debug are passed over, but a
        // folder named build further down is searched.
        if (folder == "tests" || folder.startsWith("build"))
            continue;
        QDirIterator files(project.filePath(folder), {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
        for (; files.hasNext(); ++count) {
            QFile file(files.next());
            const QString path = project.relativeFilePath(file.fileName());
            // A layout that cannot be opened is listed like a breach, so it makes the run fail
            // too.
            if (file.open(QIODevice::ReadOnly))
                breaches += breachesOfLayoutRules(path, QString::fromUtf8(file.readAll()));
            else
                breaches += path + ": " + file.errorString();
        }
    }
    for (const QString& breach : std::as_const(breaches))
        std::puts(qPrintable(breach));
    std::printf("%d layouts, %d breaches\n", count, int(breaches.size()));
    return breaches.isEmpty() ? 0 : 1;
}
