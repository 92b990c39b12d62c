#pragma once
#include "sandbox/town/chance.h"
#include "sandbox/town/plane.h"

#include <memory>

// What lies inside one ring of main roads: streets, parks, blocks, buildings and trees.
namespace Sandbox::Town {

enum class StreetClass { Main, Side, Lane, Path };
enum class Ground { Park, Garden, Square, Pond, Block };

struct Street {
    Line line;
    StreetClass kind = StreetClass::Lane;
    Seed name = 0;
};

struct Area {
    Line ring;
    Ground kind = Ground::Park;
};

struct Building {
    Line ring;
    double height = 0;
    double bottom = 0;  // above the ground; a part that stands on another one
    Seed id = 0;
};

struct Tree {
    Point at;
    double height = 0;
};

struct Quarter {
    std::vector<Street> streets;
    std::vector<Area> areas;
    std::vector<Building> buildings;
    std::vector<Tree> trees;
};

// The less is asked for, the cheaper: only large parks, streets and parks, or all of it.
enum class Detail { Parks, Streets, Everything };
std::shared_ptr<const Quarter> quarterAt(int column, int row, Detail detail);

// Fills a block that streets surround. The ring is the inner edge of the pavement.
void build(Quarter& quarter, const Line& block, Seed seed, Detail detail);

}  // namespace Sandbox::Town
