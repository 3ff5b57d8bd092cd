"""Writes assets/fonts/languages.woff2: the flags of the app's languages alone, for the sign-in form,
which can't wait for the font with all countries. Artwork changes rarely, so its tools are installed
on demand:  apt-get install fonttools python3-brotli && python3 scripts/artwork/languageFlags.py
"""

from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

COUNTRIES = ["gb", "fr", "de", "it", "es"]

root = Path(__file__).parents[2]
font = TTFont(root / "node_modules/country-flag-emoji-polyfill/dist/TwemojiCountryFlags.woff2")
names = font.getBestCmap()
letters = {letter: names[0x1F1E6 + ord(letter) - ord("a")] for letter in "".join(COUNTRIES)}
wanted = {(letters[one], letters[other]) for one, other in COUNTRIES}

# A subset keeps every flag that its letters can spell: Belgium with Germany and Great Britain.
for lookup in font["GSUB"].table.LookupList.Lookup:
    for table in lookup.SubTable:
        table = getattr(table, "ExtSubTable", table)
        if hasattr(table, "ligatures"):
            table.ligatures = {
                first: kept
                for first, flags in table.ligatures.items()
                if (kept := [flag for flag in flags if (first, *flag.Component) in wanted])
            }

options = subset.Options(flavor="woff2", layout_features=["*"], notdef_outline=False)
subsetter = subset.Subsetter(options)
subsetter.populate(unicodes=[code for code, name in names.items() if name in letters.values()])
subsetter.subset(font)
subset.save_font(font, root / "assets/fonts/languages.woff2", options)
