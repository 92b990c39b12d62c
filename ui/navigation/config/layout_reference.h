#pragma once
#include "engine/object/scene.h"
#include "engine/text/enum_names.h"
#include "game/navigation/identifiers.h"

#include <optional>

namespace UI {

// A layout file and the identifier that what it describes answers to.
struct LayoutFile {
    // As the module's folder and the file: "Bank/Layouts/BankFlyout.qml"; or a whole address.
    QString layout;

    QUrl Address() const;
    // Whether the program holds such a file. One without is as if it were not listed.
    bool Exists() const;
    Engine::Template ToTemplate() const { return Engine::Template(Address()); }
};

// None for a name that the program doesn't know: that takes away its own entry, and not the whole list.
template <class Id>
struct KnownIdentifier : std::optional<Id> {
    static KnownIdentifier fromText(const QString& text)
    {
        bool isNumber = false;
        const int number = text.toInt(&isNumber);
        const KnownIdentifier known{isNumber ? Id(number) : Engine::enumValue<Id>(text)};
        if (!known)
            qCritical("There is no identifier %s", qPrintable(text));
        return known;
    }
    QString toText() const { return *this ? Engine::enumName(**this) : QString(); }
};

template <class Id>
struct LayoutReference : LayoutFile {
    KnownIdentifier<Id> id;

    std::optional<int> ID() const { return id ? std::optional<int>(*id) : std::nullopt; }
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("layout", model.layout);
    }
};

using ScreenLayout = LayoutReference<Game::ScreenIdentifier>;
using PopupLayout = LayoutReference<Game::PopupIdentifier>;
using FlyoutLayout = LayoutReference<Game::FlyoutIdentifier>;

}  // namespace UI
