#pragma once
#include <QObject>
#include <QString>
#include <QtQml/qqmlregistration.h>

namespace Engine {

// Shows a typed text decorated, with tags if it likes, while the text itself stays as typed. Carets are counted in
// characters from the left; the field translates its own with these.
class LiveTextFilter : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of the filters")

public:
    using QObject::QObject;
    virtual QString processText(const QString& text, int caret) = 0;
    virtual int determineProcessedCaret(const QString& text, int caret, const QString& processed) = 0;
    virtual int determineCaret(const QString& text, const QString& processed, int processedCaret) = 0;
};

// Decorates the text after editing. Without success the text shows as it is.
class PostTextFilter : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of the filters")

public:
    using QObject::QObject;
    virtual bool processText(const QString& text, QString& processed) = 0;
};

}  // namespace Engine
