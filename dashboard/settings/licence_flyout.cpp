#include "dashboard/settings/licence_flyout.h"

#include "game/navigation/flyout_identifiers.h"
#include "ui/lists/pool/row_stack.h"

namespace UI::Flyout {
namespace {

struct Paragraph : ObjectPool::Dynamic::IPoolDataD {
    QString Text;
    Styles::TextStyle Style = Styles::TextStyle::SmallSoft;
};

constexpr int ROWS_AT_ONCE = 12;
constexpr double GAP = 24;
constexpr double LINE_GAP = 6;

}  // namespace

int LicenceFlyout::Identifier() const { return UI::FlyoutIdentifier::LicenceFlyout; }

void LicenceFlyout::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(payload, sortOrder, skipAnimation);
    const auto shown = payloadAs<LicencePayload>(payload);
    if (!shown)
        return;
    title->setOutsideText(shown->Name);

    ObjectPool::Dynamic::RowStack<Paragraph> rows;
    auto* const measure = Engine::Scene::instance().sample<ExtendedText>(paragraph);
    const double width = list->ScrollRectElement()->content->rectSize().width();
    const auto add = [&](const QString& text, Styles::TextStyle style, double gap) {
        measure->setNamedStyle(style);
        Paragraph& row = rows.add(measure->preferredSizeOf(Engine::Markup::plain(text), width).height(), gap);
        row.Text = text;
        row.Style = style;
    };
    for (const QString& notice : std::as_const(shown->Notices))
        add(notice, Styles::TextStyle::Small, &notice == &shown->Notices.constLast() ? GAP : LINE_GAP);
    for (const Licence& licence : std::as_const(shown->Licences)) {
        add(licence.Name, Styles::TextStyle::Heading, GAP);
        for (const QString& text : licence.Text)
            add(text, Styles::TextStyle::SmallSoft, GAP);
    }
    list->SetPoolElement(paragraph, ROWS_AT_ONCE);
    list->Setup(rows.items(), [](Engine::Behaviour* row, const Paragraph& item) {
        auto* const label = row->get<ExtendedText>();
        label->setNamedStyle(item.Style);
        label->setOutsideText(item.Text);
        label->setSizeDelta({0, item.PrefabHeight});
    });
}

}  // namespace UI::Flyout
