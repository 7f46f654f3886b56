/** The levels of the car wash. Price and videos are those of the step to the next level; "-1" cannot be paid in cash. */
export const RemakeConfig = [
  { id: 1, name: 'LV1.贫穷小屋', type: '无加成', price: '1亿', video: 1, addition: 1 },
  { id: 2, name: 'LV2.老王洗车房', type: '点击加成50%', price: '50亿', video: 1, addition: 1.5 },
  { id: 3, name: 'LV3.黑丝洗车中心', type: '秒赚加成50%', price: '100兆', video: 2, addition: 1.5 },
  { id: 4, name: 'LV4.赛道P房', type: '点击加成200%', price: '-1', video: 3, addition: 2 },
  { id: 5, name: 'LV5.格纳库', type: '秒赚加成200%', price: '-1', video: 3, addition: 2 },
  { id: 6, name: 'LV6.月球空间站', type: '点击加成500%', price: '-1', video: 3, addition: 5 },
];
