/*
 * Turns a save or a single game into JSON text and back, and makes deep copies of a game. A
 * record's `columns` function hands its members with their names to a visitor; writing, reading
 * and unsharing are three such visitors, so what `columns` leaves out is neither saved nor
 * separated. Reading parses the whole text first, fills a new object from the document and checks
 * it last. Trouble on the way is thrown, so a caller gets a finished object or none.
 */
#include "state/SaveText.h"

#include "state/SaveData.h"
#include "state/SaveLimits.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>

#include <charconv>

namespace {

// Decides on commas by the last character in `text`, so nothing may be appended in between by
// hand. The first call must be `write` with a record: its brace gives `key` a character to look
// at.
class Writer {
public:
    std::string text;

    template <class Value>
    void operator()(std::string_view name, const Value& value)
    {
        key(name);
        text += "\":";
        write(value);
    }
    // The number becomes part of the name: `slot` and 3 give the key `slot3`, just as Reader puts
    // it together.
    template <class Value>
    void operator()(std::string_view name, int number, const Value& value)
    {
        key(name);
        writeNumber(number);
        text += "\":";
        write(value);
    }

    template <class Record>
    void write(const Record& record)
    {
        text += '{';
        Record::columns(record, *this);
        text += '}';
    }

private:
    // Leaves the closing quote to the caller, which may still add a number. Names are not escaped,
    // so they must hold no quote, backslash or control character.
    void key(std::string_view name)
    {
        if (text.back() != '{') text += ',';
        text += '"';
        text += name;
    }

    void write(bool value) { text += value ? "true" : "false"; }
    void write(int value) { writeNumber(value); }
    void write(std::int64_t value) { writeNumber(value); }

    template <class Number>
    void writeNumber(Number value)
    {
        if (value >= 0 && value <= 9) {
            text += static_cast<char>('0' + value);
            return;
        }
        // 24 places are enough: the longest number, -9223372036854775808, has 20 characters.
        char digits[24];
        text.append(digits, std::to_chars(digits, digits + sizeof digits, value).ptr);
    }

    void write(const std::string& value)
    {
        text += '"';
        for (const char letter : fitForSaving(value, std::string::npos)) {
            const auto code = static_cast<unsigned char>(letter);
            if (letter == '"' || letter == '\\') {
                text += '\\';
                text += letter;
            } else if (code < 0x20) {
                constexpr std::string_view kHex = "0123456789abcdef";
                text += "\\u00";
                text += kHex[code >> 4];
                text += kHex[code & 15];
            } else {
                text += letter;
            }
        }
        text += '"';
    }

    template <class Number>
    void write(const SharedArray<Number>& numbers)
    {
        text += '[';
        for (const Number number : numbers) {
            writeNumber(number);
            text += ',';
        }
        closeList();
    }

    template <class Record>
    void write(const Table<Record>& table)
    {
        text += '[';
        for (const RowOf<Record>& row : table.rows()) {
            write(*row);
            text += ',';
        }
        closeList();
    }

    // Overwrites the comma that the last entry left, so `[4,7,` becomes `[4,7]`. An empty list
    // ends in `[` and gets its bracket added.
    void closeList()
    {
        if (text.back() == ',') {
            text.back() = ']';
        } else {
            text += ']';
        }
    }
};

// Outside turns on the length limits; the checks of a value's type are the same for both.
enum class Source { OwnFile, Outside };

template <Source source>
class Reader {
public:
    explicit Reader(const rapidjson::Value& object) : object_(object), next_(object.MemberBegin()) {}

    template <class Value>
    void operator()(std::string_view name, Value& value)
    {
        if (const rapidjson::Value* found = find(name)) read(name, *found, value);
    }
    template <class Value>
    void operator()(std::string_view name, int number, Value& value)
    {
        name_ = name;
        name_ += std::to_string(number);
        if (const rapidjson::Value* found = find(name_)) read(name_, *found, value);
    }

    // The object check must come before the Reader, whose constructor asks for the members at
    // once. A name that is not found leaves its value untouched, which is how defaults survive.
    template <class Record>
    static void read(std::string_view name, const rapidjson::Value& from, Record& record)
    {
        if (!from.IsObject()) fail(name, "is no object");
        Reader reader(from);
        Record::columns(record, reader);
    }

private:
    [[noreturn]] static void fail(std::string_view name, const char* what)
    {
        throw BadSaveText(std::string(name) + " " + what);
    }

    static void limit(std::string_view name, std::size_t size, std::size_t most)
    {
        if (source == Source::Outside && size > most) fail(name, "is too long");
    }

    /// Members nearly always come in the order in which they are asked for.
    const rapidjson::Value* find(std::string_view name)
    {
        const auto isNamed = [name](const auto& member) {
            return std::string_view(member.name.GetString(), member.name.GetStringLength()) == name;
        };
        // A missing name leaves `next_` at the end, so the next question searches from the front.
        // With members a, c and questions a, b, c, only a is found at once; b gives null and c
        // takes a search.
        if (next_ == object_.MemberEnd() || !isNamed(*next_)) {
            next_ = std::find_if(object_.MemberBegin(), object_.MemberEnd(), isNamed);
            if (next_ == object_.MemberEnd()) return nullptr;
        }
        return &(next_++)->value;
    }

    static void read(std::string_view name, const rapidjson::Value& from, bool& value)
    {
        if (!from.IsBool()) fail(name, "is neither true nor false");
        value = from.GetBool();
    }
    static void read(std::string_view name, const rapidjson::Value& from, int& value)
    {
        if (!from.IsInt()) fail(name, "is no whole number of 32 bits");
        value = from.GetInt();
    }
    static void read(std::string_view name, const rapidjson::Value& from, std::int64_t& value)
    {
        if (!from.IsInt64()) fail(name, "is no whole number");
        value = from.GetInt64();
    }
    static void read(std::string_view name, const rapidjson::Value& from, std::string& value)
    {
        if (!from.IsString() && !from.IsNull()) fail(name, "is no text");
        // An escape such as \udc00 passes the parser and is no letter.
        value = from.IsNull() ? "" : fitForSaving({from.GetString(), from.GetStringLength()}, std::string::npos);
        limit(name, value.size(), kMostTextBytes);
    }

    template <class Number>
    static void read(std::string_view name, const rapidjson::Value& from, SharedArray<Number>& numbers)
    {
        if (!from.IsArray()) fail(name, "is no list");
        limit(name, from.Size(), kMostNumbers);
        // A new row, so that other holders of the old one see no change. The limit comes first
        // because the size decides how much memory is taken.
        numbers = SharedArray<Number>(from.Size());
        Number* place = numbers.begin();
        for (const rapidjson::Value& number : from.GetArray()) read(name, number, *place++);
    }

    template <class Record>
    static void read(std::string_view name, const rapidjson::Value& from, Table<Record>& table)
    {
        if (!from.IsArray()) fail(name, "is no list");
        limit(name, from.Size(), kMostRows<Record>);
        for (const rapidjson::Value& entry : from.GetArray()) {
            // Filled before `add`, which reads the key to keep the table's largest one; added
            // first, the row would count with its default key.
            auto row = std::make_shared<Record>();
            read(name, entry, *row);
            table.add(std::move(row));
        }
    }

    const rapidjson::Value& object_;
    rapidjson::Value::ConstMemberIterator next_;
    std::string name_;
};

/// The document lives on the text.
rapidjson::Document parse(std::string& text)
{
    // Parsing in place decodes the strings inside the buffer of `text` and overwrites it. The
    // caller must keep the text until the document is read, and cannot use it as JSON again.
    rapidjson::Document document;
    // Without recursion, so that a text of a million brackets cannot exhaust the stack.
    document.ParseInsitu<rapidjson::kParseIterativeFlag | rapidjson::kParseValidateEncodingFlag>(text.data());
    if (document.HasParseError()) {
        throw BadSaveText(std::string(rapidjson::GetParseError_En(document.GetParseError())) + " At character " +
                          std::to_string(document.GetErrorOffset()) + ".");
    }
    return document;
}

}  // namespace

std::string writeSave(const SaveData& save)
{
    checkSave(save);
    Writer writer;
    writer.text.reserve(std::size_t{4} << 20);
    writer.write(save);
    // A member of a local is not moved by itself: without `std::move` the whole text would be
    // copied.
    return std::move(writer.text);
}

std::string writeGame(const GameStateData& game)
{
    Writer writer;
    writer.text.reserve(std::size_t{2} << 20);
    writer.write(game);
    return std::move(writer.text);
}

SaveData readSave(std::string text)
{
    const rapidjson::Document document = parse(text);
    SaveData save;
    Reader<Source::OwnFile>::read("the text", document, save);
    // Missing members are no error to Reader, so a foreign JSON object would pass as a save full
    // of defaults. `HasMember` needs an object, which the read above has made sure of.
    if (!document.HasMember("playerSettings") && !document.HasMember("gameState"))
        throw BadSaveText("the text is another program's");
    addMissingRows(save.gameState);
    addMissingRows(save.backupGameState);
    checkSave(save);
    return save;
}

GameStateData readGame(std::string text)
{
    // Measured before parsing, so that an overlong text costs no document; the limits in Reader
    // apply only once everything is parsed.
    if (text.size() > kMostGameBytes) throw BadSaveText("the text is too long");
    const rapidjson::Document document = parse(text);
    GameStateData game;
    Reader<Source::Outside>::read("the text", document, game);
    checkWholeWorld(game);
    return game;
}

namespace {

/// Gives every row of a copied game its own record and its own numbers.
struct Unshare {
    // Copying a record copies only the handles inside it, so `columns` runs on the copy to
    // separate those too. The new table keeps the order, and the source's records stay as they
    // are.
    template <class Record>
    void operator()(std::string_view, Table<Record>& table)
    {
        Table<Record> own;
        for (const RowOf<Record>& row : table.rows()) {
            auto copy = std::make_shared<Record>(*row);
            Record::columns(*copy, *this);
            own.add(std::move(copy));
        }
        table = std::move(own);
    }
    template <class Number>
    void operator()(std::string_view, SharedArray<Number>& numbers)
    {
        numbers = numbers.copy();
    }
    // Plain values became separate when the record was copied. Numbered columns are passed over as
    // well, so a table or row of numbers among them would stay shared.
    template <class Value>
    void operator()(std::string_view, Value&)
    {
    }
    template <class Value>
    void operator()(std::string_view, int, Value&)
    {
    }
};

}  // namespace

GameStateData copyGame(const GameStateData& game)
{
    GameStateData copy = game;
    Unshare unshare;
    GameStateData::columns(copy, unshare);
    return copy;
}
