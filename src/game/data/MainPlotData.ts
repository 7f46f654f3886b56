import { PlotDataMgr } from './PlotDataMgr.ts';

/** Panels that open with a task. */
interface PlotPanel {
  panelId: number;
  panelName: string | string[];
}
interface Chapter {
  id: number;
  name: string;
  info: string;
  /** The tasks of the story in this chapter. */
  task: number[];
  panel: PlotPanel[];
}
const chapter = (id: number, name: string, info: string, panel: PlotPanel[] = []): Chapter => ({
  id,
  name,
  info,
  task: [id],
  panel,
});

/** The chapters of the main story, and the panels that are locked until one of its tasks. */
export class MainPlotData {
  static readonly MainPlot: readonly Chapter[] = [
    chapter(1, '洗车小白', '兜里一块钱，手里一块海绵'),
    chapter(2, '破屋新家', '先把漏风的地方堵上'),
    chapter(3, '跑车贵客', '车要洗干净，人要说清楚'),
    chapter(4, '谁拆我家', '房子可以没，猫不能丢'),
    chapter(5, '冤家路窄', '当年那滩泥，今天还给你'),
    chapter(6, '当头家', '洗得干净，站得笔直'),
    chapter(7, '当头家', '洗得干净，站得笔直'),
  ];
  static get #panels(): PlotPanel[] {
    return MainPlotData.MainPlot.flatMap(({ panel }) => panel);
  }

  static getShieldPlotPanelList(): string[] {
    const locked = MainPlotData.#panels.filter(({ panelId }) => panelId > PlotDataMgr.Instance.PlotTask);
    return locked.flatMap(({ panelName }) => panelName).filter(Boolean);
  }
  /** The task that opens a panel, -1 when none does. */
  static getCurTaskIdByUiName(path: string): number {
    return MainPlotData.#panels.find(({ panelName }) => [panelName].flat().includes(path))?.panelId ?? -1;
  }
}
