/*
 * Describes a promotional banner: its texts and pictures, the period it is meant for and the
 * action behind its button. Action names the kind of action as text, and ActionParam and
 * ActionBundleParam carry the details.
 */
#pragma once
#include "engine/text/date_time.h"

#include <QString>

#include <optional>

namespace Server {

struct RCBannerBundleParam {
    QString BundleId;
    QString UUID;
    // Has three states: unset, false and true. Testing the optional itself only tells whether a
    // value is there.
    std::optional<bool> Permanent;
    static void Fields(auto& model, auto& field)
    {
        field("bundleId", model.BundleId);
        field("UUID", model.UUID);
        field("permanent", model.Permanent);
    }
};

struct RCBanner {
    QString UUID;
    QString PromoBitmap;
    // Start and end can each be absent, so test them separately before comparing with the current
    // time.
    std::optional<Engine::DateTime> StartDateTime;
    std::optional<Engine::DateTime> EndDateTime;
    QString BannerImageUrl;
    QString BannerText;
    QString ButtonText;
    QString Action;  // "support", "url", "agent", "skills", "invite", "rateus" or "bundle"
    QString ActionParam;
    std::optional<RCBannerBundleParam> ActionBundleParam;
    static void Fields(auto& model, auto& field)
    {
        field("UUID", model.UUID);
        field("promoBitmap", model.PromoBitmap);
        field("startDateTime", model.StartDateTime);
        field("endDateTime", model.EndDateTime);
        field("bannerImageUrl", model.BannerImageUrl);
        field("bannerText", model.BannerText);
        field("buttonText", model.ButtonText);
        field("action", model.Action);
        field("actionParam", model.ActionParam);
        field("actionBundleParam", model.ActionBundleParam);
    }
};

}  // namespace Server
