#pragma once
#include "engine/config/config_file.h"

namespace Platform {

// The deployment's support desk: its address, the application's ids there, and the ticket fields that players do not
// see.
class SupportConfig : public Engine::ConfigFile {
public:
    QString SupportUrl;
    QString ApplicationID;
    QString OAuthClientID;
    bool AutoPause = false;
    qint64 supportPlayerFieldID = 0;
    qint64 supportDeviceFieldID = 0;
    qint64 supportAppVersionFieldID = 0;

    void Check() const override {}
    static void Fields(auto& model, auto& field)
    {
        field("SupportUrl", model.SupportUrl);
        field("ApplicationID", model.ApplicationID);
        field("OAuthClientID", model.OAuthClientID);
        field("AutoPause", model.AutoPause);
        field("supportPlayerFieldID", model.supportPlayerFieldID);
        field("supportDeviceFieldID", model.supportDeviceFieldID);
        field("supportAppVersionFieldID", model.supportAppVersionFieldID);
    }
};

}  // namespace Platform
