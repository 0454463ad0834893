#pragma once

#include "platform/Machine.h"

#include <QObject>

/// Asks real servers: over HTTPS with a certificate that the system trusts, or over plain HTTP on this machine. It
/// follows no redirect, sends no form twice, and gives up on a reply that takes too long or grows too large.
class QtWeb : public Web {
public:
    explicit QtWeb(int patienceSeconds = kPatienceSeconds) : patienceSeconds_(patienceSeconds) {}

    Reply<WebReply> post(const std::string& address, const WebFields& fields) override;
    Reply<WebReply> get(const std::string& address) override;

private:
    Reply<WebReply> send(const std::string& address, const WebFields* fields);

    QObject transfers_;  // has one for each request that is under way
    int patienceSeconds_;
};
