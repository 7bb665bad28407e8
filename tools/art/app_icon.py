"""Writes src/Desktop/Brimwold.ico, the icon of the program on Windows, from content/art/title/AppIcon.svg."""
import pathlib, struct, subprocess, tempfile

HERE = pathlib.Path(__file__).parent
ROOT = HERE.parent.parent
SIZES = [16, 24, 32, 48, 64, 128, 256]


def png(size):
    with tempfile.TemporaryDirectory() as folder:
        file = pathlib.Path(folder) / "icon.png"
        subprocess.run(["dotnet", "run", "--project", HERE / "svg2png", "--", ROOT / "content/art/title/AppIcon.svg", file, str(size)], check=True)
        return file.read_bytes()


pictures = [png(size) for size in SIZES]
place = 6 + 16 * len(SIZES)
table = struct.pack("<HHH", 0, 1, len(SIZES))
for size, picture in zip(SIZES, pictures):
    table += struct.pack("<BBBBHHII", size % 256, size % 256, 0, 0, 1, 32, len(picture), place)
    place += len(picture)
(ROOT / "src/Desktop/Brimwold.ico").write_bytes(table + b"".join(pictures))
