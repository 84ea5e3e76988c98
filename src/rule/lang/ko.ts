/*
 * Builds the Korean rule texts as plain data: headings for the topics, a list of sections under
 * each game number, and one notice. The words are written here, while payout figures are read from
 * odds and rows, apart from the plain 1s in the two ante tables; that keeps a rate from being
 * typed into a translation. Small helpers put column heads on rows, and shared rows and sentences
 * are spliced into the games that need them. Everything is evaluated once, when the module loads,
 * so the helpers and shared constants must stand above the exported object that uses them.
 */
import type { Cell, RuleContent, Section, Table } from '../content';
import * as odds from '../odds';
import * as rows from '../rows';

/**
 * These four groups fill the example column of the hand tables, while ready-made row lists are
 * still read through rows. Several texts here describe the exact example beside them, so the two
 * must change together. The entry niu8 stands for the range 9 to 1 and its explanation says the
 * example is an 8; noFaces is explained as 9 + 6 + 3 = 18, which gives 8 points; points is
 * explained as a hand worth 3. Swapping the cards in rows would leave these explanations false
 * without a type error.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Puts rows under the heads for bet, winning condition and payout, keeping the order in which they
 * are passed. The type Cell[][] does not check the length of a row, so a row with two or four
 * cells compiles but no longer lines up with the three heads. Taking the rows as rest arguments
 * lets callers mix written rows with spread lists such as diceBets or moreBets. Tables with other
 * columns, such as the roulette coverage or the loss column in 105, are written out as literals
 * instead.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['베팅', '적중 조건', '배당'], rows: bets });
/**
 * Same idea as Bets, with heads for hand, example and explanation, so the middle cell has to be
 * the sample cards. Row order carries meaning in some callers: in 105 the comparing section says
 * that hands rank from the top as shown above, which points at the table made here one section
 * earlier. Sorting those rows differently, or moving the table below that sentence, would make the
 * rule wrong. In 113 the rows likewise run from the highest hand down to plain points.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['족보', '예시', '설명'], rows: hands });
/**
 * Used by both 104 and 110, which therefore print the same payouts for a total of three dice. Both
 * games hold the same object, so a change made to it at run time would show in both. It has two
 * columns and cannot go through Bets, which sets three heads. The reverse table in 104 has its own
 * head and takes rows.reverseSumRows, because there a bet wins when a different total comes up.
 */
const totals: Table = { head: ['합계', '배당'], rows: rows.sumRows };
/**
 * States how to read a payout figure: it is the winnings for a stake of 1, and the stake comes
 * back on top. At a rate of 8, a stake of 10 wins 80 and 90 is returned in total. Rates entered as
 * a total return, here 9, would contradict this sentence. It is shown in the notes of 101, next to
 * the no-commission rates, which are written in the same sense as 1:x.
 */
const stakeNote = '배당은 베팅액 1에 대한 당첨금입니다. 적중하면 베팅액도 함께 돌려받습니다.';

/**
 * Makes the four sections shared by 102 and 126, so a rule changed here changes in both. With no
 * further argument the bet table has five rows; 126 passes one more, which lands after the colour
 * row and before the sentence on ties. Odd and even have separate rates because the card values
 * split unevenly: A, 3, 5, 7, 9, J and K are seven ranks, the even ones six. The extra pair row
 * asks for equal rank and suit, which two cards can meet because the shoe holds eight decks.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      '슈에는 조커를 뺀 8덱이 들어 있습니다.',
      '베팅이 마감되면 딜러가 용, 호의 순서로 한 장씩 돌립니다. 추가 카드는 없습니다.',
      '슈의 30라운드가 지나면 홀, 짝, 레드, 블랙에는 베팅할 수 없습니다.',
    ],
  ],
  [
    'comparing',
    '카드가 높은 쪽이 이깁니다. A가 1로 가장 낮고 J는 11, Q는 12, K는 13입니다. 무늬는 따지지 않으므로 숫자가 같으면 타이입니다.',
  ],
  [
    'payouts',
    Bets(
      ['용, 호', '선택한 쪽의 카드가 더 높음', odds.dragonTiger.Dragon],
      ['타이', '두 카드의 숫자가 같음', odds.dragonTiger.Tie],
      ['홀', '선택한 쪽의 카드가 A, 3, 5, 7, 9, J, K', odds.dragonTiger.DragonOdd],
      ['짝', '선택한 쪽의 카드가 2, 4, 6, 8, 10, Q', odds.dragonTiger.DragonEven],
      ['레드, 블랙', '선택한 쪽의 카드가 해당 색', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    '타이가 나오면 용과 호에 건 베팅은 절반을 잃습니다.',
  ],
];

/**
 * Runs from the strongest hand to the weakest, and duelOrder tells the reader so; the order is
 * part of the rule. It serves 111 and 122, where a triple stands above a straight flush and a
 * flush above a straight. Game 121 ranks these pairs the other way round and 106 lists them the
 * other way too, so both write their own tables and must not reuse this list. 111 adds a 2-3-5 row
 * after the spread, which leaves this array and the table of 122 unchanged.
 */
const duelHands: Cell[][] = [
  ['트리플', threeCards.triple, '같은 숫자 세 장'],
  ['스트레이트 플러시', threeCards.straightFlush, '같은 무늬의 연속된 숫자'],
  ['플러시', threeCards.flush, '같은 무늬 세 장'],
  ['스트레이트', threeCards.straight, '무늬가 섞인 연속된 숫자'],
  ['페어', threeCards.pair, '같은 숫자 두 장'],
  ['하이 카드', threeCards.highCard, '위에 해당하지 않음'],
];
/**
 * Must stand directly before the hand table, since it says the ranking follows below. The pair is
 * compared before the odd card, so 9-9-2 beats 8-8-A although the ace is the highest single card.
 * A-2-3 loses to 2-3-4 because it is the lowest straight. With suits ignored, two hands of equal
 * ranks tie, which is why the payouts of 111 and 122 both explain ties. The special power of 2-3-5
 * is left to its row in 111, because 122 shows this text as well.
 */
const duelOrder =
  '족보는 높은 순서대로 아래와 같습니다. 같은 족보끼리는 한 장씩 비교하며, 페어는 나머지 한 장보다 먼저 비교합니다. A가 가장 높지만 A-2-3은 가장 낮은 스트레이트입니다. 무늬는 따지지 않습니다.';

/**
 * Opens the payout tables of 104 and 110, so an edit reaches both games. The ranges stop at 4 and
 * 17 because totals of 3 and 18 can come up solely as 1-1-1 and 6-6-6, and triples lose here. A
 * triple inside a range loses too: 2-2-2 makes 6, yet neither small nor even wins. A bet on the
 * total 6 does win on that roll, as the bets section of 104 explains. The rows share one rate,
 * also in 110, whose other bets take theirs from fishShrimpCrab.
 */
const diceBets: Cell[][] = [
  ['대', '합계 11~17(트리플 제외)', odds.sicBo.Big],
  ['소', '합계 4~10(트리플 제외)', odds.sicBo.Big],
  ['홀, 짝', '합계가 홀수 또는 짝수(트리플 제외)', odds.sicBo.Big],
];

/**
 * Third step of play in both 117 and 121, between the offer to call and the dealer's reveal; the
 * steps are told in the order of the round. It speaks of the second countdown because the ante is
 * placed during the first. The sentence names just the ante as lost, which keeps it true for 121,
 * where a Pair Plus bet survives a fold. It also gives no call amount, since with an ante of 10
 * the call costs 20 in 117 and 10 in 121.
 */
const pokerFold = '두 번째 카운트다운이 끝나기 전에 콜하지 않으면 폴드되어 앤티를 잃습니다.';

/**
 * A section is a tuple that starts with a key of topics, followed by blocks shown in sequence: a
 * string is a paragraph, an array of strings a list, an object with head and rows a table. Some
 * texts point to the table above or below them, so blocks cannot be moved freely. The game keys
 * are integers, which JavaScript lists in ascending order whatever the order written here: 126
 * stands after 102 but is enumerated after 122. Code that needs a certain order of games cannot
 * take it from this object.
 */
export const content: RuleContent = {
  topics: {
    intro: '게임 소개',
    play: '게임 방법',
    drawing: '추가 카드 규칙',
    counting: '점수 계산',
    comparing: '승패 비교',
    tiles: '패의 순위',
    ball: '스핀',
    bets: '베팅 종류',
    payouts: '배당',
    notes: '참고 사항',
    terms: '이용 조건',
    voided: '무효 라운드',
  },
  games: {
    101: [
      [
        'intro',
        '뱅커와 플레이어에게 카드를 돌리고, 어느 쪽이 9점에 더 가까운지에 베팅합니다. 추가 카드 규칙이 정해져 있어 베팅 후에는 따로 결정할 것이 없습니다.',
      ],
      [
        'play',
        [
          '슈에는 조커를 뺀 8덱이 들어 있습니다.',
          '칩을 고르고 베팅 영역을 누른 뒤 카운트다운이 끝나기 전에 확인을 누릅니다.',
          '첫 번째와 세 번째 카드는 플레이어가, 두 번째와 네 번째 카드는 뱅커가 받습니다. 이후 각각 한 장을 더 받을 수 있습니다.',
          'A는 1점, 2~9는 숫자 그대로, 10, J, Q, K는 0점입니다. 합계의 끝자리만 계산합니다. 7과 8이면 5점입니다.',
        ],
      ],
      [
        'drawing',
        '처음 두 장이 8점이나 9점이면 내추럴이며 양쪽 모두 카드를 받지 않습니다. 그 외에는 플레이어가 0~5점에서 받고 6점이나 7점에서 스탠드합니다. 플레이어가 스탠드하면 뱅커는 0~5점에서 받습니다. 플레이어가 카드를 받았다면 아래 표를 따릅니다.',
        {
          head: ['뱅커 점수', '뱅커'],
          rows: [
            ['0, 1, 2', '항상 받음'],
            ['3', '플레이어의 세 번째 카드가 8이 아니면 받음'],
            ['4', '플레이어의 세 번째 카드가 2~7이면 받음'],
            ['5', '플레이어의 세 번째 카드가 4~7이면 받음'],
            ['6', '플레이어의 세 번째 카드가 6 또는 7이면 받음'],
            ['7', '스탠드'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['뱅커', '뱅커의 점수가 더 높음', odds.baccarat.Banker],
          ['플레이어', '플레이어의 점수가 더 높음', odds.baccarat.Player],
          ['타이', '양쪽의 점수가 같음', odds.baccarat.Tie],
          ['뱅커 페어, 플레이어 페어', '선택한 쪽의 처음 두 장이 같은 숫자', odds.baccarat.BPair],
          ['애니 페어', '어느 한쪽의 처음 두 장이 페어', odds.baccarat.AnyPair],
          ['퍼펙트 페어', '어느 한쪽의 처음 두 장이 같은 무늬의 페어', odds.baccarat.PerfectPair],
          ['대', '나온 카드가 5장 또는 6장', odds.baccarat.Big],
          ['소', '나온 카드가 4장', odds.baccarat.Small],
          ['뱅커 내추럴, 플레이어 내추럴', '선택한 쪽이 내추럴', odds.baccarat.BankerNatural],
          ['슈퍼 6', '뱅커가 6점으로 승리', odds.baccarat.Super6],
          ['뱅커 보너스, 플레이어 보너스', '선택한 쪽이 내추럴로 승리', odds.baccarat.BankerDragonBonus],
        ),
        '보너스는 선택한 쪽이 내추럴 없이 4점 차 이상으로 이겨도 적중합니다. 내추럴끼리 타이가 되면 반환됩니다.',
        { head: ['보너스: 점수 차', '배당'], rows: rows.dragonBonusRows },
        '슈퍼 타이는 정확히 선택한 점수로 타이가 되면 적중합니다.',
        { head: ['슈퍼 타이', '배당'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          stakeNote,
          '타이가 나오면 뱅커와 플레이어에 건 베팅은 반환됩니다.',
          `‘노 커미션’을 켜면 뱅커 배당은 1:${odds.noCommission.Banker}이며, 6점으로 이기면 1:${odds.noCommission.BankerSix}입니다.`,
          '슈의 30라운드가 지나면 대, 소, 슈퍼 타이에는 베팅할 수 없습니다.',
        ],
      ],
    ],
    102: DragonTiger('용(드래곤)과 호(타이거)가 한 장씩 받아 높은 쪽이 이깁니다. 진행이 가장 빠른 게임입니다.'),
    126: DragonTiger('용호에 페어 베팅을 더한 게임입니다. 양쪽이 한 장씩 받아 높은 쪽이 이깁니다.', [
      '페어',
      '두 카드의 숫자와 무늬가 모두 같음',
      odds.dragonTiger.Pair,
    ]),
    103: [
      [
        'intro',
        '휠에는 레드와 블랙이 절반씩인 1~36과 초록색 제로, 모두 37개의 포켓이 있습니다. 볼이 어디에 멈출지에 베팅합니다.',
      ],
      [
        'play',
        [
          '숫자 위, 숫자 사이의 선이나 모서리, 또는 바깥 영역에 칩을 놓고 카운트다운이 끝나기 전에 확인을 누릅니다.',
          '베팅은 각각 따로 정산됩니다. 제로가 나오면 제로를 포함한 베팅만 적중합니다.',
        ],
      ],
      [
        'ball',
        '딜러가 휠을 돌리고 반대 방향으로 볼을 던집니다. 볼이 멈춘 포켓이 결과입니다. 볼이 휠 밖으로 나가거나 포켓에 들어가지 않으면 다시 던집니다.',
      ],
      [
        'bets',
        '레이스트랙과 스페셜 베팅은 한 번 눌러 여러 칩을 놓습니다. 각 칩은 일반 베팅이며 아래 표대로 지급됩니다.',
        [
          '네이버: 한 숫자와 휠에서 그 양옆에 있는 포켓.',
          '부아쟁, 티에르, 오르플랭, 제로 게임: 휠의 정해진 구간.',
          '끝수: 끝자리가 같은 모든 숫자.',
        ],
      ],
      [
        'payouts',
        {
          head: ['베팅', '범위', '배당'],
          rows: [
            ['스트레이트 업', '숫자 하나', odds.roulette.straight],
            ['스플릿', '이웃한 숫자 두 개', odds.roulette.split],
            ['스트리트', '한 줄의 세 개, 또는 0-1-2, 0-2-3', odds.roulette.street],
            ['코너', '맞닿은 네 개, 또는 0-1-2-3', odds.roulette.corner],
            ['식스 라인', '이웃한 두 줄', odds.roulette.sixLine],
            ['더즌, 칼럼', '숫자 12개', odds.roulette.dozen],
            ['레드, 블랙', '해당 색의 숫자 18개', odds.roulette.evenMoney],
            ['홀, 짝', '제로를 뺀 숫자 18개', odds.roulette.evenMoney],
            ['소, 대', '1~18 또는 19~36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        '리버스 테이블에서는 볼이 베팅 범위 밖에 멈춰야 적중합니다. 제로가 나오면 다른 숫자에 건 스트레이트 업을 제외한 모든 베팅을 잃습니다.',
        {
          head: ['리버스 베팅', '배당'],
          rows: [
            ['레드, 블랙, 홀, 짝, 소, 대', odds.rouletteReverse.evenMoney],
            ['더즌, 칼럼', odds.rouletteReverse.dozen],
            ['스트레이트 업', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', '덮개 안에서 주사위 세 개를 흔듭니다. 합계나 나오는 눈에 베팅합니다.'],
      [
        'play',
        [
          '원하는 만큼 여러 영역에 칩을 놓고 카운트다운이 끝나기 전에 확인을 누릅니다.',
          '딜러가 주사위를 공개합니다. 윗면의 눈 세 개가 결과입니다.',
        ],
      ],
      [
        'bets',
        [
          '대, 소, 홀, 짝은 합계로 정해지며, 트리플(세 개가 같은 눈)이 나오면 모두 잃습니다.',
          '합계 베팅은 트리플이어도 합계만 맞으면 적중합니다.',
          '나머지 베팅은 눈을 한 개, 두 개 또는 세 개 지정하며 순서는 상관없습니다.',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['싱글', '선택한 눈이 한 개 나옴', odds.sicBo.OneDice1],
          ['싱글', '두 개 나옴', 2 * odds.sicBo.OneDice1],
          ['싱글', '세 개 모두 나옴', 3 * odds.sicBo.OneDice1],
          ['콤비', '선택한 두 눈이 모두 나옴', odds.sicBo.TwoDice12],
          ['페어', '선택한 눈이 두 개 이상 나옴', odds.sicBo.DoubleDice1],
          ['애니 트리플', '세 개 모두 같은 눈', odds.sicBo.AllLeopard],
          ['세 숫자', '선택한 서로 다른 세 눈이 나옴', odds.sicBo.Dice123],
          ['페어+싱글', '선택한 페어와 나머지 한 눈이 나옴', odds.sicBo.Dice112],
          ['트리플', '세 개 모두 선택한 눈', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `리버스 테이블에서는 결과가 베팅 범위 밖이어야 적중합니다. 대, 소, 홀, 짝의 배당은 1:${odds.sicBoReverse.Big}이며 트리플이 나오면 마찬가지로 잃습니다. 합계 베팅은 그 외의 합계가 나오면 적중합니다.`,
        { head: ['리버스 합계', '배당'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      ['intro', '뱅커와 세 플레이어가 다섯 장씩 받습니다. 뱅커를 이길 플레이어에 베팅합니다.'],
      [
        'play',
        [
          '조커를 뺀 1덱을 라운드마다 셔플합니다. 베팅 중에 첫 카드 한 장이 공개되며, 이 카드는 어느 패에도 속하지 않습니다.',
          '플레이어마다 두 가지 베팅이 있습니다. 이퀄은 베팅액의 1배를 따거나 잃습니다. 더블은 어느 쪽이 이기든 이긴 쪽의 족보에 따라 배수가 정해집니다.',
          '더블은 베팅액의 5배까지 잃을 수 있으므로 정산될 때까지 베팅액의 5배에 해당하는 잔액이 필요합니다.',
        ],
      ],
      [
        'counting',
        'A는 1점, 2~9는 숫자 그대로, 10, J, Q, K는 10점입니다. 세 장의 합이 10, 20, 30 중 하나이면 니우(소)가 되고, 나머지 두 장 합의 끝자리가 그 값이 됩니다.',
        Hands(
          ['오공', niuHands.fiveFaces, '다섯 장 모두 J, Q, K'],
          ['니우니우', niuHands.niuNiu, '나머지 두 장의 합이 10 또는 20'],
          ['니우 9~1', niuHands.niu8, '예시는 니우 8'],
          ['노 니우', niuHands.noNiu, '어느 세 장으로도 니우가 안 됨'],
        ),
      ],
      [
        'comparing',
        '족보는 높은 순서대로 위와 같습니다. 같은 족보끼리는 가장 높은 한 장으로 가립니다. K가 가장 높고 A가 가장 낮으며, 숫자가 같으면 스페이드, 하트, 다이아몬드, 클럽 순입니다. 타이는 없습니다.',
      ],
      [
        'payouts',
        {
          head: ['베팅', '이긴 족보', '질 때 손실', '이길 때 배당'],
          rows: [
            ['이퀄', '전체', `베팅액 × ${odds.niuNiuLoss.Equal}`, odds.niuNiu.Equal],
            ['더블', '노 니우~니우 6', `베팅액 × ${odds.niuNiuLoss.NoNiu}`, odds.niuNiu.NoNiu],
            ['더블', '니우 7~9', `베팅액 × ${odds.niuNiuLoss.Niu7}`, odds.niuNiu.Niu7],
            ['더블', '니우니우', `베팅액 × ${odds.niuNiuLoss.NiuNiu}`, odds.niuNiu.NiuNiu],
            ['더블', '오공', `베팅액 × ${odds.niuNiuLoss.WuGong}`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      ['intro', '뱅커와 세 플레이어가 세 장씩 받습니다. 플레이어와 뱅커의 승패나 나오는 족보에 베팅합니다.'],
      [
        'play',
        [
          '조커를 뺀 1덱을 라운드마다 셔플합니다. 베팅 중에 첫 카드 한 장이 공개되며, 이 카드는 어느 패에도 속하지 않습니다.',
          '플레이어마다 승, 패, 타이, 삼공, 페어 플러스 베팅이 있습니다. 뱅커에는 페어 플러스만 있습니다.',
        ],
      ],
      [
        'counting',
        'A는 1점, 2~9는 숫자 그대로, 10, J, Q, K는 0점입니다. 합계의 끝자리가 점수입니다. J, Q, K는 그림 카드(공)이며 10은 아닙니다.',
        Hands(
          ['삼공', samGongHands.threeFaces, '그림 카드 세 장'],
          ['2공 · 8', samGongHands.twoFaces, '그림 카드 두 장이 있는 8점'],
          ['8점', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      [
        'comparing',
        '삼공이 가장 높습니다. 그 외에는 점수가 높은 쪽이, 점수가 같으면 그림 카드가 많은 쪽이 이깁니다. 둘 다 같으면 타이입니다.',
      ],
      [
        'payouts',
        Bets(
          ['승', '플레이어가 뱅커를 이김', odds.samGong.Win],
          ['패', '뱅커가 플레이어를 이김', odds.samGong.Lose],
          ['타이', '양쪽이 비김', odds.samGong.Tie],
          ['삼공', '플레이어의 세 장이 모두 그림 카드', odds.samGong.ThreeFace],
        ),
        '타이가 나오면 승과 패에 건 베팅은 반환됩니다. 페어 플러스는 승패와 관계없이 그 패의 가장 높은 족보로 지급됩니다.',
        {
          head: ['페어 플러스', '예시', '배당'],
          rows: [
            ['스트레이트 플러시', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['트리플', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['스트레이트', threeCards.straight, odds.samGong.Straight],
            ['플러시', threeCards.flush, odds.samGong.Flush],
            ['페어', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      ['intro', '구슬 더미를 네 개씩 덜어 냅니다. 마지막에 1, 2, 3, 4개 중 몇 개가 남을지에 베팅합니다.'],
      [
        'play',
        [
          '딜러가 더미의 일부를 컵으로 덮으면 베팅이 시작됩니다.',
          '베팅이 마감되면 덮어 둔 구슬을 네 개씩 덜어 냅니다. 마지막에 남은 1~4개가 결과입니다.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['판', '선택한 숫자 하나가 나옴', odds.fanTan.Fan],
          ['님', '첫 번째 숫자가 나옴. 두 번째 숫자는 반환', odds.fanTan.Nim],
          ['콕', '선택한 두 숫자 중 하나가 나옴', odds.fanTan.Kwok],
          ['홀, 짝', '홀은 1이나 3, 짝은 2나 4', odds.fanTan.Odd],
          ['응아', '두 숫자 중 하나가 나옴. 나머지 중 하나는 반환, 하나는 패', odds.fanTan.Nga],
          ['삼문', '선택한 세 숫자 중 하나가 나옴', odds.fanTan.Ssh],
        ),
        '배당에는 당첨금의 5%인 커미션이 이미 반영되어 있습니다.',
      ],
    ],
    108: [
      ['intro', '한 면은 빨강, 한 면은 흰색인 원반 네 개를 그릇 안에서 흔듭니다. 빨강이 몇 개 나올지에 베팅합니다.'],
      [
        'play',
        ['베팅 영역에 칩을 놓고 카운트다운이 끝나기 전에 확인을 누릅니다.', '딜러가 그릇을 열고 빨강의 개수를 셉니다.'],
      ],
      [
        'payouts',
        Bets(
          ['홀', '빨강이 1개 또는 3개', odds.seDie.Odd],
          ['짝', '빨강이 0개, 2개 또는 4개', odds.seDie.Odd],
          ['대', '빨강이 3개 또는 4개', odds.seDie.Big],
          ['소', '빨강이 0개 또는 1개', odds.seDie.Big],
          ['빨강 3 흰색 1, 흰색 3 빨강 1', '정확히 그 조합이 나옴', odds.seDie.R3W1],
          ['빨강 4, 흰색 4', '네 개 모두 해당 색', odds.seDie.R4],
        ),
        '빨강 2개, 흰색 2개가 나오면 대와 소에 건 베팅은 반환됩니다.',
      ],
    ],
    110: [
      ['intro', '그림이 그려진 주사위 세 개를 덮개 안에서 흔듭니다. 그림, 색 또는 합계에 베팅합니다.'],
      [
        'play',
        '베팅 영역에 칩을 놓고 카운트다운이 끝나기 전에 확인을 누릅니다. 그림마다 숫자와 색이 있습니다.',
        {
          head: ['그림', '숫자', '색'],
          rows: [
            ['물고기', '1', '빨강'],
            ['새우', '2', '초록'],
            ['호리병', '3', '파랑'],
            ['엽전', '4', '파랑'],
            ['게', '5', '초록'],
            ['닭', '6', '빨강'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['그림', '선택한 그림이 한 개 나옴', odds.fishShrimpCrab.Dice1],
          ['그림', '두 개 나옴', 2 * odds.fishShrimpCrab.Dice1],
          ['그림', '세 개 모두 나옴', 3 * odds.fishShrimpCrab.Dice1],
          ['지정 색 1개', '선택한 색이 정확히 한 개', odds.fishShrimpCrab.Color1r],
          ['지정 색 2개', '선택한 색이 정확히 두 개', odds.fishShrimpCrab.Color2r],
          ['지정 색 3개', '세 개 모두 선택한 색', odds.fishShrimpCrab.Color3r],
          ['아무 색 3개', '세 개 모두 같은 색', odds.fishShrimpCrab.Anycolor],
          ['애니 트리플', '세 개 모두 같은 그림', odds.fishShrimpCrab.Anytriples],
          ['트리플', '세 개 모두 선택한 그림', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      ['intro', '용과 봉황이 세 장씩 받습니다. 어느 쪽이 높은지, 또는 어떤 족보로 이길지에 베팅합니다.'],
      ['play', ['조커를 뺀 1덱을 라운드마다 셔플합니다.', '베팅이 마감되면 용부터 번갈아 카드를 돌립니다.']],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, ['2-3-5', threeCards.twoThreeFive, '무늬가 섞인 경우. 가장 낮지만 트리플은 이김']),
      ],
      [
        'payouts',
        Bets(
          ['용, 봉황', '선택한 쪽의 패가 더 높음', odds.goldenFlower.Dragon],
          ['9페어 이상', '이긴 패가 9페어 또는 그보다 높은 족보', odds.goldenFlower.Pair9Plus],
          ['스트레이트', '이긴 패가 스트레이트', odds.goldenFlower.Straight],
          ['플러시', '이긴 패가 플러시', odds.goldenFlower.Flush],
          ['스트레이트 플러시', '이긴 패가 스트레이트 플러시', odds.goldenFlower.StraightFlush],
          ['트리플', '이긴 패가 트리플', odds.goldenFlower.AnyTriple],
        ),
        '타이가 나오면 용과 봉황에 건 베팅은 반환되고, 나머지 베팅은 비긴 족보로 정산됩니다.',
      ],
    ],
    112: [
      ['intro', '뱅커와 세 플레이어가 골패를 두 개씩 받습니다. 플레이어가 뱅커에게 이길지 질지에 베팅합니다.'],
      [
        'play',
        ['골패 32개를 라운드마다 섞습니다.', '베팅이 마감되면 네 패를 공개하고 각 플레이어를 뱅커와 비교합니다.'],
      ],
      [
        'counting',
        '아래 족보는 어떤 점수보다도 높습니다. 족보가 없으면 눈을 더한 끝자리가 점수입니다. 11과 6이면 7점입니다.',
        { head: ['순위', '족보', '예시'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          '족보가 높은 쪽이 이기고, 족보가 없으면 점수가 높은 쪽이 이깁니다.',
          '서로 같으면 가장 높은 골패 하나로 가립니다. 낱개의 순위는 위 표의 페어 순서와 같지만, 지존을 이루는 두 개는 가장 낮습니다.',
          '그것도 같거나 양쪽 모두 0점이면 뱅커가 이깁니다.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['승', '플레이어가 뱅커를 이김', odds.paiGow.Player1win],
          ['패', '뱅커가 플레이어를 이김', odds.paiGow.Player1lose],
        ),
      ],
    ],
    113: [
      ['intro', '뱅커와 세 플레이어가 마작패를 두 개씩 받습니다. 플레이어와 뱅커의 승패에 베팅합니다.'],
      [
        'play',
        [
          '1통~9통과 백판 각 네 개씩 모두 40개를 사용하며 5라운드마다 섞습니다.',
          '베팅 중에 주사위 세 개를 던집니다. 베팅이 마감되면 네 패를 공개합니다.',
        ],
      ],
      ['counting', '통수패는 숫자 그대로, 백판은 0.5점입니다. 합계의 십의 자리는 버립니다. 7과 6이면 3점입니다.'],
      [
        'tiles',
        Hands(
          ['백판 페어', barHands.blanks, '가장 높은 족보'],
          ['페어', barHands.pair, '9통이 가장 높고 1통이 가장 낮음'],
          ['이팔공', barHands.twoEight, '어떤 점수보다도 높음'],
          ['9.5점', barHands.half, '가장 높은 점수'],
          ['점수', barHands.points, '9점~0점. 예시는 3점'],
        ),
      ],
      [
        'comparing',
        '패가 높은 쪽이 이깁니다. 점수가 같으면 큰 마작패의 숫자가 더 높은 쪽이 이깁니다. 두 개가 모두 같으면 타이입니다.',
      ],
      [
        'payouts',
        Bets(
          ['승', '플레이어가 뱅커를 이김', odds.thisBar.Player1Win],
          ['패', '뱅커가 플레이어를 이김', odds.thisBar.Player1Lose],
          ['타이', '양쪽이 비김', odds.thisBar.Player1Tie],
          ['페어', '플레이어의 패가 페어', odds.thisBar.Player1Pair],
        ),
        '타이가 나오면 승과 패에 건 베팅은 반환됩니다.',
      ],
    ],
    117: [
      ['intro', '딜러와 겨루는 다섯 장 포커입니다. 테이블의 모두가 같은 패를 쓰며, 계속할지는 각자 결정합니다.'],
      [
        'play',
        [
          '조커를 뺀 1덱을 라운드마다 셔플합니다. 첫 번째 카운트다운 동안 앤티를 겁니다.',
          '내 카드 다섯 장과 딜러의 카드 한 장이 공개됩니다. 계속하려면 콜합니다. 콜은 앤티의 두 배입니다.',
          pokerFold,
          '딜러가 나머지 네 장을 공개합니다. 에이스-킹 이상이어야 자격을 얻습니다.',
        ],
      ],
      [
        'payouts',
        {
          head: ['결과', '앤티', '콜'],
          rows: [
            ['딜러 자격 미달', 1, '반환'],
            ['내 패가 더 높음', 1, '아래 표대로 지급'],
            ['양쪽이 같음', '반환', '반환'],
            ['딜러의 패가 더 높음', '잃음', '잃음'],
          ],
        },
        '족보는 높은 순서대로 아래와 같습니다. 같은 족보끼리는 한 장씩 비교하며 무늬는 따지지 않습니다.',
        { head: ['내 족보', '예시', '콜 배당'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      ['intro', '딜러와 겨루는 세 장 포커입니다. 테이블의 모두가 같은 패를 쓰며, 계속할지는 각자 결정합니다.'],
      [
        'play',
        [
          '조커를 뺀 1덱을 라운드마다 셔플합니다. 첫 번째 카운트다운 동안 앤티를 걸며, 앤티와 함께 페어 플러스에도 베팅할 수 있습니다.',
          '내 카드 세 장이 공개됩니다. 계속하려면 콜합니다. 콜은 앤티와 같은 금액입니다.',
          pokerFold,
          '딜러가 세 장을 공개합니다. Q 하이 이상이어야 자격을 얻습니다.',
        ],
      ],
      [
        'payouts',
        {
          head: ['결과', '앤티', '콜'],
          rows: [
            ['딜러 자격 미달', 1, '반환'],
            ['내 패가 더 높음', 1, 1],
            ['양쪽이 같음', '반환', '반환'],
            ['딜러의 패가 더 높음', '잃음', '잃음'],
          ],
        },
        '족보는 높은 순서대로 아래와 같으며, 세 장 포커에서는 스트레이트가 플러시보다 높습니다. 앤티 보너스는 콜했다면 딜러가 이겨도 지급됩니다. 페어 플러스는 내 패만으로 정해지며 폴드해도 유효합니다.',
        {
          head: ['내 족보', '예시', '보너스', '페어 플러스'],
          rows: [
            ['스트레이트 플러시', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['트리플', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['스트레이트', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['플러시', threeCards.flush, '–', odds.pairPlus.Flush],
            ['페어', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['하이 카드', threeCards.highCard, '–', '잃음'],
          ],
        },
      ],
    ],
    122: [
      [
        'intro',
        '레드와 블랙이 세 장씩 받습니다. 어느 쪽이 높은지에 베팅하거나, 럭키로 어떤 족보가 이길지에 베팅합니다.',
      ],
      ['play', ['조커를 뺀 1덱을 라운드마다 셔플합니다.', '베팅이 마감되면 블랙부터 번갈아 카드를 돌립니다.']],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['레드, 블랙', '선택한 쪽의 패가 더 높음', odds.redBlack.Red],
          ['럭키', '이긴 패가 9~A 페어', odds.redBlack.Pair9Plus],
          ['럭키', '이긴 패가 스트레이트', odds.redBlack.Straight],
          ['럭키', '이긴 패가 플러시', odds.redBlack.Flush],
          ['럭키', '이긴 패가 스트레이트 플러시', odds.redBlack.StraightFlush],
          ['럭키', '이긴 패가 트리플', odds.redBlack.AnyTriple],
        ),
        '타이가 나오면 레드와 블랙에 건 베팅은 반환되고, 럭키는 비긴 족보로 정산됩니다.',
      ],
    ],
    120: [
      [
        'intro',
        '세워진 휠이 숫자가 적힌 54칸으로 나뉘어 있습니다. 휠이 멈출 숫자에 베팅합니다. 현재 로비에는 이 게임의 테이블이 없습니다.',
      ],
      [
        'play',
        [
          '하나 이상의 숫자에 칩을 놓고 카운트다운이 끝나기 전에 확인을 누릅니다.',
          '딜러가 휠을 돌립니다. 바늘이 가리키는 칸이 적중하며 그 숫자가 곧 배당입니다.',
        ],
      ],
      ['payouts', { head: ['숫자', '칸 수', '배당'], rows: rows.wheelRows }],
    ],
    128: [
      [
        'intro',
        '조커라고 부르는 카드 한 장을 공개합니다. 안다르와 바하르 중 어느 쪽에 같은 숫자의 카드가 먼저 나올지에 베팅합니다.',
      ],
      [
        'play',
        [
          '1덱을 라운드마다 셔플하며, 조커는 베팅 중에 공개됩니다.',
          '베팅이 마감되면 안다르부터 번갈아 카드를 돌립니다.',
          '무늬와 관계없이 조커와 같은 숫자의 카드가 나오면 라운드가 끝납니다. 타이는 없습니다.',
        ],
      ],
      ['bets', '베팅은 두 가지입니다. 카드를 먼저 받는 안다르가 조금 더 자주 이기므로 배당이 조금 낮습니다.'],
      [
        'payouts',
        Bets(
          ['안다르', '같은 숫자의 카드가 안다르에 나옴', odds.andarBahar.Andar],
          ['바하르', '같은 숫자의 카드가 바하르에 나옴', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: '이용 약관',
      sections: [
        [
          'terms',
          [
            '법적 성인이고 계신 지역의 법이 허용하는 경우에만 이용할 수 있습니다.',
            '계정은 본인만 사용할 수 있습니다. 비밀번호와 패턴을 타인에게 알리지 말고, 공용 기기에서는 반드시 로그아웃해 주세요.',
            '베팅은 서버가 접수한 때에 성립하며 취소할 수 없습니다. 카운트다운이 끝날 때까지 확인하지 않은 칩은 베팅되지 않습니다.',
            '연결이나 영상이 끊겨도 접수된 베팅은 유효하며 평소대로 정산됩니다. 내역에서 확인할 수 있습니다.',
            '영상과 화면은 실제 테이블보다 늦을 수 있습니다. 서버 기록과 다르면 기록을 따릅니다.',
            '잔액과 내역을 확인하고, 이상이 있으면 즉시 고객센터에 알려 주세요.',
            '이 약관과 함께 운영사의 약관도 적용됩니다.',
          ],
        ],
        [
          'notes',
          '모든 게임에는 하우스 엣지가 있으며, 출목표는 지난 결과만 보여 줄 뿐 다음 결과를 알려 주지 않습니다. 스스로 한도를 정하고 잃어도 감당할 수 있는 금액으로만 즐겨 주세요.',
        ],
      ],
    },
  ],
};
