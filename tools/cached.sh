#!/bin/sh
# Compiles through ccache, which serves every work tree and fresh clone: paths are written relative to the root.
export CCACHE_BASEDIR="${0%/tools/*}" CCACHE_SLOPPINESS=pch_defines,time_macros CCACHE_PCH_EXTSUM=1
for header; do
    case $header in
        *.gch)  # known by the checksum beside it: to read all of it again for each source takes longer than some sources do
            rm -f "$header" "$header.sum"  # else the compiler reads the old one, whatever has changed in the headers
            ccache "$@" && cksum <"$header" >"$header.sum"
            exit ;;
    esac
done
CCACHE_DEPEND=1 exec ccache "$@"
