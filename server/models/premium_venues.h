/*
 * Describes a venue with its place on the map and the pictures and 3D models that go with it, as
 * one struct whose Fields pairs members with keys.
 */
#pragma once
#include <QString>
#include <QStringList>

#include <optional>

namespace Server::NFT {

struct Venue {
    QString NftID;
    QString VenueID;
    double Latitude = 0;
    double Longitude = 0;
    QString Name;
    QString CardUrl;
    QString Marker;  // null when it has none
    std::optional<QStringList> ModelsURL;
    double Scale = 0;
    // Convert before passing it to std::sin or the like, which take radians: 90 here is about
    // 1.571.
    float RotationRadians = 0;  // degrees, in spite of the name
    float Zoom = 0;
    static void Fields(auto& model, auto& field)
    {
        field("nftID", model.NftID);
        field("venueID", model.VenueID);
        field("lat", model.Latitude);
        field("lon", model.Longitude);
        field("name", model.Name);
        field("cardUrl", model.CardUrl);
        field("marker", model.Marker);
        field("models", model.ModelsURL);
        field("modelScale", model.Scale);
        field("modelRotationDegrees", model.RotationRadians);
        field("zoom", model.Zoom);
    }
};

}  // namespace Server::NFT
