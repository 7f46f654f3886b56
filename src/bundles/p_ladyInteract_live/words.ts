/** What the fans write; short enough for one line. */
export const COMMENTS = [
  '路过，坐到现在了',
  '这首歌我循环一整天',
  '洗车洗到一半赶来的',
  '主播晚饭吃了吗？',
  '前排瓜子汽水了啊',
  '老板大气！',
  '笑出了小猪叫',
  '再来一首再来一首',
  '我家猫点的关注',
];
export const GREETING = '家人们晚上好！跑调的部分，算我送的。';
/** Why nobody can give or leave during a show. */
export const SHOW_RUNS = '表演中无法切换';
export const THANKS = '谢谢老板！这首保证只跑一次调！';
