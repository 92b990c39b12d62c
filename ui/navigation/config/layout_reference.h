#pragma once
#include "engine/object/scene.h"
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

template <class Id>
struct LayoutReference : LayoutFile {
    std::optional<Id> id;

    std::optional<int> ID() const { return id ? std::optional<int>(*id) : std::nullopt; }
    static void Fields(auto& model, auto& field)
    {
        field.text("id", model.id);
        field("layout", model.layout);
    }
};

using ScreenLayout = LayoutReference<Game::ScreenIdentifier>;
using PopupLayout = LayoutReference<Game::PopupIdentifier>;
using FlyoutLayout = LayoutReference<Game::FlyoutIdentifier>;

}  // namespace UI
