# Finds headers of the game that look up: the table in ARCHITECTURE.md lists its folders from the ground, and none includes a header from
# further down that table, unless that one defines no class. ./test runs it over ARCHITECTURE.md and all of them.
FILENAME == "ARCHITECTURE.md" {
    if (match($0, /^\| `[A-Z][A-Za-z0-9]*\/`/)) floor[substr($0, 4, RLENGTH - 5)] = ++floors
    next
}
/^(class|struct) / && !/^(class|struct) [A-Za-z0-9_]+;/ { definesClass[FILENAME] = 1 }
/^#include "game\// { includes[FILENAME, substr($2, 2, length($2) - 2)] = 1 }
FNR == 1 && !(Folder(FILENAME) in floor) { Complain(FILENAME " has no floor: its folder needs a line in ARCHITECTURE.md.") }
END {
    for (pair in includes) {
        split(pair, header, SUBSEP)
        if (header[2] in definesClass && floor[Folder(header[2])] > floor[Folder(header[1])])
            Complain(header[1] " looks up: it includes " header[2] ".")
    }
    exit failed
}
function Folder(path) { split(path, part, "/"); return part[2] }
function Complain(text) { print text; failed = 1 }
