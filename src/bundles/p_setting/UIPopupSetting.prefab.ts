import { handler, node, type Prefab, ScrollView, scrollView, sprite, ToggleGroup, toggle } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { card, popupFrame, well } from '#game/kit/panelParts';
import { heading, small } from '#game/kit/style';
import { ProtagonistHeadItemPrefab } from './ProtagonistHeadItem.prefab.ts';
import { UIPopupSetting } from './UIPopupSetting.ts';

export const UIPopupSettingPrefab: Prefab = () => {
  const view = new UIPopupSetting();

  const switchOf = (name: string, changed: 'clickToggleBGM' | 'clickToggleSound' | 'clickToggleShake') => {
    const side = (value: string, picture: string) =>
      toggle(value, {
        w: 150,
        h: 84,
        changed: handler(view, changed),
        mark: sprite('mark', `communal2/texture/toggle/${picture}`),
      });
    return node(name, { y: -50, use: [new ToggleGroup()] }, [side('false', 'off'), side('true', 'on')]);
  };
  const bgmToggleContainer = switchOf('bgm', 'clickToggleBGM');
  const soundToggleContainer = switchOf('sound', 'clickToggleSound');
  const vibrateToggleContainer = switchOf('vibrate', 'clickToggleShake');
  const setting = (x: number, caption: string, picture: string, container: ReturnType<typeof switchOf>) =>
    card('setting', { x, y: 244, w: 196, h: 194 }, [
      sprite('icon', `communal2/texture/${picture}`, { y: 56, scale: 0.78 }),
      heading('caption', caption, { y: 6, size: 28 }),
      container,
    ]);

  const heads = scrollView('heads', { w: 606, h: 250, layout: { type: 'grid', columns: 5, gap: 12, padding: 12 } });
  const button = { y: -316, w: 280 };
  view.fillWith({
    protagonistHeadItemPref: ProtagonistHeadItemPrefab,
    bgmToggleContainer,
    soundToggleContainer,
    vibrateToggleContainer,
    headParent: heads.get(ScrollView).content,
  });
  return node('UIPopupSetting', { w: 750, h: 1334, use: [view] }, [
    popupFrame('设置', { h: 830, close: handler(view, 'click', 'close') }, [
      setting(-208, '音乐', 'music', bgmToggleContainer),
      setting(0, '音效', 'sound', soundToggleContainer),
      setting(208, '震动', 'vibrate', vibrateToggleContainer),
      heading('caption', '选择头像', { y: 112, size: 32 }),
      well({ w: 634, h: 270, y: -54 }, [heads]),
      node('hint', { y: -222 }, [
        sprite('plate', 'communal2/texture/buttonS/purple', { x: -134, w: 76, h: 60, scale: 0.6 }, [
          sprite('video', 'communal2/texture/video', { y: 3 }),
        ]),
        small('text', '看视频即可解锁新头像', { x: 16 }),
      ]),
      textButton('storageBtn', '数据存档', {
        ...button,
        x: -154,
        tone: 'blue',
        click: handler(view, 'click', 'storage'),
      }),
      textButton('restartBtn', '重置游戏', {
        ...button,
        x: 154,
        tone: 'plain',
        click: handler(view, 'click', 'restart'),
      }),
    ]),
  ]);
};
