#pragma once
#include "options.h"
#include "window.h"

#include <memory>

class StandIn;

// The program from its first window to its end.
class Client {
public:
    explicit Client(const Options& options);
    ~Client();
    int run();

private:
    void openFirstScene();

    const Options m_options;
    std::unique_ptr<StandIn> m_standIn;
    Window m_window;
};
