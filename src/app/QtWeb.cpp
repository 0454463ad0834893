#include "app/QtWeb.h"

#include "platform/SafeAddress.h"

#include <QNetworkAccessManager>
#include <QNetworkProxy>
#include <QNetworkReply>
#include <QTimer>
#include <cctype>
#include <chrono>
#include <cstring>
#include <iterator>

namespace {

/// A form on its way to the server. It goes out once: Qt would send it again when the server hangs up without an
/// answer, though the server may have done what it says. It may hold a password, so it is written without copies and
/// wiped at its end.
class Form : public QIODevice {
public:
    explicit Form(const WebFields& fields)
    {
        std::size_t letters = 0;
        for (const auto& [name, value] : fields) letters += name.size() + value.size() + 1;
        text_.reserve(3 * letters);
        for (const auto& [name, value] : fields) {
            if (!text_.empty()) text_ += '&';
            addEncoded(name);
            text_ += '=';
            addEncoded(value);
        }
        open(ReadOnly | Unbuffered);
    }
    ~Form() override { explicit_bzero(text_.data(), text_.size()); }

    qint64 size() const override { return std::ssize(text_); }
    bool isSequential() const override { return true; }

    /// Qt asks before each new try, also when the one before had not come to the form yet.
    bool reset() override { return sent_ == 0; }

private:
    qint64 readData(char* to, qint64 most) override
    {
        const std::size_t piece = text_.copy(to, most, sent_);
        sent_ += piece;
        return static_cast<qint64>(piece);
    }
    qint64 writeData(const char*, qint64) override { return -1; }

    void addEncoded(std::string_view text)
    {
        constexpr std::string_view kDigits = "0123456789ABCDEF", kPlainMarks = "-._~";
        for (const char letter : text) {
            const auto byte = static_cast<unsigned char>(letter);
            if ((byte < 0x80 && std::isalnum(byte)) || kPlainMarks.find(letter) != kPlainMarks.npos)
                text_ += letter;
            else
                text_.append({'%', kDigits[byte / 16], kDigits[byte % 16]});
        }
    }

    std::string text_;
    std::size_t sent_ = 0;
};

/// Qt's own words would name the address.
std::string whyNotArrived(const QNetworkReply& transfer)
{
    const int status = transfer.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const QNetworkReply::NetworkError error = transfer.error();
    if (status >= 300 && status < 400) return "a redirect";
    if (error == QNetworkReply::SslHandshakeFailedError) return "no trusted certificate";
    if (error == QNetworkReply::OperationCanceledError) return "too slow or too long";
    const bool onlyHttpError = status >= 400 && error >= QNetworkReply::ContentAccessDenied;
    return error == QNetworkReply::NoError || onlyHttpError ? "" : "network error " + std::to_string(error);
}

}  // namespace

Reply<WebReply> QtWeb::post(const std::string& address, const WebFields& fields) { return send(address, &fields); }

Reply<WebReply> QtWeb::get(const std::string& address) { return send(address, nullptr); }

Reply<WebReply> QtWeb::send(const std::string& address, const WebFields* fields)
{
    const Reply<WebReply> reply;
    if (!isSafeAddress(address)) {
        reply.give({.error = "plain HTTP to another machine"});
        return reply;
    }
    QNetworkRequest request(QUrl(QString::fromStdString(address)));
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    request.setRawHeader("Connection", "close");
    request.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
    // Each on a connection of its own: the server could just be closing one that was used before. A manager would take
    // one again unless the server, too, says that it closes.
    auto* const manager = new QNetworkAccessManager(&transfers_);
    if (!isHttps(address)) manager->setProxy(QNetworkProxy::NoProxy);  // a proxy would be another machine
    QNetworkReply* transfer = nullptr;
    if (fields) {
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
        auto* const form = new Form(*fields);
        request.setHeader(QNetworkRequest::ContentLengthHeader, form->size());
        request.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
        transfer = manager->post(request, form);
        form->setParent(transfer);
    } else {
        transfer = manager->get(request);
    }

    QTimer::singleShot(std::chrono::seconds(patienceSeconds_), transfer, &QNetworkReply::abort);
    const auto body = std::make_shared<std::string>();
    const auto take = [transfer, body] {
        while (transfer->isReadable() && body->size() <= WebReply::kLongestBody) {
            const QByteArray piece = transfer->read(1 << 16);
            if (piece.isEmpty()) break;
            body->append(piece.constData(), piece.size());
        }
        return body->size() <= WebReply::kLongestBody;
    };
    QObject::connect(transfer, &QNetworkReply::readyRead, transfer, [transfer, take] {
        if (!take()) transfer->abort();
    });
    QObject::connect(transfer, &QNetworkReply::finished, transfer, [transfer, take, body, reply, manager] {
        const std::string error = take() ? whyNotArrived(*transfer) : "too long";
        reply.give({.arrived = error.empty(), .error = error, .body = error.empty() ? std::move(*body) : ""});
        manager->deleteLater();
    });
    return reply;
}
