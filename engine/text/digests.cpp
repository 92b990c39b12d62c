/*
 * Computes digests and random identifiers with Qt and returns them as hexadecimal text.
 */
#include "engine/text/digests.h"

#include <QCryptographicHash>
#include <QRandomGenerator>
#include <QUuid>

namespace Engine {
namespace {

QString digest(QByteArrayView data, QCryptographicHash::Algorithm algorithm)
{
    QCryptographicHash hash(algorithm);
    hash.addData(data);
    return QString::fromLatin1(hash.result().toHex());
}

}  // namespace

QString sha256(QByteArrayView data) { return digest(data, QCryptographicHash::Sha256); }
QString md5(QByteArrayView data) { return digest(data, QCryptographicHash::Md5); }

QString newUuid() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

QString randomHex(int bytes)
{
    QByteArray data(bytes, Qt::Uninitialized);
    // The array starts uninitialized, so the loop must fill all of it, from the operating system's
    // generator. Two digits per byte make 16 bytes a text of 32 characters.
    for (char& byte : data)
        byte = char(QRandomGenerator::system()->bounded(256));
    return QString::fromLatin1(data.toHex());
}

}  // namespace Engine
