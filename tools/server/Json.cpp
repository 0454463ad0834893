/*
 * Builds a JSON object as text, member by member: the public methods turn their values into
 * finished JSON, and add appends them with a comma where one is needed.
 */
#include "Json.h"

#include "state/SaveLimits.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

namespace standin {

Json& Json::text(const std::string& name, const std::string& value)
{
    const std::string sound = fitForSaving(value, value.size());
    rapidjson::StringBuffer quoted;
    rapidjson::Writer<rapidjson::StringBuffer, rapidjson::UTF8<>, rapidjson::ASCII<>> writer(quoted);
    writer.String(sound.data(), static_cast<rapidjson::SizeType>(sound.size()));
    return add(name, quoted.GetString());
}

Json& Json::number(const std::string& name, std::int64_t value) { return add(name, std::to_string(value)); }

Json& Json::array(const std::string& name, const std::vector<Json>& items)
{
    std::string all;
    for (const Json& item : items) all += (all.empty() ? "" : ",") + item.written();
    return add(name, "[" + all + "]");
}

Json& Json::texts(std::initializer_list<std::pair<const char*, int>> members, const std::string& suffix)
{
    for (const auto& [name, value] : members) add(name + suffix, '"' + std::to_string(value) + '"');
    return *this;
}

Json& Json::add(const std::string& name, const std::string& value)
{
    // The name goes in unescaped, so it must hold no quote or backslash, and `value` must already
    // be valid JSON.
    members_ += (members_.empty() ? "\"" : ",\"") + name + "\":" + value;
    return *this;
}

}  // namespace standin
