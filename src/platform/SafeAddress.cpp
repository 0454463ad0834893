/*
 * Judges addresses by their beginning alone, case included; nothing is looked up.
 */
#include "platform/SafeAddress.h"

bool isHttps(std::string_view address) { return address.starts_with("https://"); }

bool isSafeAddress(std::string_view address)
{
    if (isHttps(address)) return true;
    for (const std::string_view here : {"http://127.0.0.1", "http://localhost", "http://[::1]"}) {
        if (!address.starts_with(here)) continue;
        address.remove_prefix(here.size());
        // What follows the host up to the slash: ":8080" passes, ".example" does not, so a longer
        // host name is refused.
        const std::string_view port = address.substr(0, address.find('/'));
        return port.empty() || (port[0] == ':' && port.find_first_not_of("0123456789", 1) == port.npos);
    }
    return false;
}
