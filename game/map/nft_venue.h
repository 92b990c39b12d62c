#pragma once
#include <QString>
#include <QStringList>

namespace Game::NFT {

// What a premium venue has beyond an ordinary one: its card picture, its marker and its models.
struct Venue {
    QString NftID;
    QString VenueID;
    double Latitude = 0;
    double Longitude = 0;
    QString Name;
    QString CardURL;
    QString Marker;
    QStringList ModelsURL;
    double Scale = 0;
    float RotationRadians = 0;  // degrees, in spite of the name
    float Zoom = 0;
};

}  // namespace Game::NFT
