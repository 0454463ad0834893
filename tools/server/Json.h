#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace standin {

/// A JSON object being written, in plain ASCII.
class Json {
public:
    Json& text(const std::string& name, const std::string& value);
    Json& number(const std::string& name, std::int64_t value);
    Json& array(const std::string& name, const std::vector<Json>& items);

    /// Numbers as texts, as a server hands on what its database says. `suffix` goes after each name.
    Json& texts(std::initializer_list<std::pair<const char*, int>> members, const std::string& suffix = {});

    std::string written() const { return "{" + members_ + "}"; }

private:
    Json& add(const std::string& name, const std::string& value);

    std::string members_;
};

}  // namespace standin
