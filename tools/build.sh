# Read by ./run and ./test: installs what is missing, configures and builds.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd -P)
cores=${JOBS:-$(nproc)}
mkdir -p "$root/build"

# Where the system has none, Qt would say so in every line.
if [ -z "$XDG_RUNTIME_DIR" ]; then
    export XDG_RUNTIME_DIR=$root/build/runtime
    mkdir -p -m 700 "$XDG_RUNTIME_DIR"
fi

say() { printf '%s\n' "$*" >&2; }

# step TITLE COMMAND...: one line for the whole of a command, which counts along on a terminal. What the command says is
# shown when it fails.
step() {
    local title=$1 log status line began=$SECONDS
    shift
    log=$(mktemp)
    [ -t 2 ] && printf '%s ...' "$title" >&2
    "$@" </dev/null 2>&1 | while IFS= read -r line; do
        if [[ $line =~ ^\[[0-9]+/[0-9]+\] ]]; then
            [ -t 2 ] && printf '\r%s %s\033[K' "$title" "${BASH_REMATCH[0]}" >&2
        elif [[ $line != *" -MD -MT "* && $line != "-- "* ]]; then
            printf '%s\n' "$line" >>"$log"
        fi
    done
    status=${PIPESTATUS[0]}
    [ -t 2 ] && printf '\r\033[K' >&2
    if [ "$status" = 0 ]; then
        grep -A3 ': warning: ' "$log" >&2
        say "$title: $((SECONDS - began)) s"
    else
        cat "$log" >&2
        say "$title: failed"
    fi
    rm -f "$log"
    return "$status"
}

# Installs the packages of tools/packages.txt that this machine lacks. Asks nothing, and is quick when all are there.
install_packages() {
    local wanted missing as_root=()
    wanted=$(grep -v -e '^#' -e '^$' "$root/tools/packages.txt" | sort -u)
    missing=$(comm -23 <(printf '%s\n' "$wanted") \
        <(dpkg-query -W -f='${db:Status-Abbrev}${Package}\n' 2>/dev/null | sed -n 's/^.i *//p' | sort -u))
    [ -z "$missing" ] && return
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || { say "Become root or install sudo. These packages are missing:" $missing; return 1; }
        as_root=(sudo)
    fi
    local apt=("${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qq -o DPkg::Lock::Timeout=600)
    step "Looking for packages" "${apt[@]}" update &&
        step "Installing $(wc -w <<<"$missing") packages" "${apt[@]}" install -y --no-install-recommends $missing
}

# build_targets FOLDER TARGETS -- CMAKE OPTIONS: builds below build/ with all cores, or with JOBS of them. One at a time in
# a folder: the lock ends with the function.
build_targets() {
    flock -n 9 || { say "Another build is under way here. Waiting for it ..."; flock 9; }
    local folder=$root/build/$1 targets=()
    shift
    while [ $# -gt 0 ] && [ "$1" != -- ]; do targets+=("$1"); shift; done
    [ $# -gt 0 ] && shift
    # A build belongs to the place where it was made: the project may have been renamed, moved or copied.
    if [ ! -f "$folder/build.ninja" ] || ! grep -qxF "CMAKE_HOME_DIRECTORY:INTERNAL=$root" "$folder/CMakeCache.txt"; then
        rm -rf "$folder"
        # cmake would take the place from PWD, which may name a symbolic link.
        step Configuring env -u PWD cmake -G Ninja -S "$root" -B "$folder" -DCMAKE_C_COMPILER=clang-16 \
            -DCMAKE_CXX_COMPILER=clang++-16 "$@" || return
    fi
    # New headers of the system bear their maker's date, which ninja takes for old.
    local headers=(/usr/include "$(clang-16 -print-resource-dir)") made
    for made in "$folder"/CMakeFiles/*/*.pch; do
        [ -f "$made" ] && [ -n "$(find "${headers[@]}" -type f -cnewer "$made" -print -quit)" ] && rm "$made"
    done
    step Building ninja -C "$folder" -j "$cores" -k 8 "${targets[@]}"
} 9>"$root/build/$1.lock"
