// ------------------------------------------------------------ no screen uses these at present

import editions from './olderEditions.json';

export interface OlderEdition {
  id: string;
  name: string;
  /** Key of the back end. */
  fenx: string;
  ver: string;
}
const USUAL = `{{${editions[2].id},1.0.0}}`;

/** The edition for the mark "{{application id, version}}", which a packager fills in. */
export function config(template = ''): OlderEdition | undefined {
  const [id, version = '1.0.1'] = (template || USUAL).replace('{{', '').replace('}}', '').split(',');
  const edition = editions.find((row) => row.id === id);
  if (edition) return Object.assign(edition, { ver: version });
  console.log('读取不到配置', id);
  return undefined;
}
