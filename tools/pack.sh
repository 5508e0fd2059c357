#!/bin/sh
# Packs the game for players, who need nothing else to start it: for every system, or only for those that are named.
set -e
cd "$(dirname "$(realpath "$0")")/.."
for system in ${*:-linux-x64 linux-arm64 osx-x64 osx-arm64 win-x64 win-arm64}; do
    rm -rf "build/packed/$system"
    dotnet publish src/Desktop -c Release -r "$system" -p:ForPlayers=true --nologo -v quiet
    echo "build/campaign-atlas-$system.zip"
done
