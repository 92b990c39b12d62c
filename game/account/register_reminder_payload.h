/*
 * Turns the reason for a reminder into two text keys while the payload is being built; the reason
 * itself is not kept, so a reader of the payload sees only the keys.
 */
#pragma once
#include "game/navigation/payload.h"

#include <QString>

namespace Game {

// Why a guest is asked to register.
enum class ReminderType : int { LOGIN = 0, MARKETPLACE = 1, LEADERBOARD = 2, PROGRESS = 3 };

struct RegisterReminderPayload : IPopupPayload {
    explicit RegisterReminderPayload(ReminderType type)
    {
        const auto set = [this](const char* title, const char* info) {
            TitleTextKey = QString::fromLatin1(title);
            InfoTextKey = QString::fromLatin1(info);
        };
        // MARKETPLACE and PROGRESS share a title and differ only in the info key. A value outside
        // the enumeration matches no branch and leaves both keys null.
        if (type == ReminderType::LOGIN)
            set("registration_bank_reminder_title", "registration_login_reminder");
        else if (type == ReminderType::MARKETPLACE)
            set("registration_progress_secure_title", "registration_marketplace_reminder");
        else if (type == ReminderType::LEADERBOARD)
            set("registration_leaderboard_reminder_title", "registration_leaderboard_reminder");
        else if (type == ReminderType::PROGRESS)
            set("registration_progress_secure_title", "registration_progress_secure");
    }
    QString TitleTextKey;
    QString InfoTextKey;
};

}  // namespace Game
