#pragma once
#include <QQmlEngine>

// Names of colours, margins and text looks. The layout in use says what each is (see UILayoutConfig); code and layouts
// name no colour or size themselves. Written by number into assets, so the numbers are their identity.
//
//     StyledPanel { style: Style.BgLayer01 }
//     TranslatableText { key: "buy_shares_label"; textColor: Style.Neutral }
namespace Core {
Q_NAMESPACE
QML_NAMED_ELEMENT(Style)

enum class ColorStyleID : qint32 {
    BgLayer01 = 0,
    BgLayer02 = 50,
    BgLayer03 = 100,
    BgBarPositive = 150,
    BgBarNegative = 151,
    BgBarInactive = 152,
    DefaultButtonPressedHighlight = 750,
    HyperlinkButtonPressedHighlight = 751,
    PromoButtonPressedHighlight = 800,
    CloseButtonPressedHighlight = 850,
    MainHighlight = 900,
    DarkBox = 901,
    BundleBadge = 950,
    TrendHighlight = 1200,
    PopupDarkBackground = 1300,
    LabelBackground = 1400,
    PremiumBackground = 1500,
    PremiumBackground02 = 1600,
    PremiumBackground03 = 1700,
    // By their role in the picture, for layouts.
    Page = 1701,
    Card = 1702,
    RaisedCard = 1703,
    Ink = 1704,
    SoftInk = 1705,
    Line = 1706,
    Action = 1707,
    ActionPressed = 1708,
    Header = 1709,
    HeaderLight = 1710,
    Coins = 1711,
    Influence = 1712,
    Promotion = 1713,
    Good = 1714,
    Bad = 1715,
    GoodTint = 1716,
    BadTint = 1717,
    CoinsTint = 1718,
    InfluenceTint = 1719,
    PromotionTint = 1720,
    HeaderTint = 1721,
    Glass = 1722,  // on a dark ground
};
Q_ENUM_NS(ColorStyleID)
constexpr int enumNamesEnd(ColorStyleID) { return 1723; }

enum class MarginStyleID : qint32 {
    None = 0,
    ScreenMargin = 50,
    FlyoutMargin = 100,
    PopupMargin = 150,
    HeadingMargin = 200,
    ButtonMargin = 250,
    ShadowMargin = 300,
    GlowSquareMargin = 350,
    GlowCircleMargin = 400,
    GlowCircleBigMargin = 500,
    TextButtonMargin = 450,
};
Q_ENUM_NS(MarginStyleID)
constexpr int enumNamesEnd(MarginStyleID) { return 501; }

enum class TextSizeStyle : qint32 { Mini = 0, Small = 50, Normal = 100, BiggerNormal = 151, Big = 150, Large = 200 };
Q_ENUM_NS(TextSizeStyle)

enum class TextColorStyle : qint32 {
    Primary = 0,
    Neutral = 50,
    DarkNeutral = 51,
    LightNeutral = 52,
    Positive = 100,
    Negative = 150,
    Promo = 200,
    Dark = 250,
    Highlight = 300,
    CoinsGradient = 350,
};
Q_ENUM_NS(TextColorStyle)
constexpr int enumNamesEnd(TextColorStyle) { return 351; }

enum class TextMaterialStyle : qint32 {
    HeaderNormalPrimary = 0,
    HeaderSpecialPrimary = 1,
    HeaderSpecialNegative = 2,
    HaderNormalPrimaryOutlineShadow = 4,
    BodyUppercase = 50,
    BodyDefault = 51,
    BodyStrikethrough = 52,
    BodyBold = 53,
    BodyItallic = 54,  // sic
    Badge = 65,
    ButtonUppercase = 75,
    ButtonDefault = 80,
    PromoOutline1 = 100,
    PromoOutline2 = 101,
    Dropshadow = 150,
    Trend = 200,
    PremiumHeaderGlow = 250,
    PremiumHeaderDropdhadow = 251,         // sic
    PremiumHeaderDropdhadowOutline = 252,  // sic
    BodyUppercaseBold = 300,
};
Q_ENUM_NS(TextMaterialStyle)
constexpr int enumNamesEnd(TextMaterialStyle) { return 301; }

// Of the glow around a pressed button.
enum class HighlightShape : qint32 { Circle = 50, Square = 100 };
Q_ENUM_NS(HighlightShape)

enum class UILayoutID : qint32 { Light = 0 };
Q_ENUM_NS(UILayoutID)

}  // namespace Core
