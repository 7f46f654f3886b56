import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupComplaintPrefab } from './UIPopupComplaint.prefab.ts';
import type { UIPopupComplaint } from './UIPopupComplaint.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Complaint]: UIPopupComplaint;
  }
}

export default bundle({ name: 'p_complaint', prefabs: { UIPopupComplaint: UIPopupComplaintPrefab } });
