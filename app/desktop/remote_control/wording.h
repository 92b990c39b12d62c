#pragma once
#include <QStringList>

// Scripts name texts in English, whichever language the game shows.
namespace App::Wording {

// For a run in another language. Without it a text is only read as it stands.
void readAsEnglish();
// The text itself, and every English text that it may be the translation of.
QStringList readingsOf(const QString& shown);

}  // namespace App::Wording
