/*
 * Checks that a layout written as QML text can import the Nearby module and becomes ready.
 */
#include "engine/object/scene.h"

#include <QQmlComponent>
#include <gtest/gtest.h>

TEST(Module, LayoutsCanImportIt)
{
    QQmlComponent layout(Engine::Scene::instance().qmlEngine());
    layout.setData("import Nearby\nNode {}", QUrl());
    EXPECT_TRUE(layout.isReady()) << layout.errorString().toStdString();
}
