#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

/// A JSON object from the server, read by the names of its members. What cannot be read throws `BadReply`.
class JsonObject {
public:
    /// Whatever follows the closing brace is passed over.
    static JsonObject parse(std::string_view json);

    bool has(const std::string& name) const;

    /// A whole number of 32 bits, which must be there. Blanks around it and a sign are allowed.
    int integer(const std::string& name) const;
    int integer(const std::string& name, int lowest, int highest) const;

    /// Any number, without its fraction; 0 for whatever else stands there.
    std::int64_t lenientLong(const std::string& name) const;
    int lenient(const std::string& name) const;

    /// As it came, for as long as this object lives; empty when it is missing.
    std::string_view raw(const std::string& name) const;

    /// Short and sound enough to be shown and saved; empty when it is missing.
    std::string text(const std::string& name) const;

    /// The objects among the first `count` elements of an array, which may also hold nulls.
    std::vector<JsonObject> items(const std::string& name, int count) const;

private:
    struct Object;
    explicit JsonObject(std::shared_ptr<const Object> object) : object_(std::move(object)) {}

    std::shared_ptr<const Object> object_;
};
