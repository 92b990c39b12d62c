/*
 * Gives canvases a carrier item on the stage, scales it to the window and stacks it among the
 * others. The one Screen holds the scale, the usable room and the carriers; settle() decides
 * whether a canvas needs a carrier and makes or drops it. Changes of order or place only set a
 * flag, and arrange() sorts when the main loop reaches its Layout or Destroyed phase. A resize
 * lays out the topmost canvases alone, while those inside others follow the object they belong to.
 */
#include "engine/ui/layout/canvas.h"

#include "engine/async/main_loop.h"
#include "engine/device/screen_facts.h"
#include "engine/object/carrier.h"
#include "engine/object/scene.h"
#include "engine/ui/layout/window_room.h"
#include "engine/ui/look/graphic.h"

#include <QQuickWindow>

namespace Engine {
namespace {

constexpr QSizeF SMALLEST(1080, 1920);

// What all canvases have in common: the window, and their order on it.
class Screen : public QObject {
public:
    static Screen& instance()
    {
        // Never deleted, so canvases that die late can still take themselves out of its tables.
        static Screen* const screen = new Screen;
        return *screen;
    }

    Screen()
    {
        MainLoop::instance().during(Phase::Layout, [this](float) { arrange(); });
        MainLoop::instance().during(Phase::Destroyed, [this](float) { arrange(); });
        static_cast<void>(ScreenFacts::instance().safeMargins.subscribe([this](const QMarginsF&) { resize(); }));
    }

    void watch(QQuickItem* stage)
    {
        if (m_stage == stage)
            return;
        if (m_stage)
            m_stage->disconnect(this);
        m_stage = stage;
        if (stage) {
            connect(stage, &QQuickItem::widthChanged, this, &Screen::resize);
            connect(stage, &QQuickItem::heightChanged, this, &Screen::resize);
            connect(stage, &QQuickItem::windowChanged, this, &Screen::resize);
            if (stage->window())  // another display may be denser
                connect(stage->window(), &QWindow::screenChanged, this, &Screen::resize);
        }
        resize();
    }

    void resize()
    {
        // Without a stage that has a size, the smallest layout stands in, which keeps the sizes
        // above zero.
        const QRectF all(QPointF(), m_stage && !m_stage->size().isEmpty() ? m_stage->size() : SMALLEST);
        window = all.size();
        room = all.marginsRemoved(ScreenFacts::instance().safeMargins.value());
        // Margins that would leave nothing are ignored.
        if (room.isEmpty())
            room = all;
        const qreal wide = rule ? rule(room.width()) : room.width() / SMALLEST.width();
        // The smaller factor wins, so the height never falls below 1920 units. A room of 2160 by
        // 2880 without a rule gives min(2, 1.5) = 1.5, and so 1440 by 1920 units.
        scale = std::min(wide, room.height() / SMALLEST.height());
        for (auto cover = covers.cbegin(); cover != covers.cend(); ++cover)
            lay(cover.key(), cover.value());
        Graphic::setResolution(scale
                               * (m_stage && m_stage->window() ? m_stage->window()->effectiveDevicePixelRatio() : 1));
    }

    void lay(QQuickItem* carrier, bool wholeWindow) const
    {
        carrier->setScale(scale);
        carrier->setPosition(wholeWindow ? QPointF() : room.topLeft());
        // The size is in layout units, as the item's scale enlarges it again.
        carrier->setSize((wholeWindow ? window : room.size()) / scale);
    }

    // Items above each other on the stage, lowest first.
    void arrange()
    {
        if (!std::exchange(changed, false))
            return;
        struct Entry {
            int order;
            std::vector<int> path;
            QQuickItem* item;
        };
        std::vector<Entry> entries;
        for (auto entry = carriers.cbegin(); entry != carriers.cend(); ++entry) {
            const Canvas* const canvas = entry.key();
            std::vector<int> path;
            const Behaviour* object = canvas->object();
            // Climbs from the canvas to its root and notes the index at each step. A root has no
            // parent to count it, so its place among the scene's roots is used.
            for (; object; object = object->parentObject()) {
                const auto roots = object->parentObject() ? std::vector<Behaviour*>() : Scene::instance().roots();
                path.push_back(roots.empty() ? object->siblingIndex()
                                             : int(std::find(roots.begin(), roots.end(), object) - roots.begin()));
            }
            std::reverse(path.begin(), path.end());
            entries.push_back({canvas->order(), std::move(path), entry.value()});
        }
        // Paths compare number by number, and a shorter one comes before those it begins: 0,2 then
        // 0,2,1 then 1. So a canvas lies below those inside it when their orders are equal. The z
        // then adds a fraction under one: three canvases of order 5 get 5.25, 5.5 and 5.75, which
        // stays below order 6.
        std::stable_sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
            return std::tie(a.order, a.path) < std::tie(b.order, b.path);
        });
        // Equal orders differ by less than one.
        for (std::size_t i = 0; i < entries.size(); ++i)
            entries[i].item->setZ(entries[i].order + qreal(i + 1) / qreal(entries.size() + 1));
    }

    std::function<qreal(qreal width)> rule;
    qreal scale = 1;
    QSizeF window = SMALLEST;
    QRectF room{QPointF(), SMALLEST};  // the window without the unsafe margins, from the upper left
    bool changed = false;
    QHash<Canvas*, QQuickItem*> carriers;
    QHash<QQuickItem*, bool> covers;  // those that are above all others, and whether they lie behind the margins, too

private:
    QPointer<QQuickItem> m_stage;
};

}  // namespace

// Screen counts from the upper left, the result from the lower left: with a window 2000 high and a
// room from 100 to 1950, y is 50.
QRectF roomInWindow()
{
    const Screen& screen = Screen::instance();
    return {QPointF(screen.room.x(), screen.window.height() - screen.room.bottom()), screen.room.size()};
}

Canvas::Canvas(QQuickItem* parent) : Behaviour(parent) {}

Canvas::~Canvas()
{
    if (!m_carrier)
        return;
    // Both tables hold plain pointers, so the entries must go before the carrier is deleted with
    // this canvas.
    Screen::instance().carriers.remove(this);
    Screen::instance().covers.remove(m_carrier.get());
    // Its object may live on without it.
    if (m_rider)
        m_rider->drawIn(nullptr);
}

Canvas* Canvas::canvasAbove() const { return object() ? object()->getFromParentUp<Canvas>() : nullptr; }

// Without an order of its own it asks upwards until a canvas has one or is the topmost.
int Canvas::order() const
{
    const Canvas* const above = m_hasOwnOrder ? nullptr : canvasAbove();
    return above ? above->order() : m_order;
}

std::optional<int> Canvas::ownOrder() const { return m_hasOwnOrder || m_top ? std::optional(order()) : std::nullopt; }

void Canvas::setOrder(int order)
{
    m_order = order;
    // Needed here, since setHasOwnOrder() returns early when the canvas already has an order of
    // its own.
    Screen::instance().changed = true;
    setHasOwnOrder(true);
}

void Canvas::setHasOwnOrder(bool own)
{
    if (m_hasOwnOrder == own)
        return;
    m_hasOwnOrder = own;
    settle();
}

void Canvas::setScaleRule(std::function<qreal(qreal width)> rule)
{
    Screen::instance().rule = std::move(rule);
    Screen::instance().resize();
}

qreal Canvas::scaleFactor() { return Screen::instance().scale; }
QSizeF Canvas::rootSize() { return Screen::instance().room.size() / scaleFactor(); }

void Canvas::onMoved()
{
    // Until then settle() does nothing but ask for a new sorting, so properties set earlier make
    // no carrier.
    m_joined = true;
    settle();
}

// Brings the carrier in line with the present place in the tree. It may run any number of times: a
// carrier that still fits is kept.
void Canvas::settle()
{
    Behaviour* const target = object();
    QQuickItem* const stage = Scene::instance().stage();
    Screen& screen = Screen::instance();
    screen.changed = true;
    if (!m_joined || !target || target->isDestroyed())
        return;
    screen.watch(stage);
    const bool top = !canvasAbove();
    const bool apart = stage && (top || m_hasOwnOrder);
    // A carrier is also replaced when the canvas becomes or stops being the topmost, because it is
    // built with or without a home to follow, and when the stage changes. The target is taken out
    // of it first, then the table entries go, and only then the item itself.
    if (m_carrier && (!apart || top != m_top || m_carrier->parentItem() != stage)) {
        target->drawIn(nullptr);
        screen.carriers.remove(this);
        screen.covers.remove(m_carrier.get());
        m_carrier.reset();
    }
    m_top = top;
    if (!apart || m_carrier)
        return;
    Behaviour* const home = target->parentObject();
    m_carrier = std::make_unique<Carrier>(top ? nullptr : home);
    m_carrier->setParentItem(stage);
    // onEnabled shows it. A copy that is kept for reading sizes never comes so far.
    m_carrier->setVisible(target->isLive());
    screen.carriers.insert(this, m_carrier.get());
    m_rider = target;
    if (top) {
        const bool wholeWindow = target->get<WholeWindow>();
        // From here on each resize lays it out again; the call below does so for the present size.
        screen.covers.insert(m_carrier.get(), wholeWindow);
        screen.lay(m_carrier.get(), wholeWindow);
        // It fills that room, unless its layout says where it lies.
        const RectPlace place = target->place();
        // Both anchors in the upper left corner count as no layout given.
        if (place.anchorMin == place.anchorMax && place.anchorMin == QPointF(0, 1))
            target->setMargin(0);
    } else {
        m_carrier->follow();
    }
    target->drawIn(m_carrier.get());
}

void Canvas::onEnabled()
{
    Behaviour::onEnabled();
    if (m_carrier)
        m_carrier->setVisible(true);
    Screen::instance().changed = true;
}

void Canvas::onDisabled()
{
    Behaviour::onDisabled();
    // Its parents may be hidden, which it would not notice where it is drawn.
    if (m_carrier)
        m_carrier->setVisible(false);
}

}  // namespace Engine
