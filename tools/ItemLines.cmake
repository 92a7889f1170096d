# Turns the item table into C++ rows, from which src/town/tables/CatalogueTables.cpp makes its tables.
# cmake -DTABLE=data/items.tsv -DOUTPUT=ItemLines.inc -P ItemLines.cmake
cmake_minimum_required(VERSION 3.20)

file(READ ${TABLE} text)
string(REGEX REPLACE "[][;]" " " text "${text}") # these would break CMake's lists
string(REPLACE "\n" ";" lines "${text}")
list(FILTER lines EXCLUDE REGEX "^(#|$)")
list(POP_FRONT lines heading)
string(REPLACE "\t" ";" heading "${heading}")

foreach(line IN LISTS lines)
    string(REPLACE "\t" ";" cells "${line}")
    foreach(column type number plist_row sheet category)
        list(FIND heading ${column} index)
        list(GET cells ${index} ${column})
    endforeach()

    if(plist_row STREQUAL "-")
        set(plist_row -1)
        set(sheet -1)
    endif()
    # A letter before the category files the item on the nature or the property tab.
    set(menu_type ${type})
    if(category MATCHES "^N")
        set(menu_type 3)
    elseif(category MATCHES "^P")
        set(menu_type 4)
    endif()
    string(REGEX REPLACE "^[NP]" "" category "${category}")
    string(REGEX REPLACE "^-$" "-1" category "${category}")

    string(APPEND rows "{{${type}, ${number}}, ${plist_row}, ${sheet}, ${menu_type}, ${category}},\n")
endforeach()
file(WRITE ${OUTPUT} "${rows}")
