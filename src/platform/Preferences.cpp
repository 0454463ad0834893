/*
 * Keeps named strings in one text file in the data folder. Nothing is cached: each read parses the
 * whole file, and each change reads it, alters one entry and writes all of it back.
 */
#include "platform/Preferences.h"

#include "platform/DataFolder.h"

#include <map>
#include <sstream>

namespace {

using Preferences = std::map<std::string, std::string>;

std::filesystem::path preferencesFile() { return dataFolder() / "preferences"; }

/// One line each: name, blank, value.
Preferences readPreferences()
{
    Preferences preferences;
    std::istringstream lines(readWholeFile(preferencesFile()).value_or(""));
    // The one ignored character is the blank after the name, so a value may be empty or hold
    // blanks, but a name may not. A name that stands twice keeps its later value.
    for (std::string name, value; lines >> name && lines.ignore() && std::getline(lines, value);) {
        preferences[name] = value;
    }
    return preferences;
}

}  // namespace

std::string preference(const std::string& name, const std::string& otherwise)
{
    const Preferences preferences = readPreferences();
    const auto found = preferences.find(name);
    return found == preferences.end() ? otherwise : found->second;
}

void setPreference(const std::string& name, const std::string& value)
{
    Preferences preferences = readPreferences();
    preferences[name] = value;
    std::ostringstream lines;
    for (const auto& [key, text] : preferences) lines << key << ' ' << text << '\n';
    // Without the claim nothing is written, and `preference` goes on giving the old value.
    if (claimDataFolder()) writeWholeFile(preferencesFile(), lines.str());
}
