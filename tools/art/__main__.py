"""Draws the pictures of the game anew: python3 tools/art

Each script writes the SVG files of its bundles below content/art, where they are packed from. A picture that is better
drawn by hand leaves its script's table and stays as a file.
"""
import runpy
from pathlib import Path

for script in sorted(Path(__file__).parent.glob("*.py")):
    if script.name != "__main__.py":
        runpy.run_path(str(script), run_name="__main__")
