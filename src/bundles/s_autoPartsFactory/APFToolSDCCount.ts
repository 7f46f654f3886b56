import { ToolCount } from './ToolCount.ts';

export class APFToolSDCCount extends ToolCount {
  protected readonly tool = 'tool_sdc';
}
