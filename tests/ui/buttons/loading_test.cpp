/*
 * Checks when the placeholders for text, pictures and lists count as loading and when they stop.
 * Each test builds widgets from a layout with a loading component attached, changes their content
 * or active state and reads the result at once, with no frame passing in between. Counting the
 * ILoadable objects below a widget shows whether repeated loading piles up placeholders.
 */
#include "tests/ui/buttons/widget_test.h"
#include "ui/lists/pool/pooled_list.h"
#include "ui/loading/loadable.h"
#include "ui/loading/loading_indicator.h"

using UI::LoadingIndicator;

namespace {

class LoadingTest : public WidgetTest {
protected:
    static std::size_t loaders(const Engine::Behaviour* object) { return object->getAllBelow<UI::ILoadable>().size(); }
};

TEST_F(LoadingTest, ALoaderStandsInForAMissingText)
{
    auto* const label = layout<Engine::Label>("Label { width: 300; height: 60; components: TextLoadingIndicator {} }");
    const auto* const indicator = label->get<LoadingIndicator>();
    EXPECT_TRUE(indicator->IsLoading());
    // Loading has to follow the text in both directions any number of times; the count of one at
    // the end shows that the rounds added no further loaders.
    for (int i = 0; i < 3; ++i) {
        label->setText(QStringLiteral("120"));
        EXPECT_FALSE(indicator->IsLoading());
        label->setText(QString());
        EXPECT_TRUE(indicator->IsLoading());
    }
    label->setActive(false);
    EXPECT_FALSE(indicator->IsLoading());
    // The text arrives while the label is inactive, so activating it again must find the text and
    // not resume loading.
    label->setText(QStringLiteral("120"));
    label->setActive(true);
    EXPECT_FALSE(indicator->IsLoading());
    EXPECT_EQ(loaders(label), 1u);
}

TEST_F(LoadingTest, AMissingPictureIsInvisibleUntilItArrives)
{
    auto* const image =
        layout<Engine::Image>("Image { width: 100; height: 100; components: ImageLoadingIndicator {} }");
    auto* const plain = layout<Engine::Image>("Image { components: ImageLoadingNoIndicator {} }");
    EXPECT_TRUE(image->get<LoadingIndicator>()->IsLoading());
    EXPECT_EQ(image->alpha(), 0);
    EXPECT_EQ(plain->alpha(), 0);
    QImage pixels(4, 4, QImage::Format_RGBA8888);
    pixels.fill(Qt::red);
    // Both pictures become visible with their sprite, although the second has no loader below it
    // at all.
    for (Engine::Image* const arriving : {image, plain}) {
        arriving->setSprite(Engine::Sprite(Engine::Texture::fromImage(pixels)));
        EXPECT_EQ(arriving->alpha(), 1);
    }
    EXPECT_FALSE(image->get<LoadingIndicator>()->IsLoading());
    EXPECT_EQ(loaders(plain), 0u);
}

TEST_F(LoadingTest, AListLoadsFromItsShowingToItsFirstRows)
{
    auto* const list = layout("CustomScrollRect { width: 600; height: 900; content: rows; Node { id: rows }"
                              " components: [CustomObjectPoolD {}, ListLoadingIndicator {}] }");
    const auto* const indicator = list->get<LoadingIndicator>();
    EXPECT_TRUE(indicator->IsLoading());
    // Hiding and showing the list before any rows came must leave it loading.
    list->setActive(false);
    list->setActive(true);
    EXPECT_TRUE(indicator->IsLoading());
    list->get<UI::PooledList>()->OnSpawned(12);
    EXPECT_FALSE(indicator->IsLoading());
    Core::ListExtensions::startLoading(list);
    EXPECT_TRUE(indicator->IsLoading());
    Core::ListExtensions::stopLoading(list);
    EXPECT_FALSE(indicator->IsLoading());
    EXPECT_EQ(loaders(list), 1u);
}

}  // namespace
