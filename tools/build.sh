# What ./play and ./check share: the packages that the game needs, and building it.

packages=(
  clang-19 lld-19 libclang-rt-19-dev ccache cmake ninja-build pkg-config
  libsdl2-dev libepoxy-dev libegl-dev libgles2 libgl1-mesa-dri libbullet-dev libopenal-dev libvorbis-dev
  libglm-dev nlohmann-json3-dev libstb-dev libpng-dev libturbojpeg0-dev libfmt-dev liblzf-dev libmd-dev
  libmeshoptimizer-dev
  libfluidsynth-dev fluidr3mono-gm-soundfont flite1-dev fonts-roboto-unhinted libgtest-dev libbenchmark-dev
)

top=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

as_root() {
  if ((EUID == 0)); then "$@"; else sudo "$@"; fi
}

install_missing() {
  local missing
  missing=$(comm -23 <(printf '%s\n' "${packages[@]}" | sort) \
    <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' "${packages[@]}" 2>/dev/null | sed -n 's/^installed //p' | sort))
  [[ $missing ]] || return 0
  echo "Installing" $missing
  as_root apt-get update -q
  as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends $missing
}

# build PRESET TARGET: one compiler for each processor, but no more than there are 2 GB of memory for.
build() {
  local memory jobs
  install_missing
  memory=$(awk '/MemTotal/ { print int($2 / 2000000) }' /proc/meminfo)
  jobs=$(nproc)
  ((memory >= jobs)) || jobs=$((memory > 0 ? memory : 1))
  [[ -f $top/build/$1/build.ninja ]] || (cd "$top" && cmake --preset "$1")
  ninja -C "$top/build/$1" -j "$jobs" "$2"
}
