/*
 * Carries one operation to the server and turns the reply into a `RequestOutcome`. The constructor
 * builds the form, the first `step` sends and wipes it, and later ones wait until a reply is there
 * or patience runs out. `judge` then sorts the reply into success, refusal or failure, and hands
 * only a success to the reader. The server settings are taken once per exchange, so the proof in
 * the form and the reading of the reply use the same keys.
 */
#include "online/Exchange.h"

#include "online/BadReply.h"
#include "online/MCrypt.h"
#include "state/Functions.h"
#include "state/SaveManager.h"
#include "state/records/OnlineRecords.h"

#include <cassert>
#include <iostream>
#include <sstream>

namespace {

constexpr std::size_t kEnvelopeFields = 4;

/// The server knows a player by this id alone, so it is on the disk before the server hears of it.
std::string deviceID()
{
    static std::string saved;
    const std::string id = Functions::AndroidIdRetriever();
    // One save per run is enough while the id stays the same; after a failed one the next call
    // tries again.
    if (id != saved && SaveManager::Save()) saved = id;
    return id;
}

// Splits the operation's field list at white space. A name ending in '#' stands for one field per
// seat: "status#" becomes "status1", "status2" and so on up to `kSeats`.
std::vector<std::string> fieldNames(const ServerOperation& operation)
{
    std::vector<std::string> names;
    std::istringstream fields{std::string(operation.fields)};
    for (std::string name; fields >> name;) {
        if (name.ends_with('#')) {
            name.pop_back();
            for (int seat = 1; seat <= kSeats; ++seat) names.push_back(name + std::to_string(seat));
        } else {
            names.push_back(name);
        }
    }
    return names;
}

// The refusals are a table that begins at `firstRefusal`: with 5 there, status 7 picks entry 2. A
// status outside the table, or an entry of `None`, falls back to `ServerProblem`.
ErrorMessageCode refusalOf(const ServerOperation& operation, int status)
{
    const int place = status - operation.firstRefusal;
    const bool named =
        place >= 0 && place < std::ssize(operation.refusals) && operation.refusals[place] != ErrorMessageCode::None;
    return named ? operation.refusals[place] : ErrorMessageCode::ServerProblem;
}

}  // namespace

JsonObject ServerReply::user() const { return JsonObject::parse(MCrypt::DecryptString(members.raw("user"), keys)); }

Exchange::Exchange(const ServerOperation& operation, const FormValues& values) : operation_(operation)
{
    const std::vector<std::string> names = fieldNames(operation);
    assert(names.size() == values.size() && "a value for each field");
    // Without a server no form is needed, as `step` gives up before sending; an operation without
    // an envelope goes out as a GET, which takes none.
    if (!server_ || operation.envelope == Envelope::None) return;

    form_.reserve(names.size() + kEnvelopeFields);  // a list that grows leaves copies of a password behind
    form_.emplace_back("deviceUniqueID", deviceID());
    form_.emplace_back("cSecretKey", MCrypt::clientProof(server_->keys));
    for (std::size_t n = 0; n < names.size(); ++n) {
        if (const int* number = std::get_if<int>(&values[n]))
            form_.emplace_back(names[n], std::to_string(*number));
        else
            form_.emplace_back(names[n], std::get<std::string_view>(values[n]));
    }
    if (operation.envelope == Envelope::Short) return;
    form_.emplace_back("externalUserID", "");
    form_.emplace_back("externalType", "0");
}

std::optional<RequestOutcome> Exchange::step(double seconds, const Reader& read)
{
    if (!server_) return RequestOutcome{.failure = Failure::NoServer, .error = ErrorMessageCode::NoServer};
    if (!reply_) {
        send();
        return std::nullopt;
    }
    if (reply_->arrived()) return judge(reply_->await_resume(), read);
    // Counts the seconds passed in after the sending call. The reply is looked for first, so one
    // that is there gets judged even when time is up.
    if ((secondsWaited_ += seconds) >= Web::kPatienceSeconds) return failed(Failure::NoConnection, "no answer in time");
    return std::nullopt;
}

void Exchange::send()
{
    const std::string address = server_->address + "/corvanth/android_" + std::string(operation_.name) + ".php";
    reply_ = operation_.envelope == Envelope::None ? machine().web->get(address) : machine().web->post(address, form_);
    wipeForm();
}

void Exchange::wipeForm()
{
    for (auto& field : form_) MCrypt::wipe(field.second);
    form_.clear();
}

RequestOutcome Exchange::judge(const WebReply& reply, const Reader& read) const
{
    if (!reply.arrived) return failed(Failure::NoConnection, reply.error);
    try {
        if (reply.body.size() > WebReply::kLongestBody) throw BadReply("too long");
        const JsonObject members = JsonObject::parse(reply.body);
        const int status = members.lenient("success");
        // A missing or unreadable status reads as 0, which makes it a bad reply and not a refusal.
        if (status < 1) throw BadReply("neither yes nor no");
        if (status < operation_.firstSuccess || status > operation_.lastSuccess)
            return {Failure::Refused, status, refusalOf(operation_, status)};
        // Stands inside the try so that a `BadReply` from the reader becomes an outcome too. The
        // keys are lent by reference and last only as long as this exchange.
        read({members, server_->keys});
        return {.status = status};
    } catch (const BadReply& problem) {
        return failed(Failure::BadReply, problem.what());
    }
}

RequestOutcome Exchange::failed(Failure failure, std::string_view why) const
{
    std::clog << operation_.name << ": Error: " << why << '\n';
    const bool lost = failure == Failure::NoConnection;
    return {.failure = failure, .error = lost ? ErrorMessageCode::NoConnection : ErrorMessageCode::ServerProblem};
}

// `onYes` runs inside the reader, so only after a yes and before the outcome is returned; it may
// be empty.
Request<> plainRequest(const ServerOperation& operation, const FormValues& values, std::function<void()> onYes)
{
    return requestOf(operation, values, [onYes = std::move(onYes)](const ServerReply&) {
        if (onYes) onYes();
        return Done{};
    });
}
