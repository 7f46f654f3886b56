import { basename, dirname } from 'node:path';
import type { Plugin, Rolldown } from 'vite';

type Chunks = Record<string, Rolldown.OutputChunk | Rolldown.OutputAsset>;

/** Files that a chunk needs and the page hasn't loaded. */
function filesOf(file: string, chunks: Chunks, there: Set<string>): string[] {
  const chunk = chunks[file];
  if (there.has(file) || chunk?.type !== 'chunk') return [];
  there.add(file);
  return [file, ...chunk.imports.flatMap((needed) => filesOf(needed, chunks, there))];
}

/** Writes the code files of each bundle into the page, as `codeFiles` for `hosts/browser/files.ts`. */
export const codeFiles = (): Plugin => ({
  name: 'code-files',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle: chunks = {} }) {
      const first = new Set<string>();
      const all = Object.values(chunks).filter((chunk) => chunk.type === 'chunk');
      for (const { isEntry, fileName } of all) if (isEntry) filesOf(fileName, chunks, first);
      const files: Record<string, string[]> = {};
      for (const { isDynamicEntry, facadeModuleId, fileName } of all)
        if (isDynamicEntry && facadeModuleId && /\/(bundles|chapters)\/\w+\/index\.ts$/.test(facadeModuleId))
          files[basename(dirname(facadeModuleId))] = filesOf(fileName, chunks, new Set(first));
      return [{ tag: 'script', children: `var codeFiles = ${JSON.stringify(files)}`, injectTo: 'body-prepend' }];
    },
  },
});
