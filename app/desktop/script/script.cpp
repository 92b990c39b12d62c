/*
 * Turns script files into numbered lines of words. readScript drops the lines that have no words,
 * and readScriptFile puts the lines of a named file in the place of each include. What cannot be
 * read or understood is thrown as a ScriptFault.
 */
#include "app/desktop/script/script.h"

#include <QDir>
#include <QFile>

namespace App {

QStringList ScriptLine::Texts(int from) const
{
    QStringList list;
    for (qsizetype i = from; i < words.size(); ++i)
        list += words[i].text;
    return list;
}

double number(const ScriptWord& word, const char* what)
{
    bool isNumber = false;
    const double value = word.text.toDouble(&isNumber);
    if (!isNumber || word.quoted || !qIsFinite(value))
        throw ScriptFault{QString("%1 must be a number").arg(what)};
    return value;
}

static ScriptLine readLine(const QString& text, int number)
{
    ScriptLine line{number, text.trimmed(), {}};
    const QString& all = line.text;
    for (qsizetype i = 0; i < all.size();) {
        if (all[i].isSpace()) {
            ++i;
        } else if (all[i] == '#') {
            // "all" refers to this same text, so the loop has to end once it is shortened.
            line.text = all.left(i).trimmed();
            break;
        } else if (all[i] == '{' || all[i] == '[') {
            line.words += {all.mid(i)};
            break;
        } else if (all[i] == '"') {
            QString word;
            for (++i; i < all.size() && all[i] != '"'; ++i) {
                // A backslash takes the next sign as it stands: \" is a quote within the word, \n
                // just an n.
                if (all[i] == '\\' && i + 1 < all.size())
                    ++i;
                word += all[i];
            }
            if (i++ == all.size())
                throw ScriptFault{QString("line %1: %2: the quote does not end").arg(number).arg(all)};
            line.words += {word, true};
        } else {
            // Reaches to the next space, so a#b is one word and no comment.
            const qsizetype begin = i;
            while (i < all.size() && !all[i].isSpace())
                ++i;
            line.words += {all.mid(begin, i - begin)};
        }
    }
    return line;
}

QList<ScriptLine> readScript(const QString& text)
{
    QList<ScriptLine> lines;
    const QStringList all = text.split('\n');
    for (int i = 0; i < all.size(); ++i) {
        if (ScriptLine line = readLine(all[i], i + 1); !line.words.isEmpty())
            lines += std::move(line);
    }
    return lines;
}

QString readFile(const QString& name)
{
    QFile file(name);
    if (!file.open(QIODevice::ReadOnly))
        throw ScriptFault{name + ": " + file.errorString()};
    return QString::fromUtf8(file.readAll());
}

QList<ScriptLine> readScriptFile(const QString& name, int depth)
{
    // A ring of includes shows only by its depth: nine files within each other pass, a tenth
    // throws.
    if (depth > 8)
        throw ScriptFault{name + " includes itself"};
    QList<ScriptLine> lines;
    for (const ScriptLine& line : readScript(readFile(name))) {
        if (line.Word(0) != "include") {
            lines += line;
            continue;
        }
        QList<ScriptLine> included = readScriptFile(QFileInfo(name).dir().filePath(line.Word(1)), depth + 1);
        // Happens at each level, so in the end a number counts in the outermost file.
        for (ScriptLine& one : included)
            one.number = line.number;
        // Whole rounds only: 2.5 gives two, and 0 leaves the file out.
        for (double times = line.words.size() > 2 ? number(line.words[2], "how often") : 1; times >= 1; --times)
            lines += included;
    }
    return lines;
}

}  // namespace App
