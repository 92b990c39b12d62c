#pragma once
#include "engine/config/config_file.h"

#include <QList>

#include <optional>

namespace Core {

// The flag that stands for a language.
class CountryFlagsConfig : public Engine::ConfigFile {
public:
    struct CountryFlag {
        QString CountryCode;  // of a region, two letters
        QString SpriteName;
        static void Fields(auto& model, auto& field)
        {
            field("CountryCode", model.CountryCode);
            field("SpriteName", model.SpriteName);
        }
    };
    // For languages whose code alone does not lead to a country.
    struct CountryFlagForLanguage {
        QString Iso2LettersLanguageCode;
        QString CountryCode;  // of a language in a region: "ja-JP"
        static void Fields(auto& model, auto& field)
        {
            field("Iso2LettersLanguageCode", model.Iso2LettersLanguageCode);
            field("CountryCode", model.CountryCode);
        }
    };
    struct AssetBundlePath {
        QString BundleName;
        QString AssetName;
        QString SpriteName;
        QString ToString() const { return BundleName + u'/' + AssetName + u'/' + SpriteName; }
    };

    CountryFlagsConfig();

    QString bundleName = QStringLiteral("assets_country_flags");
    QString assetName = QStringLiteral("assets_country_flags");
    QList<CountryFlag> countryFlags;
    QList<CountryFlagForLanguage> cultureCodeForLanguageFallback;

    // For "pt-BR" as well as for "pt". None, with an error in the log, when no flag fits.
    std::optional<AssetBundlePath> GetFlagForLocaleCode(const QString& code) const;
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("bundleName", model.bundleName);
        field("assetName", model.assetName);
        field("countryFlags", model.countryFlags);
        field("cultureCodeForLanguageFallback", model.cultureCodeForLanguageFallback);
    }

private:
    QString regionOfLanguage(const QString& language) const;
};

}  // namespace Core
