# Turns the item table into C++ rows, from which src/town/tables/CatalogueTables.cpp makes its tables.
# cmake -DTABLE=data/items.tsv -DOUTPUT=ItemLines.inc -P ItemLines.cmake
cmake_minimum_required(VERSION 3.20)

include(${CMAKE_CURRENT_LIST_DIR}/Tables.cmake)

macro(add_row)
    require(type "[0-5]" "from 0 to 5")
    require(number "[0-9]+" "a number")
    require(area "-|[0-9]+" "a number or -")
    require(tiles "[0-9]+x[0-9]+" "two numbers with an x between")
    require(plist_row "-|[0-9]+" "a number or -")
    require(category "-|[NP]?[0-9]+" "a number, with N or P before it, or -")
    if(plist_row STREQUAL "-")
        set(plist_row -1)
        set(sheet -1)
    endif()
    require(sheet "-?[0-9]+" "a number")
    # A letter before the category files the item on the nature or the property tab.
    set(menu_type ${type})
    if(category MATCHES "^N")
        set(menu_type 3)
    elseif(category MATCHES "^P")
        set(menu_type 4)
    endif()
    string(REGEX REPLACE "^[NP]" "" category "${category}")
    string(REGEX REPLACE "^-$" "-1" category "${category}")

    string(REPLACE "-" "0" area "${area}")
    string(REPLACE "x" ", " tiles "${tiles}")

    string(APPEND rows "{{${type}, ${number}}, ${area}, ${tiles}, ${plist_row}, ${sheet}, ${menu_type}, ${category}},\n")
endmacro()
read_table(${TABLE} type number area tiles plist_row sheet category)
file(WRITE ${OUTPUT} "${rows}")
