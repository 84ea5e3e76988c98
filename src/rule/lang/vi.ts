/*
 * Builds the Vietnamese rules text as one constant object, assembled once when the module loads.
 * Payout figures are read from the odds module and example hands or ready-made row sets from the
 * rows module, so the text here mostly supplies words, headings and order. Small builders and
 * shared constants come first, because the object at the end calls and spreads them while it is
 * being evaluated; moving one of these consts below it would throw at load. Games are keyed by
 * number, and each holds a list of sections that start with a topic key followed by paragraphs,
 * lists or tables.
 */
import * as odds from '../../games/printedOdds';
import type { Cell, RuleContent, Section, Table } from '../content';
import * as rows from '../rows';

/**
 * These four groups supply the example cells in the middle column of hand tables, while complete
 * row sets are still read through the rows namespace. The threeCards examples are shared by games
 * 106, 111, 121 and 122, which rank the same hands differently: 106 and 121 put the straight flush
 * above the triple, 111 and 122 put the triple on top. Ranking therefore lives in the order of
 * each table and never in this group. Changing one example changes it in all the tables that use
 * it, so it must still fit the label and explanation written beside it there.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Each argument is one row that must follow the header order: bet, winning condition, rate. The
 * type is only Cell[][], so a row with two or four cells would still compile and no longer line up
 * with the three headings. The rest parameter lets callers mix spread shared rows with their own,
 * as games 104 and 110 do with diceBets. A rate cell can be computed, such as 2 *
 * odds.sicBo.OneDice1, and a label cell can be an object with a numeric text instead of a string,
 * as in game 127. Payout tables with other columns are written out as plain objects.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['Cược', 'Thắng khi', 'Tỷ lệ'], rows: bets });
/**
 * Rows keep the order in which they are passed, and that order carries meaning: the comparing text
 * of game 105 tells the reader that hands rank as listed above, high to low, so reordering its
 * arguments would change the stated rule. The third cell sometimes describes the exact example in
 * the second. In game 106 the text 9 + 6 + 3 = 18 explains an 8-point hand by its last digit, game
 * 105 says its example is a Niu 8, and game 113 says its example is worth 3. Those explanations
 * have to change together with the matching example in the rows module.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['Bài', 'Ví dụ', 'Giải thích'], rows: hands });
/**
 * Games 104 and 110 place this same table object at the end of their payouts, since both roll
 * three dice and pay on the total. It is shared by reference and its rows are the rows module's
 * own array, so code that altered it for one game would alter it for the other too; treat it as
 * read-only. The reverse table of game 104 does not use it, because there a bet on a total wins
 * when a different total comes up, and it takes its rates from reverseSumRows under its own
 * heading.
 */
const totals: Table = { head: ['Tổng', 'Tỷ lệ'], rows: rows.sumRows };
/**
 * Defines how a rate is to be read: it is profit per unit staked, with the stake returned on top.
 * A rate of 8 on a stake of 10 means 80 won plus the 10 back, 90 in all. A figure that already
 * includes the stake would therefore overstate the win by one unit. The sentence appears in the
 * notes of game 101 only; game 107 adds its own remark that its rates are already net of the 5%
 * commission.
 */
const stakeNote = 'Tỷ lệ là tiền thắng trên mỗi đơn vị cược. Khi thắng, bạn còn được trả lại tiền cược.';

/**
 * Returns the full section list for games 102 and 126, which differ only in the intro and in extra
 * payout rows. Game 102 passes no extra row, so the spread adds nothing; game 126 adds a pair bet
 * after the colour row. That bet needs two cards equal in number and suit, possible because the
 * shoe holds eight decks. Such a pair is also a tie, so a 100 stake on Dragon or Tiger loses 50.
 * Odd and even have separate rates: odd covers seven ranks (A, 3, 5, 7, 9, J, K), even only six.
 * Rows naming two bets read one rate for both.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      'Hộp bài gồm tám bộ bài, không có lá joker.',
      'Khi ngừng cược, người chia bài chia một lá cho Rồng rồi một lá cho Hổ. Không rút thêm bài.',
      'Lẻ, Chẵn, Đỏ và Đen không nhận cược sau ván 30 của một hộp bài.',
    ],
  ],
  [
    'comparing',
    'Lá lớn hơn thắng. A nhỏ nhất và tính là 1; J tính 11, Q tính 12 và K tính 13. Không so chất, nên hai lá cùng số là hòa.',
  ],
  [
    'payouts',
    Bets(
      ['Rồng, Hổ', 'Bên đó có lá lớn hơn', odds.dragonTiger.Dragon],
      ['Hòa', 'Hai lá cùng số', odds.dragonTiger.Tie],
      ['Lẻ', 'Lá bên đó là A, 3, 5, 7, 9, J hoặc K', odds.dragonTiger.DragonOdd],
      ['Chẵn', 'Lá bên đó là 2, 4, 6, 8, 10 hoặc Q', odds.dragonTiger.DragonEven],
      ['Đỏ, Đen', 'Lá bên đó có màu đã chọn', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    'Khi hòa, cược Rồng và Hổ mất một nửa tiền cược.',
  ],
];

/**
 * Listed from highest to lowest, because duelOrder refers to the order shown below it; inserting
 * or moving a row changes the stated ranking. Here the triple beats the straight flush and the
 * flush beats the straight, unlike game 121, which therefore keeps its own table. Games 111 and
 * 122 spread these rows into Hands, so each gets its own outer list while the row arrays stay
 * shared. Game 111 appends a 2-3-5 row after the high card: the lowest hand, yet one that beats a
 * triple. It stays out of this list because game 122 has no such rule.
 */
const duelHands: Cell[][] = [
  ['Sám', threeCards.triple, 'Ba lá cùng số'],
  ['Thùng phá sảnh', threeCards.straightFlush, 'Các lá liên tiếp cùng chất'],
  ['Thùng', threeCards.flush, 'Ba lá cùng chất'],
  ['Sảnh', threeCards.straight, 'Các lá liên tiếp khác chất'],
  ['Đôi', threeCards.pair, 'Hai lá cùng số'],
  ['Bài cao', threeCards.highCard, 'Không thuộc các loại trên'],
];
/**
 * Has to stand directly before the hand table, since it says the ranking is the one below. Pairs
 * are settled by the pair first: 9-9-2 beats 8-8-A, and the odd card only matters between equal
 * pairs, so 9-9-4 beats 9-9-2. The ace is high, making Q-K-A the top straight, but A-2-3 is the
 * lowest and loses to 2-3-4. Because suits are ignored, two hands with the same ranks tie, which
 * is why the payouts of games 111 and 122 both end with what happens on a tie. Games 117 and 121
 * word their own ranking.
 */
const duelOrder =
  'Thứ tự bài như bên dưới, từ cao xuống thấp. Bài cùng loại được so từng lá, so đôi trước rồi đến lá lẻ. A lớn nhất, trừ trong A-2-3 là sảnh nhỏ nhất. Không so chất.';

/**
 * Opening payout rows for games 104 and 110. Three dice total 3 to 18, and 3 and 18 can only be
 * triples, so the ranges 4 to 10 and 11 to 17 cover all the non-triple rolls. Triples inside a
 * range still lose: 4-4-4 totals 12, which is even and within 11 to 17, yet both of those bets
 * lose. All three rows read odds.sicBo.Big, in game 110 as well, so changing that one rate changes
 * four bets in two games. The reverse table quotes its own rate in a note instead.
 */
const diceBets: Cell[][] = [
  ['Tài', 'Tổng từ 11 đến 17 và không phải bão', odds.sicBo.Big],
  ['Xỉu', 'Tổng từ 4 đến 10 và không phải bão', odds.sicBo.Big],
  ['Lẻ, Chẵn', 'Tổng lẻ hoặc chẵn như đã chọn, và không phải bão', odds.sicBo.Big],
];

/**
 * Third step of play in games 117 and 121, which both have two countdowns: the ante is placed in
 * the first, and the player decides in the second after seeing the cards. Doing nothing counts as
 * folding, so a 100 ante is lost, while staying in costs another 200 in game 117 and another 100
 * in game 121. The sentence names only the ante on purpose of accuracy: in game 121 the separate
 * pair-or-better side bet still stands after a fold, as that game's payouts text says.
 */
const pokerFold = 'Nếu không theo trước khi hết lượt đếm ngược thứ hai, bạn bị coi là bỏ bài và mất cược đầu.';

/**
 * The first element of a section is a key whose heading is in topics, and notices use the same
 * section shape as games. Sections read in the order written, and texts that say above or below
 * depend on it. Game keys are integers, so iterating them gives ascending order whatever the order
 * here. Single-die rows multiply one rate by the number of matches: a rate of 1 would show 1, 2
 * and 3. Figures inside sentences, such as round 30, half the stake or five times the stake, are
 * plain text and do not follow the odds module, so they must be updated by hand.
 */
export const content: RuleContent = {
  topics: {
    intro: 'Giới thiệu',
    play: 'Cách chơi',
    drawing: 'Luật rút bài',
    counting: 'Cách tính điểm',
    comparing: 'So bài',
    tiles: 'Thứ tự quân bài',
    ball: 'Lượt quay',
    bets: 'Các loại cược',
    payouts: 'Trả thưởng',
    notes: 'Lưu ý',
    terms: 'Điều khoản chơi',
    voided: 'Ván bị hủy',
  },
  games: {
    101: [
      [
        'intro',
        'Bài được chia cho hai bên, Cái và Con, và bạn cược bên nào gần chín điểm hơn. Luật rút bài là cố định, nên sau khi cược bạn không phải quyết định gì thêm.',
      ],
      [
        'play',
        [
          'Hộp bài gồm tám bộ bài, không có lá joker.',
          'Chọn phỉnh, chạm vào cửa cược và xác nhận trước khi hết giờ.',
          'Lá thứ nhất và thứ ba chia cho Con, lá thứ hai và thứ tư chia cho Cái. Sau đó mỗi bên có thể rút thêm một lá.',
          'A tính 1 điểm, 2 đến 9 tính theo số trên lá, còn 10, J, Q và K tính 0. Chỉ lấy hàng đơn vị của tổng: 7 và 8 là 5 điểm.',
        ],
      ],
      [
        'drawing',
        'Hai lá đầu được tám hoặc chín điểm là bài tự nhiên, và không bên nào rút thêm. Nếu không, Con rút khi có 0 đến 5 điểm và dừng khi có 6 hoặc 7. Nếu Con dừng, Cái rút khi có 0 đến 5 điểm. Nếu Con đã rút thì áp dụng bảng sau:',
        {
          head: ['Điểm của Cái', 'Cái'],
          rows: [
            ['0, 1, 2', 'Luôn rút'],
            ['3', 'Rút, trừ khi lá thứ ba của Con là 8'],
            ['4', 'Rút nếu lá thứ ba của Con từ 2 đến 7'],
            ['5', 'Rút nếu lá thứ ba của Con từ 4 đến 7'],
            ['6', 'Rút nếu lá thứ ba của Con là 6 hoặc 7'],
            ['7', 'Dừng'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['Cái', 'Cái nhiều điểm hơn', odds.baccarat.Banker],
          ['Con', 'Con nhiều điểm hơn', odds.baccarat.Player],
          ['Hòa', 'Hai bên bằng điểm', odds.baccarat.Tie],
          ['Cái đôi, Con đôi', 'Hai lá đầu của bên đó là một đôi', odds.baccarat.BPair],
          ['Đôi bất kỳ', 'Hai lá đầu của một trong hai bên là một đôi', odds.baccarat.AnyPair],
          ['Đôi hoàn hảo', 'Hai lá đầu của một trong hai bên là đôi cùng chất', odds.baccarat.PerfectPair],
          ['Tài', 'Tổng cộng chia năm hoặc sáu lá', odds.baccarat.Big],
          ['Xỉu', 'Tổng cộng chia bốn lá', odds.baccarat.Small],
          ['Cái tự nhiên, Con tự nhiên', 'Bên đó có bài tự nhiên', odds.baccarat.BankerNatural],
          ['Siêu 6', 'Cái thắng với 6 điểm', odds.baccarat.Super6],
          ['Cái long bảo, Con long bảo', 'Bên đó thắng bằng bài tự nhiên', odds.baccarat.BankerDragonBonus],
        ),
        'Cược Long bảo cũng thắng khi bên đó thắng cách biệt từ bốn điểm mà không có bài tự nhiên. Cược được trả lại khi hai bài tự nhiên hòa nhau.',
        { head: ['Long bảo: điểm cách biệt', 'Tỷ lệ'], rows: rows.dragonBonusRows },
        'Cược Siêu Hòa thắng khi hai bên hòa đúng ở số điểm bạn chọn.',
        { head: ['Siêu Hòa', 'Tỷ lệ'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          stakeNote,
          'Khi hòa, cược Cái và Con được trả lại.',
          `Khi bật “Miễn hoa hồng”, Cái trả 1:${odds.noCommission.Banker}, hoặc 1:${odds.noCommission.BankerSix} nếu thắng với 6 điểm.`,
          'Tài, Xỉu và Siêu Hòa không nhận cược sau ván 30 của một hộp bài.',
        ],
      ],
    ],
    102: DragonTiger('Một lá cho Rồng, một lá cho Hổ, lá lớn hơn thắng. Đây là trò chơi nhanh nhất sòng bài.'),
    126: DragonTiger('Đây là Rồng Hổ có thêm cửa Đôi. Mỗi bên nhận một lá, lá lớn hơn thắng.', [
      'Đôi',
      'Hai lá cùng số và cùng chất',
      odds.dragonTiger.Pair,
    ]),
    103: [
      [
        'intro',
        'Vòng quay có 37 ô: các số từ 1 đến 36, nửa đỏ nửa đen, và một ô số 0 màu xanh lá. Bạn cược bóng sẽ dừng ở đâu.',
      ],
      [
        'play',
        [
          'Đặt phỉnh lên một số, lên vạch hoặc góc giữa các số, hoặc lên các cửa quanh bảng số, rồi xác nhận trước khi hết giờ.',
          'Mỗi cược được thanh toán riêng. Khi bóng rơi vào số 0, chỉ các cược bao gồm số 0 mới thắng.',
        ],
      ],
      [
        'ball',
        'Người chia bài quay vòng theo một chiều và ném bóng theo chiều ngược lại. Ô bóng dừng là kết quả. Nếu bóng văng khỏi vòng quay hoặc không nằm vào ô nào, bóng được ném lại.',
      ],
      [
        'bets',
        'Đường đua và các cược đặc biệt đặt nhiều phỉnh chỉ với một lần chạm. Mỗi phỉnh là một cược thường và được trả theo bảng bên dưới.',
        [
          'Số kề: một số cùng các ô ở hai bên nó trên vòng quay.',
          'Voisins, Tiers, Orphelins và Jeu 0: các cung của vòng quay.',
          'Số đuôi: mọi số có cùng chữ số cuối.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Cược', 'Bao gồm', 'Tỷ lệ'],
          rows: [
            ['Số đơn', 'Một số', odds.roulette.straight],
            ['Cặp số', 'Hai số liền nhau', odds.roulette.split],
            ['Hàng', 'Một hàng ba số, hoặc 0-1-2 hay 0-2-3', odds.roulette.street],
            ['Góc', 'Bốn số chung góc, hoặc 0-1-2-3', odds.roulette.corner],
            ['Sáu số', 'Hai hàng liền nhau', odds.roulette.sixLine],
            ['Tá, Cột', 'Mười hai số', odds.roulette.dozen],
            ['Đỏ, Đen', '18 số của màu đó', odds.roulette.evenMoney],
            ['Lẻ, Chẵn', '18 số, không gồm số 0', odds.roulette.evenMoney],
            ['Xỉu, Tài', '1 đến 18, hoặc 19 đến 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        'Ở bàn ngược, cược thắng khi bóng rơi ngoài cửa đã đặt. Khi ra số 0, mọi cược đều thua, trừ cược số đơn vào một số khác.',
        {
          head: ['Cược ở bàn ngược', 'Tỷ lệ'],
          rows: [
            ['Đỏ, Đen, Lẻ, Chẵn, Xỉu, Tài', odds.rouletteReverse.evenMoney],
            ['Tá, Cột', odds.rouletteReverse.dozen],
            ['Số đơn', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', 'Ba viên xúc xắc được lắc dưới nắp. Bạn cược vào tổng điểm hoặc các mặt xuất hiện.'],
      [
        'play',
        [
          'Đặt phỉnh lên bao nhiêu cửa tùy ý và xác nhận trước khi hết giờ.',
          'Sau đó người chia bài mở nắp. Ba mặt ngửa là kết quả.',
        ],
      ],
      [
        'bets',
        [
          'Tài, Xỉu, Lẻ và Chẵn tính theo tổng, và cả bốn đều thua khi ra bão, tức ba viên giống nhau.',
          'Cược vào một tổng thắng mỗi khi xúc xắc cộng lại bằng tổng đó, kể cả khi ra bão.',
          'Các cược khác chọn một, hai hoặc ba mặt, không kể thứ tự.',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Số đơn', 'Một viên ra số bạn chọn', odds.sicBo.OneDice1],
          ['Số đơn', 'Hai viên ra đúng', 2 * odds.sicBo.OneDice1],
          ['Số đơn', 'Cả ba viên ra đúng', 3 * odds.sicBo.OneDice1],
          ['Cặp số', 'Ra cả hai số bạn chọn', odds.sicBo.TwoDice12],
          ['Đôi', 'Ít nhất hai viên ra số bạn chọn', odds.sicBo.DoubleDice1],
          ['Bão bất kỳ', 'Ba viên giống nhau', odds.sicBo.AllLeopard],
          ['Ba số khác', 'Ra đủ ba số khác nhau bạn chọn', odds.sicBo.Dice123],
          ['Đôi và đơn', 'Ra đôi và số thứ ba bạn chọn', odds.sicBo.Dice112],
          ['Bão', 'Cả ba viên ra số bạn chọn', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `Ở bàn ngược, cược thắng khi kết quả nằm ngoài cửa đã đặt. Tài, Xỉu, Lẻ và Chẵn trả 1:${odds.sicBoReverse.Big} và vẫn thua khi ra bão. Cược vào một tổng thắng khi ra bất kỳ tổng nào khác.`,
        { head: ['Tổng ở bàn ngược', 'Tỷ lệ'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      ['intro', 'Cái và ba cửa Con mỗi bên nhận năm lá. Bạn cược một cửa Con sẽ thắng Cái.'],
      [
        'play',
        [
          'Mỗi ván xào lại một bộ bài không có lá joker.',
          'Mỗi cửa Con có hai loại cược. Cược đều thắng hoặc thua một lần tiền cược. Cược nhân được nhân theo bài thắng, dù bài đó của bên nào.',
          'Cược nhân có thể thua gấp năm lần tiền cược, nên số dư của bạn phải đủ năm lần tiền cược cho đến khi ván được thanh toán.',
        ],
      ],
      [
        'counting',
        'A tính 1 điểm, 2 đến 9 tính theo số trên lá, còn 10, J, Q và K tính 10. Nếu có ba lá cộng lại bằng 10, 20 hoặc 30 thì bài có ngưu, và hàng đơn vị của tổng hai lá còn lại là điểm ngưu.',
        Hands(
          ['Ngũ Tây', niuHands.fiveFaces, 'Chỉ có J, Q và K'],
          ['Ngưu Ngưu', niuHands.niuNiu, 'Hai lá còn lại bằng 10 hoặc 20'],
          ['Ngưu 9 đến 1', niuHands.niu8, 'Ở đây là Ngưu 8'],
          ['Vô Ngưu', niuHands.noNiu, 'Không có ba lá nào tạo thành ngưu'],
        ),
      ],
      [
        'comparing',
        'Thứ tự bài như trên, từ cao xuống thấp. Bài bằng nhau thì so lá lớn nhất: K lớn nhất, A nhỏ nhất, rồi đến chất bích, cơ, rô, chuồn. Không có hòa.',
      ],
      [
        'payouts',
        {
          head: ['Cược', 'Bài thắng', 'Thua mất', 'Thắng được'],
          rows: [
            ['Cược đều', 'Bất kỳ', `${odds.niuNiuLoss.Equal} × cược`, odds.niuNiu.Equal],
            ['Cược nhân', 'Vô Ngưu đến Ngưu 6', `${odds.niuNiuLoss.NoNiu} × cược`, odds.niuNiu.NoNiu],
            ['Cược nhân', 'Ngưu 7 đến 9', `${odds.niuNiuLoss.Niu7} × cược`, odds.niuNiu.Niu7],
            ['Cược nhân', 'Ngưu Ngưu', `${odds.niuNiuLoss.NiuNiu} × cược`, odds.niuNiu.NiuNiu],
            ['Cược nhân', 'Ngũ Tây', `${odds.niuNiuLoss.WuGong} × cược`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      [
        'intro',
        'Cái và ba cửa Con mỗi bên nhận ba lá. Bạn cược vào kết quả của một cửa Con so với Cái, hoặc vào chính các lá bài.',
      ],
      [
        'play',
        [
          'Mỗi ván xào lại một bộ bài không có lá joker.',
          'Mỗi cửa Con có các cược Thắng, Thua, Hòa, Ba Tây và Đôi trở lên. Cái chỉ có Đôi trở lên.',
        ],
      ],
      [
        'counting',
        'A tính 1 điểm, 2 đến 9 tính theo số trên lá, còn 10, J, Q và K tính 0. Hàng đơn vị của tổng là điểm của bài. J, Q và K là lá tây; lá 10 thì không.',
        Hands(
          ['Ba Tây', samGongHands.threeFaces, 'Ba lá tây'],
          ['Hai tây, 8', samGongHands.twoFaces, '8 điểm với hai lá tây'],
          ['8 điểm', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      [
        'comparing',
        'Ba Tây thắng mọi bài khác. Với các bài còn lại, nhiều điểm hơn thì thắng; bằng điểm thì nhiều lá tây hơn thắng. Bằng cả hai là hòa.',
      ],
      [
        'payouts',
        Bets(
          ['Thắng', 'Con thắng Cái', odds.samGong.Win],
          ['Thua', 'Cái thắng Con', odds.samGong.Lose],
          ['Hòa', 'Hai bên hòa nhau', odds.samGong.Tie],
          ['Ba Tây', 'Con có ba lá tây', odds.samGong.ThreeFace],
        ),
        'Khi hòa, cược Thắng và Thua được trả lại. Đôi trở lên được trả theo tổ hợp cao nhất của bài, dù bài đó thắng hay không.',
        {
          head: ['Đôi trở lên', 'Ví dụ', 'Tỷ lệ'],
          rows: [
            ['Thùng phá sảnh', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['Sám', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['Sảnh', threeCards.straight, odds.samGong.Straight],
            ['Thùng', threeCards.flush, odds.samGong.Flush],
            ['Đôi', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      ['intro', 'Một đống hạt được đếm ra từng nhóm bốn. Bạn cược số hạt còn lại cuối cùng: 1, 2, 3 hoặc 4.'],
      [
        'play',
        [
          'Người chia bài úp chén lên một phần đống hạt và bắt đầu nhận cược.',
          'Khi ngừng cược, số hạt trong chén được gạt ra mỗi lần bốn hạt. Nhóm cuối cùng, từ một đến bốn hạt, là kết quả.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Phiên', 'Ra đúng số bạn chọn', odds.fanTan.Fan],
          ['Niệm', 'Ra số thứ nhất của bạn. Ra số thứ hai thì trả lại tiền cược', odds.fanTan.Nim],
          ['Góc', 'Ra một trong hai số bạn chọn', odds.fanTan.Kwok],
          ['Lẻ, Chẵn', 'Kết quả là 1 hoặc 3 (Lẻ), 2 hoặc 4 (Chẵn)', odds.fanTan.Odd],
          ['Thông', 'Ra một trong hai số. Một số khác trả lại tiền cược, số còn lại thua', odds.fanTan.Nga],
          ['Ba cửa', 'Ra một trong ba số bạn chọn', odds.fanTan.Ssh],
        ),
        'Tỷ lệ đã trừ 5% hoa hồng trên tiền thắng.',
      ],
    ],
    108: [
      ['intro', 'Bốn quân vị, một mặt đỏ một mặt trắng, được xóc dưới bát. Bạn cược có bao nhiêu quân ngửa mặt đỏ.'],
      ['play', ['Đặt phỉnh lên các cửa và xác nhận trước khi hết giờ.', 'Người chia bài mở bát và đếm số mặt đỏ.']],
      [
        'payouts',
        Bets(
          ['Lẻ', 'Có 1 hoặc 3 quân đỏ', odds.seDie.Odd],
          ['Chẵn', 'Có 0, 2 hoặc 4 quân đỏ', odds.seDie.Odd],
          ['Tài', 'Có 3 hoặc 4 quân đỏ', odds.seDie.Big],
          ['Xỉu', 'Có 0 hoặc 1 quân đỏ', odds.seDie.Big],
          ['3 đỏ 1 trắng, 3 trắng 1 đỏ', 'Các quân ra đúng như vậy', odds.seDie.R3W1],
          ['4 đỏ, 4 trắng', 'Cả bốn quân ra màu đó', odds.seDie.R4],
        ),
        'Khi ra hai đỏ hai trắng, cược Tài và Xỉu được trả lại.',
      ],
    ],
    110: [
      ['intro', 'Ba viên xúc xắc có hình ở các mặt được lắc dưới nắp. Bạn cược vào hình hoặc tổng điểm.'],
      [
        'play',
        'Đặt phỉnh lên các cửa và xác nhận trước khi hết giờ. Mỗi hình có một số:',
        {
          head: ['Hình', 'Số'],
          rows: [
            ['Cá', '1'],
            ['Tôm', '2'],
            ['Bầu', '3'],
            ['Xu', '4'],
            ['Cua', '5'],
            ['Gà', '6'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Hình', 'Một viên ra đúng', odds.fishShrimpCrab.Dice1],
          ['Hình', 'Hai viên ra đúng', 2 * odds.fishShrimpCrab.Dice1],
          ['Hình', 'Cả ba viên ra đúng', 3 * odds.fishShrimpCrab.Dice1],
          ['Bão bất kỳ', 'Ba viên cùng hình', odds.fishShrimpCrab.Anytriples],
          ['Bão', 'Cả ba viên ra hình bạn chọn', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      ['intro', 'Rồng và Phượng mỗi bên nhận ba lá. Bạn cược bên nào có bài cao hơn, hoặc bài thắng thuộc loại nào.'],
      [
        'play',
        ['Mỗi ván xào lại một bộ bài không có lá joker.', 'Khi ngừng cược, bài được chia lần lượt, bắt đầu từ Rồng.'],
      ],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, ['2-3-5', threeCards.twoThreeFive, 'Khác chất. Là bài nhỏ nhất nhưng thắng được sám']),
      ],
      [
        'payouts',
        Bets(
          ['Rồng, Phượng', 'Bên đó có bài cao hơn', odds.goldenFlower.Dragon],
          ['Đôi 9+', 'Bài thắng là đôi chín hoặc cao hơn', odds.goldenFlower.Pair9Plus],
          ['Sảnh', 'Bài thắng là sảnh', odds.goldenFlower.Straight],
          ['Thùng', 'Bài thắng là thùng', odds.goldenFlower.Flush],
          ['Thùng phá sảnh', 'Bài thắng là thùng phá sảnh', odds.goldenFlower.StraightFlush],
          ['Sám', 'Bài thắng là sám', odds.goldenFlower.AnyTriple],
        ),
        'Khi hòa, cược Rồng và Phượng được trả lại, các cược khác tính theo bài hòa.',
      ],
    ],
    112: [
      [
        'intro',
        'Cái và ba cửa Con mỗi bên nhận hai quân domino Trung Hoa. Bạn cược một cửa Con sẽ thắng hay thua Cái.',
      ],
      [
        'play',
        ['Mỗi ván xào lại cả 32 quân.', 'Khi ngừng cược, bài của bốn bên được mở và từng cửa Con được so với Cái.'],
      ],
      [
        'counting',
        'Hai quân tạo thành một trong các bộ có tên dưới đây thắng mọi số điểm. Bài khác tính hàng đơn vị của tổng số chấm: 11 và 6 là 7 điểm.',
        { head: ['Hạng', 'Bài', 'Ví dụ'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          'Bộ có tên cao hơn thắng; nếu không có thì nhiều điểm hơn thắng.',
          'Bài bằng nhau thì bên có quân lẻ cao hơn thắng. Quân lẻ xếp hạng như đôi của nó ở trên, riêng hai quân của bộ Chí Tôn là nhỏ nhất.',
          'Cái thắng nếu vẫn bằng nhau, và mỗi khi cả hai bên đều 0 điểm.',
        ],
      ],
      [
        'payouts',
        Bets(['Thắng', 'Con thắng Cái', odds.paiGow.Player1win], ['Thua', 'Cái thắng Con', odds.paiGow.Player1lose]),
      ],
    ],
    113: [
      ['intro', 'Cái và ba cửa Con mỗi bên nhận hai quân mạt chược. Bạn cược vào kết quả của một cửa Con so với Cái.'],
      [
        'play',
        [
          'Bộ bài có 40 quân: từ một đến chín chấm mỗi loại bốn quân, và bốn quân Bạch. Bộ bài dùng cho năm ván rồi được xào lại.',
          'Khi ngừng cược, bài của bốn bên được mở.',
        ],
      ],
      ['counting', 'Mỗi quân tính theo số chấm, quân Bạch tính nửa điểm. Bỏ hàng chục của tổng: 7 và 6 là 3 điểm.'],
      [
        'tiles',
        Hands(
          ['Đôi Bạch', barHands.blanks, 'Bài cao nhất'],
          ['Đôi', barHands.pair, 'Từ đôi chín xuống đôi một'],
          ['Nhị Bát', barHands.twoEight, 'Thắng mọi số điểm'],
          ['9½ điểm', barHands.half, 'Số điểm cao nhất'],
          ['Điểm', barHands.points, 'Từ 9 xuống 0; ở đây là 3'],
        ),
      ],
      [
        'comparing',
        'Bài cao hơn thắng. Bằng điểm thì bên có quân lớn nhiều chấm hơn thắng. Hai bài có các quân giống nhau là hòa.',
      ],
      [
        'payouts',
        Bets(
          ['Thắng', 'Con thắng Cái', odds.thisBar.Player1Win],
          ['Thua', 'Cái thắng Con', odds.thisBar.Player1Lose],
          ['Hòa', 'Hai bên hòa nhau', odds.thisBar.Player1Tie],
          ['Đôi', 'Con có đôi', odds.thisBar.Player1Pair],
        ),
        'Khi hòa, cược Thắng và Thua được trả lại.',
      ],
    ],
    117: [
      [
        'intro',
        'Poker năm lá đấu với người chia bài. Cả bàn chơi chung một tay bài, và mỗi người tự quyết định có chơi tiếp hay không.',
      ],
      [
        'play',
        [
          'Mỗi ván xào lại một bộ bài không có lá joker. Hãy đặt cược đầu trong lượt đếm ngược thứ nhất.',
          'Sau đó bạn thấy năm lá của mình và một lá của người chia bài. Muốn chơi tiếp thì theo: tiền theo gấp đôi cược đầu.',
          pokerFold,
          'Người chia bài mở bốn lá còn lại, và đủ điều kiện khi có A và K hoặc bài cao hơn.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Kết quả', 'Cược đầu', 'Theo'],
          rows: [
            ['Người chia bài không đủ điều kiện', 1, 'Trả lại'],
            ['Bài của bạn cao hơn', 1, 'Trả theo bảng dưới'],
            ['Hai bài bằng nhau', 'Trả lại', 'Trả lại'],
            ['Bài của người chia bài cao hơn', 'Thua', 'Thua'],
          ],
        },
        'Thứ tự bài như bên dưới, từ cao xuống thấp. Bài cùng loại được so từng lá; không so chất.',
        { head: ['Bài của bạn', 'Ví dụ', 'Tỷ lệ tiền theo'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      [
        'intro',
        'Poker ba lá đấu với người chia bài. Cả bàn chơi chung một tay bài, và mỗi người tự quyết định có chơi tiếp hay không.',
      ],
      [
        'play',
        [
          'Mỗi ván xào lại một bộ bài không có lá joker. Hãy đặt cược đầu trong lượt đếm ngược thứ nhất; bạn có thể đặt kèm cược Đôi trở lên.',
          'Sau đó bạn thấy ba lá của mình. Muốn chơi tiếp thì theo: tiền theo bằng cược đầu.',
          pokerFold,
          'Người chia bài mở ba lá, và đủ điều kiện khi có bài cao từ Q trở lên.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Kết quả', 'Cược đầu', 'Theo'],
          rows: [
            ['Người chia bài không đủ điều kiện', 1, 'Trả lại'],
            ['Bài của bạn cao hơn', 1, 1],
            ['Hai bài bằng nhau', 'Trả lại', 'Trả lại'],
            ['Bài của người chia bài cao hơn', 'Thua', 'Thua'],
          ],
        },
        'Thứ tự bài như bên dưới, từ cao xuống thấp: với ba lá, sảnh thắng thùng. Thưởng cược đầu được trả nếu bạn đã theo, kể cả khi người chia bài thắng. Đôi trở lên chỉ tùy vào bài của bạn và vẫn có hiệu lực dù bạn bỏ bài.',
        {
          head: ['Bài của bạn', 'Ví dụ', 'Thưởng', 'Đôi trở lên'],
          rows: [
            ['Thùng phá sảnh', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['Sám', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['Sảnh', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['Thùng', threeCards.flush, '–', odds.pairPlus.Flush],
            ['Đôi', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['Bài cao', threeCards.highCard, '–', 'Thua'],
          ],
        },
      ],
    ],
    127: [
      [
        'intro',
        'Bạn đấu với người chia bài: bài gần 21 điểm hơn sẽ thắng, bài quá 21 điểm thì thua. Bạn có thể ngồi vào ghế của mình hoặc cược ké ghế của người khác.',
      ],
      [
        'play',
        [
          'Hộp bài gồm tám bộ bài, không có lá joker. Hãy ngồi vào ghế trống, đặt cược đầu và xác nhận trước khi hết giờ.',
          'Mỗi ghế nhận hai lá, người chia bài nhận một lá. Nếu lá đó là A, bạn có thể mua bảo hiểm bằng nửa cược đầu. Nếu là lá khác, bạn có thể đầu hàng và nhận lại nửa cược đầu.',
          'Sau đó các ghế lần lượt chơi. Rút: lấy thêm một lá. Dừng: kết thúc tay bài. Gấp đôi: thêm một cược đầu để lấy đúng một lá cuối. Tách: thêm một cược đầu để tách hai lá bằng điểm thành hai tay bài.',
          'Mỗi tay bài có tối đa năm lá. Nếu bạn không quyết định kịp, tay bài sẽ dừng.',
          'Người chia bài rút khi có đến 16 điểm và dừng từ 17 điểm.',
        ],
      ],
      [
        'counting',
        'A tính 1 hoặc 11 điểm, 2 đến 9 tính theo số trên lá, còn 10, J, Q và K tính 10. Hai lá đầu là A và một lá 10 điểm thì được Blackjack, thắng mọi tay bài 21 điểm khác.',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, 'Bài của bạn thắng', odds.blackJack.Win],
          [{ text: 6219 }, 'Bạn thắng bằng Blackjack', odds.blackJack.BlackJack],
          [{ text: 729 }, 'Người chia bài có Blackjack', odds.blackJack.Insurance],
          [{ text: 6317 }, 'Hai lá đầu của bạn cùng số và cùng chất', odds.blackJack.PerfectPair],
          [{ text: 6317 }, 'Hai lá cùng số và cùng màu', odds.blackJack.ColouredPair],
          [{ text: 6317 }, 'Hai lá cùng số', odds.blackJack.MixedPair],
        ),
        'Khi hai bên bằng nhau, cược đầu được trả lại. Cược ké tính theo tay bài thứ nhất của ghế đó và trả như cược đầu.',
        '21+3 xem hai lá đầu của bạn và lá đầu của người chia bài như một tay bài poker:',
        { head: ['21+3', 'Ví dụ', 'Tỷ lệ'], rows: rows.PlusThreeRows('Sám cùng chất') },
      ],
    ],
    122: [
      ['intro', 'Đỏ và Đen mỗi bên nhận ba lá. Bạn cược bên nào có bài cao hơn, hoặc cược May mắn vào loại bài thắng.'],
      [
        'play',
        ['Mỗi ván xào lại một bộ bài không có lá joker.', 'Khi ngừng cược, bài được chia lần lượt, bắt đầu từ Đen.'],
      ],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['Đỏ, Đen', 'Bên đó có bài cao hơn', odds.redBlack.Red],
          ['May mắn', 'Bài thắng là đôi chín đến đôi A', odds.redBlack.Pair9Plus],
          ['May mắn', 'Là sảnh', odds.redBlack.Straight],
          ['May mắn', 'Là thùng', odds.redBlack.Flush],
          ['May mắn', 'Là thùng phá sảnh', odds.redBlack.StraightFlush],
          ['May mắn', 'Là sám', odds.redBlack.AnyTriple],
        ),
        'Khi hòa, cược Đỏ và Đen được trả lại, còn May mắn tính theo bài hòa.',
      ],
    ],
    120: [
      [
        'intro',
        'Một vòng quay đứng được chia thành 54 ô có số. Bạn cược vòng quay sẽ dừng ở số nào. Hiện sảnh chưa có bàn của trò chơi này.',
      ],
      [
        'play',
        [
          'Đặt phỉnh lên một hoặc nhiều số và xác nhận trước khi hết giờ.',
          'Người chia bài quay vòng. Ô nằm dưới kim chỉ thắng và trả thưởng theo chính số của ô đó.',
        ],
      ],
      ['payouts', { head: ['Số', 'Số ô', 'Tỷ lệ'], rows: rows.wheelRows }],
    ],
    128: [
      ['intro', 'Một lá bài được lật lên làm lá joker. Bạn cược bên nào, Andar hay Bahar, nhận được lá cùng số trước.'],
      [
        'play',
        [
          'Mỗi ván xào lại một bộ bài, và lá joker được lật trong lúc nhận cược.',
          'Khi ngừng cược, bài được chia lần lượt cho hai bên, bắt đầu từ Andar.',
          'Lá đầu tiên cùng số với lá joker kết thúc ván, bất kể chất nào. Không có hòa.',
        ],
      ],
      [
        'bets',
        'Có hai cửa cược. Andar nhận lá đầu tiên nên thắng nhiều hơn một chút, vì vậy tỷ lệ trả thấp hơn một chút.',
      ],
      [
        'payouts',
        Bets(
          ['Andar', 'Lá cùng số rơi vào Andar', odds.andarBahar.Andar],
          ['Bahar', 'Lá cùng số rơi vào Bahar', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: 'Thỏa thuận người dùng',
      sections: [
        [
          'terms',
          [
            'Bạn chỉ được chơi khi đã đủ tuổi theo luật định và pháp luật nơi bạn đang ở cho phép.',
            'Tài khoản là của riêng bạn. Hãy giữ kín mật khẩu và hình mở khóa, và đăng xuất khi dùng chung thiết bị.',
            'Cược có hiệu lực khi máy chủ đã chấp nhận và không thể rút lại. Phỉnh chưa xác nhận khi hết giờ không được tính là cược.',
            'Nếu kết nối hoặc video bị gián đoạn, cược đã được chấp nhận vẫn có hiệu lực và được thanh toán như thường. Bạn có thể xem lại trong báo cáo.',
            'Video và màn hình có thể chậm hơn bàn thật. Nếu khác với dữ liệu của máy chủ, dữ liệu của máy chủ là căn cứ.',
            'Hãy kiểm tra số dư và báo cáo, và báo ngay cho bộ phận hỗ trợ nếu thấy bất thường.',
            'Ngoài các điều khoản này, điều khoản riêng của nhà vận hành cũng được áp dụng.',
          ],
        ],
        [
          'notes',
          'Trò chơi nào nhà cái cũng có lợi thế, và bảng cầu chỉ cho thấy quá khứ, không thể báo trước kết quả tiếp theo. Hãy tự đặt giới hạn và chỉ chơi bằng số tiền bạn có thể chấp nhận mất.',
        ],
      ],
    },
  ],
};
