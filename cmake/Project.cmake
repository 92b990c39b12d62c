# How libraries, tests and layouts of this project are declared. Sources are found by folder, so a new file needs no
# line here or in a CMakeLists.txt.

macro(project_setup)
    set(CMAKE_CXX_STANDARD 20)
    set(CMAKE_CXX_STANDARD_REQUIRED ON)
    set(CMAKE_CXX_EXTENSIONS OFF)
    set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
    set(CMAKE_AUTOMOC ON)
    set(CMAKE_OPTIMIZE_DEPENDENCIES ON)
    set(CMAKE_AUTOGEN_ORIGIN_DEPENDS OFF)
    set(CMAKE_POSITION_INDEPENDENT_CODE ON)
    if(NOT CMAKE_BUILD_TYPE)
        set(CMAKE_BUILD_TYPE Release)
    endif()
    # Of the sanitizers' build only what computes much is optimised: see project_library.
    if(SANITIZE)
        set(CMAKE_CXX_FLAGS_RELEASE "-O0 -DNDEBUG")
    else()
        set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")
    endif()
    file(STRINGS ${CMAKE_SOURCE_DIR}/cmake/floors.txt project_floors REGEX "^[a-z]")
    list(TRANSFORM project_floors REPLACE " .*" "")
    if(NOT CMAKE_CXX_COMPILER_ID STREQUAL "Clang")
        message(FATAL_ERROR "Build with clang 16, as ./run does: g++ 12 destroys temporaries of awaited calls twice.")
    endif()

    project_use_ccache()
    # All packages are found here: a folder would keep what it finds to itself, and whoever links its library needs it.
    find_package(Qt6 6.4 REQUIRED COMPONENTS Core Gui Qml Quick Svg ShaderTools Positioning Sensors
        Multimedia)
    find_package(Qt6Keychain REQUIRED)
    find_package(CURL REQUIRED)
    find_package(ZLIB REQUIRED)
    find_package(ICU REQUIRED COMPONENTS uc i18n)
    find_package(draco REQUIRED)
    find_package(Python3 REQUIRED)
    get_target_property(project_moc Qt6::moc IMPORTED_LOCATION)
    if(NOT project_moc)
        get_target_property(project_moc Qt6::moc IMPORTED_LOCATION_NONE)
    endif()
    find_file(project_qml_macros qqmlintegration.h PATH_SUFFIXES QtQmlIntegration
        PATHS ${Qt6Core_INCLUDE_DIRS} REQUIRED)
    configure_file(${CMAKE_SOURCE_DIR}/cmake/moc.in ${CMAKE_BINARY_DIR}/moc @ONLY
        FILE_PERMISSIONS OWNER_READ OWNER_WRITE OWNER_EXECUTE GROUP_READ GROUP_EXECUTE WORLD_READ WORLD_EXECUTE)
    set(QT_QML_OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/qml)
    set(QML_IMPORT_PATH ${QT_QML_OUTPUT_DIRECTORY} CACHE STRING "" FORCE)

    # What every target of ours is built with. All share one precompiled header, so all need the same flags.
    add_library(project_base INTERFACE)
    target_link_libraries(project_base INTERFACE Qt6::Core Qt6::Gui Qt6::Qml Qt6::Quick)
    target_compile_options(project_base INTERFACE -Wall -Wextra -Wno-unused-parameter -Werror=infinite-recursion
        "SHELL:-Xclang -fno-pch-timestamp"
        -ffile-prefix-map=${CMAKE_SOURCE_DIR}=.)
    target_include_directories(project_base INTERFACE ${CMAKE_SOURCE_DIR})
    target_compile_definitions(project_base INTERFACE QT_NO_KEYWORDS QT_NO_CAST_FROM_BYTEARRAY)
    add_link_options(-fuse-ld=lld)
    if(SANITIZE)
        add_compile_options(-fsanitize=address,undefined -fno-sanitize=vptr -fno-sanitize-recover=undefined
            -fno-omit-frame-pointer -g1)
        # At a fixed place in memory: else each start moves three million addresses, half a second's work.
        add_link_options(-fsanitize=address,undefined -no-pie)
        set(project_sanitized ${CMAKE_SOURCE_DIR}/cmake/sanitized.cpp)
    endif()

    # A precompiled header names the folder that it was made in, so it never comes from the cache, and its users name
    # nothing but it.
    set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -Xclang -include-pch -Xclang <PCH_FILE>)
    project_precompiled_header(project_pch "")
    project_precompiled_header(project_pch_fast -O1)
endmacro()

# Compiled files are kept for every clone on the machine.
macro(project_use_ccache)
    find_program(CCACHE ccache)
    if(CCACHE)
        set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
            CCACHE_PCH_EXTSUM=1
            CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
    endif()
endmacro()

function(project_precompiled_header name options)
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/${name}.cpp CONTENT "// holds a shared precompiled header\n")
    add_library(${name} STATIC EXCLUDE_FROM_ALL ${CMAKE_BINARY_DIR}/${name}.cpp)
    target_link_libraries(${name} PRIVATE project_base)
    target_compile_options(${name} PRIVATE ${options})
    target_precompile_headers(${name} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/precompiled.h)
    set_target_properties(${name} PROPERTIES AUTOMOC OFF CXX_COMPILER_LAUNCHER "")
    # It differs from clone to clone, so ccache is given a sum of what decides it instead.
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/cmake/precompiled.h)
    file(SHA256 ${CMAKE_SOURCE_DIR}/cmake/precompiled.h sum)
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/CMakeFiles/${name}.dir/cmake_pch.hxx.pch.sum
        CONTENT "${sum} ${Qt6_VERSION} ${CMAKE_CXX_COMPILER_VERSION} ${CMAKE_BUILD_TYPE} ${SANITIZE} ${options}\n")
endfunction()

# CMake does not look for Q_OBJECT in files that appear after the first build, unless its own time stamp is gone.
function(project_look_at_new_files target sources)
    set(list ${CMAKE_CURRENT_BINARY_DIR}/${target}_files.txt)
    set(known "")
    if(EXISTS ${list})
        file(READ ${list} known)
    endif()
    if(NOT known STREQUAL "${sources}")
        file(REMOVE ${CMAKE_CURRENT_BINARY_DIR}/${target}_autogen/timestamp)
        file(WRITE ${list} "${sources}")
    endif()
endfunction()

# The sources of a folder are compiled as one unit, which reads their common headers once: a third of the time. So names
# in anonymous namespaces must differ within a folder. The units name their files from the root, so that all clones share
# them in the cache.
function(project_units out name sources)
    set(units)
    foreach(source ${sources})
        file(RELATIVE_PATH path ${CMAKE_SOURCE_DIR} ${source})
        get_filename_component(folder ${path} DIRECTORY)
        string(MAKE_C_IDENTIFIER ${folder} unit)
        list(APPEND units ${unit})
        string(APPEND text_of_${unit} "#include \"${path}\"\n")
    endforeach()
    list(REMOVE_DUPLICATES units)
    set(files)
    foreach(unit ${units})
        set(file ${CMAKE_CURRENT_BINARY_DIR}/${name}_units/${unit}.cpp)
        file(CONFIGURE OUTPUT ${file} CONTENT "${text_of_${unit}}")
        set_source_files_properties(${file} PROPERTIES SKIP_AUTOGEN ON)
        list(APPEND files ${file})
    endforeach()
    set(${out} ${files} PARENT_SCOPE)
endfunction()

# project_library(NAME [DIR folder] [LIBS libraries...] [QML uri] [LAYOUTS uri] [EXCLUDE patterns...] [FAST])
# A static library of all sources below DIR (by default the current folder). With QML its QML_ELEMENT types form the
# module of that name, and with LAYOUTS the *.qml files below DIR form one of their own, so that a layout may bear the
# name of its class: qrc:/qt/qml/UI/Layouts/BuyInfo.qml. Executables link NAMEplugin as well, as project_executable does.
# FAST is optimised in the tests' build too.
function(project_library name)
    cmake_parse_arguments(ARG "FAST" "DIR;QML;LAYOUTS" "LIBS;EXCLUDE" ${ARGN})
    get_filename_component(dir "./${ARG_DIR}" ABSOLUTE)
    file(GLOB_RECURSE files CONFIGURE_DEPENDS ${dir}/*.cpp ${dir}/*.h ${dir}/*.qml)
    foreach(pattern ${ARG_EXCLUDE})
        list(FILTER files EXCLUDE REGEX ${pattern})
    endforeach()
    foreach(kind cpp h qml)
        set(${kind}_files ${files})
        list(FILTER ${kind}_files INCLUDE REGEX "\\.${kind}$")
    endforeach()
    project_units(units ${name} "${cpp_files}")
    if(ARG_QML)
        project_module(${name} ${ARG_QML} "${ARG_LAYOUTS}" "${ARG_LIBS}" "${h_files}" "${qml_files}")
        target_sources(${name} PRIVATE ${units})
    else()
        add_library(${name} STATIC ${units} ${h_files})
    endif()
    target_link_libraries(${name} PUBLIC project_base ${ARG_LIBS})
    set_target_properties(${name} PROPERTIES AUTOMOC_EXECUTABLE ${CMAKE_BINARY_DIR}/moc)
    if(ARG_FAST AND SANITIZE)
        target_compile_options(${name} PRIVATE -O1)
        target_precompile_headers(${name} REUSE_FROM project_pch_fast)
    else()
        target_precompile_headers(${name} REUSE_FROM project_pch)
    endif()
    project_look_at_new_files(${name} "${h_files}")
endfunction()

# A floor above the interface: it stands on the one before it, and its module bears its name.
function(project_area)
    get_filename_component(name ${CMAKE_CURRENT_SOURCE_DIR} NAME)
    file(STRINGS ${CMAKE_SOURCE_DIR}/cmake/floors.txt module REGEX "^${name} ")
    string(REPLACE "${name} " "" module ${module})
    list(FIND project_floors ${name} height)
    math(EXPR height "${height} - 1")
    list(GET project_floors ${height} below)
    project_library(${name} QML ${module} LAYOUTS ${module}.Layouts LIBS ${below})
endfunction()

function(project_module name uri layouts_uri libs headers layouts)
    # The module brings the types of all floors below the areas; a layout names the areas that it uses.
    set(imports)
    foreach(lib ${libs})
        get_target_property(modules ${lib} PROJECT_QML_MODULES)
        if(modules)
            list(APPEND imports ${modules})
        endif()
    endforeach()
    list(REMOVE_DUPLICATES imports)
    qt_add_library(${name} STATIC)
    if(uri MATCHES "^(Engine\\..*|Core|Platform|UI)$")
        set_target_properties(${name} PROPERTIES PROJECT_QML_MODULES "${imports};${uri}")
    else()
        set_target_properties(${name} PROPERTIES PROJECT_QML_MODULES "${imports}")
    endif()
    if(imports)
        list(PREPEND imports IMPORTS)
    endif()
    set(dependencies QtQuick)
    get_property(earlier GLOBAL PROPERTY project_modules)
    if(NOT uri MATCHES "^Engine")
        list(APPEND dependencies ${earlier})
    endif()
    set_property(GLOBAL APPEND PROPERTY project_modules ${uri})

    set(qml_files)
    foreach(file ${layouts})
        get_filename_component(alias ${file} NAME)
        file(RELATIVE_PATH file ${CMAKE_CURRENT_SOURCE_DIR} ${file})
        set_source_files_properties(${file} PROPERTIES QT_RESOURCE_ALIAS ${alias})
        list(APPEND qml_files ${file})
    endforeach()
    # The tests' build reads layouts when they are first used, so that a changed one costs no compiler.
    set(options RESOURCE_PREFIX /qt/qml NO_LINT)
    if(SANITIZE)
        list(APPEND options NO_CACHEGEN)
    endif()
    if(qml_files AND NOT layouts_uri STREQUAL uri)
        string(REPLACE "." "/" path ${layouts_uri})
        file(CONFIGURE OUTPUT ${name}_layouts.cpp CONTENT "// holds layouts\n")
        qt_add_library(${name}_layouts STATIC ${CMAKE_CURRENT_BINARY_DIR}/${name}_layouts.cpp)
        set_target_properties(${name}_layouts PROPERTIES AUTOMOC OFF UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 0
            QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
        qt_add_qml_module(${name}_layouts URI ${layouts_uri} VERSION 1.0 QML_FILES ${qml_files} NO_PLUGIN
            NO_GENERATE_QMLTYPES OUTPUT_DIRECTORY ${QT_QML_OUTPUT_DIRECTORY}/${path} ${options})
        # The module names this file though it has no types, and the checker of layouts would miss it.
        file(CONFIGURE OUTPUT ${QT_QML_OUTPUT_DIRECTORY}/${path}/${name}_layouts.qmltypes
            CONTENT "import QtQuick.tooling 1.2\nModule {}\n")
        target_link_libraries(${name}_layouts PRIVATE Qt6::Qml)
        target_link_libraries(${name} PUBLIC ${name}_layouts)
        set(qml_files)
    endif()
    string(REPLACE "." "/" path ${uri})
    qt_add_qml_module(${name} URI ${uri} VERSION 1.0 SOURCES ${headers} QML_FILES ${qml_files}
        DEPENDENCIES ${dependencies} ${imports} OUTPUT_DIRECTORY ${QT_QML_OUTPUT_DIRECTORY}/${path} ${options})
    foreach(part ${name}plugin ${name}plugin_init)
        target_compile_options(${part} PRIVATE -w)
    endforeach()
    # Qt's generated code includes headers by their bare names.
    list(TRANSFORM headers REPLACE "/[^/]+$" "")
    list(REMOVE_DUPLICATES headers)
    list(TRANSFORM headers PREPEND -I)
    string(TOLOWER ${name} lower)
    set_property(SOURCE ${CMAKE_CURRENT_BINARY_DIR}/${lower}_qmltyperegistrations.cpp APPEND PROPERTY COMPILE_OPTIONS
        ${headers})
endfunction()

# project_big_resources(TARGET NAME PREFIX FILES...): large files as resources, by their bare names. The assembler takes
# them in as they are; as a C++ array they would cost the compiler most of a minute.
function(project_big_resources target name prefix)
    set(base ${CMAKE_CURRENT_BINARY_DIR}/${name})
    set(entries "")
    foreach(file ${ARGN})
        get_filename_component(alias ${file} NAME)
        string(APPEND entries "<file alias=\"${alias}\">${file}</file>\n")
    endforeach()
    file(CONFIGURE OUTPUT ${base}.qrc CONTENT "<RCC><qresource prefix=\"${prefix}\">\n${entries}</qresource></RCC>\n")
    add_custom_command(OUTPUT ${base}.rcc DEPENDS ${base}.qrc ${ARGN}
        COMMAND Qt6::rcc --binary --no-compress ${base}.qrc -o ${base}.rcc VERBATIM)
    configure_file(${CMAKE_SOURCE_DIR}/cmake/big_resources.cpp.in ${base}.cpp @ONLY)
    set_source_files_properties(${base}.cpp PROPERTIES OBJECT_DEPENDS ${base}.rcc)
    add_library(${name} OBJECT ${base}.cpp)
    set_target_properties(${name} PROPERTIES AUTOMOC OFF CXX_COMPILER_LAUNCHER "")
    target_link_libraries(${name} PRIVATE Qt6::Core)
    target_link_libraries(${target} INTERFACE $<TARGET_OBJECTS:${name}>)
    add_dependencies(${target} ${name})
endfunction()

# project_executable(NAME SOURCES ... LIBS ...): links the QML plugins of every module among the libraries.
function(project_executable name)
    cmake_parse_arguments(ARG "" "" "SOURCES;LIBS" ${ARGN})
    add_executable(${name} ${ARG_SOURCES} ${project_sanitized})
    set_target_properties(${name} PROPERTIES AUTOMOC OFF)
    target_link_libraries(${name} PRIVATE project_base ${ARG_LIBS})
    target_precompile_headers(${name} REUSE_FROM project_pch)
    project_link_plugins(${name} "${ARG_LIBS}")
endfunction()

# Static QML modules register through their plugins: links those of all modules that LIBS reach.
function(project_link_plugins target libs)
    set(seen)
    set(queue ${libs})
    while(queue)
        list(POP_FRONT queue lib)
        if(lib IN_LIST seen OR NOT TARGET ${lib})
            continue()
        endif()
        list(APPEND seen ${lib})
        if(TARGET ${lib}plugin)
            target_link_libraries(${target} PRIVATE ${lib}plugin)
        endif()
        get_target_property(next ${lib} INTERFACE_LINK_LIBRARIES)
        if(next)
            list(APPEND queue ${next})
        endif()
    endwhile()
endfunction()

# Tests read the game's English texts, whatever the system speaks. The rest is for the sanitizers: with their own larger
# figures for what was freed last and for the length of traces, a script takes a quarter longer.
set(project_test_environment "LC_ALL=C.UTF-8" "LANGUAGE=" "QT_LOGGING_RULES=qt.*=false"
    "ASAN_OPTIONS=detect_leaks=1:abort_on_error=0:quarantine_size_mb=32:malloc_context_size=10"
    "LSAN_OPTIONS=suppressions='${CMAKE_SOURCE_DIR}/tests/support/leaks.txt':print_suppressions=0"
    "UBSAN_OPTIONS=print_stacktrace=1")

# project_test(NAME [DIR folder] LIBS ... [DISPLAY]): one GoogleTest program of all sources below DIR.
function(project_test name)
    cmake_parse_arguments(ARG "DISPLAY" "DIR" "LIBS" ${ARGN})
    if(NOT ARG_DIR)
        set(ARG_DIR ${CMAKE_CURRENT_SOURCE_DIR})
    else()
        get_filename_component(ARG_DIR ${ARG_DIR} ABSOLUTE)
    endif()
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${ARG_DIR}/*.cpp ${ARG_DIR}/*.h)
    list(FILTER sources EXCLUDE REGEX "/broken/")  # what the checks have to find
    if(NOT sources)
        message(FATAL_ERROR "${name} has no sources in ${ARG_DIR}")
    endif()
    add_executable(${name} ${sources} ${project_sanitized})
    target_link_libraries(${name} PRIVATE ${ARG_LIBS} test_support)
    set_target_properties(${name} PROPERTIES AUTOMOC_EXECUTABLE ${CMAKE_BINARY_DIR}/moc)
    project_link_plugins(${name} "${ARG_LIBS}")
    project_look_at_new_files(${name} "${sources}")
    target_precompile_headers(${name} REUSE_FROM project_pch)
    if(ARG_DISPLAY)
        add_test(NAME ${name} COMMAND xvfb-run -a -s "-screen 0 1200x2400x24" $<TARGET_FILE:${name}>)
        set(platform xcb)
    else()
        add_test(NAME ${name} COMMAND ${name})
        set(platform offscreen)
    endif()
    set_tests_properties(${name} PROPERTIES TIMEOUT 900
        ENVIRONMENT "QT_QPA_PLATFORM=${platform};${project_test_environment}")
endfunction()
