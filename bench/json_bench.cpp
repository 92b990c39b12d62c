// Reads the answer with 1,000 owned properties into models: ours against nlohmann::json, in one run.
#include "engine/json/json.h"
#include "engine/json/json_value.h"
#include "engine/text/date_time.h"

#include <benchmark/benchmark.h>
#include <nlohmann/json.hpp>

#include <cstdio>

namespace {

// Fields names the JSON key of each member, and one list serves both reading and writing. The keys
// must agree with those in answer() and property(), or main finds that the readers differ.
struct Address {
    QString Street, City, PostalCode, Country, CountryCode;
    static void Fields(auto& model, auto& field)
    {
        field("street", model.Street);
        field("city", model.City);
        field("postalCode", model.PostalCode);
        field("country", model.Country);
        field("countryCode", model.CountryCode);
    }
};

struct Location {
    double Latitude = 0, Longitude = 0;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.Latitude);
        field("longitude", model.Longitude);
    }
};

struct Category {
    QString Id, CollectionId, NameId;
    qint32 ValuationLevel = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("collectionID", model.CollectionId);
        field("nameID", model.NameId);
        field("valuationLevel", model.ValuationLevel);
    }
};

// The optionals keep a null apart from 0: in answer() the distance is null, while the first gdp is
// 0.
struct Extras {
    QStringList Tags;
    std::optional<qint32> Gdp, Distance;
    QString CardUrl;
    static void Fields(auto& model, auto& field)
    {
        field("tags", model.Tags);
        field("gdp", model.Gdp);
        field("distance", model.Distance);
        field("cardUrl", model.CardUrl);
    }
};

// Members share their names with their types, so the types are written with a leading :: to reach
// the ones outside the struct.
struct Venue {
    QString Id, Name;
    ::Address Address;
    ::Location Location;
    ::Category Category;
    ::Extras Extras;
    bool IsSpecial = false;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
        field("address", model.Address);
        field("location", model.Location);
        field("category", model.Category);
        field("extras", model.Extras);
        field("isSpecial", model.IsSpecial);
    }
};

struct Purchase {
    Engine::DateTime Date;
    qint64 PriceCash = 0, PriceCoins = 0;
    static void Fields(auto& model, auto& field)
    {
        field("date", model.Date);
        field("priceCash", model.PriceCash);
        field("priceCoins", model.PriceCoins);
    }
};

// The outermost model, one for each entry of the array. It mixes nested objects, numbers, a date
// and nullable texts, so a run exercises more than one kind of value.
struct Property {
    ::Venue Venue;
    qint64 ShareValue = 0, Shares = 0, TotalShares = 0, BoughtShares = 0;
    ::Purchase Purchase;
    QString Auction, ShareholderTier;
    static void Fields(auto& model, auto& field)
    {
        field("venue", model.Venue);
        field("shareValue", model.ShareValue);
        field("shares", model.Shares);
        field("totalShares", model.TotalShares);
        field("boughtShares", model.BoughtShares);
        field("purchase", model.Purchase);
        field("auction", model.Auction);
        field("shareholderTier", model.ShareholderTier);
    }
};

// Built on the first call and kept. main calls it before the benchmarks run, so the building is
// not part of the measured times.
const std::string& answer()
{
    static const std::string text = [] {
        std::string all = "[";
        for (int i = 0; i < 1'000; ++i) {
            const std::string n = std::to_string(i);
            // JSON allows no trailing comma, so one goes before each entry but the first.
            all += i ? "," : "";
            // The index is glued onto texts and numbers to make the entries differ. For i = 7 the
            // latitude is 51.05047, the longitude 13.73727, the gdp 7 and the shareValue 17250.
            // The accented letters make the readers handle text beyond ASCII.
            all += R"({"venue":{"id":"5f1c9a40b7e3d2001a8c)" + n + R"(","name":"Café am Markt )" + n
                   + R"(","address":{"street":"Lange Straße )" + n
                   + R"(","city":"Dresden","postalCode":"01067","country":"Germany","countryCode":"DE"},)"
                     R"("location":{"latitude":51.0504)"
                   + n + R"(,"longitude":13.7372)" + n
                   + R"(},"category":{"id":"4bf58dd8d48988d16d941735","collectionID":"food","nameID":"cafe",)"
                     R"("valuationLevel":3},)"
                     R"("extras":{"tags":["coffee","cake"],"gdp":)"
                   + n + R"(,"distance":null,"cardUrl":null},"isSpecial":false},"shareValue":1)" + n
                   + R"(250,"shares":12,"totalShares":1000,"boughtShares":340,)"
                     R"("purchase":{"date":"2024-05-01T10:00:00Z","priceCash":3000000,"priceCoins":0},)"
                     R"("auction":null,"shareholderTier":"big"})";
        }
        return all + "]";
    }();
    return text;
}

// The other library's way to fill the same models.
using Json = nlohmann::json;

// A missing key and a null both give a null QString. Any other value has to be a string, since
// get_ref throws on a different type.
QString text(const Json& record, const char* name)
{
    const auto at = record.find(name);
    return at == record.end() || at->is_null() ? QString() : QString::fromStdString(at->get_ref<const std::string&>());
}

// The default stands in for a missing key only; a null would throw. That suits the fields read
// through here, which are never null in answer().
template <class T>
T number(const Json& record, const char* name)
{
    return record.value(name, T());
}

// Unlike number, this accepts null, and so serves the fields that answer() may leave without a
// value.
std::optional<qint32> optional(const Json& record, const char* name)
{
    const auto at = record.find(name);
    return at == record.end() || at->is_null() ? std::nullopt : std::optional(at->get<qint32>());
}

// Fills one model by hand from the parsed tree. A field added to a struct has to be added here
// too, or the comparison in main fails as soon as answer() holds a value for it.
Property property(const Json& json)
{
    // On a const object operator[] cannot insert a missing key and requires it to exist, so the
    // nested objects must be present in the answer.
    const Json& venue = json["venue"];
    const Json& address = venue["address"];
    const Json& category = venue["category"];
    const Json& extras = venue["extras"];
    const Json& purchase = json["purchase"];
    Property result;
    result.Venue.Id = text(venue, "id");
    result.Venue.Name = text(venue, "name");
    // These braces fill the members in the order of their declaration. Reordering texts in Address
    // would still compile but put them in the wrong places.
    result.Venue.Address = {text(address, "street"), text(address, "city"), text(address, "postalCode"),
                            text(address, "country"), text(address, "countryCode")};
    result.Venue.Location = {number<double>(venue["location"], "latitude"),
                             number<double>(venue["location"], "longitude")};
    result.Venue.Category = {text(category, "id"), text(category, "collectionID"), text(category, "nameID"),
                             number<qint32>(category, "valuationLevel")};
    for (const Json& tag : extras["tags"])
        result.Venue.Extras.Tags += QString::fromStdString(tag.get_ref<const std::string&>());
    result.Venue.Extras.Gdp = optional(extras, "gdp");
    result.Venue.Extras.Distance = optional(extras, "distance");
    result.Venue.Extras.CardUrl = text(extras, "cardUrl");
    result.Venue.IsSpecial = number<bool>(venue, "isSpecial");
    result.ShareValue = number<qint64>(json, "shareValue");
    result.Shares = number<qint64>(json, "shares");
    result.TotalShares = number<qint64>(json, "totalShares");
    result.BoughtShares = number<qint64>(json, "boughtShares");
    // A date that cannot be parsed becomes a default DateTime instead of ending the run.
    result.Purchase = {Engine::DateTime::parse(text(purchase, "date")).value_or(Engine::DateTime()),
                       number<qint64>(purchase, "priceCash"), number<qint64>(purchase, "priceCoins")};
    result.Auction = text(json, "auction");
    result.ShareholderTier = text(json, "shareholderTier");
    return result;
}

// Times the reading of the whole answer straight into models.
void ours(benchmark::State& state)
{
    for (auto _ : state) {
        auto result = Engine::readJson<QList<Property>>(answer());
        // Keeps the compiler from removing work whose result is not used.
        benchmark::DoNotOptimize(result);
    }
    // Iterations times the length of the answer gives the bytes read, from which the library
    // derives the throughput. It stands after the loop, when the number of iterations is final.
    state.SetBytesProcessed(qint64(state.iterations() * answer().size()));
}

// Times both steps, parsing into a tree and filling the models from it, because ours also ends
// with finished models. The tree is made and destroyed within each iteration, so that cost counts
// as well.
void theirs(benchmark::State& state)
{
    for (auto _ : state) {
        QList<Property> result;
        const Json json = Json::parse(answer());
        result.reserve(qsizetype(json.size()));
        for (const Json& entry : json)
            result += property(entry);
        benchmark::DoNotOptimize(result);
    }
    state.SetBytesProcessed(qint64(state.iterations() * answer().size()));
}

// The unit matters beyond display: Ratio takes the time in the unit of the run and prints it as
// us.
BENCHMARK(ours)->Unit(benchmark::kMicrosecond);
BENCHMARK(theirs)->Unit(benchmark::kMicrosecond);

// Keeps the times to print them in one line.
class Ratio : public benchmark::BenchmarkReporter {
    // Returning false would keep the benchmarks from running.
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override
    {
        // Whatever is not called ours lands in m_theirs, so a further benchmark would need a
        // member of its own.
        for (const Run& run : runs)
            (run.benchmark_name() == "ours" ? m_ours : m_theirs) = run.GetAdjustedCPUTime();
    }
    void Finalize() override
    {
        // A time stays 0 if its benchmark did not run, for instance when a filter on the command
        // line left it out. Nothing is printed then, as there is nothing to compare.
        if (m_ours > 0 && m_theirs > 0)
            std::printf("reading a long answer: %.0f us; nlohmann/json %.0f us\n", m_ours, m_theirs);
    }
    double m_ours = 0;
    double m_theirs = 0;
};

}  // namespace

int main(int argc, char** argv)
{
    // Before anything is timed, both readers must produce the same models. Each result is written
    // back by the same writer and compared as text, which covers the members listed in Fields
    // without a comparison operator for each struct.
    const QString read = QString::fromUtf8(Engine::writeJson(*Engine::readJson<QList<Property>>(answer()).value));
    QList<Property> other;
    for (const Json& entry : Json::parse(answer()))
        other += property(entry);
    // A difference ends the program with exit code 1, because times of readers with different
    // results would not be comparable.
    if (read != QString::fromUtf8(Engine::writeJson(other))) {
        std::puts("the two readers disagree");
        return 1;
    }
    benchmark::Initialize(&argc, argv);
    Ratio reporter;
    // The reporter passed here replaces the library's usual table on the console.
    benchmark::RunSpecifiedBenchmarks(&reporter);
}
