import { app, Node } from '#engine';
import { HeadlessHost } from '#engine/host/headless';
import res from '../../bundles/res/index.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { DataManager } from './DataManager.ts';

/** Loads the real tables. */
export function readTables(): void {
  ConfigMgr.Instance.ReadData(Object.entries(res.json!).map(([name, json]) => ({ name, json })));
}

/** A run of the game without its screens: records, tables and a clock that is moved by hand. */
export function openRecords(save: Record<string, string> = {}, now?: number): HeadlessHost {
  const host = new HeadlessHost({ save, now });
  app.close();
  app.host = host;
  app.scene = new Node('Scene');
  app.scene.inTree = true;
  app.screen = app.scene.addChild(new Node('Screen'));
  if (!ConfigMgr.Instance.ItemObjList.size) readTables();
  new DataManager().init();
  return host;
}
