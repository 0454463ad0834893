#pragma once

#include "localisation/Node.h"

#include <string>
#include <string_view>
#include <vector>

/// The texts of one language, as its file has them.
class LanguageData {
public:
    /// Reads a language file. Under the root `resources` the first element is the first text of `Node`, the second the
    /// second, whatever they are called. Throws, telling the place, when the file is damaged or ends too soon.
    explicit LanguageData(std::string_view xml);

    const std::string& operator[](Node node) const { return texts_[static_cast<std::size_t>(node)]; }

private:
    std::vector<std::string> texts_;  // by node
};
