#pragma once

#include "screens/ScreenKinds.h"

#include <array>
#include <span>

/// The screens of the scenario editor: large choices on top, and below them a card for each alliance or group.
class GroupCards : public StageScreen {
public:
    static constexpr std::size_t kMostCards = 15;

    GroupCards() : StageScreen("GroupCards") {}
    Widgets widgets() override;

    RowList choices;
    Text heading;
    Text explanation;
    RowList cards;  ///< a heading, its lines as the detail, and the action that adds a member
    std::array<RowList, kMostCards> settings;  ///< by card: form rows
    std::array<RowList, kMostCards> flags;     ///< by card: its members

protected:
    struct Card {
        Row head;
        std::vector<Row> settings;
        std::span<const int> members;             ///< 0 for a gap
        std::function<void(int country)> remove;  ///< without it the flags are only to look at
    };

    void clearCards();

    /// Puts it below the others, with the number and names of its members as its last lines.
    void addCard(Card card);

    /// The button in the column that explains this screen.
    Row helpOption() const;
};
