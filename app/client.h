#pragma once
#include "app/window.h"

namespace App {

// The program from its first window to its end. Folders, platform and the backend's addresses are chosen before.
class Client {
public:
    static inline const QString NAME = "TarvenorGo";
    static inline const QString VERSION = "1.0.0";

    explicit Client(const QSize& size);
    ~Client();

    Window& GetWindow() { return m_window; }
    // Follows the device and its clock until the program ends.
    int Play();
    // The same without frames: somebody else runs them.
    int Run();

private:
    Window m_window;
};

}  // namespace App
