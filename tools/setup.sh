# Installs what is missing and builds: sourced by ./play and ./test. A second call does neither.
set -eu
cd "$(dirname "${BASH_SOURCE[0]}")/.."

missing=$(comm -23 <(sort packages.txt) <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p' | sort -u))
if [ -n "$missing" ]; then
	echo "installing" $missing
	root=$([ "$(id -u)" = 0 ] || echo sudo)
	$root apt-get update -qq
	# shellcheck disable=SC2086
	$root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null
fi

# Without these the compiler cache does nothing for files that use a precompiled header.
export CCACHE_SLOPPINESS=pch_defines,time_macros

# build FOLDER TARGET... [-- CMAKE OPTION...]
build() {
	folder=$1
	shift
	targets=()
	while [ $# -gt 0 ] && [ "$1" != -- ]; do
		targets+=("$1")
		shift
	done
	[ $# -gt 0 ] && shift
	[ -f "$folder/build.ninja" ] ||
		cmake -S . -B "$folder" -G Ninja -DCMAKE_CXX_COMPILER_LAUNCHER=ccache "$@" >"$folder.log" 2>&1 ||
		{ cat "$folder.log"; return 1; }
	quiet=$([ -t 1 ] || echo --quiet) # progress is for people
	ninja -C "$folder" $quiet "${targets[@]}"
}

mkdir -p build
# The system's Python: it is the one that has the packages.
python=/usr/bin/python3
$python artkit/make.py build/res
