# Language, warnings, sanitizers and the helpers that make builds quick.
option(WARNINGS_AS_ERRORS "Stop at the first warning" OFF)
set(SANITIZE "" CACHE STRING "Sanitizers to build with, such as address,undefined or thread")

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR})

if(NOT CMAKE_BUILD_TYPE)
    set(CMAKE_BUILD_TYPE Release CACHE STRING "" FORCE)
endif()
set(CMAKE_CXX_FLAGS_RELEASE "-O2") # assertions stay on
set(CMAKE_CXX_FLAGS_DEBUG "-O1 -g1")

# Prices are scaled by floats: fused operations would change them from one processor to the next.
add_compile_options(-ffp-contract=off -Wall -Wextra -Wno-unused-parameter -Wno-missing-field-initializers)
# On 64-bit ARM, g++ tells of a change in how structures are passed, which matters only to libraries built before it.
add_compile_options($<$<CXX_COMPILER_ID:GNU>:-Wno-psabi>)
# g++ 12 reports overlaps and overruns that are none inside std::string.
add_compile_options("$<$<CXX_COMPILER_ID:GNU>:-Wno-restrict;-Wno-array-bounds;-Wno-stringop-overflow>")
if(WARNINGS_AS_ERRORS)
    add_compile_options($<$<CXX_COMPILER_ID:GNU>:-Werror>) # others warn of other things
endif()

if(SANITIZE)
    add_compile_options(-fsanitize=${SANITIZE} -fno-sanitize-recover=all -fno-omit-frame-pointer)
    add_compile_options($<$<CXX_COMPILER_ID:GNU>:-Wno-maybe-uninitialized>) # their checks mislead it
    add_link_options(-fsanitize=${SANITIZE})
endif()

set(CMAKE_CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/tools/compile ${PROJECT_SOURCE_DIR} ${PROJECT_BINARY_DIR})
find_program(CCACHE ccache)
if(CCACHE)
    list(APPEND CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_NOHASHDIR=1
         CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

include(CheckLinkerFlag)
check_linker_flag(CXX -fuse-ld=mold HAS_MOLD)
if(HAS_MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# Reading the standard library takes half the time of most files.
function(precompile_standard_headers target)
    target_precompile_headers(${target} PRIVATE <algorithm> <array> <cmath> <functional> <map> <memory> <optional>
                              <span> <string> <string_view> <unordered_map> <utility> <vector> ${ARGN})
endfunction()
