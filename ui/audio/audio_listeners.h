#pragma once
#include "engine/object/behaviour.h"

namespace Config {
class AudioConfig;
}

// What gives an object its sounds. Each stands in the `components` of the button, flyout or bar that it listens to.
namespace Audio {

class AudioListener : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use the listener of a button, flyout or bar")

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;
    virtual void listen(const Config::AudioConfig& config) = 0;
};

namespace Profile {

class ButtonAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

class RefillButtonAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

}  // namespace Profile

namespace Flyouts {

class FlyoutAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

// For the lists of venues.
class ContentFlyoutAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

class TransactionFlyoutAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

}  // namespace Flyouts

namespace Common {

// Sounds when the cash grows.
class TopBarAudioListener : public Audio::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Config::AudioConfig& config) override;
};

}  // namespace Common
}  // namespace Audio
