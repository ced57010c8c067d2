#!/usr/bin/env bash
# Fails when a file of src includes something from a folder above its own. These are the folders, from the ground up.
set -euo pipefail

folders="engine state catalogue profile device economy screens simulator range attachments events menu upgrades store
         tutorials game content app main.cpp"

cd "$(dirname "${BASH_SOURCE[0]}")/../src"
grep -rnE --include='*.h' --include='*.cpp' '^#include "' -- * | awk -F '[:"]' -v folders="$folders" '
  BEGIN { for (i = split(folders, names, " "); i > 0; --i) height[names[i]] = i }
  {
    split($1, from, "/"); split($4, to, "/")
    if (!(from[1] in height && to[1] in height)) {
      wrong = "has a folder that tools/layers.sh does not know"
    } else if (height[to[1]] > height[from[1]]) {
      wrong = "runs up"
    } else next
    printf "src/%s:%s: the include of %s %s\n", $1, $2, $4, wrong
    failed = 1
  }
  END { exit failed }'
