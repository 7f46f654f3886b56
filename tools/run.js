// Every command of package.json goes through here, so that a fresh clone needs nothing but Node and git.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync, statSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';

const root = dirname(dirname(fileURLToPath(import.meta.url)));

// older versions fail with unclear errors
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || major === 21 || (major === 20 && minor < 19) || (major === 22 && minor < 12)) {
  console.error(`Node 20.19, 22.12 or a newer one is needed; this is ${process.version}.`);
  process.exit(1);
}

function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}
const tool = (path, ...args) => run(process.execPath, [join(root, 'node_modules', path), ...args]);
const script = (path, ...args) =>
  tool('tsx/dist/cli.mjs', '--import', './src/engine/host/nodeGlobals.ts', path, ...args);

/** Runs a server in this process: one of its own could go on after this one, and keep the port. */
function runHere(path, ...args) {
  process.chdir(root);
  process.argv.splice(2, Infinity, ...args);
  return import(pathToFileURL(join(root, path)).href);
}

/**
 * Bundles a script before it runs, which starts it three times as fast. Each run has its own files, so that several can
 * run at the same time.
 */
async function runBundled(path, ...args) {
  const { build } = await import('esbuild');
  const folder = join(root, '.cache', `run-${process.pid}`);
  const pixi = pathToFileURL(join(root, 'node_modules/pixi.js/dist/pixi.mjs')).href;
  const wholePixi = {
    name: 'whole-pixi',
    setup: ({ onResolve }) => onResolve({ filter: /^pixi\.js$/ }, () => ({ path: pixi, external: true })),
  };
  try {
    await build({
      absWorkingDir: root,
      entryPoints: { main: path, globals: 'src/engine/host/nodeGlobals.ts' },
      outdir: folder,
      outExtension: { '.js': '.mjs' },
      bundle: true,
      splitting: true,
      format: 'esm',
      platform: 'node',
      target: 'node20',
      packages: 'external',
      plugins: [wholePixi],
      keepNames: true,
      sourcemap: true,
      logLevel: 'warning',
    });
  } catch {
    process.exit(1); // the errors are on the screen
  }
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  const globals = pathToFileURL(join(folder, 'globals.mjs')).href;
  run(process.execPath, ['--enable-source-maps', '--import', globals, join(folder, 'main.mjs'), ...args]);
}

/**
 * Installs missing packages of the lock file: for playing only `dependencies`, unless the tools are there already.
 * Otherwise `npm start` would remove them each time. Packages for other systems may be missing.
 */
function install(isToPlay) {
  const list = (file) =>
    existsSync(join(root, file)) ? JSON.parse(readFileSync(join(root, file), 'utf8')).packages : {};
  const there = list('node_modules/.package-lock.json');
  const all = Object.entries(list('package-lock.json')).filter(([path, { optional }]) => path && !optional);
  const isWhole = !isToPlay || all.some(([path, { dev }]) => dev && there[path]);
  if (all.every(([path, { dev, version }]) => there[path]?.version === version || (dev && !isWhole))) return;
  console.log('Installing packages …');
  const tools = isWhole ? '--include=dev' : '--omit=dev';
  run('npm', ['ci', tools, '--no-audit', '--no-fund', '--loglevel=error'], { shell: process.platform === 'win32' });
}

const flag = { type: 'boolean' };
const text = { type: 'string' };

/**
 * `help` is printed by `--help`. `options` are those of `util.parseArgs`, `most` is the number of words allowed beside
 * them. `run` gets the options, then these words.
 */
const commands = {
  start: {
    help: `npm start [-- --host] [--port N] [--panel KEY] [--save FILE]
  Plays the game in a browser of this computer.
  --host        lets phones in the same network in, too
  --panel KEY   prints an address that opens one panel or level directly
  --save FILE   prints an address that starts from a saved game, a file of this project
  Your own game in this browser stays apart from both.`,
    options: { host: flag, port: text, panel: text, save: text },
    run: ({ host, port, ...place }) => {
      if (port !== undefined && !/^\d+$/.test(port)) refuse(`"${port}" is not the number of a port`);
      if (place.save !== undefined && !existsSync(resolve(root, place.save)))
        refuse(`There is no file "${place.save}"`);
      if (Object.keys(place).length) process.env.START_AT = `?${new URLSearchParams(place)}`.replaceAll('%2F', '/');
      return runHere('node_modules/vite/bin/vite.js', ...(host ? ['--host'] : []), ...(port ? ['--port', port] : []));
    },
  },
  test: {
    help: `npm test [-- FOLDER ... [--long]]
  Types, lint, the page for a web server tried in a browser, all tests; with folders only the quick tests below them.
  --long   also those that play for hours and days, or try out everything there is
  What else it is given goes to vitest.`,
    run: (...args) => {
      // tests come last, so that their errors are at the end
      if (!args.length) {
        commands.check.run();
        commands.build.run({});
        console.log('Tests …');
      }
      const isQuick = args.length > 0 && !args.includes('--long');
      const words = args.filter((word) => word !== '--long');
      tool('vitest/vitest.mjs', 'run', ...words, ...(isQuick ? ['--tags-filter=!long'] : []));
    },
  },
  check: {
    help: `npm run check
  Types and lint. Layout and the order of imports are mended by: npx biome check --write`,
    options: {},
    run: () => {
      console.log('Types …');
      tool('typescript/bin/tsc', '--noEmit');
      console.log('Lint …');
      tool('@biomejs/biome/bin/biome', 'check');
      console.log('Names that phones lack: ask app.host instead …');
      tool('typescript/bin/tsc', '--noEmit', '-p', 'tsconfig.game.json');
    },
  },
  build: {
    help: `npm run build [-- --host tt|ks|wx] [--untried]
  Makes the page for a web server, in dist/, and tries it in a browser.
  --host      makes the package for Douyin (tt), Kuaishou (ks) or WeChat (wx) instead
  --untried   only makes the files, for a quick look; players get tried ones`,
    options: { host: text, untried: flag },
    run: ({ host, untried }) => {
      const rest = untried ? ['--untried'] : [];
      if (host === undefined) return script('tools/build/index.ts', ...rest);
      if (!['tt', 'ks', 'wx'].includes(host)) refuse(`There is no host "${host}"`);
      script('tools/build/miniGame.ts', host, ...rest);
    },
  },
  serve: {
    help: `npm run serve [FOLDER]
  Serves a folder on this computer, usually dist/tt-server: what a mini-game package asks a server for.`,
    options: {},
    most: 1,
    run: async (_, folder = 'dist/tt-server') => {
      if (!statSync(resolve(root, folder), { throwIfNoEntry: false })?.isDirectory())
        refuse(`There is no folder "${folder}"; npm run build makes them`);
      await import('tsx');
      await runHere('tools/build/serveFolder.ts', folder);
    },
  },
  play: {
    help: `npm run play [-- OPTIONS]
  Plays the game without a browser. Without steps it draws the screen after three seconds, into shots/now.png.
  --steps "wait 3; tap 375,900; wait 3; tap carClick; shot shots/car.png; state"
          wait S | sleep S (the phone is put away) | offline S (from now on, nothing can be fetched)
          tap X,Y | tap NODE | hold NODE S | drag FROM TO | type TEXT | shot FILE | state | tree
          places are counted from the picture's upper left corner
  --strip FILE      a new player's way to the open lobby, in twelve pictures
  --save FILE       start from a saved game       --save-to FILE   write it at the end
  --panel KEY       open one panel directly
  --size 750x1624   size of the screen; 750x1624+88+68: with a cut-out above and a bar below
  --seed N          random seed                   --host TTGame|KWaiGame|WXGame   runs in a fake one
  --ad watched|closed|none                        --allow-errors   go on after errors`,
    options: {
      steps: text,
      strip: text,
      save: text,
      'save-to': text,
      panel: text,
      seed: text,
      host: text,
      ad: text,
      size: text,
      'allow-errors': flag,
    },
    run: (options) => runBundled('tools/play/index.ts', JSON.stringify(options)),
  },
  levels: {
    help: `npm run levels [-- NAME ...]
  Draws puzzle levels at their beginning, middle and end on three screens, into shots/levels/; without names all of them.`,
    options: {},
    most: Infinity,
    run: (_, ...names) => {
      process.env.SHEETS = '1';
      tool('vitest/vitest.mjs', 'run', ...(names.length ? names : ['src/chapters']));
      console.log('The pictures are in shots/levels.');
    },
  },
  pictures: {
    help: `npm run pictures [-- BUNDLE ...] [--check] [--prune] [--sheet]
  Draws what is new in the pictures.ts of these bundles, or of all, and writes their lists in assets/. Commit both.
  --check   only says what is old
  --prune   removes drawn files that no list uses any more
  --sheet   also draws all pictures of a bundle side by side, into shots/`,
    options: { check: flag, prune: flag, sheet: flag },
    most: Infinity,
    run: (flags, ...bundles) =>
      script('tools/pictures/draw.ts', ...Object.keys(flags).map((one) => `--${one}`), ...bundles),
  },
  economy: {
    help: `npm run economy [-- MINUTES [MINUTES OF A VISIT]]
  Lets a simulated player play for so long, usually 240 minutes, and lists what it buys, earns and waits for.
  With the second number it plays in visits of that length, two a day.
  At the end it says which limits of tools/economy/limits.ts the prices break, and fails if there are any.`,
    options: {},
    most: 2,
    run: (_, ...minutes) => {
      const wrong = minutes.find((word) => !(Number(word) > 0));
      if (wrong !== undefined) refuse(`"${wrong}" is not a number of minutes`);
      script('tools/economy/index.ts', ...minutes);
    },
  },
  bench: {
    help: `npm run bench
  Measures the engine against the libraries below it: 1.2 means that it takes 1.2 times as long.`,
    options: {},
    run: () => script('tools/bench/index.ts'),
  },
};

const [name, ...args] = process.argv.slice(2);
function refuse(why) {
  console.error(`${why}. What it takes: npm run ${name} -- --help`);
  process.exit(1);
}
/** Input of `run`. */
function read({ options, most = 0 }) {
  if (!options) return args;
  try {
    const { values, positionals } = parseArgs({ args, options, allowPositionals: most > 0 });
    if (positionals.length > most) refuse(`"${positionals[most]}" is one word too many`);
    return [{ ...values }, ...positionals];
  } catch ({ message }) {
    return refuse(message.split('. ')[0]); // the rest is about dashes
  }
}

if (!Object.hasOwn(commands, name)) {
  console.error(`Unknown command "${name ?? ''}"; there are ${Object.keys(commands).join(', ')}`);
  process.exit(1);
}
if (args.includes('--help') || args.includes('-h')) {
  console.log(commands[name].help);
  process.exit(0);
}
const given = read(commands[name]);
install(name === 'start');
await commands[name].run(...given);
