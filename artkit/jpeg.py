"""Photographs: scenery without clear parts is stored as JPEG, a tenth of the size."""
from pathlib import Path

from PIL import Image


def save_jpeg(surface, path, quality=88):
    surface.flush()
    size = surface.get_width(), surface.get_height()
    path = Path(path)
    path.parent.mkdir(parents=True, exist_ok=True)
    image = Image.frombuffer('RGB', size, bytes(surface.get_data()), 'raw', 'BGRX', surface.get_stride(), 1)
    image.save(path, 'JPEG', quality=quality, optimize=True)
