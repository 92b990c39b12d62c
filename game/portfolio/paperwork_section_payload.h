#pragma once
#include "engine/async/task.h"
#include "game/portfolio/paperwork_info.h"

#include <functional>

namespace UI::New {

// What a venue card hands to its paperwork section.
struct PaperworkSectionPayload {
    std::function<Engine::Task<>()> OnCompleteCallback;  // finishes the paperwork for coins
    Engine::DateTime EndDate;
    Models::Paperwork::PaperworkInfo PaperworkInfo;
    std::function<Engine::Task<>()> OnSpeedUpCallback;  // after each advert: reads the new end
    std::function<void()> OnTimeFinish;                 // may be absent
};

}  // namespace UI::New
