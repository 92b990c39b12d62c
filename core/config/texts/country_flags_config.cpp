/*
 * Finds the flag sprite for a locale code such as "pt-BR" in two steps: code to region, then
 * region to sprite. The region comes from the code itself when it has one, otherwise from its
 * language, first by doubling the language and then by the fallback table. The constructor fills
 * both lists from the constants above it, and GetFlagForLocaleCode searches them in order; Check
 * reports lists or names left empty.
 */
#include "core/config/texts/country_flags_config.h"

#include "engine/text/culture.h"
#include "engine/text/logging.h"

namespace Core {
namespace {

// Region and sprite. A sprite mostly bears the three letters of its region.
constexpr const char* FLAGS =
    "AC=AC - Ascension Island|AD=AND|AE=ARE|AF=AFG|AG=ATG|AI=AIA|AL=ALB|AM=ARM|AO=AGO|AQ=AQ - Antarctica|AR=ARG|"
    "AS=ASM|AT=AUT|AU=AUS|AW=ABW|AX=ALA|AZ=AZE|BA=BIH|BB=BRB|BD=BGD|BE=BEL|BF=BFA|BG=BGR|BH=BHR|BI=BDI|BJ=BEN|"
    "BL=BL - Saint-Barthélemy|BM=BMU|BN=BRN|BO=BOL|BQ=BES|BR=BRA|BS=BHS|BT=BTN|BV=NOR|BW=BWA|BY=BLR|BZ=BLZ|"
    "CA=CAN|CC=CCK|CD=COD|CF=CAF|CG=COG|CH=CHE|CI=CIV|CK=COK|CL=CHL|CM=CMR|CN=CHN|CO=COL|CP=FRA|CR=CRI|CU=CUB|"
    "CV=CPV|CW=CUW|CX=CXR|CY=CYP|CZ=CZE|DE=DEU|DG=IOT|DJ=DJI|DK=DNK|DM=DMA|DO=DOM|DZ=DZA|EA=ESP|EC=ECU|EE=EST|"
    "EG=EGY|EH=ESH|ER=ERI|ES=ESP|ET=ETH|EU=EU|FI=FIN|FJ=FJI|FK=FLK|FM=FSM|FO=FRO|FR=FRA|GA=GAB|GB=GBR|GD=GRD|"
    "GE=GEO|GF=GF - French Guiana|GG=GGY|GH=GHA|GI=GIB|GL=GRL|GM=GMB|GN=GIN|GP=GP - Guadeloupe|GQ=GNQ|GR=GRC|"
    "GS=GS - South Georgia and the South Sandwich Islands|GT=GTM|GU=GUM|GW=GNB|GY=GY - Guyana|HK=HKG|HM=AUS|"
    "HN=HND|HR=HRV|HT=HTI|HU=HUN|IC=IC|ID=IDN|IE=IRL|IL=ISR|IM=IMN|IN=IND|IO=IOT|IQ=IRQ|IR=IRN|IS=ISL|IT=ITA|"
    "JE=JEY|JM=JAM|JO=JOR|JP=JPN|KE=KEN|KG=KGZ|KH=KHM|KI=KIR|KM=COM|KN=KNA|KP=PRK|KR=KOR|KW=KWT|KY=CYM|KZ=KAZ|"
    "LA=LAO|LB=LBN|LC=LCA|LI=LIE|LK=LKA|LR=LBR|LS=LSO|LT=LTU|LU=LUX|LV=LVA|LY=LBY|MA=MAR|MC=MCO|MD=MDA|ME=MNE|"
    "MF=FRA|MG=MDG|MH=MHL|MK=MKD|ML=MLI|MM=MMR|MN=MNG|MO=MAC|MP=MNP|MQ=MTQ|MR=MRT|MS=MSR|MT=MLT|MU=MUS|MV=MDV|"
    "MW=MWI|MX=MEX|MY=MYS|MZ=MOZ|NA=NAM|NC=NC - New Caledonia|NE=NER|NF=NFK|NG=NGA|NI=NIC|NL=NLD|NO=NOR|NP=NPL|"
    "NR=NRU|NU=NIU|NZ=NZL|OM=OMN|PA=PAN|PE=PER|PF=PYF|PG=PNG|PH=PHL|PK=PAK|PL=POL|"
    "PM=PM - Flaga Saint-Pierre & Miquelon|PN=PCN|PR=PRI|PS=PSE|PT=PRT|PW=PLW|PY=PY - Paraguay|QA=QAT|"
    "RE=RE - Réunion|RO=ROU|RS=SRB|RU=RUS|RW=RWA|SA=SAU|SB=SLB|SC=SYC|SD=SDN|SE=SWE|SG=SGP|SH=SH - Saint Helena|"
    "SI=SVN|SJ=NOR|SK=SVK|SL=SLE|SM=SMR|SN=SEN|SO=SOM|SR=SUR|SS=SSD|ST=STP|SV=SLV|SX=SXM|SY=SYR|SZ=SWZ|"
    "TA=TA - Tristan da Cunha|TC=TCA|TD=TCD|TF=TF - French Southern Territories|TG=TGO|TH=THA|TJ=TJK|TK=TKL|"
    "TL=TLS|TM=TKM|TN=TUN|TO=TON|TR=TUR|TT=TTO|TV=TUV|TW=TWN|TZ=TZA|UA=UKR|UG=UGA|UM=USA|UN=UN|US=USA|UY=URY|"
    "UZ=UZB|VA=VAT|VC=VCT|VE=VEN|VG=VGB|VI=VIR|VN=VNM|VU=VUT|WF=WF - Wallis & Futuna|WS=WSM|XK=XK|YE=YEM|"
    "YT=YT - Mayotte|ZA=ZAF|ZM=ZMB|ZW=ZWE";

// Each row gives a language and the culture whose region stands for it when doubling the code
// finds none; "ja" leads to JP through "ja-JP".
constexpr const char* REGIONS_OF_LANGUAGES[][2] = {
    {"ja", "ja-JP"}, {"ko", "ko-KR"}, {"cs", "cs-CZ"}, {"sv", "sv-SE"},   {"el", "el-GR"},
    {"da", "da-DK"}, {"ar", "ar-AE"}, {"fa", "fa-IR"}, {"fil", "fil-PH"}, {"uk", "uk-UA"},
    {"he", "he-IL"}, {"vi", "vi-VN"}, {"ms", "ms-MY"}, {"no", "nb-NO"},   {"en", "en-GB"},
};

// An unknown culture gives an empty text, which tells the caller that no region was found.
QString regionOf(const QString& cultureName)
{
    const std::optional<Engine::Culture> culture = Engine::Culture::find(cultureName);
    return culture ? culture->region() : QString();
}

}  // namespace

CountryFlagsConfig::CountryFlagsConfig()
{
    // The first two characters are the region, and the sprite starts after the "=", at index 3:
    // "AD=AND" gives "AD" and "AND". Sprite names may hold blanks and hyphens but no "|", which
    // parts the rows. UTF-8 is needed for names such as "Saint-Barthélemy".
    for (const QString& row : QString::fromUtf8(FLAGS).split(u'|'))
        countryFlags.append({row.left(2), row.mid(3)});
    for (const auto& [language, culture] : REGIONS_OF_LANGUAGES)
        cultureCodeForLanguageFallback.append({QString::fromLatin1(language), QString::fromLatin1(culture)});
}

QString CountryFlagsConfig::regionOfLanguage(const QString& language) const
{
    // "de" is tried as "de-DE", which suits languages that share their letters with a region.
    if (const QString region = regionOf(language + u'-' + language.toUpper()); !region.isEmpty())
        return region;
    for (const CountryFlagForLanguage& row : cultureCodeForLanguageFallback) {
        // The first row for the language settles the result, even if its culture yields no region.
        if (row.Iso2LettersLanguageCode.compare(language, Qt::CaseInsensitive) == 0)
            return regionOf(row.CountryCode);
    }
    return QString();
}

std::optional<CountryFlagsConfig::AssetBundlePath> CountryFlagsConfig::GetFlagForLocaleCode(const QString& code) const
{
    // A code with a part that names no region, such as "zh-Hant", counts by its language.
    QString region = code.contains(u'-') ? regionOf(code) : QString();
    // Takes the part before the first hyphen, or the whole code when it has none, so "fr" goes on
    // as "fr".
    if (region.isEmpty())
        region = regionOfLanguage(code.section(u'-', 0, 0));
    // Without a region there is nothing to look up, so the search of the flags is not started.
    if (region.isEmpty()) {
        Engine::Log::error("Failed to get country code for Language code: {0}.\nError: no culture has this name", code);
        return std::nullopt;
    }
    // The region is compared without regard to case, and the first match wins. Bundle and asset
    // name are the same for all flags; only the sprite differs. Regions may share one, as BV and
    // SJ both lead to NOR.
    for (const CountryFlag& flag : countryFlags) {
        if (flag.CountryCode.compare(region, Qt::CaseInsensitive) == 0)
            return AssetBundlePath{bundleName, assetName, flag.SpriteName};
    }
    Engine::Log::error("Failed to get Country flag for Locale code: {0}", region);
    return std::nullopt;
}

void CountryFlagsConfig::Check() const
{
    // The four checks are independent, so one pass can report several problems.
    if (bundleName.isEmpty())
        report(QStringLiteral("empty bundleName defined"));
    if (assetName.isEmpty())
        report(QStringLiteral("empty assetName defined"));
    if (countryFlags.isEmpty())
        report(QStringLiteral("no countryFlags defined"));
    if (cultureCodeForLanguageFallback.isEmpty())
        report(QStringLiteral("no cultureCodeForLanguageFallback defined"));
}

}  // namespace Core
