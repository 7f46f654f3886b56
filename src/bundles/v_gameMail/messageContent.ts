// Emoji and photos in messages, and the sounds of the phone.

import { ConstValue } from '#game/data/ConstValue';
import { AudioManager } from '#game/sound/AudioManager';

export const EMOJI = 'v_gameMail/texture/emoji/';
export const PHOTOS = 'v_gameMail/texture/mailTalkPic/';

/** "【5,8】" becomes small pictures between the words. */
export const withEmoji = (text: string, height = 40): string =>
  text.replace(/【(.*?)】/g, (_, names: string) =>
    names
      .split(',')
      .map((name) => `<img src="${EMOJI}${name.trim()}" height="${height}"/>`)
      .join(''),
  );

export const phoneSound = (name: '接受短信音效' | '主角发信息播放' | '短信里领取转账播放') =>
  AudioManager.Instance.playSound(name, ConstValue.AUDIO_MAIL_DIR);
