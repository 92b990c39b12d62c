/*
 * Looks up the entries of a layout by their key and turns colours into text and back. The getters
 * differ only in the list and the key field that they hand to find(), which scans from the front
 * and returns a copy, so a caller may keep the result. A miss gives an empty optional that has to
 * be tested.
 */
#include "ui/styles/ui_layout_config.h"

#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "engine/ui/look/colours.h"

namespace UI {
namespace {

// `member` points to the field that serves as key, which lets lists keyed by `ID` and by `Style`
// share this one loop.
template <class Entry, class ID>
std::optional<Entry> find(const Engine::ConfigFile& asset, const QList<Entry>& entries, ID Entry::*member, ID id,
                          const char* kind)
{
    for (const Entry& entry : entries) {
        if (entry.*member == id)
            return entry;
    }
    // arg() fills %1 with the kind; the braces are left to the log, which gets the ID once as
    // itself and once as a number.
    Engine::Log::error(
        QStringLiteral("Config/{0}: Could not find %1 {1} ({2}) in UI layout config").arg(QLatin1String(kind)),
        asset.Name, id, qint32(id));
    return std::nullopt;
}

}  // namespace

StyleColor StyleColor::fromText(const QString& text)
{
    StyleColor color;
    // A text that does not parse is logged, and the caller still gets a colour.
    if (!Engine::Colours::parse(text, color.Color))
        Engine::Log::error("No colour: {0}", text);
    return color;
}

QString StyleColor::toText() const
{
    const QString digits = Engine::Colours::toHex(Color);
    // At alpha 255 only the six colour digits are written; at 128, say, the alpha digits stay.
    return u'#' + (Color.alpha() == 255 ? digits.left(6) : digits);
}

std::optional<ColorStyle> UILayoutConfig::GetColorStyle(Core::ColorStyleID id) const
{
    return find(*this, colors, &ColorStyle::ID, id, "color style");
}

std::optional<MarginStyle> UILayoutConfig::GetMarginStyle(Core::MarginStyleID id) const
{
    return find(*this, marginStyles, &MarginStyle::ID, id, "margin style");
}

std::optional<FontMaterial> UILayoutConfig::GetTextMaterial(Core::TextMaterialStyle style) const
{
    return find(*this, fontMaterial, &UI::FontMaterial::Style, style, "material font style");
}

std::optional<FontColor> UILayoutConfig::GetTextColor(Core::TextColorStyle style) const
{
    return find(*this, fontColors, &FontColor::Style, style, "color font style");
}

std::optional<FontSize> UILayoutConfig::GetTextSize(Core::TextSizeStyle style) const
{
    return find(*this, fontSize, &UI::FontSize::Style, style, "size font style");
}

}  // namespace UI
