# Names the items and figures of the tables for the code. A file is only written when a name or number changes, so that
# the edit of a line's other columns compiles nothing anew.
# cmake -DDATA=data -DOUTPUT=generated/town -P Names.cmake
cmake_minimum_required(VERSION 3.20)

include(${CMAKE_CURRENT_LIST_DIR}/Tables.cmake)

function(write_header file include content)
    file(CONFIGURE OUTPUT ${OUTPUT}/${file} CONTENT "// Written by tools/Names.cmake.
#pragma once

#include \"${include}\"

${content}" @ONLY)
endfunction()

# Types may share a name: it then needs its type before it, as in natureItems::weepingCherry.
set(types shop facility ground nature property object)
set(pearl_shops 0)
set(new_shops 0)
macro(add_row)
    require(type "[0-5]" "from 0 to 5")
    require(number "[0-9]+" "a number")
    require(id "[a-z][A-Za-z0-9]*" "a name in camelCase")
    if(area STREQUAL "-") # ShopIds.h names the others
        string(APPEND constants_${type} "inline constexpr Item ${id}{${type}, ${number}};\n")
    endif()
    if(type EQUAL 0 AND number GREATER_EQUAL 2000)
        math(EXPR new_shops "${new_shops} + 1")
    elseif(type EQUAL 0 AND number GREATER_EQUAL 1000)
        math(EXPR pearl_shops "${pearl_shops} + 1")
    endif()
endmacro()
read_table(${DATA}/items.tsv type number id area)
set(content "namespace items {\n")
foreach(type RANGE 5)
    list(GET types ${type} name)
    string(APPEND content "inline namespace ${name}Items {\n${constants_${type}}}\n")
endforeach()
write_header(ItemNames.h town/ShopIds.h "${content}}\n")
write_header(ShopCounts.h town/Item.h
             "inline constexpr int pearlShopCount = ${pearl_shops}, newShopCount = ${new_shops};\n")

# FigureLines.inc has the rows of src/town/tables/FigureTables.cpp.
set(content "namespace figures {\n")
macro(add_row)
    require(kind "-?[0-9]+" "a number")
    require(id "[a-z][A-Za-z0-9]*" "a name in camelCase")
    require(book "-|[0-9]+:-?[0-9]+" "a page such as 0:12, or -")
    if(group MATCHES "^(person|special person|ghost|vehicle|animal)$")
        set(is_animal false)
        if(group STREQUAL "animal")
            set(is_animal true)
        endif()
        string(APPEND content "inline constexpr Figure ${id}{${is_animal}, ${kind}};\n")
        if(NOT frame STREQUAL "-")
            string(REGEX REPLACE "^[01]:" "" page "${book}")
            string(REGEX REPLACE "^-$" "-1" page "${page}")
            string(REGEX MATCHALL "[A-Z_]+|[0-9]+" name "${name_at}")
            list(APPEND name "" "")
            list(GET name 0 key)
            list(GET name 1 index)
            string(APPEND figure_lines "{${id}, \"${frame}\", ${page}, \"${key}\", {${index}}},\n")
        endif()
    elseif(group STREQUAL "hindrance person")
        string(APPEND content "inline constexpr int ${id} = ${kind};\n")
    endif()
endmacro()
read_table(${DATA}/kinds.tsv group kind id frame name_at book)
write_header(FigureNames.h town/Figure.h "${content}}\n")
file(CONFIGURE OUTPUT ${OUTPUT}/FigureLines.inc CONTENT "${figure_lines}" @ONLY)
