#pragma once

#include "platform/Machine.h"

#include <QNetworkAccessManager>

/// Asks real servers: over HTTPS with a certificate that the system trusts, or over plain HTTP on this machine. It
/// follows no redirect, sends no form twice, and gives up on a reply that takes too long or grows too large.
class QtWeb : public Web {
public:
    explicit QtWeb(int patienceSeconds = kPatienceSeconds);

    Reply<WebReply> post(const std::string& address, const WebFields& fields) override;
    Reply<WebReply> get(const std::string& address) override;

private:
    Reply<WebReply> send(const std::string& address, const WebFields* fields);

    QNetworkAccessManager secure_;
    QNetworkAccessManager plain_;  // never through a proxy, which would be another machine
    int patienceSeconds_;
};
