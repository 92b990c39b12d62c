#pragma once
#include "engine/object/behaviour.h"

namespace App {

// Covers the game while the fake service plays an advert, so that a person sees what he is waiting for. On a phone the
// advert itself does.
class AdvertCover : public Engine::Owner {
public:
    AdvertCover();

private:
    void show();
    void hide();

    Engine::Ref<Engine::Behaviour> m_page;
};

}  // namespace App
