// What tools/languages/fuzz calls with made-up language files, and a test with those that it found.

#include "localisation/Language.h"

#include <cstdint>
#include <cstdlib>
#include <stdexcept>
#include <string>

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    static const std::string rest = [] {
        std::string elements;
        for (std::size_t i = 0; i < kNodes; ++i) elements += "<a/>";
        return elements + "</resources>";
    }();
    const std::string_view input(reinterpret_cast<const char*>(data), size);
    for (const std::string& file : {std::string(input), "<resources>" + std::string(input) + rest}) {
        try {
            const LanguageData texts(file);
            for (const int langID : {1, 2, 4, 5, 10, 12, 15, 19, 37, 42}) {
                Language::GlobalLanguageVariable = langID;
                const std::string once = Language::checkLanguageDirection(texts[Node::BACK]);
                if (Language::checkLanguageDirection(once) != once) std::abort();
            }
        } catch (const std::runtime_error&) {
            // Refused with a message, as it should be.
        }
    }
    Language::GlobalLanguageVariable = 1;
    return 0;
}
