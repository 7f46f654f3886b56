/** What the fans write; short enough for one line. */
export const COMMENTS = [
  '遥遥今天好精神！',
  '这首歌我循环一整天',
  '洗车洗到一半赶来的',
  '主播晚饭吃了吗？',
  '前排瓜子汽水了啊',
  '老板大气！',
  '笑出了小猪叫',
  '再来一首再来一首',
  '我家猫也在看呢',
];
export const GREETING = '家人们晚上好呀！今天想听什么歌？';
export const THANKS = '谢谢老板！这一首送给你！';
