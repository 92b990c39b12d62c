#pragma once
#include "engine/text/logging.h"
#include "ui/phone/support/support_service.h"

namespace UI {

// The pages of the support desk; none, with its status in the log, while it is not ready.
inline Platform::SupportInterface* readySupportDesk()
{
    const SupportService* const service = SupportService::Instance();
    Platform::SupportSdk* const sdk = service ? service->SupportSdk() : nullptr;
    const auto status = sdk ? sdk->InitialisationStatus.value() : Platform::SupportSdk::Status::NotInitialised;
    if (status == Platform::SupportSdk::Status::Initialised && sdk->Interface())
        return sdk->Interface();
    Engine::Log::error("The support desk is not ready. Status: {0}", status);
    return nullptr;
}

}  // namespace UI
