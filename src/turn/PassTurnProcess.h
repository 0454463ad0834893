#pragma once

#include "platform/Scene.h"

#include <vector>

/// Ends a person's turn each time it is shown. After the last person's turn the computer players move and a month of
/// the world goes by, all in the second frame.
class PassTurnProcess : public Component {
public:
    static constexpr int kDone = 14500;

    /// For the progress bar of the pass-turn screen: `kDone` once the turn is over and not before.
    int progress() const { return progress_; }

    /// Seats whose countries fell in this month. In an online game the server is to be told.
    const std::vector<int>& seatsLost() const { return seatsLost_; }

protected:
    void whenShown() override;
    void everyFrame(double seconds) override;

private:
    Routine pass();

    int progress_ = 0;
    bool begins_ = false;
    std::vector<int> seatsLost_;
};
