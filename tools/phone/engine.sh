#!/usr/bin/env bash
# Makes the phones' script engine where `npm run phone` finds it: a few minutes, once for each release of React Native.
#
# It is built from its public sources, or from a copy of them that ENGINE_SOURCES names, a folder or an address. engine.patch
# gives its command line a network, a clock of its own work, and bytecode.
set -euo pipefail
cd "$(dirname "$0")/../.."

missing=()
for tool in git cmake ninja patch c++; do
  command -v "$tool" >/dev/null || missing+=("$tool")
done
for header in unicode/ucol.h readline/readline.h; do
  echo "#include <$header>" | c++ -E -x c++ - >/dev/null 2>&1 || missing+=("$header")
done
if ((${#missing[@]})); then
  echo "The engine can't be made without: ${missing[*]}" >&2
  echo "On Debian: apt-get install git cmake ninja-build patch g++ libicu-dev libreadline-dev" >&2
  exit 1
fi
node --input-type=module -e "import { ensurePackages } from './tools/install.mjs'; ensurePackages();"

release=$(<node_modules/react-native/sdks/.hermesv1version)
made=$(mktemp -d)
trap 'rm -rf "$made"' EXIT
git clone --depth 1 --branch "$release" "${ENGINE_SOURCES:-https://github.com/facebook/hermes.git}" "$made/sources"
patch -p1 -d "$made/sources" <tools/phone/engine.patch
cmake -S "$made/sources" -B "$made/build" -G Ninja -DCMAKE_BUILD_TYPE=Release
ninja -C "$made/build" hermes hermesc

mkdir -p dist/phone/engine
cp "$made/build/bin/hermesc" dist/phone/engine/compiler
cp "$made/build/bin/hermes" dist/phone/engine/engine
echo "dist/phone/engine is ready for npm run phone"
