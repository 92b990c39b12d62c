#include "ui/navigation/popup/popup.h"

namespace UI {

class Popup::Mark : public IClosable {
public:
    bool IsClosed() const override { return closed; }
    bool closed = false;
};

Popup::Popup(QQuickItem* parent) : Canvas(parent), m_mark(std::make_shared<Mark>()), m_cts(this)
{
    // One that is destroyed by other means has closed as well.
    life().atEnd([mark = m_mark] { mark->closed = true; });
}

bool Popup::IsClosed() const { return m_mark->closed; }
std::shared_ptr<const IClosable> Popup::Closable() const { return m_mark; }

void Popup::arrive(const Game::PayloadPtr& payload, int sortOrder)
{
    setOrder(sortOrder);
    // Work for an earlier payload must end with the popup too, so a source that still serves is kept.
    if (m_cts.isCancelled())
        m_cts = Engine::CancellationSource(this);
    if (auto* const receiver = dynamic_cast<PayloadReceiver*>(this))
        receiver->TakePayload(payload);
}

void Popup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) { arrive(payload, sortOrder); }
void Popup::OnReopened(const Game::PayloadPtr& payload, int sortOrder) { arrive(payload, sortOrder); }

void Popup::Close()
{
    if (m_mark->closed)
        return;
    m_cts.cancel();
    m_mark->closed = true;
    OnClose.raise(this);
    onPopupClosed();
    destroy();
}

}  // namespace UI
