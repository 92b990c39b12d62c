/*
 * Holds the backend's base addresses and the supported API version, and ties each to its name in
 * the configuration. Fields visits the version and then leaves the addresses to Urls, which
 * Addresses also uses, with a visitor of its own. A new address therefore needs a member and a
 * line in Urls; without that line it is neither tied to a name nor returned by Addresses.
 */
#pragma once
#include "engine/config/config_file.h"

#include <QStringList>

namespace Server {

// Where the backend lives: one base address a service, without a trailing slash.
class ServerConnectionConfig : public Engine::ConfigFile {
public:
    // Read-only from outside: the number gets its value through Fields and is 0 until then.
    int ApiVersionSupport() const { return apiVersionSupport; }

    // The members from here on bear the same names as in Urls, letter for letter. They are empty
    // until something fills them.
    QString TERMS_OF_SERVICE_URL;
    QString PRIVACY_POLICY_OF_SERVICE_URL;
    QString ACTIVITIES_URL;
    QString AUTHENTICATION_SVC_URL;
    QString VENUES_URL;
    QString TRANSLATIONS_URL;
    QString PLAYER_URL;
    QString ANOUNCEMENT_URL;  // sic
    QString PORTFOLIO_URL;
    QString PROFIT_URL;
    QString ACHIEVEMENT_URL;
    QString COLLECTION_URL;
    QString CONFIGS_URL;
    // An address like the others, although its name has no _URL; Urls lists it under this same
    // name.
    QString LEADERBOARDS;
    QString MARKETPLACE_URL;
    QString CATEGORY_TRENDS_URL;
    QString MARKERS_URL;
    QString OFFERS_URL;
    QString PUSH_NOTIFICATION_URL;
    QString DOUBLE_RENT_URL;
    QString STARTER_PACK_URL;
    QString CHESTS_URL;
    QString AGENT_V2_URL;
    QString AGENT_V1_URL;
    QString REWARDS_URL;
    QString REFERRAL_URL;
    QString STOCK_EXCHANGE_URL;
    QString ASSET_BUNDLES_URL;
    QString CONTRACT_BUNDLES_URL;
    QString PROPERTY_LEVEL_URL;
    QString SHARES_URL;
    QString UPGRADES_URL;
    QString TIME_URL;
    QString PAPERWORK_URL;
    QString QUESTS_URL;
    QString PERSONALIZED_OFFERS_URL;
    QString NFT_URL;
    QString LOOTBOXES_URL;
    QString QUESTS_CHALLENGES_URL;

    // Sets no condition on the values, so whoever builds a request from an address must reckon
    // with an empty one.
    void Check() const override {}
    // All addresses, for those who must tell the backend's hosts from others.
    QStringList Addresses() const;

    // As the model's type is open, the same list serves a const object that is read and a mutable
    // one that is filled. The visitor is taken by plain reference, so it must be a named object
    // that can keep state between calls.
    static void Fields(auto& model, auto& field)
    {
        // The version stays out of Urls because the visitor in Addresses accepts only strings, and
        // a number there would not compile.
        field("apiVersionSupport", model.apiVersionSupport);
        Urls(model, field);
    }
    static void Urls(auto& model, auto& field)
    {
        // The order of these lines is the order of the list from Addresses. Addresses that are not
        // set are listed too, as empty strings.
        field("TERMS_OF_SERVICE_URL", model.TERMS_OF_SERVICE_URL);
        field("PRIVACY_POLICY_OF_SERVICE_URL", model.PRIVACY_POLICY_OF_SERVICE_URL);
        field("ACTIVITIES_URL", model.ACTIVITIES_URL);
        field("AUTHENTICATION_SVC_URL", model.AUTHENTICATION_SVC_URL);
        field("VENUES_URL", model.VENUES_URL);
        field("TRANSLATIONS_URL", model.TRANSLATIONS_URL);
        field("PLAYER_URL", model.PLAYER_URL);
        // The odd spelling is part of the configuration's field name, so correcting it here alone
        // would lose the value.
        field("ANOUNCEMENT_URL", model.ANOUNCEMENT_URL);
        field("PORTFOLIO_URL", model.PORTFOLIO_URL);
        field("PROFIT_URL", model.PROFIT_URL);
        field("ACHIEVEMENT_URL", model.ACHIEVEMENT_URL);
        field("COLLECTION_URL", model.COLLECTION_URL);
        field("CONFIGS_URL", model.CONFIGS_URL);
        field("LEADERBOARDS", model.LEADERBOARDS);
        field("MARKETPLACE_URL", model.MARKETPLACE_URL);
        field("CATEGORY_TRENDS_URL", model.CATEGORY_TRENDS_URL);
        field("MARKERS_URL", model.MARKERS_URL);
        field("OFFERS_URL", model.OFFERS_URL);
        field("PUSH_NOTIFICATION_URL", model.PUSH_NOTIFICATION_URL);
        field("DOUBLE_RENT_URL", model.DOUBLE_RENT_URL);
        field("STARTER_PACK_URL", model.STARTER_PACK_URL);
        field("CHESTS_URL", model.CHESTS_URL);
        field("AGENT_V2_URL", model.AGENT_V2_URL);
        field("AGENT_V1_URL", model.AGENT_V1_URL);
        field("REWARDS_URL", model.REWARDS_URL);
        field("REFERRAL_URL", model.REFERRAL_URL);
        field("STOCK_EXCHANGE_URL", model.STOCK_EXCHANGE_URL);
        field("ASSET_BUNDLES_URL", model.ASSET_BUNDLES_URL);
        field("CONTRACT_BUNDLES_URL", model.CONTRACT_BUNDLES_URL);
        field("PROPERTY_LEVEL_URL", model.PROPERTY_LEVEL_URL);
        field("SHARES_URL", model.SHARES_URL);
        field("UPGRADES_URL", model.UPGRADES_URL);
        field("TIME_URL", model.TIME_URL);
        field("PAPERWORK_URL", model.PAPERWORK_URL);
        field("QUESTS_URL", model.QUESTS_URL);
        field("PERSONALIZED_OFFERS_URL", model.PERSONALIZED_OFFERS_URL);
        field("NFT_URL", model.NFT_URL);
        field("LOOTBOXES_URL", model.LOOTBOXES_URL);
        field("QUESTS_CHALLENGES_URL", model.QUESTS_CHALLENGES_URL);
    }

private:
    int apiVersionSupport = 0;
};

}  // namespace Server
