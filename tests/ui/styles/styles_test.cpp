/*
 * Checks that the entries of a layout config reach texts, pictures and margins as styles, and that
 * a style which is missing leaves the old look in place. The first test reads the shipped configs;
 * the others start a session, most with a config written for the test, and look at the provider or
 * at objects made in the scene. Where a lookup is meant to fail, expectLog() announces the message
 * and so has to stand before the call.
 */
#include "engine/object/scene.h"
#include "engine/ui/look/colours.h"
#include "tests/support/config_assets.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "ui/styles/image_style_layout.h"
#include "ui/styles/margin_style_layout.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"
#include "ui/styles/ui_layout_provider_config.h"
#include "ui/styles/ui_layout_utils.h"
#include "ui/text/extended_text.h"
#include "ui/ui_setup.h"

#include <QMetaEnum>

using namespace UI;
using Core::SettingsKey;

namespace {

// The values come from Qt's meta-object data, so one that is added to an enum is checked without a
// change here. The enum has to be known to that system, as with Q_ENUM, or fromType() does not
// compile.
template <class E, class F>
void forEachValue(const F& visit)
{
    const QMetaEnum names = QMetaEnum::fromType<E>();
    for (int i = 0; i < names.keyCount(); ++i)
        visit(E(names.value(i)));
}

TEST(ShippedLayout, KnowsEveryStyle)
{
    Engine::Configs configs(QStringLiteral("Config"), false);
    TestSupport::checkAsset<UI::UILayoutProviderConfig>(configs);
    const auto* const layout = TestSupport::checkAsset<UI::UILayoutConfig>(configs);
    ASSERT_TRUE(layout);
    // What is missing is an error in the log, and fails the test.
    forEachValue<Core::ColorStyleID>([&](Core::ColorStyleID id) { layout->GetColorStyle(id); });
    forEachValue<Core::MarginStyleID>([&](Core::MarginStyleID id) { layout->GetMarginStyle(id); });
    forEachValue<Core::TextSizeStyle>([&](Core::TextSizeStyle style) { layout->GetTextSize(style); });
    forEachValue<Core::TextColorStyle>([&](Core::TextColorStyle style) { layout->GetTextColor(style); });
    forEachValue<Core::TextMaterialStyle>([&](Core::TextMaterialStyle style) { layout->GetTextMaterial(style); });
}

class StylesTest : public TestSupport::SessionTest {
protected:
    StylesTest() { UI::setUp(); }
    ~StylesTest() override { Engine::Scene::instance().clear(); }
    // The config is written before start(), so that the session finds it when it loads its layout.
    void useLayout(const QByteArray& layout)
    {
        writeConfig("UILayoutConfig", layout);
        start();
    }
};

TEST_F(StylesTest, TheChosenLayoutIsRememberedAndABadChoiceIsLight)
{
    start();
    // Whatever the list holds, the provider settles on Light and writes the proper name back while
    // it is constructed: a saved "light" reads "Light" afterwards.
    for (const char* saved : {"light", "Dark", "", "0"}) {
        settings()->SetValue(SettingsKey::UI_LAYOUT_SELECTED, QString::fromLatin1(saved));
        const UILayoutProvider provider(*settings(), *Core::GameSession::Configuration);
        EXPECT_EQ(provider.CurrentLayoutID(), Core::UILayoutID::Light);
        EXPECT_TRUE(provider.CurrentLayout());
        EXPECT_EQ(settings()->GetValue(SettingsKey::UI_LAYOUT_SELECTED, QString()), QStringLiteral("Light"));
    }
    // Comparing the pointers shows that the refused ID 7 leaves the very same layout object in
    // use, not merely an equal one.
    const UI::UILayoutConfig* const before = UILayoutProvider::OfSession->CurrentLayout();
    TestSupport::expectLog(QStringLiteral("Could not find layout provider config for layout ID 7"));
    UILayoutProvider::OfSession->ChangeLayout(Core::UILayoutID(7));
    EXPECT_EQ(UILayoutProvider::OfSession->CurrentLayout(), before);
}

TEST_F(StylesTest, ATextTakesAllOfItsStyleOrNothing)
{
    useLayout(R"({
        "defaultTextFont": {"Weight": 500},
        "fontSize": [{"Style": "Normal", "DefaultFont": 30}, {"Style": "Normal", "DefaultFont": 99},
                     {"Style": "Big", "MaxFont": 60, "MinFont": 20, "AutoSize": true}],
        "fontColors": [{"Style": "Primary", "Value": "#102030"},
                       {"Style": "CoinsGradient", "Value": "white", "Gradient": {"TopLeft": "#ff0000"}}],
        "fontMaterial": [{"Style": "BodyDefault"},
                         {"Style": "ButtonDefault", "Asset": {"Weight": 800}, "FontStyle": {"Italic": true},
                          "OnColor": "#FFFFFF"}]
    })");
    // A new text starts with Normal, Primary and BodyDefault. The entry for BodyDefault names no
    // font, so the weight of 500 comes from defaultTextFont.
    auto* const text = Engine::Scene::instance().add(new UI::ExtendedText, nullptr);
    EXPECT_EQ(text->fontSize(), 30) << "the first of two entries counts";
    EXPECT_EQ(text->weight(), 500) << "the layout's own font";
    EXPECT_EQ(text->color(), QColor(0x10, 0x20, 0x30));
    EXPECT_FALSE(text->gradient());

    // Each argument brings its own part: Big the automatic size up to 60, ButtonDefault the weight
    // of 800 and the italics, CoinsGradient the gradient, whose entry 0 is the top left corner.
    text->SetStyle(Core::TextMaterialStyle::ButtonDefault, Core::TextColorStyle::CoinsGradient,
                   Core::TextSizeStyle::Big);
    EXPECT_TRUE(text->fits());
    EXPECT_EQ(text->maxFontSize(), 60);
    EXPECT_EQ(text->weight(), 800);
    EXPECT_TRUE(text->isItalic());
    EXPECT_EQ(text->gradient()->at(0), QColor(255, 0, 0));
    // White is the OnColor of ButtonDefault in the config above. It takes the place of the colour
    // style, so the gradient set before has to go as well.
    text->SetStyle(UI::UILayoutUtils::ButtonPrimaryNoUppercase);
    EXPECT_EQ(text->color(), QColor(255, 255, 255)) << "plain letters on a coloured ground";
    EXPECT_FALSE(text->gradient());

    TestSupport::expectLog(
        QStringLiteral("Config/UILayoutConfig: Could not find color font style Negative (150) in UI layout config"));
    // BodyDefault and Normal are in the config, only Negative is not. One missing part refuses the
    // whole call: the size stays Big and the letters stay italic, where a partial change would
    // have made them Normal and upright.
    text->SetStyle(Core::TextMaterialStyle::BodyDefault, Core::TextColorStyle::Negative, Core::TextSizeStyle::Normal);
    EXPECT_EQ(text->TextSize(), Core::TextSizeStyle::Big);
    EXPECT_TRUE(text->isItalic());
}

TEST_F(StylesTest, PicturesAndMarginsFollowTheLayout)
{
    useLayout(R"({"colors": [{"ID": "DarkBox", "Value": "#11223344"}],
                  "marginStyles": [{"ID": "PopupMargin", "Left": 1, "Right": 2, "Top": 3, "Bottom": 4}]})");
    QQmlComponent layout(Engine::Scene::instance().qmlEngine());
    layout.setData(R"(
        import UI
        StyledPanel {
            style: Style.DarkBox
            StyledImage {
                objectName: "inner"; stretch: true
                components: MarginStyleLayout { style: Style.PopupMargin }
            }
        })",
                   QUrl());
    auto* const panel = Engine::Scene::instance().copy<StyledPanel>(&layout, nullptr);
    ASSERT_TRUE(panel);
    EXPECT_EQ(Engine::Colours::toHex(panel->color()).toUpper(), QStringLiteral("11223344"));
    const Engine::Behaviour* const inner = panel->findBelow(QStringLiteral("inner"));
    // The offsets run from the parent's corners with y upwards. The lower one takes Left and
    // Bottom as they are, (1, 4); the upper one takes Right and Top negated, (-2, -3).
    EXPECT_EQ(inner->offsetMin(), QPointF(1, 4));
    EXPECT_EQ(inner->offsetMax(), QPointF(-2, -3));

    TestSupport::expectLog(QStringLiteral("Could not find color style BgLayer03 (100) in UI layout config"));
    // The style is set on the component but read from the panel, so a refused style must not reach
    // the panel either: it still reports DarkBox.
    panel->get<ImageStyleLayout>()->SetStyle(Core::ColorStyleID::BgLayer03);
    EXPECT_EQ(panel->Style(), Core::ColorStyleID::DarkBox);
}

}  // namespace
