#pragma once
#include "sandbox/town/chance.h"
#include "sandbox/town/plane.h"

// The net of main roads and the rivers, which everything else fills. Its crossings stand on a jittered lattice, its
// lines are curves through them, and a soft bend of the whole plane takes the last straight line away. Every point
// depends on a few lattice places around it, so any part of the net can be drawn alone.
namespace Sandbox::Town {

// Width of the earth in town units: a whole number of columns, so that the town closes at the date line.
constexpr int Columns = 50'464;
constexpr double ColumnWidth = 540;
constexpr double RowHeight = 470;
constexpr double EarthWidth = Columns * ColumnWidth;

constexpr double MainHalfWidth = 8.5;
constexpr double SideHalfWidth = 6;
constexpr double LaneHalfWidth = 4;

// Between the water and the middle of the road along it.
constexpr double QuayWidth = 20;

constexpr int RowsBetweenRivers = 10;
bool isRiver(int row);
// Every second line is a main road, every fourth is drawn from farther away, and so on.
int rankOf(int line);
double halfWidthOfLine(int line);

// Lattice places that can touch the box.
struct Places {
    int firstColumn = 0;
    int lastColumn = 0;
    int firstRow = 0;
    int lastRow = 0;
};
Places placesAround(const Box& box);

// All lines below lie on the plane before it is bent.
Line rowLine(int column, int row);
// The line beside a river: `away` from its water, above (+1) or below (-1) it.
Line bankLine(int column, int row, double away, int side);
Line columnLine(int column, int row);
Line bridge(int column, int row);

// The ring of main roads around a quarter, and the half width of the road at each of its points.
struct Frame {
    Line ring;
    std::vector<double> halfWidths;
};
Frame frameOf(int column, int row);

Point bent(Point point);
Line bent(const Line& line);
// How built-up a place is: 0 gardens, 1 centre. The region around it tells most of it.
double density(Point point);
double densityOfRegion(Point point);
constexpr double GardenDensity = 0.36;

Seed seedOfPlace(int column, int row);

}  // namespace Sandbox::Town
