/*
 * Reads an XML property list into a Value tree. pugixml parses the bytes of the file, then treeOf
 * descends from the first child of plist, and the helpers for dictionaries and lists call it back
 * one level deeper for their entries.
 */
#include "engine/files/PropertyList.h"

#include <pugixml.hpp>

#include "engine/files/Files.h"

namespace engine {
namespace {

Value treeOf(pugi::xml_node node, size_t depth);

Value dictionaryOf(pugi::xml_node node, size_t depth) {
    Value::Members members;
    for (const pugi::xml_node key : node.children("key")) {
        members.emplace_back(key.child_value(), treeOf(key.next_sibling(), depth + 1));
    }
    return members;
}

Value listOf(pugi::xml_node node, size_t depth) {
    Value::List list;
    for (const pugi::xml_node element : node.children()) {
        if (element.type() == pugi::node_element) list.push_back(treeOf(element, depth + 1));
    }
    return list;
}

Value treeOf(pugi::xml_node node, size_t depth) {
    // Only the value that lies too deep becomes null; the rest of the tree is kept.
    if (depth > Value::deepestNesting) return {};
    const std::string_view kind = node.name();
    if (kind == "string") return node.child_value();
    if (kind == "dict") return dictionaryOf(node, depth);
    if (kind == "array") return listOf(node, depth);
    if (kind == "integer") return int64_t(node.text().as_llong());
    if (kind == "real") return node.text().as_double();
    if (kind == "true" || kind == "false") return kind == "true";
    return {};
}

}  // namespace

Value readPropertyList(std::string_view path) {
    std::string bytes = Files::get().read(path);
    pugi::xml_document document;
    // Blanks survive only as the sole content of an element: a string of one space stays, while
    // the indentation between a key and its value makes no node for next_sibling() to stop at.
    constexpr unsigned keepBlankTexts = pugi::parse_default | pugi::parse_ws_pcdata_single;
    // The document points into bytes, which must therefore outlive it and is declared first.
    if (!document.load_buffer_inplace(bytes.data(), bytes.size(), keepBlankTexts)) return Value::Members();
    Value tree = treeOf(document.child("plist").first_child(), 0);
    if (tree.isNull()) return Value::Members();
    return tree;
}

}  // namespace engine
