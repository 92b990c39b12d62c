#pragma once

namespace Engine {

// Marks an object that stands in the world and not in the interface: pointers pass through its pictures, to colliders
// and to the ground. Only what takes clicks by itself, as a button does, still catches them.
class InTheWorld {
public:
    virtual ~InTheWorld() = default;
};

}  // namespace Engine
