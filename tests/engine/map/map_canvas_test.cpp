/*
 * Checks that a canvas of 1080 by 2160 at scale 0.5 gets a layer texture of 540 by 1080 pixels.
 */
#include "engine/map/map_canvas.h"

#include <gtest/gtest.h>

#include <QQmlProperty>
#include <QQuickWindow>

namespace {

TEST(MapCanvas, DrawsAsManyPixelsAsTheWindowShows)
{
    QQuickWindow window;
    Engine::MapCanvas canvas(window.contentItem());
    canvas.setSize({1080, 2160});
    canvas.setScale(0.5);
    canvas.show({});
    EXPECT_EQ(QQmlProperty::read(&canvas, "layer.textureSize").toSize(), QSize(540, 1080));
}

}  // namespace
