"""Where the finished files lie that these scripts write and read."""
from pathlib import Path

CONTENT = Path(__file__).resolve().parents[2]/'content'
ART, RIGS = CONTENT/'art', CONTENT/'rigs'
