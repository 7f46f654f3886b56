import { bundle } from '#engine';
import appellation from './json/appellation.json';
import challenge from './json/challenge.json';
import chat from './json/chat.json';
import cycle from './json/cycle.json';
import exchange from './json/exchange.json';
import game from './json/game.json';
import hanzi_levelconfig from './json/hanzi_levelconfig.json';
import incidet from './json/incidet.json';
import industry from './json/industry.json';
import invest from './json/invest.json';
import item from './json/item.json';
import lady from './json/lady.json';
import level from './json/level.json';
import marbles from './json/marbles.json';
import melon from './json/melon.json';
import online from './json/online.json';
import plotTalk from './json/plotTalk.json';
import reward from './json/reward.json';
import takeover from './json/takeover.json';
import top from './json/top.json';
import { lady_attribute } from './ladyLevels.ts';

/** The tables that balance and fill the game. */
export default bundle({
  name: 'res',
  json: {
    appellation,
    challenge,
    chat,
    cycle,
    exchange,
    game,
    hanzi_levelconfig,
    incidet,
    industry,
    invest,
    item,
    lady,
    lady_attribute,
    level,
    marbles,
    melon,
    online,
    plotTalk,
    reward,
    takeover,
    top,
  },
});
