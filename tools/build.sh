# Shared by ./play and ./test, which source it from the project's root: installs what is missing and builds.

fail() {
    printf '%s\n' "$@" >&2
    exit 1
}

# install_packages play|test: installs those packages of packages.txt that this machine lacks, and never removes one.
install_packages() {
    local name mark wanted=() missing=() installed as_root=() blocking
    while read -r name mark; do
        [[ -z $name || $name == '#'* || ($mark == test && $1 != test) ]] || wanted+=("$name")
    done <packages.txt
    installed=$(dpkg-query -W -f '${Package} ${db:Status-Status}\n' "${wanted[@]}" 2>/dev/null)
    for name in "${wanted[@]}"; do
        [[ $'\n'$installed$'\n' == *$'\n'"$name installed"$'\n'* ]] || missing+=("$name")
    done
    ((${#missing[@]})) || return 0

    local install=(apt-get install --yes --no-remove --no-install-recommends "${missing[@]}")
    local by_hand="As root, run:  apt-get update && ${install[*]}"
    echo "Missing packages: ${missing[*]}"
    if ((EUID != 0)); then
        command -v sudo >/dev/null || fail "Installing them needs root, and there is no sudo here." "$by_hand"
        echo "Installing them needs root: sudo may ask for your password, to run apt-get update and apt-get install."
        as_root=(sudo)
        sudo apt-get --version >/dev/null || fail "Without root the packages cannot be installed." "$by_hand"
    fi
    # A source that does not answer need not hold any of these packages, so only the install decides.
    "${as_root[@]}" apt-get update || echo "Not every package list could be renewed; going on with those at hand."
    blocking=$(apt-get install --simulate --no-install-recommends "${missing[@]}" 2>/dev/null | awk '$1 == "Remv" { printf " %s", $2 }')
    [[ -z $blocking ]] || fail "These installed packages are in the way, and nothing is removed for you:$blocking" \
        "Remove them yourself if you can do without them, then start again."
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive "${install[@]}" || fail "The packages could not be installed." "$by_hand"
}

# How many jobs fit: one a core, as long as each has 1.5 GB of memory.
count_jobs() {
    local cores fitting
    cores=$(nproc)
    fitting=$(awk '/^MemAvailable:/ { print int($2 / 1500000) }' /proc/meminfo)
    echo $((fitting < 1 ? 1 : fitting < cores ? fitting : cores))
}

# build PRESET TARGET...: brings build/PRESET up to date. Ninja sees by itself when the CMake files change, but not the presets.
build() {
    [[ build/$1/build.ninja -nt CMakePresets.json ]] || cmake --preset "$1" || fail "The build could not be set up."
    ninja -C "build/$1" -j "$(count_jobs)" "${@:2}" || fail "The build failed."
}
