#include "app/window.h"

#include "engine/object/scene.h"

#include <gtest/gtest.h>

namespace {

struct CountingGroup : Engine::Behaviour {
    bool isGroup() const override { return true; }
    void layoutChildren() override { ++layouts; }
    int layouts = 0;
};

// Else the drawing thread would do it, at the first text that asks for its size.
TEST(WindowTest, WhatChangedIsLaidOutBeforeItIsDrawn)
{
    App::Window window;
    auto* const group = Engine::Scene::instance().add(new CountingGroup, nullptr);
    Engine::Scene::instance().layoutNow();
    group->layouts = 0;
    group->requestLayout();
    Q_EMIT window.afterAnimating();
    EXPECT_EQ(group->layouts, 1);
    Engine::Scene::instance().clear();
    Engine::Scene::instance().setStage(nullptr);
}

}  // namespace
