/*
 * Builds the Traditional Chinese rules text for the table games, plus a terms notice, as one
 * constant object put together once when the module loads. Payout figures come from the odds
 * module and ready-made table rows and sample hands from the rows module, while the wording and
 * the column headings are written here. Small helpers turn rows into tables, shared fragments hold
 * text used by more than one game, and the exported object combines them. Because the helpers and
 * fragments are constants read during that load, they have to stay above the export.
 */
import * as odds from '../../games/printedOdds';
import type { Cell, RuleContent, Section, Table } from '../content';
import * as rows from '../rows';

/**
 * These sample hands fill the example columns, while the larger row sets are still read through
 * `rows`. Some captions further down describe one particular sample: the niu8 row says it shows
 * niu eight, the noFaces row spells out 9 + 6 + 3 = 18, which counts as 8, and the points row says
 * its example is worth 3. Changing such a sample in the rows module means changing its caption
 * here too.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Wraps bet rows under three fixed headings: bet, winning condition, odds. The row type is a plain
 * Cell array, so a row with too few or too many cells still compiles and has to be checked by eye.
 * One bet may take several rows when its payout depends on the result, as with the single-number
 * dice bet, whose second and third rows multiply the base rate by 2 and 3. Tables with other
 * columns, such as separate ante and raise results, are written out as literals instead.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['投注', '中獎條件', '賠率'], rows: bets });
/**
 * Same idea as Bets, but for hand rankings: name, sample cards, explanation. Row order carries
 * meaning, because the comparing texts say that hands rank from high to low as listed above or
 * below, so sorting or inserting rows carelessly would change the stated rules. The one row
 * outside that ranking is the special 2-3-5 of game 111, which comes last because it is the lowest
 * hand in itself, yet beats a triple.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['牌型', '範例', '說明'], rows: hands });
/**
 * Payouts for betting on an exact total of three dice. Games 104 and 110 both hold a reference to
 * this same object, so a change made for one shows up in the other. The reverse tables of game 104
 * pay differently and use their own rows.
 */
const totals: Table = { head: ['點數總和', '賠率'], rows: rows.sumRows };

/**
 * Builds the whole section list for games 102 and 126, which differ only in their intro and in the
 * rows passed as moreBets; those land at the end of the payout table. With no extra rows the
 * spread adds nothing. Each odds key named after the dragon also stands for the tiger, so one row
 * covers both sides and would have to be split if their rates ever differed. Odd and even need
 * separate rows because J counts 11, Q 12 and K 13, giving seven odd ranks against six even ones.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      '使用八副撲克牌，不含鬼牌。',
      '停止下注後，荷官先給龍、再給虎各發一張牌，不再補牌。',
      '每靴第 30 局之後，單、雙、紅、黑不再接受投注。',
    ],
  ],
  ['comparing', '點數大的一方獲勝。A 最小，為 1 點；J 為 11 點，Q 為 12 點，K 為 13 點。不比花色，點數相同即為和局。'],
  [
    'payouts',
    Bets(
      ['龍、虎', '所選一方的牌較大', odds.dragonTiger.Dragon],
      ['和', '兩張牌點數相同', odds.dragonTiger.Tie],
      ['單', '所選一方開出 A、3、5、7、9、J 或 K', odds.dragonTiger.DragonOdd],
      ['雙', '所選一方開出 2、4、6、8、10 或 Q', odds.dragonTiger.DragonEven],
      ['紅、黑', '所選一方的牌為該顏色', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    '開出和局時，投注龍或虎的本金輸一半。',
  ],
];

/**
 * Three-card ranking shared by games 111 and 122, highest first. Here a triple beats a straight
 * flush and a flush beats a straight. Games 106 and 121 list the straight flush first and put the
 * straight above the flush, so this list can't be reused for them. Both users spread it into a new
 * table, which is why the extra 2-3-5 row of game 111 doesn't leak into game 122; the row arrays
 * themselves are still shared.
 */
const duelHands: Cell[][] = [
  ['豹子', threeCards.triple, '三張點數相同'],
  ['同花順', threeCards.straightFlush, '花色相同且點數相連'],
  ['同花', threeCards.flush, '三張花色相同'],
  ['順子', threeCards.straight, '點數相連，花色不同'],
  ['對子', threeCards.pair, '兩張點數相同'],
  ['散牌', threeCards.highCard, '不屬於以上牌型'],
];
/**
 * Must be placed directly before the hand table, since it says the ranking follows below. It
 * settles equal hand types: with pairs, 9-9-2 beats 8-8-K because the pair is compared before the
 * odd card. The ace is high in Q-K-A, but A-2-3 is the lowest straight, so 2-3-4 beats it. As
 * suits don't count, two hands can be fully equal, and the payout sections of both games therefore
 * say what happens on a tie.
 */
const duelOrder =
  '牌型由大到小如下。牌型相同時逐張比較，對子先比對子再比單張。A 最大，但 A-2-3 是最小的順子。不比花色。';

/**
 * Opening payout rows for games 104 and 110, so game 110 also prints sicBo rates for these bets.
 * One key serves all four: with triples excluded, big, small, odd and even each win on 105 of the
 * 216 possible throws. The exclusion matters within the ranges as well: 2-2-2 totals 6, which is
 * small and even, yet loses both bets. Totals 3 and 18 can only be triples, which is why the
 * ranges run from 4 to 17.
 */
const diceBets: Cell[][] = [
  ['大', '總和為 11 至 17，圍骰除外', odds.sicBo.Big],
  ['小', '總和為 4 至 10，圍骰除外', odds.sicBo.Big],
  ['單、雙', '總和為單數或雙數，圍骰除外', odds.sicBo.Big],
];

/**
 * Stands alone as a list item in games 105, 106, 111 and 122, but is also joined to the front of
 * another sentence in games 117 and 121. The closing full stop has to stay, or those two sentences
 * would run together.
 */
const oneDeck = '使用一副撲克牌，不含鬼牌，每局重新洗牌。';
/**
 * Shared by games 117 and 121, after the step that explains the raise. It leaves out the raise
 * amount because that differs: twice the ante in 117, equal to it in 121. It mentions only the
 * ante as lost, since in 121 the pair-or-better side bet still counts after folding.
 */
const pokerFold = '第二次倒數計時結束前未加注即視為棄牌，輸掉底注。';

/**
 * Each section is a tuple: a key from `topics`, then paragraphs, lists and tables in reading
 * order, which phrases like "the table below" rely on. Odds state winnings per unit staked, with
 * the stake returned on top, so a bare 1 means even money; words replace the number where a stake
 * is returned or lost. Game keys are integers, so JavaScript enumerates them in ascending order
 * and 120 comes before 122 despite its position here. Cells written as a `text` object carry a
 * numeric id instead of wording. Refund rules and the fan-tan commission are plain prose, so they
 * don't follow changes in the odds module.
 */
export const content: RuleContent = {
  topics: {
    intro: '遊戲簡介',
    play: '遊戲玩法',
    drawing: '補牌規則',
    counting: '點數計算',
    comparing: '大小比較',
    tiles: '牌型排序',
    ball: '打珠規則',
    bets: '投注種類',
    payouts: '派彩賠率',
    notes: '補充說明',
    terms: '使用條款',
    voided: '無效牌局',
  },
  games: {
    101: [
      ['intro', '每局發出莊、閒兩手牌，您預測哪一方更接近九點。補牌按固定規則進行，下注之後無需再做任何決定。'],
      [
        'play',
        [
          '使用八副撲克牌，不含鬼牌。',
          '選擇籌碼，點選投注區，並在倒數計時結束前確認。',
          '第一、三張牌發給閒家，第二、四張牌發給莊家，之後每方最多再補一張。',
          'A 為 1 點，2 至 9 按牌面計算，10、J、Q、K 為 0 點。總和只取個位數，例如 7 加 8 為 5 點。',
        ],
      ],
      [
        'drawing',
        '任何一方前兩張牌為 8 點或 9 點即為例牌，雙方都不補牌。否則閒家 0 至 5 點補牌，6 或 7 點不補。閒家不補牌時，莊家 0 至 5 點補牌；閒家補牌後，莊家按下表處理：',
        {
          head: ['莊家點數', '莊家'],
          rows: [
            ['0、1、2', '必須補牌'],
            ['3', '閒家第三張牌不是 8 時補牌'],
            ['4', '閒家第三張牌為 2 至 7 時補牌'],
            ['5', '閒家第三張牌為 4 至 7 時補牌'],
            ['6', '閒家第三張牌為 6 或 7 時補牌'],
            ['7', '不補牌'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['莊', '莊家點數較大', odds.baccarat.Banker],
          ['閒', '閒家點數較大', odds.baccarat.Player],
          ['和', '雙方點數相同', odds.baccarat.Tie],
          ['莊對、閒對', '所選一方前兩張牌為對子', odds.baccarat.BPair],
          ['任意對子', '任何一方前兩張牌為對子', odds.baccarat.AnyPair],
          ['完美對子', '任何一方前兩張牌為同花色的對子', odds.baccarat.PerfectPair],
          ['大', '本局共發五張或六張牌', odds.baccarat.Big],
          ['小', '本局共發四張牌', odds.baccarat.Small],
          ['莊例牌、閒例牌', '所選一方為例牌', odds.baccarat.BankerNatural],
          ['幸運六', '莊家以 6 點獲勝', odds.baccarat.Super6],
          ['莊龍寶、閒龍寶', '所選一方以例牌獲勝', odds.baccarat.BankerDragonBonus],
        ),
        '所選一方不是例牌而贏 4 點或以上時，龍寶按下表派彩。雙方例牌平手時退回龍寶本金。',
        { head: ['龍寶：勝出點差', '賠率'], rows: rows.dragonBonusRows },
        '雙方恰好以所選點數平手時，超級和中獎。',
        { head: ['超級和', '賠率'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          '賠率是每一單位投注可贏得的金額，中獎時本金一併退回。',
          '開出和局時，投注莊或閒的本金退回。',
          `開啟「免佣」後，莊贏賠 1:${odds.noCommission.Banker}，莊以 6 點獲勝則賠 1:${odds.noCommission.BankerSix}。`,
          '每靴第 30 局之後，大、小和超級和不再接受投注。',
        ],
      ],
    ],
    102: DragonTiger('龍、虎各發一張牌，大者獲勝，是節奏最快的遊戲。'),
    126: DragonTiger('在龍虎的基礎上增加了對子投注。龍、虎各發一張牌，大者獲勝。', [
      '對子',
      '兩張牌點數和花色都相同',
      odds.dragonTiger.Pair,
    ]),
    103: [
      ['intro', '輪盤共有 37 格：1 至 36 號紅黑各半，另有一個綠色的 0。您預測小球最後停在哪一格。'],
      [
        'play',
        [
          '把籌碼放在號碼上、號碼之間的線或角上，或外圍的投注區，並在倒數計時結束前確認。',
          '每一注分別結算。開出 0 時，只有包含 0 的投注中獎。',
        ],
      ],
      [
        'ball',
        '荷官轉動輪盤，並朝相反方向打出小球，小球停下的那一格即為結果。小球飛出輪盤或沒有落入格中時，重新打珠。',
      ],
      [
        'bets',
        '特殊玩法（跑道）和快捷下注可以一次放下多枚籌碼。每枚籌碼都是普通投注，按下表派彩。',
        [
          '鄰號：一個號碼及其在輪盤上左右相鄰的號碼。',
          '區段：輪盤上的固定區段，如零旁注、輪盤下角、孤注和零點注。',
          '尾數：個位數相同的所有號碼。',
        ],
      ],
      [
        'payouts',
        {
          head: ['投注', '包含號碼', '賠率'],
          rows: [
            ['直注', '一個號碼', odds.roulette.straight],
            ['分注', '相鄰的兩個號碼', odds.roulette.split],
            ['街注', '一行三個號碼，或 0-1-2、0-2-3', odds.roulette.street],
            ['角注', '相接的四個號碼，或 0-1-2-3', odds.roulette.corner],
            ['線注', '相鄰兩行的六個號碼', odds.roulette.sixLine],
            ['打注、列注', '十二個號碼', odds.roulette.dozen],
            ['紅、黑', '該顏色的 18 個號碼', odds.roulette.evenMoney],
            ['單、雙', '18 個號碼，不含 0', odds.roulette.evenMoney],
            ['小、大', '1 至 18，或 19 至 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        '在反向玩法的桌檯，小球落在投注範圍之外才算中獎。開出 0 時，除其他號碼的直注外，所有投注皆輸。',
        {
          head: ['反向投注', '賠率'],
          rows: [
            ['紅、黑、單、雙、小、大', odds.rouletteReverse.evenMoney],
            ['打注、列注', odds.rouletteReverse.dozen],
            ['直注', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', '三顆骰子在骰盅內搖動，您預測點數總和或開出的點數。'],
      ['play', ['可同時投注多個區域，並在倒數計時結束前確認。', '隨後荷官開盅，三顆骰子朝上的點數即為結果。']],
      [
        'bets',
        [
          '大、小、單、雙按總和判定；開出圍骰（三顆點數相同）時，四者皆輸。',
          '投注點數總和時，只要總和相符即中獎，圍骰也算。',
          '其餘投注指定一個、兩個或三個點數，不分順序。',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['三軍', '一顆骰子開出所選點數', odds.sicBo.OneDice1],
          ['三軍', '兩顆開出', 2 * odds.sicBo.OneDice1],
          ['三軍', '三顆都開出', 3 * odds.sicBo.OneDice1],
          ['短牌', '所選兩個點數都開出', odds.sicBo.TwoDice12],
          ['對子', '至少兩顆開出所選點數', odds.sicBo.DoubleDice1],
          ['全圍', '三顆點數相同', odds.sicBo.AllLeopard],
          ['三單骰', '開出所選的三個不同點數', odds.sicBo.Dice123],
          ['對子加單骰', '開出所選的對子和第三個點數', odds.sicBo.Dice112],
          ['圍骰', '三顆都開出所選點數', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `在反向玩法的桌檯，結果在投注範圍之外才算中獎。大、小、單、雙賠 1:${odds.sicBoReverse.Big}，開出圍骰仍然皆輸；投注某個總和時，開出其他任何總和即中獎。`,
        { head: ['反向點數總和', '賠率'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      ['intro', '莊家和三個閒家各發五張牌，您預測哪個閒家能贏莊家。'],
      [
        'play',
        [
          oneDeck,
          '每個閒家有兩種投注：平倍輸贏一倍；翻倍按獲勝一方的牌型計算倍數。',
          '翻倍最多會輸五倍本金，因此在結算之前，餘額須足夠支付五倍投注額。',
        ],
      ],
      [
        'counting',
        'A 為 1 點，2 至 9 按牌面計算，10、J、Q、K 為 10 點。任意三張的總和為 10、20 或 30 即為有牛，其餘兩張總和的個位數就是牛幾。',
        Hands(
          ['五公', niuHands.fiveFaces, '五張都是 J、Q、K'],
          ['牛牛', niuHands.niuNiu, '其餘兩張為 10 或 20'],
          ['牛九至牛一', niuHands.niu8, '此例為牛八'],
          ['無牛', niuHands.noNiu, '任意三張都湊不成牛'],
        ),
      ],
      [
        'comparing',
        '牌型由大到小如上。牌型相同時比較最大的一張牌：K 最大，A 最小；仍相同則比花色，依序為黑桃、紅心、方塊、梅花。沒有和局。',
      ],
      [
        'payouts',
        {
          head: ['投注', '獲勝牌型', '輸時扣除', '贏時賠率'],
          rows: [
            ['平倍', '任意', `${odds.niuNiuLoss.Equal} 倍本金`, odds.niuNiu.Equal],
            ['翻倍', '無牛至牛六', `${odds.niuNiuLoss.NoNiu} 倍本金`, odds.niuNiu.NoNiu],
            ['翻倍', '牛七至牛九', `${odds.niuNiuLoss.Niu7} 倍本金`, odds.niuNiu.Niu7],
            ['翻倍', '牛牛', `${odds.niuNiuLoss.NiuNiu} 倍本金`, odds.niuNiu.NiuNiu],
            ['翻倍', '五公', `${odds.niuNiuLoss.WuGong} 倍本金`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      ['intro', '莊家和三個閒家各發三張牌，您預測閒家與莊家的勝負，或開出的牌型。'],
      ['play', [oneDeck, '每個閒家可投注贏、輸、和、三公和對牌以上；莊家只能投注對牌以上。']],
      [
        'counting',
        'A 為 1 點，2 至 9 按牌面計算，10、J、Q、K 為 0 點，總和只取個位數。J、Q、K 是公牌，10 不是。',
        Hands(
          ['三公', samGongHands.threeFaces, '三張都是公牌'],
          ['雙公 8', samGongHands.twoFaces, '8 點，帶兩張公牌'],
          ['8 點', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      ['comparing', '三公最大。其餘先比點數，點數相同時公牌多者獲勝；兩者都相同即為和局。'],
      [
        'payouts',
        Bets(
          ['贏', '閒家贏莊家', odds.samGong.Win],
          ['輸', '莊家贏閒家', odds.samGong.Lose],
          ['和', '雙方平手', odds.samGong.Tie],
          ['三公', '閒家三張都是公牌', odds.samGong.ThreeFace],
        ),
        '和局時退回贏、輸的本金。對牌以上按該手牌最大的牌型派彩，與勝負無關。',
        {
          head: ['對牌以上', '範例', '賠率'],
          rows: [
            ['同花順', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['三條', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['順子', threeCards.straight, odds.samGong.Straight],
            ['同花', threeCards.flush, odds.samGong.Flush],
            ['對子', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      ['intro', '把一堆攤子每四顆一組撥開，您預測最後剩下 1、2、3 還是 4 顆。'],
      [
        'play',
        [
          '荷官用攤盅蓋住一部分攤子，隨即開始下注。',
          '停止下注後，荷官把蓋住的攤子每次撥開四顆，最後一組的顆數（一至四顆）即為結果。',
        ],
      ],
      [
        'payouts',
        Bets(
          ['番', '開出所選的一個號碼', odds.fanTan.Fan],
          ['念', '開出第一個號碼；開出第二個號碼則退回本金', odds.fanTan.Nim],
          ['角', '開出所選兩個號碼之一', odds.fanTan.Kwok],
          ['單、雙', '開出 1 或 3 為單，2 或 4 為雙', odds.fanTan.Odd],
          ['通', '開出所選兩個號碼之一；其餘兩個號碼一個退回本金，一個為輸', odds.fanTan.Nga],
          ['三門', '開出所選三個號碼之一', odds.fanTan.Ssh],
        ),
        '以上賠率已扣除贏得金額 5% 的佣金。',
      ],
    ],
    108: [
      ['intro', '四枚一面紅、一面白的圓片在碗中搖動，您預測有幾枚紅面朝上。'],
      ['play', ['把籌碼放在投注區，並在倒數計時結束前確認。', '荷官開碗，以紅面朝上的枚數為結果。']],
      [
        'payouts',
        Bets(
          ['單', '1 枚或 3 枚紅', odds.seDie.Odd],
          ['雙', '0、2 或 4 枚紅', odds.seDie.Odd],
          ['大', '3 枚或 4 枚紅', odds.seDie.Big],
          ['小', '0 枚或 1 枚紅', odds.seDie.Big],
          ['三紅一白、三白一紅', '恰好開出該組合', odds.seDie.R3W1],
          ['四紅、四白', '四枚都是該顏色', odds.seDie.R4],
        ),
        '開出二紅二白時，退回大、小的本金。',
      ],
    ],
    110: [
      ['intro', '三顆印有圖案的骰子在骰盅內搖動，您預測圖案或點數總和。'],
      [
        'play',
        '把籌碼放在投注區，並在倒數計時結束前確認。每個圖案都有對應的點數：',
        {
          head: ['圖案', '點數'],
          rows: [
            ['魚', '1'],
            ['蝦', '2'],
            ['葫蘆', '3'],
            ['金錢', '4'],
            ['蟹', '5'],
            ['雞', '6'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['圖案', '一顆骰子開出所選圖案', odds.fishShrimpCrab.Dice1],
          ['圖案', '兩顆開出', 2 * odds.fishShrimpCrab.Dice1],
          ['圖案', '三顆都開出', 3 * odds.fishShrimpCrab.Dice1],
          ['全圍', '三顆圖案相同', odds.fishShrimpCrab.Anytriples],
          ['圍骰', '三顆都是所選圖案', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      ['intro', '龍、鳳各發三張牌，您預測哪一方較大，或獲勝一方的牌型。'],
      ['play', [oneDeck, '停止下注後，從龍開始輪流發牌。']],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, ['特殊235', threeCards.twoThreeFive, '花色不全相同；本身最小，但能贏豹子']),
      ],
      [
        'payouts',
        Bets(
          ['龍、鳳', '所選一方的牌較大', odds.goldenFlower.Dragon],
          ['對9以上', '獲勝一方為對 9 或任何更大的牌', odds.goldenFlower.Pair9Plus],
          ['順子', '獲勝一方為順子', odds.goldenFlower.Straight],
          ['同花', '獲勝一方為同花', odds.goldenFlower.Flush],
          ['同花順', '獲勝一方為同花順', odds.goldenFlower.StraightFlush],
          ['豹子', '獲勝一方為豹子', odds.goldenFlower.AnyTriple],
        ),
        '和局時退回龍、鳳的本金，其餘投注按平手的牌型結算。',
      ],
    ],
    112: [
      ['intro', '莊家和三個閒家各發兩張骨牌，您預測閒家對莊家是贏還是輸。'],
      ['play', ['使用 32 張骨牌，每局重新洗牌。', '停止下注後開出四家的牌，每個閒家分別與莊家比較。']],
      [
        'counting',
        '下列牌型大於任何點數。其餘的牌把兩張點數相加，只取個位數，例如 11 點加 6 點為 7 點。',
        { head: ['排名', '牌型', '範例'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          '先比牌型，沒有牌型則比點數。',
          '大小相同時比較最大的單張。單張的順序與上表的對牌相同，但至尊的兩張牌單獨計算時最小。',
          '單張也相同，或雙方都是 0 點時，莊家獲勝。',
        ],
      ],
      ['payouts', Bets(['贏', '閒家贏莊家', odds.paiGow.Player1win], ['輸', '莊家贏閒家', odds.paiGow.Player1lose])],
    ],
    113: [
      ['intro', '莊家和三個閒家各發兩張麻將牌，您預測閒家與莊家的勝負。'],
      ['play', ['一副牌共 40 張：一筒至九筒和白板各四張，每五局重新洗牌。', '停止下注後開出四家的牌。']],
      ['counting', '筒子按筒數計點，白板為半點。總和去掉十位數，例如七筒加六筒為 3 點。'],
      [
        'tiles',
        Hands(
          ['白板對', barHands.blanks, '最大的牌'],
          ['對子', barHands.pair, '九筒對最大，一筒對最小'],
          ['二八槓', barHands.twoEight, '大於任何點數'],
          ['九點半', barHands.half, '最大的點數'],
          ['點數', barHands.points, '9 點至 0 點，此例為 3 點'],
        ),
      ],
      ['comparing', '牌型大者獲勝。點數相同時，最大單張筒數多者獲勝；兩張牌完全相同即為和局。'],
      [
        'payouts',
        Bets(
          ['贏', '閒家贏莊家', odds.thisBar.Player1Win],
          ['輸', '莊家贏閒家', odds.thisBar.Player1Lose],
          ['和', '雙方平手', odds.thisBar.Player1Tie],
          ['對子', '閒家開出對子', odds.thisBar.Player1Pair],
        ),
        '和局時退回贏、輸的本金。',
      ],
    ],
    117: [
      ['intro', '以五張牌與莊家比大小。同桌玩家共用一手牌，各自決定是否繼續。'],
      [
        'play',
        [
          `${oneDeck}請在第一次倒數計時內投下底注。`,
          '隨後開出您的五張牌和莊家的一張牌。如要繼續，須加注，金額為底注的兩倍。',
          pokerFold,
          '莊家開出其餘四張牌，須有 A 和 K 或更大的牌才算成局。',
        ],
      ],
      [
        'payouts',
        {
          head: ['結果', '底注', '加注'],
          rows: [
            ['莊家不成局', 1, '退回'],
            ['您的牌較大', 1, '按下表派彩'],
            ['雙方相同', '退回', '退回'],
            ['莊家的牌較大', '輸', '輸'],
          ],
        },
        '牌型由大到小如下。牌型相同時逐張比較，不比花色。',
        { head: ['您的牌型', '範例', '加注賠率'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      ['intro', '以三張牌與莊家比大小。同桌玩家共用一手牌，各自決定是否繼續。'],
      [
        'play',
        [
          `${oneDeck}請在第一次倒數計時內投下底注；有底注時還可投注對子以上。`,
          '隨後開出您的三張牌。如要繼續，須加注，金額與底注相同。',
          pokerFold,
          '莊家開出三張牌，須有 Q 高牌或更大的牌才算成局。',
        ],
      ],
      [
        'payouts',
        {
          head: ['結果', '底注', '加注'],
          rows: [
            ['莊家不成局', 1, '退回'],
            ['您的牌較大', 1, 1],
            ['雙方相同', '退回', '退回'],
            ['莊家的牌較大', '輸', '輸'],
          ],
        },
        '牌型由大到小如下，三張牌的順子大於同花。只要已加注，即使莊家獲勝也可獲得底注獎金。對子以上只看您的牌，棄牌後仍然有效。',
        {
          head: ['您的牌型', '範例', '底注獎金', '對子以上'],
          rows: [
            ['同花順', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['三條', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['順子', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['同花', threeCards.flush, '–', odds.pairPlus.Flush],
            ['對子', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['散牌', threeCards.highCard, '–', '輸'],
          ],
        },
      ],
    ],
    127: [
      ['intro', '您與莊家比牌：點數較接近 21 點的一方獲勝，超過 21 點即輸。您可以入座，也可以在其他玩家的座位下旁注。'],
      [
        'play',
        [
          '使用八副撲克牌，不含鬼牌。選擇空座位入座，投下底注，並在倒數計時結束前確認。',
          '每個座位發兩張牌，莊家先發一張。莊家開出 A 時，您可以用底注的一半購買保險；開出其他牌時，您可以投降，取回一半底注。',
          '隨後各座位依序決定。要牌：再拿一張；停牌：結束這手牌；加倍：加一份底注，只再拿一張；分牌：兩張牌點數相同時，加一份底注，分成兩手牌。',
          '每手牌最多五張。未在時限內決定即視為停牌。',
          '莊家 16 點以下必須補牌，17 點起停牌。',
        ],
      ],
      [
        'counting',
        'A 為 1 點或 11 點，2 至 9 按牌面計算，10、J、Q、K 為 10 點。前兩張牌為 A 和一張 10 點的牌，即為黑傑克，大於其他 21 點。',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, '您的牌獲勝', odds.blackJack.Win],
          [{ text: 6219 }, '您以黑傑克獲勝', odds.blackJack.BlackJack],
          [{ text: 729 }, '莊家開出黑傑克', odds.blackJack.Insurance],
          [{ text: 6317 }, '您的前兩張牌點數和花色都相同', odds.blackJack.PerfectPair],
          [{ text: 6317 }, '點數和顏色相同', odds.blackJack.ColouredPair],
          [{ text: 6317 }, '點數相同', odds.blackJack.MixedPair],
        ),
        '雙方相同時退回底注。旁注按該座位的第一手牌結算，賠率與底注相同。',
        '21+3 以您的前兩張牌和莊家的第一張牌組成牌型：',
        { head: ['21+3', '範例', '賠率'], rows: rows.PlusThreeRows('同花色三條') },
      ],
    ],
    122: [
      ['intro', '紅、黑雙方各發三張牌，您預測哪一方較大，或以幸運一擊預測獲勝一方的牌型。'],
      ['play', [oneDeck, '停止下注後，從黑方開始輪流發牌。']],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['紅、黑', '所選一方的牌較大', odds.redBlack.Red],
          ['幸運一擊', '獲勝一方為對 9 至對 A', odds.redBlack.Pair9Plus],
          ['幸運一擊', '獲勝一方為順子', odds.redBlack.Straight],
          ['幸運一擊', '獲勝一方為同花', odds.redBlack.Flush],
          ['幸運一擊', '獲勝一方為同花順', odds.redBlack.StraightFlush],
          ['幸運一擊', '獲勝一方為豹子', odds.redBlack.AnyTriple],
        ),
        '和局時退回紅、黑的本金，幸運一擊按平手的牌型結算。',
      ],
    ],
    120: [
      ['intro', '直立的轉輪分為 54 個標有數字的格子，您預測轉輪停在哪個數字。大廳目前沒有此遊戲的桌檯。'],
      [
        'play',
        [
          '把籌碼放在一個或多個數字上，並在倒數計時結束前確認。',
          '荷官轉動轉輪，指針所指的格子中獎，格上的數字就是賠率。',
        ],
      ],
      ['payouts', { head: ['數字', '格數', '賠率'], rows: rows.wheelRows }],
    ],
    128: [
      ['intro', '先開出一張目標牌，您預測安達和巴哈哪一方先拿到相同點數的牌。'],
      [
        'play',
        [
          '使用一副撲克牌，每局重新洗牌。目標牌在下注期間開出。',
          '停止下注後，從安達開始輪流發牌。',
          '出現與目標牌點數相同的牌時本局結束，不論花色。沒有和局。',
        ],
      ],
      ['bets', '共有兩種投注。安達先發牌，獲勝機會略高，因此賠率略低。'],
      [
        'payouts',
        Bets(
          ['安達', '相同點數的牌發給安達', odds.andarBahar.Andar],
          ['巴哈', '相同點數的牌發給巴哈', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: '使用者條款',
      sections: [
        [
          'terms',
          [
            '您須已達法定年齡，且所在地法律允許，方可參與遊戲。',
            '帳號僅限本人使用。請妥善保管密碼和圖形密碼，在公用裝置上用完後請登出。',
            '投注經伺服器接受後即告生效，不能撤回。倒數計時結束時尚未確認的籌碼不算投注。',
            '網路或視訊中斷時，已接受的投注仍然有效並照常結算，您可在報表中查詢。',
            '視訊和畫面可能比現場稍有延遲；與伺服器紀錄不一致時，以紀錄為準。',
            '請留意餘額和報表，如有疑問請立即聯絡客服。',
            '除本條款外，營運商的條款同樣適用。',
          ],
        ],
        ['notes', '每種遊戲都有莊家優勢；路單只記錄過去，不能預測下一局。請為自己設定限額，量力而行。'],
      ],
    },
  ],
};
