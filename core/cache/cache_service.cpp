/*
 * Answers requests for pictures and meshes out of one timed cache and downloads what is not in it.
 * Both ways look up the address first, then send the request, sort out refusals and hand usable
 * content to keep, which stores it when a rule matches the address. Meshes take a longer path:
 * callers who ask at the same time await one task per address in meshesOnTheWay, and unpacking
 * runs as a background task before the result reaches the cache.
 */
#include "core/cache/cache_service.h"

#include "engine/async/background.h"
#include "engine/text/http_status.h"
#include "engine/text/logging.h"
#include "server/response/service_response.h"

namespace Core {
namespace {

using Engine::MeshData;

// Pictures and meshes count together against this number.
constexpr int CAPACITY = 20;
const Engine::TimeSpan TIME_TO_LIVE = Engine::TimeSpan::fromMinutes(2);

// Besides pictures and meshes by their names: the hosts from which the providers of sign-ins serve their users'
// pictures, under addresses without an extension.
const char* const RULES[] = {
    ".png$",
    ".obj.drc",
    ".drc$",
    "^https://graph\\.facebook\\.com/",
    "^https://platform-lookaside\\.fbsbx\\.com/",
    "^https://[^/]+\\.fbcdn\\.net/",
    "^https://[^/]+\\.googleusercontent\\.com/",
};

bool isSendable(const Server::HttpRequestPtr& request) { return request && !request->Req.Uri.isEmpty(); }

// There is no such file, or not for this player: it would be refused again.
bool isRefused(const Server::HttpResponsePtr& response)
{
    using enum Engine::HttpStatus;
    // A null response counts as NotFound, so callers may dereference the response once this has
    // returned false. Other codes, such as 500, are no refusal and go on to the parsing step.
    switch (response ? Engine::HttpStatus(response->StatusCode()) : NotFound) {
    case BadRequest:
    case Unauthorized:
    case Forbidden:
    case NotFound:
    case Gone:
        return true;
    default:
        return false;
    }
}

// Compressed meshes are right-handed, the map's world is left-handed.
void mirror(MeshData& mesh)
{
    for (QVector3D& point : mesh.points)
        point.setX(-point.x());
    for (QVector3D& normal : mesh.normals)
        normal.setX(-normal.x());
    // Negating x reverses the winding, so two corners of each triangle change places: 0, 1, 2
    // becomes 0, 2, 1. Adding to i, rather than subtracting from the unsigned size, keeps an empty
    // list from wrapping round.
    for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3)
        std::swap(mesh.indices[i + 1], mesh.indices[i + 2]);
}

// Each point gets the mean of its triangles' normals, large triangles counting more.
void addNormals(MeshData& mesh)
{
    mesh.normals.assign(mesh.points.size(), QVector3D());
    for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
        const quint32 a = mesh.indices[i];
        const quint32 b = mesh.indices[i + 1];
        const quint32 c = mesh.indices[i + 2];
        // Left-handed: triangles run clockwise as seen from outside.
        const QVector3D normal =
            QVector3D::crossProduct(mesh.points[b] - mesh.points[a], mesh.points[c] - mesh.points[a]);
        // The cross product is as long as twice the triangle's area, and adding it before
        // normalising gives the weighting: areas of 3 and 1 count as 6 to 2.
        for (const quint32 corner : {a, b, c})
            mesh.normals[corner] += normal;
    }
    // A point that belongs to no triangle keeps its zero vector, which normalize() leaves alone.
    for (QVector3D& normal : mesh.normals)
        normal.normalize();
}

// Uses nothing of the service, so that it can run in the background task. Null means that the
// bytes gave no mesh.
Mesh decode(const QByteArray& bytes)
{
    QString error;
    MeshData mesh = MeshData::fromCompressed(bytes, &error);
    if (mesh.isEmpty()) {
        Engine::Log::error("Mesh: {0}", error);
        return nullptr;
    }
    mirror(mesh);
    // Normals that came with the mesh are kept; mirror has already turned them along with the
    // points.
    if (mesh.normals.empty())
        addNormals(mesh);
    return std::make_shared<const MeshData>(std::move(mesh));
}

}  // namespace

CacheService::CacheService() : cache(CAPACITY, TIME_TO_LIVE)
{
    for (const char* const rule : RULES)
        cache.AddRule(QRegularExpression(QString::fromLatin1(rule)));
}

// An address without a matching rule is a miss even if somebody stored it through Cache(). So is
// an entry of another type, which GetFromCache logs.
template <class T>
std::optional<Response<CacheData<T>>> CacheService::fromCache(const QString& url)
{
    if (!cache.MatchRules(url))
        return {};
    const auto known = cache.GetFromCache<CacheData<T>>(url);
    return known ? std::optional(Response<CacheData<T>>{known, true}) : std::nullopt;
}

// The caller gets the new entry whether or not the cache took it: a full cache, or one that knows
// the address, ignores the put.
template <class T>
Response<CacheData<T>> CacheService::keep(const QString& url, T object)
{
    const auto entry = std::make_shared<CacheData<T>>(std::move(object));
    if (cache.MatchRules(url))
        cache.PutIntoCache(url, entry);
    return {entry, true};
}

Engine::Task<std::optional<ICacheService::ImageResponse>> CacheService::GetImage(Server::HttpRequestPtr request)
{
    if (!isSendable(request))
        co_return std::nullopt;
    const QString url = request->Req.Uri;
    if (const auto known = fromCache<Engine::Sprite>(url))
        co_return known;
    const auto response = co_await request->Send();
    if (isRefused(response))
        co_return std::nullopt;
    const auto* const answer = Server::parsed<Engine::Texture>(*response);
    if (!answer || !answer->Content)
        co_return ImageResponse();
    co_return keep(url, Engine::Sprite(*answer->Content));
}

Engine::Task<std::optional<ICacheService::MeshResponse>> CacheService::GetMesh(Server::HttpRequestPtr request)
{
    if (!isSendable(request))
        co_return std::nullopt;
    const QString url = request->Req.Uri;
    if (const auto known = fromCache<Mesh>(url))
        co_return known;
    // For a new address operator[] adds an empty task, which isValid() tells apart from a running
    // one. A finished task that is still here is replaced, so a failed load can be tried again.
    Engine::Task<std::optional<MeshResponse>>& load = meshesOnTheWay[url];
    if (!load.isValid() || load.isDone())
        load = loadMesh(request);
    const auto answer = co_await load;
    // Clears finished loads of other addresses too; those still running stay for their callers.
    std::erase_if(meshesOnTheWay, [](const auto& one) { return one.second.isDone(); });
    co_return answer;
}

Engine::Task<std::optional<ICacheService::MeshResponse>> CacheService::loadMesh(Server::HttpRequestPtr request)
{
    const QString url = request->Req.Uri;
    const auto response = co_await request->Send();
    if (isRefused(response))
        co_return std::nullopt;
    const auto* const answer = Server::parsed<QByteArray>(*response);
    if (!answer || !answer->Content)
        co_return MeshResponse();
    const QByteArray bytes = *answer->Content;
    // The lambda holds its own QByteArray, which shares the data instead of copying it. Just the
    // decoding goes there: keep touches the cache, which belongs to the main thread.
    const Mesh mesh = co_await Engine::background([bytes] { return decode(bytes); });
    // A failed decode is not stored, so the next request downloads the mesh again.
    co_return mesh ? keep(url, mesh) : MeshResponse();
}

}  // namespace Core
