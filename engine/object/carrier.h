#pragma once
#include <QPointer>
#include <QQuickItem>

namespace Engine {

class Behaviour;

// An item in which an object is drawn that stands elsewhere in the tree, see Behaviour::drawIn.
class Carrier : public QQuickItem {
    Q_OBJECT

public:
    // Lies over `home` wherever that moves, as large, as visible and as transparent. Without a home it stays where it
    // is put.
    explicit Carrier(QQuickItem* home = nullptr);
    ~Carrier() override;

    void follow();
    static void followAll();
    // Those that an item is drawn in.
    static void followAbove(const QQuickItem* item);

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    QPointer<QQuickItem> m_home;
};

}  // namespace Engine
