export interface TicketOptions {
  /** Index of the ticket's prefab in the shop. */
  index: number;
  des: string;
  /** The price, with its unit. */
  bet: string;
  winpossible: number[];
}
const ticket = (index: number, des: string, bet: string): TicketOptions => ({
  index,
  des,
  bet,
  winpossible: [0, 1, 2],
});

/** The tickets on sale. */
export const gameOptions: Record<string, TicketOptions> = {
  zuigaojiangjing: ticket(0, '最高奖金', '10亿'),
  chaojimajiang: ticket(1, '超级麻将', '8888万'),
  daxiaopk: ticket(2, '大小pk', '1000万'),
  shilaiyunzhuan: ticket(3, '时来运转', '5000万'),
  ruiniaoyingfu: ticket(4, '瑞鸟迎福', '1亿'),
  niuniudabiping: ticket(5, '牛牛大比拼', '100亿'),
};
