"""Contact sheets, for people who look: the pictures of each folder side by side, with their names."""
import json
from pathlib import Path

import cairo

import preview
from draw.base import linear, paint
from draw.lettering import HEI, text, width
from unit import picture, save_png

SHEET_WIDTH, CELL_LIMIT, NAME_HEIGHT, GAP = 1280, 320, 16, 10
STAGE = -640, -960, 1280, 1920  # what of an armature can come into view: left, top, width, height


def frames(plist):
    """The frames of a sheet as pictures of their own."""
    data = json.loads(plist.read_text(encoding='utf-8'))
    texture = preview.picture_of(plist.parent / data['texture'])
    for name, frame in sorted(data['frames'].items()):
        x, y, frame_width, frame_height = frame['rect']
        part = picture(frame_width, frame_height)
        c = cairo.Context(part)
        c.set_source_surface(texture, -x, -y)
        c.paint()
        yield name.removesuffix('.png'), part


def sheet(path, pictures):
    """Lays the pictures out in rows, large ones made smaller."""
    cells, x, y, row_height = [], GAP, GAP, 0
    for name, surface in pictures:
        full_width, full_height = surface.get_width(), surface.get_height()
        scale = min(1, CELL_LIMIT / max(full_width, full_height))
        cell_width, cell_height = max(full_width * scale, 60), full_height * scale + NAME_HEIGHT
        if x + cell_width > SHEET_WIDTH - GAP:
            x, y, row_height = GAP, y + row_height + GAP, 0
        cells.append((name, surface, x, y, scale, cell_width, full_height * scale))
        x, row_height = x + cell_width + GAP, max(row_height, cell_height)
    result = picture(SHEET_WIDTH, y + row_height + GAP)
    c = cairo.Context(result)
    paint(c, linear(0, 0, 0, y + row_height, (0, '#2b3a7a'), (1, '#4a4a8c')))
    c.paint()
    for name, surface, x, y, scale, cell_width, height in cells:
        c.save()
        c.translate(x, y)
        c.scale(scale, scale)
        c.set_source_surface(surface, 0, 0)
        c.get_source().set_filter(cairo.FILTER_GOOD)
        c.paint()
        c.restore()
        size = min(11, 11 * cell_width / max(1, width(c, name, 11, HEI)))
        text(c, name, x, y + height + NAME_HEIGHT / 2, max(6, size), '#c9d2f4', HEI, align='l')
    save_png(result, path)


def posed(out, name, width=200, height=230):
    """An armature in the middle of its first movement, made smaller where it is larger than its cell."""
    movements = preview.load(out, name)[0]['movements']
    moment = movements[0]['seconds'] * .45 if movements else 0
    recorded = cairo.RecordingSurface(cairo.CONTENT_COLOR_ALPHA, cairo.Rectangle(*STAGE))
    preview.draw(cairo.Context(recorded), out, name, 0, moment)
    left, top, full_width, full_height = recorded.ink_extents()
    surface = picture(width, height)
    c = cairo.Context(surface)
    scale = min(.45, width / max(1, full_width), height / max(1, full_height))
    c.translate(width / 2, height / 2)
    c.scale(scale, scale)
    c.translate(-left - full_width / 2, -top - full_height / 2)
    preview.draw(c, out, name, 0, moment)
    return surface


def write(out, target):
    """A contact sheet for each folder of loose pictures, each common sheet of frames, each group of armatures."""
    armatures = {path.with_suffix('') for path in out.rglob('*.ExportJson')}
    plists = {path for path in out.rglob('*.plist') if '"frames"' in path.read_text(encoding='utf-8')[:400]}
    textures = {plist.with_suffix('.png') for plist in plists}

    def name_of(path):
        return str(path.relative_to(out)).replace('/', '-') if path != out else 'loose'

    pictures = [path for path in out.rglob('*')
                if path.suffix in ('.png', '.jpg') and out / '.stamps' not in path.parents]
    for folder in sorted({path.parent for path in pictures}):
        files = sorted(path for path in pictures if path.parent == folder and path not in textures)
        if files:
            sheet(target / f'{name_of(folder)}.png', [(path.stem, preview.picture_of(path)) for path in files])
    for plist in sorted(plists):
        if plist.with_name(plist.stem[:-1]) not in armatures:
            sheet(target / f'{name_of(plist.with_suffix(""))}.png', list(frames(plist)))
    groups = {path.relative_to(out).parts[0] for path in armatures}
    for group in sorted(groups):
        members = sorted(str(path.relative_to(out)) for path in armatures if path.relative_to(out).parts[0] == group)
        sheet(target / f'armatures-{group}.png', [(Path(name).name, posed(out, name)) for name in members])


if __name__ == '__main__':
    import sys
    write(Path(sys.argv[1]), Path(sys.argv[2]))
