/*
 * Turns the XML of one language file into a list of texts that a Node indexes directly. The
 * constructor parses the file, takes the elements under the root in order and checks each text for
 * valid UTF-8. The first fault throws with its place, so no half-filled object comes into being.
 */
#include "localisation/LanguageData.h"

#include <pugixml.hpp>
#include <utf8proc.h>

#include <algorithm>
#include <stdexcept>

namespace {

/// All the text inside an element, whatever markup stands around it.
std::string innerText(const pugi::xml_node& element)
{
    // Plain text, the common case, returns at once. Mixed content is walked and joined in document
    // order: "Press <b>A</b> now" gives "Press A now".
    const pugi::xml_node only = element.first_child();
    if (!only) return {};
    if (only.type() == pugi::node_pcdata && !only.next_sibling()) return only.value();

    struct Collector : pugi::xml_tree_walker {
        std::string text;
        bool for_each(pugi::xml_node& node) override
        {
            text += node.value();  // elements have none
            return true;
        }
    } collector;
    // traverse() isn't const, so it needs a handle of its own; the tree itself isn't copied.
    pugi::xml_node walked = element;
    walked.traverse(collector);
    return collector.text;
}

bool isUtf8(std::string_view text)
{
    const auto* bytes = reinterpret_cast<const utf8proc_uint8_t*>(text.data());
    const auto size = static_cast<utf8proc_ssize_t>(text.size());
    for (utf8proc_ssize_t at = 0; at < size;) {
        if (bytes[at] < 0x80) {
            ++at;
            continue;
        }
        utf8proc_int32_t letter;
        const utf8proc_ssize_t length = utf8proc_iterate(bytes + at, size - at, &letter);
        // A negative length is utf8proc's error code for a malformed or cut-off sequence.
        if (length < 0) return false;
        at += length;
    }
    return true;
}

std::string place(std::size_t position)
{
    return "text " + std::to_string(position) + " (" + nodeName(static_cast<Node>(position)) + ")";
}

}  // namespace

LanguageData::LanguageData(std::string_view xml)
{
    pugi::xml_document document;
    if (const auto result = document.load_buffer(xml.data(), xml.size()); !result) {
        const auto line = 1 + std::ranges::count(xml.substr(0, result.offset), '\n');
        throw std::runtime_error("line " + std::to_string(line) + ": " + result.description());
    }
    const pugi::xml_node root = document.child("resources");
    if (!root) throw std::runtime_error("there is no element <resources>");

    texts_.reserve(kNodes + 1);
    // This blank takes index 0, so the first element lands at 1, as in Node.
    texts_.emplace_back();  // Node::noText
    for (const pugi::xml_node& element : root) {
        // Elements beyond the last node are ignored; stopping here also keeps place() within the
        // names.
        if (texts_.size() > kNodes) break;
        if (element.type() != pugi::node_element)
            throw std::runtime_error("words stand outside an element, before " + place(texts_.size()));
        texts_.push_back(innerText(element));
        if (!isUtf8(texts_.back())) throw std::runtime_error("damaged letters in " + place(texts_.size() - 1));
    }
    if (texts_.size() <= kNodes) throw std::runtime_error("it ends before " + place(texts_.size()));
}
