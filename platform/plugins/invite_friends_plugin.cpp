#include "platform/plugins/invite_friends_plugin.h"

#include "engine/device/native_calls.h"
#include "engine/device/outside.h"

namespace Platform {

namespace {

const QString CLASS = QStringLiteral("com.morveskgames.invitefriends.FriendsInvitation");
const QString METHOD = QStringLiteral("Invite");

[[maybe_unused]] const bool PROVIDED = [] {
    Engine::NativeCalls::instance().provide(CLASS, METHOD, [](const QVariantList& arguments) {
        Engine::Outside::instance().share(arguments[0].toString(), arguments[2].toString());
        return QVariant();
    });
    return true;
}();

const QString INVITATION = QStringLiteral(
    "Most addictive game for months!\n\n"
    "Do you know the real-life version of the famous property-trading board game with over 4 million players? "
    "Join me now and check what the buzz is all about!\n");

}  // namespace

void InviteFriendsPlugin::Invite(const QString& referralLink)
{
    const QString title = QStringLiteral("Invite Friends");
    Engine::NativeCalls::instance().call(CLASS, METHOD, {title, title, INVITATION + referralLink});
}

}  // namespace Platform
