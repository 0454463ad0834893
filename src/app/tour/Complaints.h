#pragma once

#include <QStringList>

/// While it lives, it keeps all that views, pictures and the toolkit would write to the console.
class Complaints {
public:
    Complaints();
    ~Complaints();
    Complaints(const Complaints&) = delete;
    Complaints& operator=(const Complaints&) = delete;

    /// Those since the last call.
    QStringList take();

private:
    QtMessageHandler before_;
};
