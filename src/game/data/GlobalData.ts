import { type Component, type Node, onClose } from '#engine';

/** State that several parts of the game share and that isn't saved. */
export class GlobalData {
  static readonly OneDayTime = 86400;
  static readonly SixAM = 21600;
  static readonly SevenPM = 68400;
  /** Real seconds for one step of the game's clock. */
  static GameSpeed = 2;
  static readonly EmployUpgradeTime = 180;
  static readonly FrameSplitTime = 0.04;
  static readonly TipTextColor = 0x000000;

  static CurIsNight = false;
  static IsNewDay = false;
  static ShowMessage = false;
  static ClickedMailId = 1;
  static MailTalking = false;
  static SidebarEnterGame = false;
  static Guide: Node | null = null;
  static GuideMaskTouch: Component | null = null;
  static GlobalNode: Node | null = null;
  static KanshuCutting = false;
  static AutoClicking = false;
  static RewardMultiple = 1;
  static AcIncomeMultiple = 1;
  static QuickMoneyMultiple = 1;
  static FirstEnterLobby = false;
  static SynthesisCarParting = false;
  static SynthesisHighestCarPart = 1;

  /** Resets the fields that belong to the player's progress. */
  static forgetProgress(): void {
    Object.assign(GlobalData, Object.fromEntries(PROGRESS.map((name) => [name, START[name]])));
  }
}
const START = { ...GlobalData };
onClose(() => Object.assign(GlobalData, START));
/** Fields that are reset when the player starts a new game. */
const PROGRESS = [
  'ShowMessage',
  'ClickedMailId',
  'MailTalking',
  'KanshuCutting',
  'AutoClicking',
  'RewardMultiple',
  'AcIncomeMultiple',
  'QuickMoneyMultiple',
  'SynthesisCarParting',
  'SynthesisHighestCarPart',
] as const;
