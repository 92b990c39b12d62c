#pragma once

namespace Game {

// What the first screens do with the two tutorials.
class ITutorialEntry {
public:
    virtual ~ITutorialEntry() = default;
    virtual void Initialize() = 0;
    virtual void Complete() = 0;
};

// Played before the first sign-in.
class IOfflineTutorial : public ITutorialEntry {};

// Played on the real screens, after it.
class IOnlineTutorial : public ITutorialEntry {
public:
    virtual bool IsRunning() const = 0;
};

}  // namespace Game
