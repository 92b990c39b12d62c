/*
 * Describes the licence data and the flyout that shows it. The same payload type is read from JSON
 * by the credits flyout and passed on unchanged to this one.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/navigation/payload.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/navigation/flyout/flyout.h"
#include "ui/text/extended_text.h"

namespace Dashboard {

struct Licence {
    QString Name;
    QStringList Text;  // by paragraphs
    // Pairs each JSON key with its member. Renaming a key here breaks the reading of existing
    // data, while renaming a member does not.
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("text", model.Text);
    }
};

// As tools/gather_licences writes it.
struct LicencePayload : Game::IFlyoutPayload {
    QString Name;
    QStringList Notices;  // whose it is
    // One work may come under several licences, each shown with its own heading.
    QList<Licence> Licences;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("notices", model.Notices);
        field("licences", model.Licences);
    }
};

// Under which terms the game contains the work of others.
class LicenceFlyout : public UI::Flyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, title)
    LAYOUT_PART(UI::CustomObjectPoolD, list)
    LAYOUT_TEMPLATE(paragraph)

public:
    using Flyout::Flyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation) override;
};

}  // namespace Dashboard
