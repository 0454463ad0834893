#include "map/Outlines.h"

#include "platform/Assets.h"
#include "state/GameKinds.h"

#include <charconv>
#include <map>
#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <stdexcept>

namespace {

using Outlines = std::map<int, std::vector<MapPolygon>>;

[[noreturn]] void refuse(const char* file, const std::string& why)
{
    throw std::runtime_error(std::string(file) + ": " + why);
}

rapidjson::Document readJson(const char* file)
{
    const std::string text = readAsset(file);
    rapidjson::Document json;
    json.Parse(text.data(), text.size());
    if (json.HasParseError()) refuse(file, rapidjson::GetParseError_En(json.GetParseError()));
    return json;
}

/// The name of an object's member, which is the number of a country or of a scenario.
int numberOf(const char* file, const rapidjson::Value& name, int highest)
{
    int number = 0;
    const char* end = name.GetString() + name.GetStringLength();
    const auto [rest, error] = std::from_chars(name.GetString(), end, number);
    if (error != std::errc{} || rest != end || number < 1 || number > highest)
        refuse(file, std::string("no number from 1 to ") + std::to_string(highest) + ": " + name.GetString());
    return number;
}

MapPolygon readPolygon(const char* file, const rapidjson::Value& json)
{
    if (!json.IsArray() || json.Size() < 3) refuse(file, "a polygon needs three points");
    MapPolygon polygon;
    polygon.reserve(json.Size());
    for (const auto& point : json.GetArray()) {
        if (!point.IsArray() || point.Size() != 2 || !point[0].IsNumber() || !point[1].IsNumber())
            refuse(file, "a point is two numbers");
        polygon.push_back({point[0].GetFloat(), point[1].GetFloat()});
    }
    return polygon;
}

Outlines readOutlines(const char* file, const rapidjson::Value& json)
{
    if (!json.IsObject()) refuse(file, "countries are missing");
    Outlines outlines;
    for (const auto& country : json.GetObject()) {
        if (!country.value.IsArray()) refuse(file, "a country is a list of polygons");
        auto& polygons = outlines[numberOf(file, country.name, kCountries)];
        for (const auto& polygon : country.value.GetArray()) polygons.push_back(readPolygon(file, polygon));
    }
    return outlines;
}

const std::map<int, Outlines>& movedBorders()
{
    static const auto scenarios = [] {
        const char* file = "data/scenario_outlines.json";
        const rapidjson::Document json = readJson(file);
        if (!json.IsObject()) refuse(file, "scenarios are missing");
        std::map<int, Outlines> moved;
        for (const auto& scenario : json.GetObject())
            moved[numberOf(file, scenario.name, kCustomScenario)] = readOutlines(file, scenario.value);
        return moved;
    }();
    return scenarios;
}

}  // namespace

const ByCountry<std::vector<MapPolygon>>& usualOutlines()
{
    static const auto outlines = [] {
        const char* file = "data/outlines.json";
        ByCountry<std::vector<MapPolygon>> usual;
        for (auto& [country, polygons] : readOutlines(file, readJson(file))) usual[country] = std::move(polygons);
        for (int country = 1; country <= kCountries; ++country)
            if (usual[country].empty()) refuse(file, "no land for country " + std::to_string(country));
        return usual;
    }();
    return outlines;
}

ByCountry<std::vector<MapPolygon>> scenarioOutlines(int scenario)
{
    auto outlines = usualOutlines();
    if (const auto moved = movedBorders().find(scenario); moved != movedBorders().end())
        for (const auto& [country, polygons] : moved->second) outlines[country] = polygons;
    return outlines;
}

bool hasOwnBorders(int scenario) { return movedBorders().contains(scenario); }
