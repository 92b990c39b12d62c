// `troubles`: plays a table of changes, each under every trouble of the backend. tests/runs/bad_days/changes.table says
// how a row is written.
#include "app/desktop/remote_control/objects.h"
#include "app/desktop/script/script_changes.h"
#include "app/desktop/script/script_player.h"
#include "ui/text/string_utils.h"

#include <QJsonArray>
#include <QLineF>
#include <QLocale>
#include <QRegularExpression>

#include <cstdio>
#include <utility>

namespace App {

struct ScriptPlayer::Trouble {
    const char* name;
    const char* order;    // to the sandbox; %1 is the call
    double seconds;       // from the request until all that follows it is over
    bool isCarriedOut;    // by the backend
    bool isAnswered;      // with its success
    bool isLeft = false;  // before the next press the player leaves the view and comes back
};

// What was seen between the press and the end of the trouble.
struct ScriptPlayer::Outcome {
    int requests = 0;
    bool succeeded = false;
    QString toast;
};

namespace {

constexpr double SLOW_SECONDS = 3;
constexpr double LOOK_SECONDS = 0.5;
constexpr int MOST_STEPS_BACK = 12;
constexpr double LONGEST_MOVE = 10;
constexpr double LONGEST_COUNT = 5;
constexpr double LONGEST_WAY_TO_A_REQUEST = 15;  // an advert is played first
constexpr double LONGEST_DELIVERY = 45;          // the client asks again every 30 s at the latest

// In full, as "24,000", or in short.
bool showsAmount(const QString& text, qint64 amount)
{
    using UI::StringUtils::priceShortNotation;
    return showsText(text, QLocale(QLocale::English).toString(amount))
           || showsText(text, priceShortNotation(QString::number(amount), {}).trimmed());
}

}  // namespace

void ScriptPlayer::troubles(const ScriptLine& line)
{
    static const Trouble TROUBLES[] = {
        {"500", "fail %1 500", 4, false, false},
        {"dropped", "drop %1 afterwards", 3, true, false},
        {"garbage", "garbage %1 afterwards", 3, true, false},
        {"slow", "delay %1 3", SLOW_SECONDS + 4, true, true},
    };
    static const Trouble REFUSED{"refused", "fail %1 409 BUSY", 4, false, false, true};
    static const Trouble KILLED{"killed", "drop %1 afterwards", 0, true, false};
    static const Trouble GATEWAY{"garbage", "garbage %1", 3, false, false};
    const QList<Change> changes = readChanges(besideScript(line.Word(1)), line, 2);
    run("backend keep");
    QStringList failed;
    for (const Change& change : changes) {
        std::vector<Trouble> troubles(std::begin(TROUBLES), std::end(TROUBLES));
        if (change.isPaid) {
            troubles[2] = GATEWAY;
            troubles.push_back(KILLED);
        } else if (!change.isRepeated)
            troubles.push_back(REFUSED);
        for (const Trouble& trouble : troubles) {
            const QString cell = change.name + ", " + trouble.name;
            try {
                playCell(change, trouble);
                run("backend recall");
                run("reload player");
            } catch (const ScriptFault& fault) {
                // One run tells of all rows.
                std::fprintf(stderr, "%s: %s\n", qPrintable(cell), qPrintable(fault.text.simplified()));
                failed += cell;
                run("picture \"" + QString(cell).remove(QRegularExpression("[^\\w ]")) + '"');
                run("backend ok");
                run("backend recall");
                run("leave");
                run("reload player");
                break;
            }
        }
    }
    if (!failed.isEmpty())
        throw ScriptFault{"these went wrong: " + failed.join("; ")};
}

// As `wait`, in far fewer frames.
void ScriptPlayer::await(const QString& fact, double seconds)
{
    for (; seconds > 0 && !holds(fact); seconds -= LOOK_SECONDS)
        frame(LOOK_SECONDS);
    const Answer answer = claim(readScript("expect " + fact)[0]);
    if (!answer.holds)
        throw ScriptFault{fact + ": " + answer.found};
}

// From the map to a button that is ready to be pressed.
void ScriptPlayer::playWay(const Change& change)
{
    playLines(change.way);
    if (change.press.words.isEmpty())
        return;
    await("no toast any", 20);
    await("usable " + change.press.text.section(' ', 1), 10);
    run("device forget events");
}

// Leaves the view, and returns by the last tap of the way that can be played from where that led. From the map it is
// the whole way, in the same state as at first: some ways spend what they need.
void ScriptPlayer::comeBack(const Change& change)
{
    const QString button = change.press.text.section(' ', 1);
    const auto canBegin = [this](const ScriptLine& line) {
        return line.Word(0) == "tap" && fact("usable", line, 1).holds;
    };
    if (!change.leave.isEmpty())
        run(change.leave);
    QHash<QString, int> tried;
    QString step;
    for (int steps = 0; steps < MOST_STEPS_BACK; ++steps) {
        run("advance 1");
        if (isOnTheMap()) {
            run("advance 5");  // some popups are left only by taking what they give, which still arrives
            run("backend recall");
            run("reload player");
            return playWay(change);
        }
        if (!holds("usable " + button)) {
            const auto begin = std::find_if(change.way.crbegin(), change.way.crend(), canBegin);
            if (begin != change.way.crend()) {
                const QList<ScriptLine> way = change.way.mid(change.way.crend() - begin - 1);
                playLines(way);
                run("advance 1");
                // What was just filled anew under the finger took no tap.
                if (!holds("usable " + button) && canBegin(*begin))
                    playLines(way);
                return await("usable " + button, 10);
            }
        }
        step = tryWayOut(tried, step);
    }
    throw ScriptFault{"nothing leads out of the view"};
}

void ScriptPlayer::playCell(const Change& change, const Trouble& trouble)
{
    const auto require = [](bool holds, const QString& otherwise) {
        if (!holds)
            throw ScriptFault{otherwise};
    };
    const QString button = change.press.text.section(' ', 1);
    playWay(change);
    require(!change.success || !claim(*change.success).holds, "what shows its success holds before the press");

    run("backend " + QString(trouble.order).arg(change.method + ' ' + change.call));
    const Outcome outcome = pressAndWatch(change, trouble);
    const bool isKilled = trouble.seconds == 0;
    if (isKilled)
        m_client.Kill();
    run("backend ok");
    if (isKilled) {
        startAgain();
        run("wait screen MapScreen 30");
    }
    if (change.isRepeated && !trouble.isAnswered) {
        require(!outcome.toast.isEmpty(), "the player is not told");
        for (double waited = 0; waited < LONGEST_DELIVERY; waited += LOOK_SECONDS)
            frame(LOOK_SECONDS);
        require(!change.success || claim(*change.success).holds, "its success does not show");
        await("no loader any", 6);
        run("leave");
        return;
    }
    if (change.isPaid) {
        await("unfinished 0", LONGEST_DELIVERY);
        await("events 1 purchase_custom", 2);
        if (isKilled) {
            run("open map undisturbed");
            run("wait greeted 20");
            return;
        }
    } else {
        require(outcome.requests == 1, QString("it was sent %1 times").arg(outcome.requests));
    }
    if (trouble.isAnswered) {
        require(outcome.succeeded || !change.success, "its success does not show");
        const bool isToastItsSuccess = change.success && change.success->Word(1) == "toast";
        require(outcome.toast.isEmpty() || isToastItsSuccess, "it went well, but " + outcome.toast);
    } else {
        require(trouble.isCarriedOut || !outcome.succeeded, "a success shows, though nothing was done");
        require(!change.tellsFailure || !outcome.toast.isEmpty() || outcome.succeeded, "the player is not told");
    }
    await("no loader any", 6);

    if (!trouble.isCarriedOut && (change.staysUsable || trouble.isLeft) && !change.isPaid) {
        await("no toast any", 10);
        require(!change.staysUsable || holds("usable " + button), "the button is not usable again");
        if (trouble.isLeft)
            comeBack(change);
        const Outcome again = pressAndWatch(change, {"none", "", 4, true, true});
        require(again.requests == 1, QString("the next press sent it %1 times").arg(again.requests));
        require(again.succeeded || !change.success, "the success of the next press does not show");
    }
    run("leave");
}

// A list that still fills moves what stands below, and nobody presses a button that runs away. Nor does what has come
// under the finger by a tap that paid take a press at once.
QPointF ScriptPlayer::placeAtRest(const ScriptLine& press)
{
    QPointF place = placeIn(press, 0);
    int looksAtRest = 0;
    for (double waited = 0; waited < LONGEST_MOVE && looksAtRest < 3; waited += LOOK_SECONDS) {
        frame(LOOK_SECONDS);
        const QPointF before = std::exchange(place, placeIn(press, 0));
        looksAtRest = before == place ? looksAtRest + 1 : 0;
    }
    return seenIn(press, 0);
}

ScriptPlayer::Money ScriptPlayer::money()
{
    Money amounts;
    for (const QString& line : m_server.command("books").split('\n')) {
        if (const QString what = line.section(' ', 0, 0); QStringList{"cash", "coins", "influence"}.contains(what))
            amounts[what] = line.section(' ', 1).toLongLong();
    }
    return amounts;
}

// What in the top bar is neither what the player had before his press nor what he has now.
QString ScriptPlayer::wrongInTopBar(const Money& before)
{
    const QJsonObject bar = ask("money")["bar"].toObject();
    const Money now = money();
    for (const QString& what : bar.keys()) {
        const QString shown = bar[what].toString();
        if (!showsAmount(shown, before[what]) && !showsAmount(shown, now[what]))
            return QString("of %1 %2, then %3, the top bar shows %4")
                .arg(before[what])
                .arg(what)
                .arg(now[what])
                .arg(shown);
    }
    return {};
}

// What the button has named was taken, or given, and the coins that were taken are those that were reported.
void ScriptPlayer::checkPrice(const QJsonObject& price, const Money& before)
{
    const Money now = money();
    for (const QString& what : price.keys()) {
        const qint64 moved = std::abs(before[what] - now[what]);
        if (!showsAmount(price[what].toString(), moved))
            throw ScriptFault{
                QString("the button named %1 %2, and it was %3").arg(price[what].toString(), what).arg(moved)};
    }
    const qint64 coins = before["coins"] - now["coins"];
    for (const QJsonValue& reported : ask("money")["reported"].toArray()) {
        if (coins > 0 && reported.toInteger() != coins)
            throw ScriptFault{QString("%1 coins were taken, and %2 reported").arg(coins).arg(reported.toInteger())};
    }
    checkTopBar(now);
}

void ScriptPlayer::checkTopBar(const Money& before)
{
    // It counts up and down.
    for (double waited = 0; waited < LONGEST_COUNT && !wrongInTopBar(before).isEmpty(); waited += LOOK_SECONDS)
        frame(LOOK_SECONDS);
    if (const QString wrong = wrongInTopBar(before); !wrong.isEmpty())
        throw ScriptFault{wrong};
}

// While an answer is slow the player presses again and again, whenever the button lets him.
ScriptPlayer::Outcome ScriptPlayer::pressAndWatch(const Change& change, const Trouble& trouble)
{
    const qsizetype slash = change.call.indexOf('/');
    const auto count = [&] {
        return m_server.countRequests(change.method.toLatin1(), change.call.left(slash),
                                      slash < 0 ? QString() : change.call.mid(slash));
    };
    const int before = count();
    const QPointF place = placeAtRest(change.press);
    const bool isSlow = QString(trouble.order).startsWith("delay");
    const auto pressAgain = [&] {
        // Another view may have a button of that name.
        if (fact("usable", change.press, 1).holds && QLineF(placeIn(change.press, 0), place).length() < 50)
            pressAt(place, 1);
    };

    const Money moneyBefore = money();
    const auto named = [&] { return ask("money", wanted(change.press, 1))["price"].toObject(); };
    QJsonObject price = named();
    pressAt(place, 1);
    for (double waited = 0; count() == before; waited += LOOK_SECONDS) {
        // Nobody has agreed to a price that came while the finger was down.
        if (const QJsonObject now = named(); !now.isEmpty() && now != price) {
            price = now;
            pressAt(placeAtRest(change.press), 1);
        }
        if (waited > LONGEST_WAY_TO_A_REQUEST) {
            const QPointF now = placeIn(change.press, 0);
            throw ScriptFault{QString("the press at %1, %2 sends nothing; its button is at %3, %4, and %5")
                                  .arg(place.x())
                                  .arg(place.y())
                                  .arg(now.x())
                                  .arg(now.y())
                                  .arg(fact("usable", change.press, 1).holds ? "usable" : "not usable")};
        }
        if (isSlow)
            pressAgain();
        frame(LOOK_SECONDS);
    }
    Outcome outcome;
    for (double waited = 0; waited < trouble.seconds; waited += LOOK_SECONDS) {
        if (isSlow && waited < SLOW_SECONDS - 1) {
            checkTopBar(moneyBefore);
            pressAgain();
        }
        if (const Answer toast = claim(readScript("expect toast any")[0]); toast.holds)
            outcome.toast = toast.found;
        outcome.succeeded = outcome.succeeded || (change.success && claim(*change.success).holds);
        frame(LOOK_SECONDS);
    }
    outcome.requests = count() - before;
    if (trouble.isAnswered)
        checkPrice(price, moneyBefore);
    return outcome;
}

}  // namespace App
