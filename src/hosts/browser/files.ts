import { type BundleModule, reportError } from '#engine';
import { builtFiles, cached, packOf, partsOf, readList } from '../builtFiles.ts';

export const ASSETS = new URL('assets/', document.baseURI);

/** Code files of each bundle, written by the build. */
declare const codeFiles: Record<string, string[]>;

export async function readJson(path: string): Promise<unknown> {
  if (builtFiles) return readList(path, async (file) => (await part(file))?.json());
  return (await fetched(path))?.json() ?? null;
}
export async function pictureFile(path: string): Promise<Blob | null> {
  const pack = packOf(path);
  if (!pack) return (await fetched(path))?.blob() ?? null;
  const parts = await cached(pack.file, async () => {
    const answer = await part(pack.file);
    return answer && partsOf(await answer.arrayBuffer());
  });
  return parts && new Blob([parts[pack.index]]);
}

/**
 * Many browsers never import a module again once that has failed. So the module's files are fetched first, and after a
 * failure the module is imported from another address. Null: it throws.
 */
export async function fetchCode(
  bundle: string,
  source: () => Promise<BundleModule>,
  tries: number,
): Promise<BundleModule | null> {
  const files = typeof codeFiles === 'undefined' ? [] : (codeFiles[bundle] ?? []);
  const addresses = files.map((file) => new URL(file, document.baseURI).href);
  const answers = await Promise.all(addresses.map(part));
  await Promise.all(answers.map((answer) => answer?.arrayBuffer()));
  try {
    return await source().catch((error) => {
      if (!files.length) throw error;
      return import(/* @vite-ignore */ `${addresses[0]}?again=${tries}`);
    });
  } catch (error) {
    if (!isThrownIn(files[0] ?? `/${bundle}/`, error)) throw error;
    reportError(`the code of "${bundle}"`, error);
    return null;
  }
}
/**
 * Browsers reject in the same way, often with a `TypeError`, whether a module can't be had or throws. But only code that
 * has come can be named in a stack, with line and column. All else may be the network, and is tried again.
 */
const isThrownIn = (file: string, error: unknown) =>
  !!(error as Error | null)?.stack?.match(/\S+:\d+:\d+/g)?.some((place) => place.includes(file));

/** Fetches a file of the built game. If it is missing, a newer build may have replaced it, and the page reloads. */
async function part(path: string): Promise<Response | null> {
  let answer: Response | null = null;
  try {
    answer = await fetched(path);
    return answer;
  } finally {
    // some servers answer 403 for a missing file
    if (!answer && builtFiles) cached('page', renew).catch(() => {});
  }
}
/** Reloads the page if it has newer code. */
async function renew(): Promise<void> {
  const answer = await fetch(document.baseURI, { cache: 'no-cache' });
  const page = await answer.text();
  const own = import.meta.url.slice(import.meta.url.lastIndexOf('/') + 1);
  if (answer.ok && page.includes('codeFiles') && !page.includes(own)) window.location.reload();
}

/** Fetches a path below the asset root, or a whole address. Null: there is no such file. */
async function fetched(path: string): Promise<Response | null> {
  const address = new URL(path, ASSETS);
  // a server may answer with index.html if a file is missing
  const isPage = ({ headers }: Response) => !!headers.get('content-type')?.startsWith('text/html');
  // names contain a hash of the content, so the cache is always right
  let answer = await fetch(address, { cache: builtFiles ? 'force-cache' : 'default' });
  // but browsers also cache failures
  if (builtFiles && (!answer.ok || isPage(answer))) answer = await fetch(address, { cache: 'reload' });
  if (answer.status === 404 || isPage(answer)) return null;
  if (!answer.ok) throw new Error(`the server answers ${answer.status}`);
  return answer;
}
