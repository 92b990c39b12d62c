"""The pictures that texts show between their letters."""
import json

from motifs import *

for name, picture in CURRENCIES:
    save("ic_text_currencies", name, 64, 64, picture)
index = {"size": 96, "order": [name for name, _ in CURRENCIES]}
(ART / "ic_text_currencies" / "index.json").write_text(json.dumps(index, indent=4) + "\n")
save("assets_nearbuy", "ic_lock_16", 64, 64, lock())
