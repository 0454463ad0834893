/*
 * Runs the simulation from the command line, month by month, and reports through its exit code
 * whether the rules held. The options become an Order, the data folder is moved to a temporary one
 * named after the process id, and play then builds or loads a world there. Errors in the options
 * or the game are thrown as exceptions and end in main, which prints them and removes the folder.
 */
#include "SimWorld.h"

#include "platform/DataFolder.h"
#include "platform/Random.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveCheck.h"
#include "state/SaveManager.h"
#include "turn/PassTurnProcess.h"

#include <charconv>
#include <cstring>
#include <filesystem>
#include <iostream>
#include <stdexcept>
#include <unistd.h>

namespace {

constexpr const char* kHelp =
    R"(Plays months of the world without a person and prints a line of JSON for each:

    corvanth-sim --seed 7 --country 58 --difficulty 3 --scenario 20 --months 240

--save FILE keeps the game as it is at the end, --load FILE goes on with one. Ends with an error when a rule of the
world is broken.
)";

struct Order {
    sim::Game game;
    int months = 12;
    std::filesystem::path save, load;
};

template <class Number>
void read(const std::string& option, const char* text, Number& number)
{
    const char* end = text + std::strlen(text);
    const auto [place, problem] = std::from_chars(text, end, number);
    // from_chars stops at the first character that doesn't fit, so "12x" parses as 12 with place
    // short of end and is refused here. Empty text, a number too large for the type and a minus
    // sign before the unsigned seed are refused too.
    if (problem != std::errc() || place != end) throw std::invalid_argument(option + " wants a number, not " + text);
}

Order readOrder(int count, char** words)
{
    Order order;
    // Options come in pairs after the program name. With "--seed 7 --country" count is 4, so at n
    // = 3 the check below throws before a missing value is read.
    for (int n = 1; n < count; n += 2) {
        const std::string option = words[n];
        if (n + 1 == count) throw std::invalid_argument(option + " wants a value");
        const char* value = words[n + 1];
        if (option == "--seed")
            read(option, value, order.game.seed);
        else if (option == "--country")
            read(option, value, order.game.country);
        else if (option == "--difficulty")
            read(option, value, order.game.difficulty);
        else if (option == "--scenario")
            read(option, value, order.game.scenario);
        else if (option == "--months")
            read(option, value, order.months);
        else if (option == "--save")
            order.save = value;
        else if (option == "--load")
            order.load = value;
        else
            throw std::invalid_argument("no such option: " + option);
    }
    return order;
}

/// True when every rule held.
bool play(const Order& order)
{
    if (order.load.empty()) {
        sim::build(order.game);
    } else {
        std::filesystem::copy_file(order.load, SaveManager::pathProd());
        CV_Handler::Instance->typeOfGamePlaying = GameType::kSinglePlayer;
        // The seed comes from the options even for a loaded game, 1 if none was given; country,
        // difficulty and scenario have no effect on this path.
        Random::source().seed(order.game.seed);
        if (CV_Handler::Instance->db->verifyPlayingGame() == 0)
            throw std::runtime_error("no game in " + order.load.string());
        checkWholeWorld(SaveManager::game());
    }
    bool sound = true;
    for (int month = 0; month < order.months; ++month) {
        const int progress = sim::passTurn();
        std::vector<std::string> broken = sim::brokenRules();
        // Added before the line is printed, so that an unfinished turn shows up in the JSON and
        // counts as a broken rule.
        if (progress != PassTurnProcess::kDone) broken.push_back("progress ended at " + std::to_string(progress));
        std::cout << sim::line(sim::lookAround(), broken) << '\n';
        // One bad month makes the result false for good, but the remaining months are still played
        // and printed.
        sound = sound && broken.empty();
    }
    if (!order.save.empty()) {
        if (!SaveManager::Save()) throw std::runtime_error("the game was not saved");
        std::filesystem::copy_file(SaveManager::pathProd(), order.save,
                                   std::filesystem::copy_options::overwrite_existing);
    }
    return sound;
}

}  // namespace

int main(int count, char** words)
{
    if (count == 2 && std::strcmp(words[1], "--help") == 0) {
        std::cout << kHelp;
        return 0;
    }
    // The player's own save file stays out of this.
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("corvanth-sim-" + std::to_string(getpid()));
    // Stays false when anything below throws, which makes the exit code 1.
    bool sound = false;
    try {
        const Order order = readOrder(count, words);
        setDataFolder(folder);
        sound = play(order);
    } catch (const std::exception& problem) {
        std::cerr << "corvanth-sim: " << problem.what() << '\n';
    }
    std::filesystem::remove_all(folder);
    return sound ? 0 : 1;
}
