/** Steps, one a line: id, hint, what is dragged where, and what comes of it. */
export const CONFIG = [
  ['1', '把窗帘拖到小姐姐手里', 'chuanglian,girl/shou', 'sound:我回来了，快开门呀:2|scope:1'],
  ['2', '把大哥的假发拖到小姐姐手里', 'jiafa,girl/shou', 'scope:2'],
  ['3', '把小姐姐的外套拖到她手里', 'girl/yp,girl/shou', 'scope:3'],
  ['4', '脱下外套后，把长袜拖到她手里', 'girl/sw,girl/shou', 'scope:4'],
  ['5', '脱下外套后，把腋毛拖到她手里', 'girl/ym,girl/shou', 'sound:老娘我豁出去了:1|scope:5'],
  ['6', '把屋檐下的蜘蛛网拖到她手里', 'zhuwang,girl/shou', 'scope:6'],
  ['7', '把门上的对联拖到她手里', 'chunlian,girl/shou', 'scope:7'],
  ['8', '把晾着的短裤拖到她手里', 'dk,girl/shou', 'scope:8'],
  ['9', '收走短裤后，把晾衣架拖到她手里', 'yijia,girl/shou', 'scope:9'],
  ['10', '把树上的鸟窝拖到她手里', 'nc,girl/shou', 'scope:12'],
  ['11', '把狗狗的绳子拖到她手里', 'gou/gousheng,girl/shou', 'scope:11'],
  ['12', '用石头换狗狗的骨头，再把骨头拖到她手里', 'st,gou/gou', 'script:doShiTou'],
  ['12_1', '', 'gutou,girl/shou', 'scope:10'],
  ['13', '最后往右边找找，把雨伞拖到她手里', 'san,girl/shou', 'scope:14'],
]
  .map((fields) => fields.join('\t'))
  .join('\n');
