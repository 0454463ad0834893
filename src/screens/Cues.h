#pragma once

#include <map>
#include <string>

/// What is heard or seen when a thing of the game succeeds and when it fails: a table under assets/data by the kind of
/// thing and its number.
class Cues {
public:
    /// `column` is the header of the cue's own column, `none` stands for what has no cue.
    Cues(const std::string& file, const std::string& column, std::string none);

    const std::string& of(const std::string& kind, int id, bool succeeded = true) const;
    bool has(const std::string& kind, int id) const { return table_.contains({kind, id}); }

    /// By how a mission ended. For a failure there may be two to choose from.
    const std::string& spy(int SpyOPID) const;

    /// An operation whose end is not known, below 0, has a cue only where success and failure share it.
    const std::string& war(int WarOPID, int WarWin) const;

private:
    struct Cue {
        std::string name;
        std::string failed;
    };

    std::map<std::pair<std::string, int>, Cue> table_;
    std::string none_;
};

/// For what is only heard or seen: it must not change what happens next in the game, so it draws from elsewhere.
bool tossCoin();
