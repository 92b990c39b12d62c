#pragma once
#include <QString>

namespace Platform {

// The languages that the support desk speaks.
enum class SupportLocale {
    Unknown,
    Portuguese,
    Bulgarian,
    Czech,
    Danish,
    Dutch,
    English,
    Finnish,
    French,
    Hungarian,
    German,
    Greek,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Norwegian,
    Polish,
    Romanian,
    Russian,
    Spanish,
    SimplifiedChinese,
    TraditionalChinese,
    Turkish,
    Vietnamese,
    Swedish,
};

// The language of a code such as "pt-BR", or Unknown. Letter case counts.
SupportLocale getSupportLocale(const QString& localeCode);
// The one of the help centre; English for what it has not.
QString getSupportedFaqLocale(const QString& localeCode);

}  // namespace Platform
