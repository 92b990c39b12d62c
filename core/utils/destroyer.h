#pragma once
#include "engine/config/config_file.h"
#include "engine/object/behaviour.h"
#include "engine/picture/sprite.h"

#include <deque>
#include <functional>
#include <memory>

// Destroying many pictures at once would stop a frame. Whoever no longer needs one hands it over here.
//
//     Core::Destroyer::Destroy(sprite);
namespace Core {

// Something that waits for its destruction, with an identity by which it can be taken back.
struct Doomed {
    Doomed(const Engine::Texture& texture);
    Doomed(const Engine::Sprite& sprite) : Doomed(sprite.texture) {}
    Doomed(Engine::Behaviour* object);
    // Data that lives as long as somebody holds it, such as a mesh: the hold is let go.
    Doomed(std::shared_ptr<const void> data);

    quint64 texture = 0;
    const void* address = nullptr;
    std::function<void()> destroy;

    friend bool operator==(const Doomed& a, const Doomed& b)
    {
        return a.texture == b.texture && a.address == b.address;
    }
};

class WiperConfig : public Engine::ConfigFile {
public:
    float TimestampOffset = 0;
    qint32 DeleteAmount = 0;
    bool IsLogging = false;

    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("TimestampOffset", model.TimestampOffset);
        field("DeleteAmount", model.DeleteAmount);
        field("IsLogging", model.IsLogging);
    }
};

// The queue: every few seconds the oldest of it are destroyed.
class Wiper : public Engine::Behaviour {
public:
    Wiper();
    void Initialize(float offset, int amount, bool logger);

    std::deque<Doomed> ToDestroy;

protected:
    void onFrame(float frameTime) override;

private:
    void wipe();

    float timestampOffset = 0;
    int deleteAmount = 0;
    bool isLogging = false;
    float timer = 0;
};

class Destroyer {
public:
    static constexpr float TIMESTAMP_OFFSET = 2.0f;
    static constexpr int DELETE_AMOUNT = 10;

    static void Initialize(const QString& config = QStringLiteral(":/WiperConfig.json"));
    static void Destroy(const Doomed& object) { queue().push_back(object); }
    // Takes an object back that waits.
    static void Stop(const Doomed& object);

private:
    static std::deque<Doomed>& queue();
    static inline Engine::Ref<Wiper> wiper;
};

}  // namespace Core
