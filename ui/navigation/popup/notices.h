#pragma once
#include "server/response/service_response.h"
#include "ui/locale/text_translatable.h"

#include <QPointF>
#include <QSizeF>

// What the player is told in passing. Before there are screens nobody is told.
namespace UI {

void showToast(const QString& text);
void showToastOfKey(const QString& key);

// For what only developers understand: it goes to the log, and the player reads that something did not work.
void showFault(const QString& fault);

struct TipPlace {
    QSizeF Size;
    QPointF Offset;  // of its middle from the target
};
// A few words beside what they explain.
void showTip(const QString& key, TextTranslatable::Transformation transformation, Engine::Behaviour* target,
             const TipPlace& place);

}  // namespace UI
