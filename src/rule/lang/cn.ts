/*
 * Holds the Chinese words of the rules page and joins them with odds from printedOdds and sample
 * hands from rows, so that no figure of a payout table is typed here by hand. The constants above
 * content are pieces that several games share or table builders that fix the headings. They have
 * to stay above it, because content is evaluated as the module loads and a const cannot be read
 * before its own line has run. The page reaches the result through the export named content.
 */
import * as odds from '../../games/printedOdds';
import type { Cell, RuleContent, Section, Table } from '../content';
import * as rows from '../rows';

/**
 * Sample hands for the example columns, drawn as cards or tiles by the page. The three-card hands
 * serve games 106, 111, 121 and 122, so changing one of them changes the example in all four. The
 * other sets belong to one game each: niuHands to 105, samGongHands to 106 and barHands to 113.
 * The content test keeps these cells whole while it blanks the words, so replacing a hand here
 * with one written by hand fails unless the English text has the same.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Makes a payout table with the columns bet, winning condition and odds. A row needs exactly three
 * cells; the type does not enforce that, but the content test compares the length of every row
 * with the headings. Pass odds as a number, because a number is what gets the 1: in front and sets
 * the column to the right. The first cell may also be a text ID, as in game 127, where the name of
 * the bet then comes from the shared texts.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['投注', '中奖条件', '赔率'], rows: bets });
/**
 * Makes a table with the columns hand, example and explanation. The order of the rows carries
 * meaning: the texts around these tables say that the hands run from largest to smallest, and game
 * 105 refers back to its table for the ranking instead of repeating it. The one exception is the
 * special 235 at the end of game 111, whose explanation says that it is the lowest hand and yet
 * beats three of a kind.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['牌型', '示例', '说明'], rows: hands });
/**
 * One table object used by both dice games, 104 and 110. Sharing it is harmless because the page
 * reads it and builds new elements for each use. Its rows come complete from sumRows, so the two
 * headings are all there is to translate here. With two headings the table also gets the narrow
 * class. The totals of the reverse tables are a separate list, reverseSumRows, which game 104
 * shows in its notes.
 */
const totals: Table = { head: ['点数总和', '赔率'], rows: rows.sumRows };

/**
 * Writes the four sections that games 102 and 126 have in common. The introduction differs, and
 * any further bets are added below the red and black row: 102 passes none, 126 passes its pair
 * bet. A row speaks of the chosen side, so one row covers both dragon and tiger, with the odds
 * read from the dragon key. Odd and even need rows of their own: seven of the thirteen ranks are
 * odd and six are even. The closing line means that on a tie a stake of 100 on dragon or tiger
 * loses 50.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      '使用八副扑克牌，不含大小王。',
      '停止下注后，荷官先给龙、再给虎各发一张牌，不再补牌。',
      '每靴第 30 局之后，单、双、红、黑不再接受投注。',
    ],
  ],
  ['comparing', '点数大的一方获胜。A 最小，为 1 点；J 为 11 点，Q 为 12 点，K 为 13 点。不比花色，点数相同即为和局。'],
  [
    'payouts',
    Bets(
      ['龙、虎', '所选一方的牌较大', odds.dragonTiger.Dragon],
      ['和', '两张牌点数相同', odds.dragonTiger.Tie],
      ['单', '所选一方开出 A、3、5、7、9、J 或 K', odds.dragonTiger.DragonOdd],
      ['双', '所选一方开出 2、4、6、8、10 或 Q', odds.dragonTiger.DragonEven],
      ['红、黑', '所选一方的牌为该颜色', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    '开出和局时，投注龙或虎的本金输一半。',
  ],
];

/**
 * The ranking that games 111 and 122 share, from three of a kind down to a high card. Keep the
 * rows in this order, because duelOrder tells the player to read them from the top. Here a flush
 * stands above a straight. Game 121 ranks those two the other way round, so it writes its own rows
 * and must not take these. Game 111 adds one more row after them through the spread, which leaves
 * this array unchanged for 122.
 */
const duelHands: Cell[][] = [
  ['豹子', threeCards.triple, '三张点数相同'],
  ['同花顺', threeCards.straightFlush, '花色相同且点数相连'],
  ['同花', threeCards.flush, '三张花色相同'],
  ['顺子', threeCards.straight, '点数相连，花色不同'],
  ['对子', threeCards.pair, '两张点数相同'],
  ['散牌', threeCards.highCard, '不属于以上牌型'],
];
/**
 * The sentence announces the ranking that follows, so in both games the table has to come directly
 * after it. It also settles equal hands: 9-9-2 beats 8-8-A because the pair is compared before the
 * single card, and 2-3-4 beats A-2-3 although the ace is otherwise the highest card. Since suits
 * do not count, two hands can be fully equal, which is why the payouts of both games close with a
 * line about ties.
 */
const duelOrder =
  '牌型由大到小如下。牌型相同时逐张比较，对子先比对子再比单张。A 最大，但 A-2-3 是最小的顺子。不比花色。';

/**
 * The first rows of the payout tables in games 104 and 110. All three read the same key,
 * sicBo.Big, and so does game 110, which takes its other odds from fishShrimpCrab. The ranges
 * leave out 3 and 18 because only three equal dice make them. Triples inside the ranges lose too:
 * 4-5-6 adds up to 15 and wins on big and odd, while 5-5-5 also adds up to 15 and loses on both.
 */
const diceBets: Cell[][] = [
  ['大', '总和为 11 至 17，围骰除外', odds.sicBo.Big],
  ['小', '总和为 4 至 10，围骰除外', odds.sicBo.Big],
  ['单、双', '总和为单数或双数，围骰除外', odds.sicBo.Big],
];

/**
 * Stands as a list item of its own in games 105, 106, 111 and 122. Games 117 and 121 put it in a
 * template string and continue with the next sentence right behind it, so it has to keep its
 * closing full stop. It promises a shuffle before every round, which does not fit the games with
 * eight decks; those have their own wording.
 */
const oneDeck = '使用一副扑克牌，不含大小王，每局重新洗牌。';
/**
 * Shared by games 117 and 121, where it stands between the step about raising and the dealer's
 * turn, in the order of a round. The sentence about the raise itself is not shared, because 117
 * asks for twice the ante and 121 for the same amount. It speaks of the ante alone on purpose: in
 * 121 the pair bet still counts after a fold, as the payouts of that game explain.
 */
const pokerFold = '第二次倒计时结束前未加注即视为弃牌，输掉底注。';

/**
 * The type demands a title for every topic and sections for every game in gameEntries, so a
 * forgotten one does not compile. The order of the games here has no effect, since the page
 * follows gameEntries; the notices do appear in the order given. Odds inside a sentence need their
 * 1: written out, because the prefix is added to number cells alone, and the content test looks
 * for that form. A cell without odds, such as a returned stake or a dash, is a plain string.
 */
export const content: RuleContent = {
  topics: {
    intro: '游戏简介',
    play: '游戏玩法',
    drawing: '补牌规则',
    counting: '点数计算',
    comparing: '大小比较',
    tiles: '牌型排序',
    ball: '打珠规则',
    bets: '投注种类',
    payouts: '派彩赔率',
    notes: '补充说明',
    terms: '使用条款',
    voided: '无效牌局',
  },
  games: {
    101: [
      ['intro', '每局发出庄、闲两手牌，您竞猜哪一方更接近九点。补牌按固定规则进行，下注之后无需再做任何决定。'],
      [
        'play',
        [
          '使用八副扑克牌，不含大小王。',
          '选择筹码，点击投注区，并在倒计时结束前确认。',
          '第一、三张牌发给闲家，第二、四张牌发给庄家，之后每方最多再补一张。',
          'A 为 1 点，2 至 9 按牌面计算，10、J、Q、K 为 0 点。总和只取个位数，例如 7 加 8 为 5 点。',
        ],
      ],
      [
        'drawing',
        '任何一方首两张牌为 8 点或 9 点即为例牌，双方都不补牌。否则闲家 0 至 5 点补牌，6 或 7 点不补。闲家不补牌时，庄家 0 至 5 点补牌；闲家补牌后，庄家按下表处理：',
        {
          head: ['庄家点数', '庄家'],
          rows: [
            ['0、1、2', '必须补牌'],
            ['3', '闲家第三张牌不是 8 时补牌'],
            ['4', '闲家第三张牌为 2 至 7 时补牌'],
            ['5', '闲家第三张牌为 4 至 7 时补牌'],
            ['6', '闲家第三张牌为 6 或 7 时补牌'],
            ['7', '不补牌'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['庄', '庄家点数较大', odds.baccarat.Banker],
          ['闲', '闲家点数较大', odds.baccarat.Player],
          ['和', '双方点数相同', odds.baccarat.Tie],
          ['庄对、闲对', '所选一方首两张牌为对子', odds.baccarat.BPair],
          ['任意对子', '任何一方首两张牌为对子', odds.baccarat.AnyPair],
          ['完美对子', '任何一方首两张牌为同花色的对子', odds.baccarat.PerfectPair],
          ['大', '本局共发五张或六张牌', odds.baccarat.Big],
          ['小', '本局共发四张牌', odds.baccarat.Small],
          ['庄例牌、闲例牌', '所选一方为例牌', odds.baccarat.BankerNatural],
          ['幸运六', '庄家以 6 点获胜', odds.baccarat.Super6],
          ['庄龙宝、闲龙宝', '所选一方以例牌获胜', odds.baccarat.BankerDragonBonus],
        ),
        '所选一方不是例牌而赢 4 点或以上时，龙宝按下表派彩。双方例牌打和时退回龙宝本金。',
        { head: ['龙宝：胜出点差', '赔率'], rows: rows.dragonBonusRows },
        '双方恰好以所选点数打和时，超级和中奖。',
        { head: ['超级和', '赔率'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          '赔率是每一单位投注的赢额，中奖时本金一并退回。',
          '开出和局时，投注庄或闲的本金退回。',
          `开启“免佣”后，庄赢赔 1:${odds.noCommission.Banker}，庄以 6 点获胜则赔 1:${odds.noCommission.BankerSix}。`,
          '每靴第 30 局之后，大、小和超级和不再接受投注。',
        ],
      ],
    ],
    102: DragonTiger('龙、虎各发一张牌，大者获胜，是节奏最快的游戏。'),
    126: DragonTiger('在龙虎的基础上增加了对子投注。龙、虎各发一张牌，大者获胜。', [
      '对子',
      '两张牌点数和花色都相同',
      odds.dragonTiger.Pair,
    ]),
    103: [
      ['intro', '轮盘共有 37 格：1 至 36 号红黑各半，另有一个绿色的 0。您竞猜小球最后停在哪一格。'],
      [
        'play',
        [
          '把筹码放在号码上、号码之间的线或角上，或外围的投注区，并在倒计时结束前确认。',
          '每一注分别结算。开出 0 时，只有包含 0 的投注中奖。',
        ],
      ],
      [
        'ball',
        '荷官转动轮盘，并朝相反方向打出小球，小球停下的那一格即为结果。小球飞出轮盘或没有落入格中时，重新打珠。',
      ],
      [
        'bets',
        '跑道和特殊投注可以一次放下多枚筹码。每枚筹码都是普通投注，按下表派彩。',
        [
          '邻号：一个号码及其在轮盘上左右相邻的号码。',
          '区段：轮盘上的固定区段，如零旁区、三分区、孤注区和零区。',
          '尾数：个位数相同的所有号码。',
        ],
      ],
      [
        'payouts',
        {
          head: ['投注', '包含号码', '赔率'],
          rows: [
            ['直注', '一个号码', odds.roulette.straight],
            ['分注', '相邻的两个号码', odds.roulette.split],
            ['街注', '一行三个号码，或 0-1-2、0-2-3', odds.roulette.street],
            ['角注', '相接的四个号码，或 0-1-2-3', odds.roulette.corner],
            ['线注', '相邻两行的六个号码', odds.roulette.sixLine],
            ['打注、列注', '十二个号码', odds.roulette.dozen],
            ['红、黑', '该颜色的 18 个号码', odds.roulette.evenMoney],
            ['单、双', '18 个号码，不含 0', odds.roulette.evenMoney],
            ['小、大', '1 至 18，或 19 至 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        '在反向玩法的桌台，小球落在投注范围之外才算中奖。开出 0 时，除其他号码的直注外，所有投注皆输。',
        {
          head: ['反向投注', '赔率'],
          rows: [
            ['红、黑、单、双、小、大', odds.rouletteReverse.evenMoney],
            ['打注、列注', odds.rouletteReverse.dozen],
            ['直注', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', '三颗骰子在骰盅内摇动，您竞猜点数总和或开出的点数。'],
      ['play', ['可同时投注多个区域，并在倒计时结束前确认。', '随后荷官开盅，三颗骰子朝上的点数即为结果。']],
      [
        'bets',
        [
          '大、小、单、双按总和判定；开出围骰（三颗点数相同）时，四者皆输。',
          '投注点数总和时，只要总和相符即中奖，围骰也算。',
          '其余投注指定一个、两个或三个点数，不分顺序。',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['三军', '一颗骰子开出所选点数', odds.sicBo.OneDice1],
          ['三军', '两颗开出', 2 * odds.sicBo.OneDice1],
          ['三军', '三颗都开出', 3 * odds.sicBo.OneDice1],
          ['短牌', '所选两个点数都开出', odds.sicBo.TwoDice12],
          ['对子', '至少两颗开出所选点数', odds.sicBo.DoubleDice1],
          ['全围', '三颗点数相同', odds.sicBo.AllLeopard],
          ['三单骰', '开出所选的三个不同点数', odds.sicBo.Dice123],
          ['对子加单骰', '开出所选的对子和第三个点数', odds.sicBo.Dice112],
          ['围骰', '三颗都开出所选点数', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `在反向玩法的桌台，结果在投注范围之外才算中奖。大、小、单、双赔 1:${odds.sicBoReverse.Big}，开出围骰仍然皆输；投注某个总和时，开出其他任何总和即中奖。`,
        { head: ['反向点数总和', '赔率'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      ['intro', '庄家和三个闲家各发五张牌，您竞猜哪个闲家能赢庄家。'],
      [
        'play',
        [
          oneDeck,
          '每个闲家有两种投注：平倍输赢一倍；翻倍按获胜一方的牌型计算倍数。',
          '翻倍最多会输五倍本金，因此在结算之前，余额须足够支付五倍投注额。',
        ],
      ],
      [
        'counting',
        'A 为 1 点，2 至 9 按牌面计算，10、J、Q、K 为 10 点。任意三张的总和为 10、20 或 30 即为有牛，其余两张总和的个位数就是牛几。',
        Hands(
          ['五公', niuHands.fiveFaces, '五张都是 J、Q、K'],
          ['牛牛', niuHands.niuNiu, '其余两张为 10 或 20'],
          ['牛九至牛一', niuHands.niu8, '此例为牛八'],
          ['无牛', niuHands.noNiu, '任意三张都凑不成牛'],
        ),
      ],
      [
        'comparing',
        '牌型由大到小如上。牌型相同时比较最大的一张牌：K 最大，A 最小；仍相同则比花色，依次为黑桃、红心、方块、梅花。没有和局。',
      ],
      [
        'payouts',
        {
          head: ['投注', '获胜牌型', '输时扣除', '赢时赔率'],
          rows: [
            ['平倍', '任意', `${odds.niuNiuLoss.Equal} 倍本金`, odds.niuNiu.Equal],
            ['翻倍', '无牛至牛六', `${odds.niuNiuLoss.NoNiu} 倍本金`, odds.niuNiu.NoNiu],
            ['翻倍', '牛七至牛九', `${odds.niuNiuLoss.Niu7} 倍本金`, odds.niuNiu.Niu7],
            ['翻倍', '牛牛', `${odds.niuNiuLoss.NiuNiu} 倍本金`, odds.niuNiu.NiuNiu],
            ['翻倍', '五公', `${odds.niuNiuLoss.WuGong} 倍本金`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      ['intro', '庄家和三个闲家各发三张牌，您竞猜闲家与庄家的胜负，或开出的牌型。'],
      ['play', [oneDeck, '每个闲家可投注赢、输、和、三公和对牌以上；庄家只可投注对牌以上。']],
      [
        'counting',
        'A 为 1 点，2 至 9 按牌面计算，10、J、Q、K 为 0 点，总和只取个位数。J、Q、K 是公牌，10 不是。',
        Hands(
          ['三公', samGongHands.threeFaces, '三张都是公牌'],
          ['双公 8', samGongHands.twoFaces, '8 点，带两张公牌'],
          ['8 点', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      ['comparing', '三公最大。其余先比点数，点数相同时公牌多者获胜；两者都相同即为和局。'],
      [
        'payouts',
        Bets(
          ['赢', '闲家赢庄家', odds.samGong.Win],
          ['输', '庄家赢闲家', odds.samGong.Lose],
          ['和', '双方打和', odds.samGong.Tie],
          ['三公', '闲家三张都是公牌', odds.samGong.ThreeFace],
        ),
        '和局时退回赢、输的本金。对牌以上按该手牌最大的牌型派彩，与胜负无关。',
        {
          head: ['对牌以上', '示例', '赔率'],
          rows: [
            ['同花顺', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['三条', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['顺子', threeCards.straight, odds.samGong.Straight],
            ['同花', threeCards.flush, odds.samGong.Flush],
            ['对子', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      ['intro', '把一堆摊子每四颗一组拨开，您竞猜最后剩下 1、2、3 还是 4 颗。'],
      [
        'play',
        [
          '荷官用摊盅盖住一部分摊子，随即开始下注。',
          '停止下注后，荷官把盖住的摊子每次拨开四颗，最后一组的颗数（一至四颗）即为结果。',
        ],
      ],
      [
        'payouts',
        Bets(
          ['番', '开出所选的一个号码', odds.fanTan.Fan],
          ['念', '开出第一个号码；开出第二个号码则退回本金', odds.fanTan.Nim],
          ['角', '开出所选两个号码之一', odds.fanTan.Kwok],
          ['单、双', '开出 1 或 3 为单，2 或 4 为双', odds.fanTan.Odd],
          ['通', '开出所选两个号码之一；其余两个号码一个退回本金，一个为输', odds.fanTan.Nga],
          ['三门', '开出所选三个号码之一', odds.fanTan.Ssh],
        ),
        '以上赔率已扣除赢额 5% 的佣金。',
      ],
    ],
    108: [
      ['intro', '四枚一面红、一面白的圆片在碗中摇动，您竞猜有几枚红面朝上。'],
      ['play', ['把筹码放在投注区，并在倒计时结束前确认。', '荷官开碗，以红面朝上的枚数为结果。']],
      [
        'payouts',
        Bets(
          ['单', '1 枚或 3 枚红', odds.seDie.Odd],
          ['双', '0、2 或 4 枚红', odds.seDie.Odd],
          ['大', '3 枚或 4 枚红', odds.seDie.Big],
          ['小', '0 枚或 1 枚红', odds.seDie.Big],
          ['三红一白、三白一红', '恰好开出该组合', odds.seDie.R3W1],
          ['四红、四白', '四枚都是该颜色', odds.seDie.R4],
        ),
        '开出二红二白时，退回大、小的本金。',
      ],
    ],
    110: [
      ['intro', '三颗印有图案的骰子在骰盅内摇动，您竞猜图案或点数总和。'],
      [
        'play',
        '把筹码放在投注区，并在倒计时结束前确认。每个图案都有对应的点数：',
        {
          head: ['图案', '点数'],
          rows: [
            ['鱼', '1'],
            ['虾', '2'],
            ['葫芦', '3'],
            ['金钱', '4'],
            ['蟹', '5'],
            ['鸡', '6'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['图案', '一颗骰子开出所选图案', odds.fishShrimpCrab.Dice1],
          ['图案', '两颗开出', 2 * odds.fishShrimpCrab.Dice1],
          ['图案', '三颗都开出', 3 * odds.fishShrimpCrab.Dice1],
          ['全围', '三颗图案相同', odds.fishShrimpCrab.Anytriples],
          ['围骰', '三颗都是所选图案', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      ['intro', '龙、凤各发三张牌，您竞猜哪一方较大，或获胜一方的牌型。'],
      ['play', [oneDeck, '停止下注后，从龙开始轮流发牌。']],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, ['特殊235', threeCards.twoThreeFive, '花色不全相同；本身最小，但能赢豹子']),
      ],
      [
        'payouts',
        Bets(
          ['龙、凤', '所选一方的牌较大', odds.goldenFlower.Dragon],
          ['对9以上', '获胜一方为对 9 或任何更大的牌', odds.goldenFlower.Pair9Plus],
          ['顺子', '获胜一方为顺子', odds.goldenFlower.Straight],
          ['同花', '获胜一方为同花', odds.goldenFlower.Flush],
          ['同花顺', '获胜一方为同花顺', odds.goldenFlower.StraightFlush],
          ['豹子', '获胜一方为豹子', odds.goldenFlower.AnyTriple],
        ),
        '和局时退回龙、凤的本金，其余投注按打和的牌型结算。',
      ],
    ],
    112: [
      ['intro', '庄家和三个闲家各发两张骨牌，您竞猜闲家对庄家是赢还是输。'],
      ['play', ['使用 32 张骨牌，每局重新洗牌。', '停止下注后开出四家的牌，每个闲家分别与庄家比较。']],
      [
        'counting',
        '下列牌型大于任何点数。其余的牌把两张点数相加，只取个位数，例如 11 点加 6 点为 7 点。',
        { head: ['排名', '牌型', '示例'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          '先比牌型，没有牌型则比点数。',
          '大小相同时比较最大的单张。单张的顺序与上表的对牌相同，但至尊的两张牌单独计算时最小。',
          '单张也相同，或双方都是 0 点时，庄家获胜。',
        ],
      ],
      ['payouts', Bets(['赢', '闲家赢庄家', odds.paiGow.Player1win], ['输', '庄家赢闲家', odds.paiGow.Player1lose])],
    ],
    113: [
      ['intro', '庄家和三个闲家各发两张麻将牌，您竞猜闲家与庄家的胜负。'],
      ['play', ['一副牌共 40 张：一筒至九筒和白板各四张，每五局重新洗牌。', '停止下注后开出四家的牌。']],
      ['counting', '筒子按筒数计点，白板为半点。总和去掉十位数，例如七筒加六筒为 3 点。'],
      [
        'tiles',
        Hands(
          ['白板对', barHands.blanks, '最大的牌'],
          ['对子', barHands.pair, '九筒对最大，一筒对最小'],
          ['二八杠', barHands.twoEight, '大于任何点数'],
          ['九点半', barHands.half, '最大的点数'],
          ['点数', barHands.points, '9 点至 0 点，此例为 3 点'],
        ),
      ],
      ['comparing', '牌型大者获胜。点数相同时，最大单张筒数多者获胜；两张牌完全相同即为和局。'],
      [
        'payouts',
        Bets(
          ['赢', '闲家赢庄家', odds.thisBar.Player1Win],
          ['输', '庄家赢闲家', odds.thisBar.Player1Lose],
          ['和', '双方打和', odds.thisBar.Player1Tie],
          ['对子', '闲家开出对子', odds.thisBar.Player1Pair],
        ),
        '和局时退回赢、输的本金。',
      ],
    ],
    117: [
      ['intro', '以五张牌与庄家比大小。同桌玩家共用一手牌，各自决定是否继续。'],
      [
        'play',
        [
          `${oneDeck}请在第一次倒计时内投下底注。`,
          '随后开出您的五张牌和庄家的一张牌。如要继续，须加注，金额为底注的两倍。',
          pokerFold,
          '庄家开出其余四张牌，须有 A 和 K 或更大的牌才算成局。',
        ],
      ],
      [
        'payouts',
        {
          head: ['结果', '底注', '加注'],
          rows: [
            ['庄家不成局', 1, '退回'],
            ['您的牌较大', 1, '按下表派彩'],
            ['双方相同', '退回', '退回'],
            ['庄家的牌较大', '输', '输'],
          ],
        },
        '牌型由大到小如下。牌型相同时逐张比较，不比花色。',
        { head: ['您的牌型', '示例', '加注赔率'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      ['intro', '以三张牌与庄家比大小。同桌玩家共用一手牌，各自决定是否继续。'],
      [
        'play',
        [
          `${oneDeck}请在第一次倒计时内投下底注；有底注时还可投注对子以上。`,
          '随后开出您的三张牌。如要继续，须加注，金额与底注相同。',
          pokerFold,
          '庄家开出三张牌，须有 Q 高牌或更大的牌才算成局。',
        ],
      ],
      [
        'payouts',
        {
          head: ['结果', '底注', '加注'],
          rows: [
            ['庄家不成局', 1, '退回'],
            ['您的牌较大', 1, 1],
            ['双方相同', '退回', '退回'],
            ['庄家的牌较大', '输', '输'],
          ],
        },
        '牌型由大到小如下，三张牌的顺子大于同花。只要已加注，即使庄家获胜也可获得底注奖金。对子以上只看您的牌，弃牌后仍然有效。',
        {
          head: ['您的牌型', '示例', '底注奖金', '对子以上'],
          rows: [
            ['同花顺', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['三条', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['顺子', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['同花', threeCards.flush, '–', odds.pairPlus.Flush],
            ['对子', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['散牌', threeCards.highCard, '–', '输'],
          ],
        },
      ],
    ],
    127: [
      ['intro', '您与庄家比牌：点数较接近 21 点的一方获胜，超过 21 点即输。您可以入座，也可以在其他玩家的座位下旁注。'],
      [
        'play',
        [
          '使用八副扑克牌，不含大小王。选择空座位入座，投下底注，并在倒计时结束前确认。',
          '每个座位发两张牌，庄家先发一张。庄家开出 A 时，您可以用底注的一半购买保险；开出其他牌时，您可以投降，取回一半底注。',
          '随后各座位依次决定。要牌：再拿一张；停牌：结束这手牌；加倍：加一份底注，只再拿一张；分牌：两张牌点数相同时，加一份底注，分成两手牌。',
          '每手牌最多五张。未在时限内决定即视为停牌。',
          '庄家 16 点及以下必须补牌，17 点起停牌。',
        ],
      ],
      [
        'counting',
        'A 为 1 点或 11 点，2 至 9 按牌面计算，10、J、Q、K 为 10 点。首两张牌为 A 和一张 10 点的牌，即为黑杰克，大于其他 21 点。',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, '您的牌获胜', odds.blackJack.Win],
          [{ text: 6219 }, '您以黑杰克获胜', odds.blackJack.BlackJack],
          [{ text: 729 }, '庄家开出黑杰克', odds.blackJack.Insurance],
          [{ text: 6317 }, '您的首两张牌点数和花色都相同', odds.blackJack.PerfectPair],
          [{ text: 6317 }, '点数和颜色相同', odds.blackJack.ColouredPair],
          [{ text: 6317 }, '点数相同', odds.blackJack.MixedPair],
        ),
        '双方相同时退回底注。旁注按该座位的第一手牌结算，赔率与底注相同。',
        '21+3 以您的首两张牌和庄家的第一张牌组成牌型：',
        { head: ['21+3', '示例', '赔率'], rows: rows.PlusThreeRows('同花色三条') },
      ],
    ],
    122: [
      ['intro', '红、黑双方各发三张牌，您竞猜哪一方较大，或以幸运一击竞猜获胜一方的牌型。'],
      ['play', [oneDeck, '停止下注后，从黑方开始轮流发牌。']],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['红、黑', '所选一方的牌较大', odds.redBlack.Red],
          ['幸运一击', '获胜一方为对 9 至对 A', odds.redBlack.Pair9Plus],
          ['幸运一击', '获胜一方为顺子', odds.redBlack.Straight],
          ['幸运一击', '获胜一方为同花', odds.redBlack.Flush],
          ['幸运一击', '获胜一方为同花顺', odds.redBlack.StraightFlush],
          ['幸运一击', '获胜一方为豹子', odds.redBlack.AnyTriple],
        ),
        '和局时退回红、黑的本金，幸运一击按打和的牌型结算。',
      ],
    ],
    120: [
      ['intro', '直立的转轮分为 54 个标有数字的格子，您竞猜转轮停在哪个数字。大厅目前没有此游戏的桌台。'],
      [
        'play',
        [
          '把筹码放在一个或多个数字上，并在倒计时结束前确认。',
          '荷官转动转轮，指针所指的格子中奖，格上的数字就是赔率。',
        ],
      ],
      ['payouts', { head: ['数字', '格数', '赔率'], rows: rows.wheelRows }],
    ],
    128: [
      ['intro', '先开出一张目标牌，您竞猜安达和巴哈哪一方先拿到相同点数的牌。'],
      [
        'play',
        [
          '使用一副扑克牌，每局重新洗牌。目标牌在下注期间开出。',
          '停止下注后，从安达开始轮流发牌。',
          '出现与目标牌点数相同的牌时本局结束，不论花色。没有和局。',
        ],
      ],
      ['bets', '共有两种投注。安达先发牌，获胜机会略高，因此赔率略低。'],
      [
        'payouts',
        Bets(
          ['安达', '相同点数的牌发给安达', odds.andarBahar.Andar],
          ['巴哈', '相同点数的牌发给巴哈', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: '用户协议',
      sections: [
        [
          'terms',
          [
            '您须已达法定年龄，且所在地法律允许，方可参与游戏。',
            '账号仅限本人使用。请妥善保管密码和图形密码，在公用设备上用完后请退出登录。',
            '投注经服务器接受后即告生效，不能撤回。倒计时结束时尚未确认的筹码不算投注。',
            '网络或视频中断时，已接受的投注仍然有效并照常结算，您可在报表中查询。',
            '视频和画面可能比现场稍有延迟；与服务器记录不一致时，以记录为准。',
            '请留意余额和报表，如有疑问请立即联系客服。',
            '除本协议外，运营方的条款同样适用。',
          ],
        ],
        ['notes', '每种游戏都有庄家优势；路单只记录过去，不能预测下一局。请为自己设定限额，量力而行。'],
      ],
    },
    {
      id: 99,
      name: '无效局与退注',
      sections: [
        [
          'voided',
          '出现下列情况而无法得出正确结果时，运营方可宣布该局无效：',
          [
            '发牌顺序或张数有误，且无法按规则更正。',
            '停止下注之前，不应公开的牌面或结果已经外露。',
            '骰子、圆片重叠或倾斜，无法判定朝上的一面。',
            '轮盘、摊子或其他器具受到外物干扰。',
            '现场设备、电力或系统故障，牌局无法完成。',
          ],
        ],
        ['notes', ['无效局的所有投注全额退回，不计输赢。', '玩家自己的网络或视频中断不会使牌局无效。']],
      ],
    },
  ],
};
