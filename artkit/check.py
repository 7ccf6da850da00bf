"""Compares what was made with resources.tsv and armatures.tsv: nothing missing, sizes right, every movement there."""
import csv
import json
import re
import struct
from pathlib import Path

HOME = Path(__file__).resolve().parent
NOT_OURS = 'layout', 'shader'
ROUGHLY = .6, 1.7  # how far a size marked with ~ may be off


def rows(name):
    with open(HOME / name, encoding='utf-8', newline='') as lines:
        return list(csv.DictReader(lines, delimiter='\t', quoting=csv.QUOTE_NONE))


def read_json(path):
    return json.loads(path.read_text(encoding='utf-8'))


def picture_size(path):
    """Width and height of a PNG or JPEG file."""
    with open(path, 'rb') as file:
        head = file.read(24)
        if head[:4] == b'\x89PNG':
            return struct.unpack('>II', head[16:24])
        file.seek(2)
        while marker := file.read(4):
            kind, length = marker[1], struct.unpack('>H', marker[2:])[0]
            if 0xC0 <= kind <= 0xCF and kind not in (0xC4, 0xC8, 0xCC):
                height, width = struct.unpack('>HH', file.read(5)[1:])
                return width, height
            file.seek(length - 2, 1)
    raise ValueError(f'{path}: no picture')


def wrong_size(row, size):
    """What is wrong with a picture's size, or nothing."""
    for wanted, found in zip((row['width'], row['height']), size):
        if wanted == '-':
            continue
        number = int(wanted.rstrip('~'))
        low, high = ROUGHLY if wanted.endswith('~') else (1, 1)
        if not low * number <= found <= high * number:
            return f'{row["path"]}: {size[0]} x {size[1]} instead of {row["width"]} x {row["height"]}'
    return None


def sheet_frames(out):
    """Name and whole size (without its air) of the frames of all sheets."""
    frames = {}
    for plist in out.rglob('*.plist'):
        data = read_json(plist)
        for name, frame in data.get('frames', {}).items():
            width, height = frame['trim'][2:] if 'trim' in frame else frame['rect'][2:]
            air = 2 * frame.get('air', 0)
            frames[name] = width - air, height - air
    return frames


def check_resources(out):
    faults, frames = [], sheet_frames(out)
    slices = read_json(out / 'slices.json') if (out / 'slices.json').exists() else {}
    for row in rows('resources.tsv'):
        path, kind = row['path'], row['kind']
        if kind in NOT_OURS:
            continue
        if kind == 'frame':
            faults.append(f'{path}: no such frame' if path not in frames else wrong_size(row, frames[path]))
        elif '{' in path:
            found = sorted(out.glob(re.sub(r'\{.*?\}', '*', path)))
            count = re.search(r'(\d+) (?:in all|pictures)', row['shows'])
            if len(found) < (int(count[1]) if count else 1):
                faults.append(f'{path}: {len(found)} files instead of {count[1] if count else "some"}')
            faults += [wrong_size(row, picture_size(file)) for file in found[:200] if kind == 'image']
        elif not (out / path).is_file():
            faults.append(f'{path}: missing')
        elif kind in ('image', 'number-font'):
            air = 2 * slices.get(path, {}).get('air', 0)
            faults.append(wrong_size(row, tuple(value - air for value in picture_size(out / path))))
    return [fault for fault in faults if fault]


def listed(text):
    """The entries of a column: separated by semicolons, a dash for none."""
    if text.strip() == '-' or text.startswith('none'):
        return []
    return [entry.strip() for entry in text.split(';') if entry.strip()]


def check_armature(row, file):
    """Movements by index and name, frame events by text and bone, bones by name."""
    data, where, faults = read_json(file), f'{row["directory"]}/{row["name"]}', []
    movements = [movement['name'] for movement in data['movements']]
    events = {event['text'] for movement in data['movements'] for event in movement.get('events', ())}
    bones = {bone['name'] for bone in data['bones']}
    for entry in listed(row['movements']):
        match = re.match(r'(\d+):(\S+)', entry)
        if match and (int(match[1]) >= len(movements) or match[2] not in ('*', movements[int(match[1])])):
            faults.append(f'{where}: no movement {match[0]}')
    for entry in listed(row['frame events']):
        if (match := re.match(r'([A-Za-z0-9_]+)@', entry)) and match[1] not in events:
            faults.append(f'{where}: no frame event {match[1]}')
    for entry in listed(row['bones']):
        if (match := re.match(r'([A-Za-z0-9_]+)(?: \(.*?\))?:', entry)) and match[1] not in bones:
            faults.append(f'{where}: no bone {match[1]}')
    return faults


def check_armatures(out):
    faults, known = [], set(out.rglob('*.ExportJson'))
    for row in rows('armatures.tsv'):
        if '{' in row['name']:
            continue  # the bodies of the cards are counted below
        files = [out / row['directory'] / (row['name'] + '.ExportJson'),
                 out / row['directory'] / row['name'] / (row['name'] + '.ExportJson')]
        file = next((path for path in files if path in known), None)
        faults += check_armature(row, file) if file else [f'{row["directory"]}/{row["name"]}: missing']
    bodies = [path for path in known if path.name.startswith('body_')]
    wanted = sum(int(match[1]) for row in rows('armatures.tsv')
                 if '{' in row['name'] and 'no file of its own' not in row['shows']
                 and (match := re.search(r'(\d+) (?:in all|different)', row['shows'])))
    if len(bodies) < wanted:
        faults.append(f'cards: {len(bodies)} bodies instead of {wanted}')
    return faults


def report(out):
    """Prints every fault; returns 1 if there is one."""
    faults = check_resources(out) + check_armatures(out)
    for fault in faults:
        print(fault)
    print(f'{len(faults)} faults, {sum(path.stat().st_size for path in out.rglob("*") if path.is_file()) / 1e6:.0f} MB')
    return 1 if faults else 0
