#pragma once
#include <optional>

namespace Core {

// The part of the display that no notch or bar covers, as the phone's own class measured it once.
class SafeArea {
public:
    struct Rect {
        int Left = 0;
        int Right = 0;
        int Top = 0;
        int Bottom = 0;

        static void Fields(auto& model, auto& field)
        {
            field("Left", model.Left);
            field("Right", model.Right);
            field("Top", model.Top);
            field("Bottom", model.Bottom);
        }
    };

    static void Initialize();
    static Rect GetArea();
    static std::optional<int> GetSDKLevel();
    // Lets the interface keep clear of what lies outside, for phones whose windows don't tell it. The window must be as
    // large as the display.
    static void KeepClear();
};

}  // namespace Core
