#pragma once

#include "screens/ScreenKinds.h"

/// A ready-made message with the country that it names, or 0, to be joined and shown.
std::string messageWords(int message, int country);

/// Where a message is put together, in a hot-seat game and online. The menu of messages and the country picker store
/// what is chosen.
class MessageComposer : public ListScreen {
protected:
    void opened() override;

    /// `receiver` is a country too.
    void showDraft(int receiver, int message, int country);

    /// Called only for a message that is whole.
    virtual void sendNewMessage() = 0;
};
