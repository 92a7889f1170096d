# Reads the tables of data/ for the scripts that make code of them.
# read_table(FILE COLUMN...) calls add_row() for each line, with the variables `COLUMN`.
macro(read_table file)
    file(READ ${file} text)
    string(REGEX REPLACE "[][;]" " " text "${text}") # these would break CMake's lists
    string(REPLACE "\n" ";" lines "${text}")
    list(FILTER lines EXCLUDE REGEX "^(#|$)")
    list(POP_FRONT lines heading)
    string(REPLACE "\t" ";" heading "${heading}")
    foreach(line IN LISTS lines)
        string(REPLACE "\t" ";" cells "${line}")
        foreach(column ${ARGN})
            list(FIND heading ${column} index)
            list(GET cells ${index} ${column})
        endforeach()
        add_row()
    endforeach()
endmacro()
