/*
 * Loads the fonts that lie in the program's resources and makes fonts and pictures from them. The
 * first call to known() loads them and sorts them into text families, the icon font and the emoji
 * font. font() uses the text families as a chain of fallbacks, while icon() and emoji() each draw
 * into a square image. addFallback() lengthens the chain later and raises the generation, by which
 * a Label sees that its measurements are out of date.
 */
#include "engine/ui/text/fonts.h"

#include <QDir>
#include <QFile>
#include <QFontDatabase>
#include <QFontMetricsF>
#include <QHash>
#include <QPainter>
#include <QPainterPath>
#include <QResource>

namespace Engine::Fonts {
namespace {

struct Known {
    // Inter stands first, whatever order the files come in.
    QStringList families{QStringLiteral("Inter")};
    QString icons;
    QString emoji;
    // Above the 0 of an empty Label::Cache, so that a new cache counts as out of date.
    int generation = 1;

    Known()
    {
        const auto load = [](const QString& file) {
            // Read where they lie in the program; by its name Qt would copy the file.
            const QByteArray bytes = QResource(QStringLiteral(":/engine/fonts/") + file).uncompressedData();
            const QStringList found =
                QFontDatabase::applicationFontFamilies(QFontDatabase::addApplicationFontFromData(bytes));
            if (found.isEmpty())
                qCritical("The font %s cannot be read", qPrintable(file));
            return found.value(0);
        };
        // QDir sorts by name, so the file names decide the order of the fallbacks.
        const QStringList files = QDir(QStringLiteral(":/engine/fonts")).entryList(QDir::Files);
        for (const QString& file : files) {
            // The icon and emoji fonts stay out of families, so font() does not list them. The
            // style sheet is no font; iconCode() reads it.
            if (file.startsWith(QLatin1String("materialdesign")))
                icons = file.endsWith(QLatin1String(".css")) ? icons : load(file);
            else if (file.contains(QLatin1String("Emoji")))
                emoji = load(file);
            else if (const QString family = load(file); !families.contains(family))
                families += family;
        }
    }
};

Known& known()
{
    // Qt's font database needs a QGuiApplication, so the first call must come after that is made.
    static Known fonts;
    return fonts;
}

// Inside the font's own list of names: ".mdi-home:before{content:"\F2DC"}".
char32_t iconCode(const QString& name)
{
    static const QByteArray list = [] {
        QFile file(QStringLiteral(":/engine/fonts/materialdesignicons.min.css"));
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    }();
    // With ":before" behind the name, "home" does not match a longer name that begins with it.
    const QByteArray start = ".mdi-" + name.toLatin1() + ":before{content:\"\\";
    const qsizetype at = list.indexOf(start);
    if (at < 0)
        return 0;
    const qsizetype from = at + start.size();
    // "F2DC" gives 62172. Digits that cannot be read give 0, which icon() treats like an unknown
    // name.
    return list.mid(from, list.indexOf('"', from) - from).toUInt(nullptr, 16);
}

}  // namespace

const QStringList& families() { return known().families; }
int generation() { return known().generation; }

QStringList addFallback(const QByteArray& file)
{
    const QStringList found = QFontDatabase::applicationFontFamilies(QFontDatabase::addApplicationFontFromData(file));
    for (const QString& family : found) {
        if (!known().families.contains(family))
            known().families += family;
    }
    // Raised even for a family already listed, since the file may bring further faces of it.
    if (!found.isEmpty())
        ++known().generation;
    return found;
}

QFont font(int pixelSize, int weight, bool italic, const QString& family)
{
    QFont made;
    // Qt looks for a character in the families in turn, so the one asked for goes first and the
    // chain fills its gaps.
    made.setFamilies(family.isEmpty() ? families() : QStringList{family} + families());
    made.setPixelSize(std::max(1, pixelSize));
    made.setWeight(QFont::Weight(weight));
    made.setItalic(italic);
    // Widths grow evenly with the size, so lines break alike at every scale of the window.
    made.setHintingPreference(QFont::PreferNoHinting);
    return made;
}

QImage icon(const QString& name, int pixels)
{
    const char32_t code = iconCode(name);
    if (!code || pixels <= 0)
        return {};
    QFont font(known().icons);
    font.setPixelSize(pixels);
    font.setHintingPreference(QFont::PreferNoHinting);
    QImage image(pixels, pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    const QString text = QString::fromUcs4(&code, 1);
    // The font draws on a square as high as the size, which hangs below the line.
    const QFontMetricsF metrics(font);
    // addText() takes the baseline. With 48 pixels, an ascent of 42 and a descent of 6 it lies at
    // (48 + 42 - 6) / 2 = 42, and the line fills the square from top to bottom.
    QPainterPath path;
    path.addText((pixels - metrics.horizontalAdvance(text)) / 2, (pixels + metrics.ascent() - metrics.descent()) / 2,
                 font, text);
    painter.fillPath(path, Qt::white);
    return image;
}

const QString& emojiFamily() { return known().emoji; }

QImage emoji(const QString& typed, int pixels)
{
    if (pixels <= 0)
        return {};
    // In this font every character is a picture without a selector, and behind one it joins no other.
    const QString sequence = QString(typed).remove(QChar(0xFE0F));
    QFont font(known().emoji);
    font.setPixelSize(pixels);
    const QFontMetricsF metrics(font);
    const qreal width = metrics.horizontalAdvance(sequence);
    if (width <= 0)
        return {};
    QImage image(pixels, pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    const qreal height = metrics.ascent() + metrics.descent();
    // The longer side fills the square: 150 by 120 in 128 pixels becomes 128 by 102.4, with 12.8
    // left above and below. The move comes before the scaling, so it counts in pixels of the
    // image.
    const qreal scale = pixels / std::max(width, height);
    painter.translate((pixels - width * scale) / 2, (pixels - height * scale) / 2);
    painter.scale(scale, scale);
    painter.setFont(font);
    painter.drawText(QPointF(0, metrics.ascent()), sequence);
    return image;
}

}  // namespace Engine::Fonts
