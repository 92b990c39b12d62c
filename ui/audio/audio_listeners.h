#pragma once
#include "engine/object/behaviour.h"

namespace Core {
class AudioConfig;
}

// What gives an object its sounds. Each stands in the `components` of the button, flyout or bar that it listens to.
namespace UI {

class AudioListener : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use the listener of a button, flyout or bar")

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;
    virtual void listen(const Core::AudioConfig& config) = 0;
};

class ButtonAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

class RefillButtonAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

class FlyoutAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

// For the lists of venues.
class ContentFlyoutAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

class TransactionFlyoutAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

// Sounds when the cash grows.
class TopBarAudioListener : public UI::AudioListener {
    Q_OBJECT
    QML_ELEMENT

public:
    using AudioListener::AudioListener;

protected:
    void listen(const Core::AudioConfig& config) override;
};

}  // namespace UI
