/*
 * Holds the one machine of the run and the behaviour of its parts where no real device stands
 * behind them.
 */
#include "platform/Machine.h"

#include "platform/SafeAddress.h"

#include <cmath>
#include <sys/utsname.h>

Machine& machine()
{
    static Machine machine;
    return machine;
}

void SoundOutput::play(const std::string& name, bool loops, double /*volume*/)
{
    playing = name;
    looping = loops;
}

void SoundOutput::stop() { playing.clear(); }

Reply<WebReply> Web::post(const std::string& address, const WebFields& fields)
{
    Reply<WebReply> reply;
    // Without a server function `arrived` stays false and only the error is filled in.
    reply.give(server ? server(address, fields) : WebReply{.error = "no connection"});
    return reply;
}

// Goes through the virtual post, so a class that overrides only that one answers this as well.
Reply<WebReply> Web::get(const std::string& address) { return post(address, {}); }

std::string Screenful::mode() const
{
    // Rounded to the nearest whole number, so 59.94 is shown as 60.
    return std::to_string(width) + " x " + std::to_string(height) + " @ " + std::to_string(std::lround(refreshRate)) +
           "Hz";
}

std::string Device::system() const
{
    utsname name{};
    uname(&name);
    return std::string(name.sysname) + " " + name.release;
}

void Device::openLink(const std::string& address)
{
    // The check is outside the virtual `open`, so a device that overrides that still gets only
    // https addresses from here.
    if (isHttps(address)) open(address);
}
