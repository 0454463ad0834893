#!/usr/bin/env bash
# build.sh [OUT]: makes the game's pictures, clips, sounds, fonts and world map in the folder OUT, which is the game's
# own assets folder unless another is given.
set -euo pipefail

main() {
  local here assets out drawings
  here=$(dirname "$(realpath "${BASH_SOURCE[0]}")")
  assets=$here/../../assets
  out=$(realpath -m "${1:-$assets}")
  cd "$here"

  check_debian_packages
  npm ci --ignore-scripts --no-audit --no-fund --silent
  drawings=$(mktemp -d)
  trap "rm -rf '$drawings'" EXIT

  flags "$drawings/flags"
  node portraits/portraits.mjs portraits/portraits.tsv "$drawings/portraits"
  cp portraits/*.svg "$drawings/portraits"
  python3 icons/icons.py icons/icons.tsv "$drawings/icons"
  python3 icons/clips.py icons/clips.tsv "$drawings/clips"
  rm -rf "$out"/{sprites,clips,sounds,fonts}
  paint "$drawings/flags" 256 "$out/sprites"
  paint "$drawings/portraits" 256 "$out/sprites"
  paint "$drawings/icons" 256 "$out/sprites"
  paint "$drawings/clips" 2000 "$out/clips"
  rsvg-convert -w 512 "$drawings/icons/icon_world_map.svg" -o "$out/corvanth.png"  # the game's own icon

  python3 sounds/cues.py sounds/cues.tsv "$out/sounds"
  # Debian's own Python, which has the module for fonts
  /usr/bin/python3 fonts/fonts.py "$out/fonts" "$assets/languages"
  /usr/bin/python3 fonts/icons.py fonts/icons.txt "$out/fonts/Icons.ttf"
  python3 map/outlines.py map/countries.tsv "$out/data"
  python3 map/check.py "$out/data"
  cp -r licences "$out"
  du -sh "$out"/{sprites,clips,sounds,fonts}
}

# A version stands in the list only where another one would change what the game looks or sounds like.
check_debian_packages() {
  local package installed missing=()
  while read -r package; do
    installed=$(dpkg-query -W -f '${Version}' "${package%%=*}" 2>/dev/null) || true
    if [[ -z $installed || $package == *=* && $installed != "${package#*=}" ]]; then missing+=("$package"); fi
  done < debian-packages.txt
  if ((${#missing[@]})); then
    echo "First install these: apt-get install --no-install-recommends ${missing[*]}" >&2
    exit 1
  fi
}

flags() {
  local picture flag
  mkdir -p "$1"
  cp flags/*.svg "$1"
  tail -n +2 flags/flags.tsv | while IFS=$'\t' read -r picture flag; do
    cp "node_modules/flag-icons/flags/4x3/$flag.svg" "$1/$picture.svg"
  done
}

# Turns the SVG drawings of a folder into PNG pictures of the given width.
paint() {
  mkdir -p "$3"
  find "$1" -name '*.svg' -print0 | xargs -0 -P "$(nproc)" -I {} bash -o pipefail -c '
    rsvg-convert -w "$1" "$0" | pngquant --quality 0-90 - > "$2/$(basename "$0" .svg).png"' {} "$2" "$3"
}

main "$@"
