#pragma once

#include <rapidjson/document.h>

#include <random>
#include <string>

/// Games that are valid JSON and as wrong inside as chance makes them. CORVANTH_HOSTILE="seed rounds" makes others.
class HostileGames {
public:
    explicit HostileGames(int rounds);
    ~HostileGames();

    int rounds() const { return rounds_; }

    /// Has the next one received, or read as the player's own file. False when it was refused.
    bool takeInNext();

    /// What was done to the last one, to make a case of it.
    const std::string& changes() const { return changes_; }

private:
    std::size_t below(std::size_t end) { return chance_() % end; }

    void spoilTable(const std::string& name, rapidjson::Value& table);
    void spoilColumn(rapidjson::Value& table);
    rapidjson::Value hostileValue(bool text);

    int rounds_;
    std::mt19937 chance_;
    std::string sound_;  // a save file
    rapidjson::Document file_;
    std::string changes_;
};
