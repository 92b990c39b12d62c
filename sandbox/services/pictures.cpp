// What data refers to by its address: avatars, icons, cards and banners, drawn on request, and meshes of landmarks.
#include "building_model.h"
#include "services.h"

#include <QBuffer>
#include <QImage>
#include <QPainter>
#include <QPainterPath>

namespace Sandbox {
namespace {

constexpr int SIZE = 256;

enum class Ears { Pointed, Round, Tufts, None };
struct Animal {
    const char* name;
    QRgb background;
    QRgb fur;
    QRgb face;
    Ears ears;
};
constexpr Animal ANIMALS[] = {
    {"fox", 0xFFFFE2CC, 0xFFF07A3C, 0xFFFFF4EA, Ears::Pointed},
    {"owl", 0xFFE6DEF7, 0xFF8A6B52, 0xFFF5E6D0, Ears::Tufts},
    {"cat", 0xFFD9EEF9, 0xFF5B6B8C, 0xFFDCE4F2, Ears::Pointed},
    {"bear", 0xFFF6E7C9, 0xFF9A6A42, 0xFFE8CDA8, Ears::Round},
    {"penguin", 0xFFD3F0F5, 0xFF22344F, 0xFFFFFFFF, Ears::None},
    {"frog", 0xFFE3F6D5, 0xFF53B35A, 0xFFD8F2B8, Ears::Round},
    {"lion", 0xFFFFF0C2, 0xFFE0A032, 0xFFFCE3A6, Ears::Round},
    {"panda", 0xFFDFF3E6, 0xFF2C2F38, 0xFFFFFFFF, Ears::Round},
};

QPolygonF triangle(QPointF a, QPointF b, QPointF c) { return QPolygonF({a, b, c}); }

void drawAnimal(QPainter& painter, const Animal& animal)
{
    painter.fillRect(0, 0, SIZE, SIZE, QColor(animal.background));
    painter.setBrush(QColor(animal.fur));
    painter.drawEllipse(QPointF(128, 290), 110, 90);  // shoulders
    for (const double side : {-1.0, 1.0}) {
        const auto at = [&](double x, double y) { return QPointF(128 + side * x, y); };
        if (animal.ears == Ears::Pointed)
            painter.drawPolygon(triangle(at(20, 78), at(78, 28), at(80, 118)));
        else if (animal.ears == Ears::Tufts)
            painter.drawPolygon(triangle(at(30, 70), at(70, 46), at(74, 100)));
        else if (animal.ears == Ears::Round)
            painter.drawEllipse(at(58, 70), 26, 26);
    }
    painter.drawEllipse(QPointF(128, 132), 82, 74);
    painter.setBrush(QColor(animal.face));
    painter.drawEllipse(QPointF(100, 138), 34, 38);
    painter.drawEllipse(QPointF(156, 138), 34, 38);
    painter.drawEllipse(QPointF(128, 164), 40, 30);
    painter.setBrush(QColor(0x14, 0x21, 0x3D));
    painter.drawEllipse(QPointF(102, 126), 9, 11);
    painter.drawEllipse(QPointF(154, 126), 9, 11);
    painter.drawPolygon(triangle({118, 152}, {138, 152}, {128, 164}));
    painter.setBrush(Qt::white);
    painter.drawEllipse(QPointF(105, 122), 3, 3);
    painter.drawEllipse(QPointF(157, 122), 3, 3);
}

// A tile with an emblem; both follow from the name, so that different things look different.
void drawEmblem(QPainter& painter, const QString& name)
{
    const size_t hash = qHash(name, 7);
    const QColor colour = QColor::fromHsv(int(hash % 360), 150, 215);
    QLinearGradient gradient(0, 0, 0, SIZE);
    gradient.setColorAt(0, colour.lighter(115));
    gradient.setColorAt(1, colour.darker(115));
    painter.setBrush(gradient);
    painter.drawRoundedRect(QRectF(8, 8, SIZE - 16, SIZE - 16), 48, 48);
    painter.setBrush(Qt::white);
    switch (hash / 360 % 4) {
    case 0:  // house
        painter.drawPolygon(triangle({128, 58}, {206, 128}, {50, 128}));
        painter.drawRoundedRect(QRectF(74, 122, 108, 72), 8, 8);
        break;
    case 1:  // coin
        painter.drawEllipse(QPointF(128, 128), 70, 70);
        painter.setBrush(colour);
        painter.drawEllipse(QPointF(128, 128), 48, 48);
        break;
    case 2: {  // star
        QPolygonF star;
        for (int i = 0; i < 10; ++i) {
            QLineF ray = QLineF::fromPolar(i % 2 ? 36 : 80, 90 + i * 36);
            star.append(ray.p2() + QPointF(128, 132));
        }
        painter.drawPolygon(star);
        break;
    }
    default:  // tower blocks
        painter.drawRoundedRect(QRectF(62, 104, 40, 92), 6, 6);
        painter.drawRoundedRect(QRectF(108, 60, 40, 136), 6, 6);
        painter.drawRoundedRect(QRectF(154, 84, 40, 112), 6, 6);
    }
}

Answer picture(const QString& name)
{
    QImage image(SIZE, SIZE, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    const auto animal =
        std::ranges::find_if(ANIMALS, [&](const Animal& one) { return name == QLatin1String(one.name); });
    if (animal != std::end(ANIMALS))
        drawAnimal(painter, *animal);
    else
        drawEmblem(painter, name);
    painter.end();
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "PNG");
    return Answer::bytes(bytes, "image/png");
}

}  // namespace

void addPictures(Backend& backend)
{
    ServiceRoutes routes(backend, "PICTURES");
    const auto draw = [](const Call& call) -> Answer {
        const QString file = call.place("name");
        return file.endsWith(".png") ? picture(file.chopped(4)) : refusal(404, "NOT_FOUND", "There is no such picture");
    };
    routes.get("/{folder}/{name}", draw);
    routes.get("/tarvenor-go/avatars/{name}", draw);
    routes.get("/models/{name}", [](const Call& call) {
        return Answer::bytes(buildingModel(call.place("name")), "application/octet-stream");
    });
}

}  // namespace Sandbox
