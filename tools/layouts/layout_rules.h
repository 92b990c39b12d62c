#pragma once
#include <QString>
#include <QStringList>

// What a layout may hold: our own modules' types, literal values, ids and references. No functions, expressions or
// anchors, and no colours or words of its own but below engine/ and app/, which know no style tables and no
// translations. A layout of the engine that wraps one of Qt Quick's types is free. `path` is relative to the project.
//
// Each breach as "path:line: what".
QStringList breachesOfLayoutRules(const QString& path, const QString& text);
