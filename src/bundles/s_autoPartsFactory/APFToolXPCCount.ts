import { ToolCount } from './ToolCount.ts';

export class APFToolXPCCount extends ToolCount {
  protected readonly tool = 'tool_xpc';
}
