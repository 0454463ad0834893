/*
 * Reads server JSON by member name, over a parsed document that the objects share. Numbers are
 * kept as their text, so a number and a string with the same digits read alike through `raw`, and
 * the other readers of single values convert what it gives. The strict ones throw for a missing or
 * unfit value, while the lenient ones settle for 0.
 */
#include "online/JsonObject.h"

#include "online/BadReply.h"
#include "platform/NumberIn.h"
#include "state/SaveLimits.h"

#include <rapidjson/document.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <optional>

namespace {

constexpr std::size_t kLongestText = 254;  // bytes; an e-mail address has no more

}  // namespace

// Points into the document and holds a share of it, so an element taken from an array stays valid
// after its parent is gone.
struct JsonObject::Object {
    std::shared_ptr<const rapidjson::Document> whole;
    const rapidjson::Value* value;

    // A member that is null counts as missing.
    const rapidjson::Value* find(const std::string& name) const
    {
        const auto member = value->FindMember(name.c_str());
        return member == value->MemberEnd() || member->value.IsNull() ? nullptr : &member->value;
    }
};

JsonObject JsonObject::parse(std::string_view json)
{
    // Without recursion, or enough opening brackets would use up the stack.
    constexpr unsigned kFlags =
        rapidjson::kParseIterativeFlag | rapidjson::kParseStopWhenDoneFlag | rapidjson::kParseNumbersAsStringsFlag;
    const auto whole = std::make_shared<rapidjson::Document>();
    whole->Parse<kFlags>(json.data(), json.size());
    if (whole->HasParseError() || !whole->IsObject()) throw BadReply("not a JSON object");
    return JsonObject(std::make_shared<Object>(Object{whole, whole.get()}));
}

bool JsonObject::has(const std::string& name) const { return object_->find(name) != nullptr; }

int JsonObject::integer(const std::string& name) const
{
    const std::optional<int> number = numberIn<int>(raw(name));
    if (!number) throw BadReply(name + " is no whole number");
    return *number;
}

int JsonObject::integer(const std::string& name, int lowest, int highest) const
{
    const int number = integer(name);
    if (number < lowest || number > highest) throw BadReply(name + " is out of range");
    return number;
}

std::int64_t JsonObject::lenientLong(const std::string& name) const
{
    // Stays below the 64-bit limit of about 9.2e18, beyond which the cast would be undefined: a
    // value of 1e30 becomes 1e18. Infinity and NaN give 0.
    constexpr double kMost = 1e18;
    const double number = numberIn<double>(raw(name)).value_or(0);
    return std::isfinite(number) ? static_cast<std::int64_t>(std::clamp(number, -kMost, kMost)) : 0;
}

int JsonObject::lenient(const std::string& name) const
{
    using Limits = std::numeric_limits<int>;
    // Values out of range stop at the nearest limit: 3000000000 becomes 2147483647.
    return static_cast<int>(std::clamp<std::int64_t>(lenientLong(name), Limits::min(), Limits::max()));
}

std::string_view JsonObject::raw(const std::string& name) const
{
    const rapidjson::Value* value = object_->find(name);
    if (!value || !value->IsString()) return {};
    return {value->GetString(), value->GetStringLength()};
}

std::string JsonObject::text(const std::string& name) const { return fitForSaving(raw(name), kLongestText); }

// Nulls use up `count` although they give no object: with a count of 2, [null, {}, {}] yields one.
// Elements beyond the count are not looked at, and a count of 0 or less yields an empty list.
std::vector<JsonObject> JsonObject::items(const std::string& name, int count) const
{
    const rapidjson::Value* array = object_->find(name);
    if (!array || !array->IsArray()) throw BadReply(name + " is no array");
    std::vector<JsonObject> items;
    for (const rapidjson::Value& element : array->GetArray()) {
        if (count-- <= 0) break;
        if (element.IsNull()) continue;
        if (!element.IsObject()) throw BadReply(name + " holds what is no object");
        items.push_back(JsonObject(std::make_shared<Object>(Object{object_->whole, &element})));
    }
    return items;
}
