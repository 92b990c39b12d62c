#pragma once
#include "core/assets/bundle_loader.h"

namespace BundlesLoader::Bundles::Loaders {

// Takes an animation from a bundle and plays it on the GifImage beside it:
//
//     Image {
//         components: [GifImage {}, GifBundleLoader { fullName: "Bundles/assets_loader/spinner.gif" }]
//     }
class GifBundleLoader : public BundlesLoader::Bundles::Loaders::BundleLoader {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString fullName READ fullName WRITE setFullName FINAL)

public:
    using BundlesLoader::Bundles::Loaders::BundleLoader::BundleLoader;
    QString fullName() const { return bundleType.FullName; }
    void setFullName(const QString& path) { bundleType = Core::BundleType(path); }

protected:
    void onCreated() override;

private:
    bool show(Service::Bundle& bundle, bool changed) override;
};

}  // namespace BundlesLoader::Bundles::Loaders
