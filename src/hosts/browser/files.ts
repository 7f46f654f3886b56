import type { BundleModule } from '#engine';
import { once, packOf, partsOf, readList, shipped } from '../shipped.ts';

export const ASSETS = new URL('assets/', document.baseURI);

/** Code files of each bundle, filled in by the build. */
declare const codeFiles: Record<string, string[]>;

export async function readJson(path: string): Promise<unknown> {
  if (shipped) return readList(path, async (file) => (await part(file))?.json());
  return (await fetched(path))?.json() ?? null;
}
export async function pictureFile(path: string): Promise<Blob | null> {
  const pack = packOf(path);
  if (!pack) return (await fetched(path))?.blob() ?? null;
  const parts = await once(pack.file, async () => {
    const answer = await part(pack.file);
    return answer && partsOf(await answer.arrayBuffer());
  });
  return parts && new Blob([parts[pack.index]]);
}

/**
 * Many browsers remember for as long as a page lives that a module couldn't be had. So none is asked for before its files
 * are there, and after a failure under another address.
 */
export async function fetchCode(
  bundle: string,
  source: () => Promise<BundleModule>,
  tries: number,
): Promise<BundleModule> {
  const files = typeof codeFiles === 'undefined' ? [] : (codeFiles[bundle] ?? []);
  const addresses = files.map((file) => new URL(file, document.baseURI).href);
  const answers = await Promise.all(addresses.map(part));
  await Promise.all(answers.map((answer) => answer?.arrayBuffer()));
  return source().catch((error) => {
    if (!files.length) throw error;
    return import(/* @vite-ignore */ `${addresses[0]}?again=${tries}`);
  });
}

/** A file of the built game. Without it, a newer build may have replaced it: then the page is loaded anew. */
async function part(path: string): Promise<Response | null> {
  let answer: Response | null = null;
  try {
    answer = await fetched(path);
    return answer;
  } finally {
    // some servers say that a file which is gone is forbidden
    if (!answer && shipped) once('page', renew).catch(() => {});
  }
}
/** Reloads the page if it has newer code. */
async function renew(): Promise<void> {
  const answer = await fetch(document.baseURI, { cache: 'no-cache' });
  const page = await answer.text();
  const own = import.meta.url.slice(import.meta.url.lastIndexOf('/') + 1);
  if (answer.ok && page.includes('codeFiles') && !page.includes(own)) window.location.reload();
}

/** Below the asset root, or a whole address. Null: there is no such file. */
async function fetched(path: string): Promise<Response | null> {
  const address = new URL(path, ASSETS);
  // a page server may answer with the page itself for a file that is not there
  const isPage = ({ headers }: Response) => !!headers.get('content-type')?.startsWith('text/html');
  // names change with the content, so what came once is right
  let answer = await fetch(address, { cache: shipped ? 'force-cache' : 'default' });
  // but browsers also keep failures, for good
  if (shipped && (!answer.ok || isPage(answer))) answer = await fetch(address, { cache: 'reload' });
  if (answer.status === 404 || isPage(answer)) return null;
  if (!answer.ok) throw new Error(`the server answers ${answer.status}`);
  return answer;
}
