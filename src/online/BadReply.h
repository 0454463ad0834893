#pragma once

#include <stdexcept>

/// What came from the server cannot be used. The message names the place, never what stood there.
struct BadReply : std::runtime_error {
    using std::runtime_error::runtime_error;
};
