#pragma once
#include <QString>

namespace Core {

// When the player is welcomed back, as the remote configuration says. IsValid tells whether all four texts could be
// read.
class CollectRentConfig {
public:
    CollectRentConfig(const QString& showWhenAdReady, const QString& adWaitTime, const QString& interval,
                      const QString& enabled);

    bool ShowWelcomeBackWhenAdRead = false;
    qint64 WelcomeBackAdWaitTime = 0;  // seconds
    qint64 WelcomeBackInterval = 0;    // seconds away from the game
    bool WelcomeBackEnabled = false;
    bool IsValid = true;

private:
    void read(const QString& text, bool& value);
    void read(const QString& text, qint64& value);
};

}  // namespace Core
