/*
 * Shows one work's notices and licence texts as a pooled list of paragraphs. All heights are
 * measured first with a sample of the row template, then the finished rows go to the list, which
 * fills its row objects through a callback.
 */
#include "dashboard/settings/licence_flyout.h"

#include "game/navigation/flyout_identifiers.h"
#include "ui/lists/pool/row_stack.h"

namespace Dashboard {
namespace {

struct Paragraph : UI::IPoolDataD {
    QString Text;
    UI::TextStyle Style = UI::TextStyle::SmallSoft;
};

// The pool size handed to the list together with the row template.
constexpr int ROWS_AT_ONCE = 12;
constexpr double GAP = 24;
constexpr double LINE_GAP = 6;

}  // namespace

int LicenceFlyout::Identifier() const { return Game::FlyoutIdentifier::LicenceFlyout; }

void LicenceFlyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    const auto shown = Game::payloadAs<LicencePayload>(payload);
    // Without a payload of the right type the flyout stays open but empty.
    if (!shown)
        return;
    title->SetOutsideText(shown->Name);

    UI::RowStack<Paragraph> rows;
    auto* const measure = Engine::Scene::instance().sample<UI::ExtendedText>(paragraph);
    const double width = list->ScrollRectElement()->content->rectSize().width();
    const auto add = [&](const QString& text, UI::TextStyle style, double gap) {
        // The style must be set before measuring, since the height depends on it and the sample is
        // shared by all rows.
        measure->SetNamedStyle(style);
        Paragraph& row = rows.Add(measure->preferredSizeOf(Engine::Markup::plain(text), width).height(), gap);
        row.Text = text;
        row.Style = style;
    };
    // Addresses are compared, not texts, so a repeated notice is not mistaken for the last one.
    // Three notices get gaps of 6, 6 and 24.
    for (const QString& notice : std::as_const(shown->Notices))
        add(notice, UI::TextStyle::Small, &notice == &shown->Notices.constLast() ? GAP : LINE_GAP);
    for (const Licence& licence : std::as_const(shown->Licences)) {
        add(licence.Name, UI::TextStyle::Heading, GAP);
        for (const QString& text : licence.Text)
            add(text, UI::TextStyle::SmallSoft, GAP);
    }
    list->SetPoolElement(paragraph, ROWS_AT_ONCE);
    list->Setup(rows.Items(), [](Engine::Behaviour* row, const Paragraph& item) {
        // Style, text and height are all set anew, because a pooled row may still carry those of
        // another paragraph.
        auto* const label = row->get<UI::ExtendedText>();
        label->SetNamedStyle(item.Style);
        label->SetOutsideText(item.Text);
        label->setSizeDelta({0, item.PrefabHeight});
    });
}

}  // namespace Dashboard
