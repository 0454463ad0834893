/*
 * Makes damaged games out of one sound save file and feeds them to the game. The constructor
 * builds that file once; each takeInNext() parses it afresh, spoils one to eight tables, and hands
 * the text over as the player's own file or as a received game. What is refused gives false; what
 * is taken in is set up for play. The choices come from one seeded generator, so a round depends
 * on the draws of the rounds before it. The global save and CV_Handler are shared with other
 * tests, and the destructor empties them.
 */
#include "state/HostileGames.h"

#include "NewGame.h"
#include "SimWorld.h"
#include "platform/Settings.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <array>
#include <limits>
#include <sstream>

using Json = rapidjson::Value;

namespace {

std::string textOf(const Json& value)
{
    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    value.Accept(writer);
    return text.GetString();
}

/// A file with something in every table that the rules read.
std::string soundFile()
{
    // Starts from an empty save, so that nothing an earlier test left gets into the file.
    SaveManager::SaveData() = {};
    CV_Handler& game = newGame({.difficulty = DifficultyLevel::kZombies});
    for (int month = 0; month < 6; ++month) sim::passTurn();
    GameStateData& world = SaveManager::game();
    // These rows are added by hand after the turns, so that passing a turn cannot change or remove
    // them before the file is written.
    world.tblSandbox.add({1, IntArray(16)});
    world.tblHotSeatPlayers.add({.hotSeatID = 1, .playersPlaying = 1, .playerTurn = 1, .seat = {{{}, {58}}}});
    world.tblHotSeatMessages.add({1, 79, 58, 1, 22});
    world.tblUnitedNationsResolutions.add(
        {.resolutionID = 9, .senderID = 3, .targetID = 58, .resolutionType = 1, .resolutionTurnsLeft = 5});
    world.tblUnitedNationsVotes.add({1, 9, 4, 1});
    game.db->addHighScore({1, 58, 1000, 1, 2, 10, 500});
    return writeSave(SaveManager::SaveData());
}

}  // namespace

HostileGames::HostileGames(int rounds) : rounds_(rounds), sound_(soundFile())
{
    unsigned seed = 7;
    // A value of "42 500" replaces the seed and the rounds. With "42" alone the second read fails
    // at the end of the text and leaves rounds_ as it was passed.
    if (const std::string other = setting("HOSTILE"); !other.empty()) std::istringstream(other) >> seed >> rounds_;
    chance_.seed(seed);
}

HostileGames::~HostileGames()
{
    SaveManager::SaveData() = {};
    CV_Handler::Instance->reset();
}

Json HostileGames::hostileValue(bool text)
{
    using Int = std::numeric_limits<int>;
    using Long = std::numeric_limits<std::int64_t>;
    // Numbers listed twice are drawn twice as often: 0 comes up in 2 of 28 draws, 58 in 1.
    constexpr auto kNumbers = std::to_array<std::int64_t>(
        {0,     0,           1,          1,          2,          3,          5,           9,          10,    13,
         58,    100,         180,        181,        999,        1000,       1058,        1181,       10001, -1,
         -1000, 999'999'999, Int::max(), Int::max(), Int::min(), Int::min(), Long::max(), Long::min()});
    // The half letter stands for an escape, which no writer of JSON would make.
    constexpr std::array kTexts{"", "HALF", ",,,,", "-1,99999999999999999999,x", "\"\\\n", "<b>%s%n"};
    // One value in sixty has a type of its own choice. The draw stays below kNumberType, so it
    // gives null, false, true, or an empty object, array or text.
    if (below(60) == 0) return Json(static_cast<rapidjson::Type>(below(rapidjson::kNumberType)));
    return text ? Json(rapidjson::StringRef(kTexts[below(kTexts.size())])) : Json(kNumbers[below(kNumbers.size())]);
}

/// One column, or one place in it, gets the same value in all rows or in some.
void HostileGames::spoilColumn(Json& table)
{
    if (!table[0].IsObject() || table[0].ObjectEmpty()) return;
    const auto& columns = table[0].GetObject();
    auto column = columns.begin() + static_cast<std::ptrdiff_t>(below(columns.MemberCount()));
    for (auto other = columns.begin(); other != columns.end(); ++other) {
        if (other->value.IsArray() && below(4) > 0) column = other;  // most is in those
    }
    // The column is chosen from the first row and then looked up by name in the others.
    const std::string name = column->name.GetString();
    const Json value = hostileValue(column->value.IsString());
    // The place may lie beyond the end of a short row and is wrapped below: place 70 in a row of
    // 60 values becomes slot 10.
    const std::size_t place = below(kCountrySlots * TblBorders::kGroup), every = std::array{1U, 2U, 19U}[below(3)];
    changes_ += name + '[' + std::to_string(place) + "] = " + textOf(value) + " in each " + std::to_string(every);
    for (rapidjson::SizeType n = 0; n < table.Size(); n += static_cast<rapidjson::SizeType>(every)) {
        // An earlier change to the same table may have left a row without columns, which is passed
        // over.
        if (!table[n].IsObject() || !table[n].HasMember(name.c_str())) continue;
        Json& cell = table[n][name.c_str()];
        const bool row = cell.IsArray() && !cell.Empty();
        (row ? cell[static_cast<rapidjson::SizeType>(place % cell.Size())] : cell)
            .CopyFrom(value, file_.GetAllocator());
    }
}

void HostileGames::spoilTable(const std::string& name, Json& table)
{
    // An empty table is left alone and not noted, which also keeps below() from dividing by zero.
    if (!table.IsArray() || table.Empty()) return;
    changes_ += '\n' + name + ": ";
    const auto row = table.Begin() + below(table.Size());
    // Six of the 24 draws change whole rows; the other 18, three in four, go to a column.
    switch (below(24)) {
    case 0: changes_ += "emptied", table.Clear(); break;
    case 1: changes_ += "a row less", table.Erase(row); break;
    case 2: changes_ += "a row twice", table.PushBack(Json(*row, file_.GetAllocator()), file_.GetAllocator()); break;
    case 3: changes_ += "an empty row", row->SetObject(); break;
    case 4: changes_ += "out of order", row->Swap(table[0]); break;
    case 5: changes_ += "many rows less", table.Erase(row, table.End()); break;
    default: spoilColumn(table);
    }
}

bool HostileGames::takeInNext()
{
    rapidjson::Document().Swap(file_);  // gives the last one's memory back
    file_.Parse(sound_.c_str());
    const bool own = below(4) == 0;
    const int type = own ? GameType::kSinglePlayer + static_cast<int>(below(2)) : GameType::kOnline;
    changes_ = own ? "the player's own file" : "a received game";
    Json& world = file_["gameState"];
    for (std::size_t count = 1 + below(8); count > 0; --count) {
        const auto table = world.MemberBegin() + static_cast<std::ptrdiff_t>(below(2) * below(world.MemberCount()));
        spoilTable(table->name.GetString(), table->value);  // every other time the countries
    }
    if (own) spoilTable("tblHighScore", file_["tblHighScore"]);
    std::string text = textOf(own ? static_cast<Json&>(file_) : world);
    // The escape is put into the finished text, because a writer would escape its backslash and
    // turn it into plain letters.
    for (std::size_t at = 0; (at = text.find("HALF", at)) != std::string::npos;) text.replace(at, 4, "\\udc00");

    CV_Handler& game = *CV_Handler::Instance;
    if (own) {
        try {
            // readSave() throws before the assignment, so a refused file leaves the running game
            // as it was.
            SaveManager::SaveData() = readSave(std::move(text));
        } catch (const BadSaveText&) {
            return false;
        }
    } else {
        game.gameData = std::move(text);
        if (!SaveManager::LoadOnline()) return false;
    }
    game.reset();
    // The type must be set and the seats read before getPlayingCountryData(), which goes by both
    // to find the human's country.
    game.typeOfGamePlaying = type;
    game.getTblHotSeatPlayersData();
    game.getPlayingCountryData();
    return true;
}
