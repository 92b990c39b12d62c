#pragma once
#include "engine/object/layout_part.h"
#include "ui/pictures/picture_load.h"

namespace UI {

// Shows a picture from the web on the Image that it is a component of:
//
//     Image { components: RemotePicture { id: icon } }
//     icon->Load(offer.IconURL, token);
//
// Without a picture the image is invisible.
class RemotePicture : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(Engine::Behaviour, frame)  // hidden when a load has brought no picture

public:
    using Behaviour::Behaviour;

    Engine::Task<> Load(QString url, Engine::CancellationToken token);
    // The same for things that follow each other: the last one's picture doesn't stand for the next one.
    Engine::Task<> LoadNext(QString url, Engine::CancellationToken token);
    // Also drops a load that is under way.
    void Clear();
    bool HasPicture() const;

protected:
    void onCreated() override;

private:
    void show(const Engine::Sprite& sprite);

    QString m_url;  // of LoadNext()
    PictureLoad m_load{[this](const Engine::Sprite& picture) { show(picture); }};
};

}  // namespace UI
