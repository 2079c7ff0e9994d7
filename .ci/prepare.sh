# What the scripts beside it share: finding the SDK, and what a window needs on Linux.

has_sdk() {
    dotnet --list-sdks 2> /dev/null | grep -qE '^[1-9][0-9]\.'
}

need_dotnet() {
    has_sdk || PATH="$HOME/.dotnet:/usr/share/dotnet:/usr/local/share/dotnet:$PATH"
    if ! has_sdk; then
        echo "The .NET SDK 10 or newer is missing. Get it from https://dotnet.microsoft.com/download and try again." >&2
        exit 1
    fi
    # The scripts look for some of its English messages.
    export DOTNET_CLI_UI_LANGUAGE=en DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
    # Otherwise the SDK needs ICU, which a small system lacks. The game and its tests never use it.
    export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
}

# Installs the packages that are missing, where that is possible without asking. What they hold may also have come to the
# machine in another way, so it is no end if they can't be had.
need_packages() {
    command -v dpkg > /dev/null || return 0
    local missing=() root=()
    for package in "$@"; do
        dpkg -s "$package" 2> /dev/null | grep -q '^Status: .* installed' || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return
    [ "$(id -u)" -eq 0 ] || root=(sudo -n)
    echo "Installing ${missing[*]} ..."
    # Another installation may be running, as it often is after the machine's start.
    local apt=("${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qq -o DPkg::Lock::Timeout=120)
    if ! { "${apt[@]}" update && "${apt[@]}" install -y "${missing[@]}"; } > /dev/null 2>&1; then
        echo "That failed or isn't allowed. If no window opens, run: sudo apt-get install ${missing[*]}" >&2
    fi
}

# Sets "screen" to what must stand before a command that opens a window. Fails where none can be opened.
need_screen() {
    screen=()
    [ "$(uname)" = Linux ] || return 0
    local packages=(libgl1 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2)
    # With Wayland alone there is a desktop, where a hidden window would help nobody: the game says that it needs XWayland.
    if [ -z "$DISPLAY$WAYLAND_DISPLAY" ] || [ "$1" = virtual ]; then
        packages+=(xvfb xauth)
        screen=(xvfb-run -a -s "-screen 0 1440x2600x24 -noreset")
        [ "$1" = virtual ] || echo "There is no display, so the game runs on a virtual screen."
    fi
    need_packages "${packages[@]}"
    if [ ${#screen[@]} -gt 0 ] && ! command -v xvfb-run > /dev/null; then
        echo "A virtual screen needs the program xvfb-run. Please install it." >&2
        return 1
    fi
}

# Shows a failed build's messages, and the way out where it may not write into the clone.
show_failure() {
    echo "$1" >&2
    if [[ $1 == *denied* ]] && [ -n "$(find "$here" ! -user "$(id -u)" 2> /dev/null | head -n 1)" ]; then
        echo "Some files here belong to another user, as after \"sudo ./play\". In the game's folder, run: sudo chown -R \$USER ." >&2
    fi
}

# Builds quietly, or shows what is wrong.
build() {
    local log
    echo "Building ..." >&2
    log=$(dotnet build "$@" --verbosity quiet 2>&1) || { show_failure "$log"; exit 1; }
}

# Builds a program into "out", compiled ahead where the compiler for that can be had: it starts in half the time.
publish() {
    local ahead log
    echo "Building ..." >&2
    for ahead in true false; do
        # Relative to the project: in a full path, an apostrophe or a comma would end the build.
        log=$(dotnet publish "$1" --configuration Release -p:PublishDir=../../out/ -p:PublishReadyToRun=$ahead --verbosity quiet 2>&1) && return
    done
    show_failure "$log"
    exit 1
}

# Has the C library ask for huge pages. Without a graphics card every texture and framebuffer is its memory, and the page faults
# on those are a good part of the start. Other systems ignore the setting.
use_huge_pages() {
    export GLIBC_TUNABLES=glibc.malloc.hugetlb=1${GLIBC_TUNABLES:+:$GLIBC_TUNABLES}
}
