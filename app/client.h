#pragma once
#include "options.h"
#include "window.h"

#include <memory>

class DesktopBackend;

// The program from its first window to its end.
class Client {
public:
    explicit Client(const Options& options);
    ~Client();
    int run();

private:
    bool isScripted() const { return !m_options.driver.isEmpty(); }
    void chooseBackend();
    void openFirstScene();

    const Options m_options;
    std::unique_ptr<DesktopBackend> m_standIn;
    Window m_window;
};
