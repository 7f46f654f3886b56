import { BundleDef } from '../BundleDef.ts';

export class ConstValue {
  /** Prefix of all keys of the saved records. */
  static readonly GAME_NAME = '青禾物语';
  static readonly AUDIO_DIR = 'audio/';
  static readonly AUDIO_MAIL_DIR = `bundle/${BundleDef.V_GameMail}/audio/`;
  static readonly all_levels_num: Record<string, number> = {};

  // ------------------------------------------------------------ no screen uses these at present

  static readonly CONFIG_FILE_DIR = 'json/';
}
