#pragma once
#include "core/assets/bundle_loader.h"

namespace Core {

// Takes an animation from a bundle and plays it on the GifImage beside it:
//
//     Image {
//         components: [GifImage {}, GifBundleLoader { fullName: "Bundles/assets_loader/spinner.gif" }]
//     }
class GifBundleLoader : public Core::BundleLoader {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString fullName READ FullName WRITE SetFullName FINAL)

public:
    using Core::BundleLoader::BundleLoader;
    QString FullName() const { return bundleType.FullName; }
    void SetFullName(const QString& path) { bundleType = Core::BundleType(path); }

protected:
    void onCreated() override;

private:
    bool show(Bundle& bundle, bool changed) override;
};

}  // namespace Core
