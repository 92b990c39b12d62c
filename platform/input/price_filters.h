#pragma once
#include "engine/ui/input/text_filter.h"

// Show a typed amount with the cash icon and grouped digits: the first while the player types, the second afterwards.
// Name them as the filters of a text field.

namespace Platform {

class PriceAmountLiveDecorationFilter : public Engine::LiveTextFilter {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString textPrefix MEMBER textPrefix FINAL)

public:
    explicit PriceAmountLiveDecorationFilter(QObject* parent = nullptr);
    QString processText(const QString& text, int caret) override;
    int determineProcessedCaret(const QString& text, int caret, const QString& processed) override;
    int determineCaret(const QString& text, const QString& processed, int processedCaret) override;

private:
    QString textPrefix;
};

class PriceAmountPostDecorationFilter : public Engine::PostTextFilter {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString textPrefix MEMBER textPrefix FINAL)

public:
    explicit PriceAmountPostDecorationFilter(QObject* parent = nullptr);
    bool processText(const QString& text, QString& processed) override;

private:
    QString textPrefix;
};

}  // namespace Platform
