#pragma once
#include <QString>

#include <list>
#include <optional>
#include <unordered_map>
#include <vector>

namespace Sandbox {

// A building of the town that the map shows.
struct Site {
    double latitude = 0;
    double longitude = 0;
    QString street;
};

// Finds buildings for venues, so that these stand where the map has a house and bear its street's name. Looking takes a
// while at a new place; what was found last is kept. Not for several threads at once.
class Sites {
public:
    struct Area {
        double south;
        double west;
        double north;
        double east;
    };
    // One of the buildings in the area, chosen by any number; none where there are parks and water only.
    std::optional<Site> find(const Area& area, quint64 choice);
    static QString cityAt(double latitude, double longitude);

private:
    const std::vector<Site>& buildingsAround(double latitude, double longitude);

    using Entry = std::pair<quint64, std::vector<Site>>;
    std::list<Entry> m_recent;  // the latest first
    std::unordered_map<quint64, std::list<Entry>::iterator> m_places;
};

}  // namespace Sandbox
