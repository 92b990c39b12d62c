/*
 * Describes model structs for JSON tests through static Fields functions, which hand each member
 * and its JSON key to a visitor passed as field. Since model is an auto& parameter, one listing
 * serves a const model that is read and a mutable one that is filled. Hours has no Fields and
 * stands as a single string instead.
 */
#pragma once
#include "engine/json/json_value.h"
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"

#include <QMap>

#include <memory>

// A model with a member of every type that models may have.
enum class Mood : int { Calm, Busy, Closed = 7 };

struct Place {
    double Latitude = 0;
    float Height = 0;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.Latitude);
        field("height", model.Height);
    }
};

// A value that stands as one text.
struct Hours {
    int From = 0;
    int To = 0;
    static Hours fromText(const QString& text)
    {
        // "8-17" gives 8 and 17. toInt returns 0 for a part that is absent or no number, so an
        // empty text gives 0 and 0.
        return {text.section(u'-', 0, 0).toInt(), text.section(u'-', 1, 1).toInt()};
    }
    QString toText() const { return From == To ? QString() : QStringLiteral("%1-%2").arg(From).arg(To); }
};

struct Shop {
    QString Id;
    QString Note;
    bool Open = false;
    qint32 Floors = 0;
    qint64 Visitors = 0;
    Engine::BigInteger Worth;
    std::optional<qint32> Discount;
    Engine::DateTime Built;
    Mood Today = Mood::Calm;
    Mood Tomorrow = Mood::Calm;
    Place Where;
    std::shared_ptr<Place> Branch;
    Hours Opening;
    QStringList Tags;
    QList<Place> Doors;
    Engine::OrderedMap<qint32> Prices;
    QMap<QString, QString> Owners;
    Engine::JsonValue Extra;
    Engine::RawJson Picture;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("note", model.Note);
        field("open", model.Open);
        field("floors", model.Floors);
        field("visitors", model.Visitors);
        field("worth", model.Worth);
        field("discount", model.Discount);
        field("built", model.Built);
        field("today", model.Today);
        // Uses the visitor's text function although Today has the same type, so a visitor must
        // offer both forms.
        field.text("tomorrow", model.Tomorrow);
        field("where", model.Where);
        field("branch", model.Branch);
        field("opening", model.Opening);
        field("tags", model.Tags);
        field("doors", model.Doors);
        field("prices", model.Prices);
        field("owners", model.Owners);
        field("extra", model.Extra);
        field("picture", model.Picture);
    }
};
