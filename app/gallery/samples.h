#pragma once
#include "engine/ui/layout/groups.h"
#include "ui/navigation/flyout/transaction_flyout.h"
#include "ui/widgets/expander.h"

// What features would do with the parts of the interface, in the fewest lines.
namespace App {

// Fills the object in whose `components` it stands.
class Sample : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Kind kind MEMBER m_kind FINAL)

public:
    enum Kind { Discount, Advert, Amounts, Price, Currencies, TypedName };
    Q_ENUM(Kind)

protected:
    void onStarted() override;

private:
    Kind m_kind = Discount;
};

// On an avatar: a face of the backend's pictures, or none.
class AvatarSample : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString face MEMBER m_face FINAL)
    Q_PROPERTY(int level MEMBER m_level FINAL)

protected:
    void onStarted() override;

private:
    QString m_face;
    int m_level = 0;
};

// Copies of an icon: one for each category, or for each kind of premium venue.
class IconGrid : public Engine::GridGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(icon)
    Q_PROPERTY(int most MEMBER m_most FINAL)

public:
    IconGrid();

protected:
    void onCreated() override;

private:
    int m_most = 0;
};

// On a button.
class Opener : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Target opens MEMBER m_target FINAL)
    Q_PROPERTY(QQmlComponent* content MEMBER m_content FINAL)

public:
    enum Target { Venues, Content, RateUs, Toast, Tip, Burst };
    Q_ENUM(Target)

protected:
    void onCreated() override;

private:
    void open();

    Target m_target = Toast;
    QQmlComponent* m_content = nullptr;
};

// On a button.
class LanguageChoice : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString code MEMBER m_code FINAL)

protected:
    void onCreated() override;

private:
    void choose();

    QString m_code;
};

class Section : public UI::SingleButtonExpander {
    Q_OBJECT
    QML_ELEMENT

protected:
    void expand() override { expandTween(this); }
    void collapse() override { collapseTween(this); }
};

class TransactionPage : public UI::TransactionContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, doneButton)

public:
    void Initialize(const std::shared_ptr<Game::ITransactionPayload>&) override {}
    void OnOpened() override
    {
        doneButton->onClick.add([this] { OnTransactionComplete.raise(); });
    }
};

}  // namespace App
