#pragma once
#include "engine/text/logging.h"
#include "ui/phone/support/support_service.h"

namespace UI {

// The pages of the support desk; none, with its status in the log, while it is not ready.
inline SupportInterface* readySupportDesk()
{
    const SupportService* const service = SupportService::Instance();
    SupportSdk* const sdk = service ? service->SupportSdk() : nullptr;
    const auto status = sdk ? sdk->InitialisationStatus.value() : SupportSdk::Status::NotInitialised;
    if (status == SupportSdk::Status::Initialised && sdk->Interface())
        return sdk->Interface();
    Engine::Log::error(QStringLiteral("The support desk is not ready. Status: {0}"), status);
    return nullptr;
}

}  // namespace UI
