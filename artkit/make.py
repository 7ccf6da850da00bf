#!/usr/bin/python3
"""Draws and synthesises every file that the game client loads.

    make.py OUT                   everything that is missing or whose inputs changed
    make.py OUT --only ui,icons   these families alone
    make.py OUT --check           nothing drawn: compares OUT with resources.tsv and armatures.tsv
    make.py OUT --contact         and then one contact sheet per family in OUT/../contact
"""
import argparse
import ast
import hashlib
import importlib
import multiprocessing
import sys
import time
import traceback
from pathlib import Path

HOME = Path(__file__).resolve().parent
sys.path.insert(0, str(HOME))


def family_names():
    return sorted(path.stem for path in (HOME / 'families').glob('*.py') if not path.stem.startswith('_'))


def module_file(name):
    """The art kit's own file of a module name, or nothing."""
    base = HOME.joinpath(*name.split('.'))
    return next((p for p in (base.with_suffix('.py'), base / '__init__.py') if p.is_file()), None)


def imported_files(path, found=None):
    """A module's file and the files of all art kit modules that it imports, however indirectly."""
    found = {} if found is None else found
    if path in found:
        return found
    source = path.read_text(encoding='utf-8')
    found[path] = source
    for node in ast.walk(ast.parse(source)):
        names = []
        if isinstance(node, ast.Import):
            names = [alias.name for alias in node.names]
        elif isinstance(node, ast.ImportFrom) and node.module:
            names = [node.module] + [f'{node.module}.{alias.name}' for alias in node.names]
        for name in names:
            if file := module_file(name):
                imported_files(file, found)
    return found


def unit_hash(unit, sources):
    digest = hashlib.sha256(repr((unit.name, unit.function.__qualname__, unit.args)).encode())
    for path, source in sorted(sources.items()):
        digest.update(f'{path.relative_to(HOME)}\n{source}'.encode())
    for name in unit.inputs:
        digest.update((HOME / name).read_bytes())
    return digest.hexdigest()


class Job:
    """A unit that has to run, with the stamp that it leaves behind when it is done."""

    def __init__(self, out, family, unit, sources):
        self.out, self.family, self.unit = out, family, unit
        self.hash = unit_hash(unit, sources)
        self.stamp = out / '.stamps' / family / unit.name.replace('/', '_')
        hash_and_seconds = self.stamp.read_text().split() if self.stamp.exists() else []
        self.fresh = hash_and_seconds[:1] == [self.hash]
        self.seconds = float(hash_and_seconds[1]) if len(hash_and_seconds) > 1 else 1e9

    def run(self):
        """Seconds that the unit took, and what went wrong."""
        start = time.process_time()
        try:
            self.unit.function(self.out, *self.unit.args)
        except Exception:
            return 0, f'{self.family}/{self.unit.name}:\n{traceback.format_exc()}'
        seconds = time.process_time() - start
        self.stamp.parent.mkdir(parents=True, exist_ok=True)
        self.stamp.write_text(f'{self.hash} {seconds:.2f}\n')
        return seconds, None


def state_of(inputs):
    """Names, sizes and times of all that decides what is drawn: a glance at them tells that nothing has changed."""
    files = {path for path in HOME.rglob('*') if path.suffix != '.pyc' and path.is_file()}
    stats = [(str(path), path.stat()) for path in sorted(files | {HOME / name for name in inputs}) if path.exists()]
    return hashlib.sha256(repr([(name, stat.st_size, stat.st_mtime_ns) for name, stat in stats]).encode()).hexdigest()


def stamps(out):
    return str(len(list((out / '.stamps').glob('*/*'))))


def unchanged(out):
    """Whether everything is as it was when all was fresh."""
    glance = out / '.stamps/glance'
    if not glance.exists():
        return False
    state, count, *inputs = glance.read_text().splitlines()
    return state == state_of(inputs) and count == stamps(out)


JOBS = []  # inherited by the worker processes, so that units need not be pickled


def run_job(index):
    return index, *JOBS[index].run()


def draw(out, families, workers):
    """Runs what isn't fresh, the longest first; returns the number of units that failed."""
    out.mkdir(parents=True, exist_ok=True)
    if unchanged(out):
        print('nothing to draw')
        return 0
    start, fresh, failed, inputs = time.time(), 0, 0, set()
    for family in families:
        module = importlib.import_module(f'families.{family}')
        sources = imported_files(HOME / 'families' / f'{family}.py')
        for unit in module.units():
            inputs.update(unit.inputs)
            job = Job(out, family, unit, sources)
            if job.fresh:
                fresh += 1
            else:
                JOBS.append(job)
    state = state_of(inputs)  # what changes while it is drawn is drawn the next time
    JOBS.sort(key=lambda job: -job.seconds)
    spent = {}
    if JOBS:
        with multiprocessing.get_context('fork').Pool(min(workers, len(JOBS))) as pool:
            for index, seconds, error in pool.imap_unordered(run_job, range(len(JOBS))):
                family = JOBS[index].family
                count, total = spent.get(family, (0, 0))
                spent[family] = count + 1, total + seconds
                if error:
                    failed += 1
                    print(error, file=sys.stderr)
    for family, (count, total) in sorted(spent.items()):
        print(f'{family:12} {count:4} units {total:7.1f} s')
    if not failed and families == family_names():
        (out / '.stamps/glance').write_text('\n'.join([state, stamps(out), *sorted(inputs)]))
    print(f'{len(JOBS)} units drawn, {fresh} fresh, {failed} failed, {time.time() - start:.1f} s')
    return failed


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('out', type=Path)
    parser.add_argument('--only', default='', help='families, separated by commas')
    parser.add_argument('--jobs', type=int, default=multiprocessing.cpu_count())
    parser.add_argument('--check', action='store_true')
    parser.add_argument('--contact', action='store_true')
    options = parser.parse_args()
    families = [name for name in options.only.split(',') if name] or family_names()
    if options.check:
        import check
        return check.report(options.out)
    failed = draw(options.out.resolve(), families, options.jobs)
    if options.contact:
        import contact
        contact.write(options.out.resolve(), options.out.resolve().parent / 'contact')
    return 1 if failed else 0


if __name__ == '__main__':
    sys.exit(main())
