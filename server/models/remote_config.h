/*
 * Small groups of remote settings, each filled by wire name through its Fields list and starting
 * from zero, false or empty text.
 */
#pragma once
#include <QString>

namespace Server {

struct RateUsConfig {
    qint32 InitialLevel = 0;
    qint32 RepeatPeriod = 0;
    qint32 RepeatCount = 0;
    static void Fields(auto& model, auto& field)
    {
        // These three keys use underscores; renaming the C++ members leaves the wire alone,
        // renaming the strings does not.
        field("initial_level", model.InitialLevel);
        field("repeat_period", model.RepeatPeriod);
        field("repeat_count", model.RepeatCount);
    }
};

struct SocialMediaItemConfig {
    QString Id;
    QString Url;
    // Inactive by default, so an item must be switched on explicitly.
    bool Active = false;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("url", model.Url);
        field("active", model.Active);
    }
};

struct AppHealthCheckConfig {
    bool Status = false;
    QString Text;
    static void Fields(auto& model, auto& field)
    {
        field("status", model.Status);
        field("text", model.Text);
    }
};

}  // namespace Server
