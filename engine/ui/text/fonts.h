#pragma once
#include <QByteArray>
#include <QFont>
#include <QImage>
#include <QString>
#include <QStringList>

namespace Engine::Fonts {

// The families of all texts: Inter, then one for each further script, then those that were added.
const QStringList& families();
// A font file, loaded while running. Texts without a family of their own fall back to it from now on. The families in
// it; none when it cannot be read.
QStringList addFallback(const QByteArray& file);
// Tells when the families have changed: texts are laid out again.
int generation();

QFont font(int pixelSize, int weight = QFont::Normal, bool italic = false, const QString& family = {});

// A sign of the icon font in white, in the middle of a square. Empty for an unknown name.
QImage icon(const QString& name, int pixels);
// That of emoji: last among the families of a text whose emoji are letters, not sprites.
const QString& emojiFamily();
// One emoji sequence in its own colours, filling a square.
QImage emoji(const QString& sequence, int pixels);

}  // namespace Engine::Fonts
