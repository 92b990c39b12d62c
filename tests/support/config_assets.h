#pragma once
#include "engine/config/configs.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace TestSupport {

// Members of a file that its class does not know: most likely misspelt, so that a default hides behind them.
inline void expectKnown(const QJsonValue& written, const QJsonValue& understood, const QString& path)
{
    if (written.isObject()) {
        const QJsonObject members = written.toObject();
        for (auto it = members.begin(); it != members.end(); ++it) {
            const QString name = path + u'.' + it.key();
            if (understood.toObject().contains(it.key()))
                expectKnown(*it, understood.toObject().value(it.key()), name);
            else
                ADD_FAILURE() << name.toStdString() << " is no member";
        }
    } else if (written.isArray()) {
        for (qsizetype i = 0; i < written.toArray().size(); ++i)
            expectKnown(written.toArray().at(i), understood.toArray().at(i), path + QStringLiteral("[%1]").arg(i));
    } else if (written.isString()) {
        EXPECT_EQ(written.toString().toStdString(), understood.toString().toStdString()) << path.toStdString();
    }
}

// Loads the shipped asset of a type, runs its own check, whose complaints are error lines, and compares it with its
// file.
template <class T>
const T* checkAsset(Engine::Configs& configs)
{
    const T* const asset = configs.GetConfig<T>();
    const QString name = Engine::typeName<T>();
    if (!asset) {
        ADD_FAILURE() << name.toStdString() << " cannot be read";
        return nullptr;
    }
    asset->Check();
    QFile file(QStringLiteral(":/Config/%1.json").arg(name));
    if (file.open(QIODevice::ReadOnly)) {
        const auto parsed = [](const QByteArray& text) { return QJsonValue(QJsonDocument::fromJson(text).object()); };
        expectKnown(parsed(file.readAll()), parsed(Engine::writeJson(*asset)), name);
    }
    return asset;
}

}  // namespace TestSupport
