import { ToolCount } from './ToolCount.ts';

export class APFToolZDCount extends ToolCount {
  protected readonly tool = 'tool_zd';
}
