#pragma once

namespace UI {

// The signs that stand between the letters of texts: currencies, contracts, times. They are drawings of the program
// itself, so texts have them before any artwork has arrived. See UI::StringUtils for their tags.
struct TextSprites {
    // Does nothing when they are there.
    static void Load();
};

}  // namespace UI
