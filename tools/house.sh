# Read by ./run and ./test: installs what is missing, configures and builds.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
cores=$(nproc)

# Where the system has none, Qt would say so in every line.
if [ -z "$XDG_RUNTIME_DIR" ]; then
    export XDG_RUNTIME_DIR=$root/build/runtime
    mkdir -p -m 700 "$XDG_RUNTIME_DIR"
fi

say() { printf '%s\n' "$*" >&2; }

# Installs the packages of tools/packages.txt that this machine lacks. Asks nothing, and is quick when all are there.
house_packages() {
    local wanted missing as_root=()
    wanted=$(grep -v -e '^#' -e '^$' "$root/tools/packages.txt" | sort -u)
    missing=$(comm -23 <(printf '%s\n' "$wanted") \
        <(dpkg-query -W -f='${db:Status-Abbrev}${Package}\n' 2>/dev/null | sed -n 's/^ii *//p' | sort -u))
    [ -z "$missing" ] && return
    say "Installing:" $missing
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || { say "Become root or install sudo: these packages are missing."; return 1; }
        as_root=(sudo)
    fi
    local apt=("${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qq -o DPkg::Lock::Timeout=600)
    { "${apt[@]}" update && "${apt[@]}" install -y --no-install-recommends $missing; } </dev/null >&2
}

# house_build FOLDER TARGETS -- CMAKE OPTIONS: builds below build/ with all cores.
house_build() {
    local folder=$root/build/$1 targets=()
    shift
    while [ $# -gt 0 ] && [ "$1" != -- ]; do targets+=("$1"); shift; done
    [ $# -gt 0 ] && shift
    if [ ! -f "$folder/build.ninja" ]; then
        cmake -G Ninja -S "$root" -B "$folder" -DCMAKE_C_COMPILER=clang-16 -DCMAKE_CXX_COMPILER=clang++-16 \
            "$@" </dev/null >&2 || return
    fi
    ninja -C "$folder" -j "$cores" "${targets[@]}" </dev/null >&2
}
