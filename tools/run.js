// Every command of package.json goes through here, so that a fresh clone needs nothing but Node and git.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));

// what the packages ask for; without it they fail with riddles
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

/**
 * The same for what is started again and again: put together into one piece first, which starts three times as fast.
 * Each run has files of its own, so that several can go on at a time.
 */
async function quickly(path, ...args) {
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

/** Are the packages there that the lock file names? Packages for other systems may be missing. */
function installed() {
  const list = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const there = list('node_modules/.package-lock.json');
  return Object.entries(list('package-lock.json')).every(
    ([path, wanted]) => !path || wanted.optional || there[path]?.version === wanted.version,
  );
}
function install() {
  if (installed()) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { shell: process.platform === 'win32' });
}

const commands = {
  start: (...args) => tool('vite/bin/vite.js', ...args),
  build: (...args) => script(`tools/build/${args.includes('--host') ? 'miniGame' : 'index'}.ts`, ...args),
  test: (...args) => {
    // the closing lines of the tests stay the last ones
    if (!args.length) {
      console.log('Types …');
      tool('typescript/bin/tsc', '--noEmit');
      console.log('Lint …');
      tool('@biomejs/biome/bin/biome', 'check', '--diagnostic-level=error');
      commands.build();
      console.log('Tests …');
    }
    tool('vitest/vitest.mjs', 'run', ...args);
  },
  levels: (...names) => {
    process.env.SHEETS = '1';
    tool('vitest/vitest.mjs', 'run', ...(names.length ? names : ['src/chapters']));
  },
  serve: (...args) => script('tools/build/serveFolder.ts', ...args),
  play: (...args) => quickly('tools/play/index.ts', ...args),
  bench: (...args) => script('tools/bench/index.ts', ...args),
  economy: (...args) => script('tools/economy/index.ts', ...args),
  pictures: (...args) => script('tools/pictures/draw.ts', ...args),
};

const [name, ...args] = process.argv.slice(2);
if (!Object.hasOwn(commands, name)) {
  console.error(`Unknown command "${name ?? ''}"; there are ${Object.keys(commands).join(', ')}`);
  process.exit(1);
}
install();
await commands[name](...args);
