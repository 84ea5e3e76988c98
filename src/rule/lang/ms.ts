/*
 * Builds the Malay rule texts as one typed object, with topic headings, sections by game number
 * and a user notice. Prose and labels are written here, payout numbers are read from odds, and
 * example cards and longer row lists come from rows. The constants above the export hold what
 * several games share: two table builders, a section builder for two similar games, and rows or
 * sentences used twice. They are const values evaluated from top to bottom at load, so using one
 * before its line would throw. No function here runs later to refresh the result, so the texts
 * keep the rates read at that moment.
 */
import * as odds from '../../games/printedOdds';
import type { Cell, RuleContent, Section, Table } from '../content';
import * as rows from '../rows';

/**
 * Holds the sample cards for the example columns in 105, 106, 111, 113, 121 and 122. The labels
 * around them are Malay but the samples are shared data, so a label has to fit a sample it does
 * not contain. Where a row covers a range, the explanation names the one shown: the row for Niu 9
 * to 1 says that this is Niu 8, and the row for plain points in 113 says 3. Keep these words in
 * step with rows. The payout row lists, and PlusThreeRows, which is called with a Malay label, are
 * read from rows where they are used.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Wraps bet rows in a table whose third column is the rate. One bet may take several rows when its
 * payout depends on the result: the single-die bet in 104 has rows for one, two and three matching
 * dice, computed as the base rate, 2 times and 3 times that rate. With a base of 1 these print 1,
 * 2 and 3. Those entries in odds must therefore stay plain numbers, as a text such as 1:1 would
 * become NaN when multiplied. The first cell need not be text either: in 127 it is an object with
 * a numeric text field.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['Taruhan', 'Menang jika', 'Bayaran'], rows: bets });
/**
 * Wraps rows of hand name, sample cards and meaning. In 105, 111, 113 and 122 the rows run from
 * the highest hand down, and the text of 105 refers to the table above for the ranking, so a new
 * hand belongs at its rank and not at the end. The 2-3-5 row of 111 does come last, since it is
 * the lowest hand, with its power over a triple told in the third cell. In 106 the two samples
 * worth 8 points differ in face cards, which shows the tie-break described in the next section:
 * two face cards beat none.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['Tangan', 'Contoh', 'Maksud'], rows: hands });
/**
 * Lists the payout for an exact total of three dice, placed after the bet table in 104 and 110.
 * These bets follow the sum alone, unlike the big, small, odd and even rows printed above them:
 * 5-5-5 makes 15, so a bet on 15 wins while big and odd lose to the triple. Both games refer to
 * this one object, so a game with different totals would need a table of its own rather than an
 * edit here. The reverse totals in 104 are such a case, with rows taken from reverseSumRows.
 */
const totals: Table = { head: ['Jumlah', 'Bayaran'], rows: rows.sumRows };
/**
 * Fixes the meaning of a rate as profit per unit staked, with the winning stake returned as well.
 * At a rate of 0.95, a stake of 100 wins 95 and 195 comes back. This is also how to tell a win
 * from a refund: where a text says that a bet is returned, as for Banker and Player on a tie, the
 * 100 comes back with no profit. The sentence appears in the notes of 101, before the rates
 * without commission. If the rates were ever stored with the stake included, this wording would
 * have to change with them.
 */
const stakeNote = 'Kadar ialah kemenangan bagi setiap unit yang dipertaruhkan. Taruhan yang menang turut dipulangkan.';

/**
 * Returns the whole section list for 102 and 126, which differ in their introduction and in the
 * rows passed after it. A call builds new arrays, so the extra Pair row given by 126 cannot leak
 * into the table of 102. Extra rows must have the three cells that Bets expects. The closing
 * sentence covers the case the first row leaves open: when both cards have the same rank, a stake
 * of 100 on Naga or Harimau loses 50. Comparison uses the values 1 for A up to 13 for K, so K
 * against A wins and two kings of different suits tie.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      'Shoe mengandungi lapan dek tanpa joker.',
      'Apabila taruhan ditutup, dealer memberi satu kad kepada Naga, kemudian satu kepada Harimau. Tiada kad lain diambil.',
      'Ganjil, Genap, Merah dan Hitam tidak menerima taruhan selepas pusingan ke-30 sesuatu shoe.',
    ],
  ],
  [
    'comparing',
    'Kad yang lebih tinggi menang. A paling rendah dan bernilai 1; J bernilai 11, Q 12 dan K 13. Bunga kad tidak dikira, jadi dua kad yang sama nilai adalah seri.',
  ],
  [
    'payouts',
    Bets(
      ['Naga, Harimau', 'Kad pihak itu lebih tinggi', odds.dragonTiger.Dragon],
      ['Seri', 'Kedua-dua kad sama nilai', odds.dragonTiger.Tie],
      ['Ganjil', 'Kad pihak itu A, 3, 5, 7, 9, J atau K', odds.dragonTiger.DragonOdd],
      ['Genap', 'Kad pihak itu 2, 4, 6, 8, 10 atau Q', odds.dragonTiger.DragonEven],
      ['Merah, Hitam', 'Kad pihak itu sama dengan warna pilihan anda', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    'Jika seri, taruhan pada Naga dan Harimau kalah separuh.',
  ],
];

/**
 * Ranking used by 111 and 122, strongest first, and the payout rows there depend on it. In 111 the
 * bet on a pair of nines or better also wins with a straight, flush, straight flush or triple,
 * because these stand above the pair in this list. In 122 the matching row stops at a pair of
 * aces, and the higher hands have rows of their own. Do not reuse the list for 106 or 121: there a
 * straight flush comes before three of a kind, and a straight before a flush. Both spread it into
 * Hands, which leaves the array itself untouched.
 */
const duelHands: Cell[][] = [
  ['Triple', threeCards.triple, 'Tiga kad yang sama nilai'],
  ['Straight Flush', threeCards.straightFlush, 'Kad berturutan yang sama bunga'],
  ['Flush', threeCards.flush, 'Tiga kad yang sama bunga'],
  ['Straight', threeCards.straight, 'Kad berturutan yang bercampur bunga'],
  ['Pair', threeCards.pair, 'Dua kad yang sama nilai'],
  ['Kad Tinggi', threeCards.highCard, 'Bukan mana-mana di atas'],
];
/**
 * Explains the table that follows it and then how two hands of one kind are separated. Pairs go
 * first: Q-Q-3 beats J-J-A, since the odd card counts just when the pairs are equal. An ace is
 * high, so Q-K-A is the top straight, while A-2-3 is the lowest and loses to 2-3-4. Suits do not
 * break ties, so equal ranks end in a tie, and the payouts of 111 and 122 say what happens to the
 * bets then. Since both games show this text, a rule that holds for one of them, such as 2-3-5,
 * belongs in that game's own row.
 */
const duelOrder =
  'Susunan tangan adalah seperti di bawah, dari yang tertinggi. Tangan yang sama jenis dibandingkan kad demi kad, pair dahulu sebelum kad bakinya. A paling tinggi, kecuali dalam A-2-3, straight terendah. Bunga kad tidak dikira.';

/**
 * The three rows at the head of the payouts in 104 and 110. The condition on triples is repeated
 * in each row because the range alone would mislead: 4-4-4 makes 12 and 5-5-5 makes 15, inside 11
 * to 17, yet Besar loses. With those rolls taken out, Besar and Kecil cover 105 of the 216
 * possible rolls each, and the triples belong to neither. The rows read one shared rate, so they
 * move together. The reverse game in 104 keeps the same rule for triples but has its own rate,
 * given in the notes there.
 */
const diceBets: Cell[][] = [
  ['Besar', 'Jumlahnya 11 hingga 17, dan bukan triple', odds.sicBo.Big],
  ['Kecil', 'Jumlahnya 4 hingga 10, dan bukan triple', odds.sicBo.Big],
  ['Ganjil, Genap', 'Jumlahnya ganjil atau genap seperti pilihan anda, dan bukan triple', odds.sicBo.Big],
];

/**
 * Shared step for the two poker games, 117 and 121, placed after the player has seen the cards and
 * before the dealer shows the rest. Doing nothing counts as folding, so the decision needs no
 * separate fold step in the list. With an ante of 10, staying silent loses 10; calling puts in 20
 * more in 117 and 10 more in 121, amounts that the line before it gives per game. The sentence
 * must not say that the whole stake is lost, because in 121 the Pair Plus bet remains valid after
 * a fold, as its payout text states.
 */
const pokerFold = 'Jika anda tidak call sebelum kiraan detik kedua tamat, anda fold dan kehilangan ante.';

/**
 * Typed as RuleContent, so the compiler checks its shape but not the arithmetic in the prose.
 * Examples there must agree with the rules: in 105, K-4-6-9-9 gives 10 + 4 + 6 = 20 for the niu
 * and 9 + 9 = 18 for the value, so Niu 8; in 107, 24 covered beads leave 4, not 0, as the last
 * group has one to four; in 101, Banker on 5 draws against a third card of 4 but not 3. In 127,
 * PlusThreeRows receives the Malay label because a row name there needs translating, unlike the
 * card samples.
 */
export const content: RuleContent = {
  topics: {
    intro: 'Pengenalan',
    play: 'Cara bermain',
    drawing: 'Peraturan kad ketiga',
    counting: 'Mengira mata',
    comparing: 'Membandingkan tangan',
    tiles: 'Susunan jubin',
    ball: 'Putaran',
    bets: 'Jenis taruhan',
    payouts: 'Bayaran',
    notes: 'Perlu tahu',
    terms: 'Terma permainan',
    voided: 'Pusingan terbatal',
  },
  games: {
    101: [
      [
        'intro',
        'Dua tangan dibahagikan, untuk Banker dan Pemain, dan anda bertaruh pada tangan yang lebih hampir dengan sembilan mata. Peraturan kad ketiga adalah tetap, jadi tiada apa yang perlu diputuskan selepas bertaruh.',
      ],
      [
        'play',
        [
          'Shoe mengandungi lapan dek tanpa joker.',
          'Pilih cip, ketik ruang taruhan dan sahkan sebelum kiraan detik tamat.',
          'Kad pertama dan ketiga untuk Pemain, kad kedua dan keempat untuk Banker. Setiap tangan kemudian boleh mengambil satu kad lagi.',
          'A bernilai 1, kad 2 hingga 9 mengikut nombornya, dan 10, J, Q atau K bernilai 0. Hanya digit akhir jumlah dikira: 7 dan 8 menjadi 5 mata.',
        ],
      ],
      [
        'drawing',
        'Lapan atau sembilan mata dengan dua kad pertama ialah natural, dan kedua-dua tangan tidak mengambil kad. Jika tidak, Pemain mengambil kad pada 0 hingga 5 dan berhenti pada 6 atau 7. Jika Pemain berhenti, Banker mengambil kad pada 0 hingga 5. Jika Pemain telah mengambil kad, jadual ini terpakai:',
        {
          head: ['Mata Banker', 'Banker'],
          rows: [
            ['0, 1, 2', 'Sentiasa mengambil kad'],
            ['3', 'Mengambil kad kecuali kad ketiga Pemain ialah 8'],
            ['4', 'Mengambil kad jika kad ketiga Pemain 2 hingga 7'],
            ['5', 'Mengambil kad jika kad ketiga Pemain 4 hingga 7'],
            ['6', 'Mengambil kad jika kad ketiga Pemain 6 atau 7'],
            ['7', 'Berhenti'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['Banker', 'Mata Banker lebih tinggi', odds.baccarat.Banker],
          ['Pemain', 'Mata Pemain lebih tinggi', odds.baccarat.Player],
          ['Seri', 'Mata kedua-dua tangan sama', odds.baccarat.Tie],
          ['Pair Banker, Pair Pemain', 'Dua kad pertama tangan itu sama nombor atau huruf', odds.baccarat.BPair],
          ['Sebarang Pair', 'Mana-mana tangan bermula dengan pair', odds.baccarat.AnyPair],
          ['Pair Sempurna', 'Mana-mana tangan bermula dengan pair yang sama bunga', odds.baccarat.PerfectPair],
          ['Besar', 'Lima atau enam kad dibahagikan', odds.baccarat.Big],
          ['Kecil', 'Empat kad dibahagikan', odds.baccarat.Small],
          ['Natural Banker, Natural Pemain', 'Tangan itu natural', odds.baccarat.BankerNatural],
          ['Super 6', 'Banker menang dengan 6 mata', odds.baccarat.Super6],
          ['Bonus Banker, Bonus Pemain', 'Tangan itu menang dengan natural', odds.baccarat.BankerDragonBonus],
        ),
        'Taruhan Bonus juga menang apabila tangannya menang dengan beza empat mata atau lebih tanpa natural. Taruhan dipulangkan apabila dua natural seri.',
        { head: ['Bonus: beza mata', 'Bayaran'], rows: rows.dragonBonusRows },
        'Taruhan Super Seri menang apabila kedua-dua tangan seri tepat pada mata yang anda pilih.',
        { head: ['Super Seri', 'Bayaran'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          stakeNote,
          'Jika seri, taruhan pada Banker dan Pemain dipulangkan.',
          `Dengan “Tanpa komisen”, Banker membayar 1:${odds.noCommission.Banker}, atau 1:${odds.noCommission.BankerSix} apabila menang dengan 6 mata.`,
          'Besar, Kecil dan Super Seri tidak menerima taruhan selepas pusingan ke-30 sesuatu shoe.',
        ],
      ],
    ],
    102: DragonTiger(
      'Satu kad untuk Naga, satu untuk Harimau, dan yang lebih tinggi menang. Inilah permainan terpantas di kasino.',
    ),
    126: DragonTiger(
      'Ini Naga Harimau dengan satu lagi taruhan, iaitu Pair. Setiap pihak mendapat satu kad, dan yang lebih tinggi menang.',
      ['Pair', 'Kedua-dua kad sama nilai dan sama bunga', odds.dragonTiger.Pair],
    ),
    103: [
      [
        'intro',
        'Roda mempunyai 37 poket: nombor 1 hingga 36, separuh merah dan separuh hitam, serta satu sifar hijau. Anda bertaruh pada tempat bola akan berhenti.',
      ],
      [
        'play',
        [
          'Letakkan cip pada nombor, pada garisan atau sudut antara nombor, atau pada ruang di sekeliling grid, dan sahkan sebelum kiraan detik tamat.',
          'Setiap taruhan diselesaikan secara berasingan. Apabila bola jatuh pada sifar, hanya taruhan yang meliputi sifar menang.',
        ],
      ],
      [
        'ball',
        'Dealer memutar roda ke satu arah dan melontar bola ke arah bertentangan. Poket tempat bola berhenti ialah keputusannya. Jika bola terkeluar dari roda atau tidak masuk ke dalam poket, bola dilontar semula.',
      ],
      [
        'bets',
        'Racetrack dan taruhan khas meletakkan beberapa cip dengan satu ketikan. Setiap cip ialah taruhan biasa dan dibayar mengikut jadual di bawah.',
        [
          'Jiran: satu nombor dan poket di kedua-dua sisinya pada roda.',
          'Voisins, Tiers, Orphelins dan Jeu 0: sektor pada roda.',
          'Digit akhir: semua nombor yang berakhir dengan digit yang sama.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Taruhan', 'Meliputi', 'Bayaran'],
          rows: [
            ['Satu nombor', 'Satu nombor sahaja', odds.roulette.straight],
            ['Split', 'Dua nombor bersebelahan', odds.roulette.split],
            ['Street', 'Sebaris tiga nombor, 0-1-2 atau 0-2-3', odds.roulette.street],
            ['Corner', 'Empat nombor sesudut, atau 0-1-2-3', odds.roulette.corner],
            ['Six line', 'Dua baris bersebelahan', odds.roulette.sixLine],
            ['Dozen, Lajur', 'Dua belas nombor', odds.roulette.dozen],
            ['Merah, Hitam', '18 nombor warna itu', odds.roulette.evenMoney],
            ['Ganjil, Genap', '18 nombor, tanpa sifar', odds.roulette.evenMoney],
            ['Kecil, Besar', '1 hingga 18, atau 19 hingga 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        'Dalam Rolet Terbalik, taruhan menang apabila bola jatuh di luar liputannya. Di situ sifar mengalahkan semua taruhan kecuali taruhan satu nombor pada nombor lain.',
        {
          head: ['Taruhan terbalik', 'Bayaran'],
          rows: [
            ['Merah, Hitam, Ganjil, Genap, Kecil, Besar', odds.rouletteReverse.evenMoney],
            ['Dozen, Lajur', odds.rouletteReverse.dozen],
            ['Satu nombor', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', 'Tiga dadu digoncang di bawah penutup. Anda bertaruh pada jumlahnya atau pada muka yang keluar.'],
      [
        'play',
        [
          'Letakkan cip pada seberapa banyak ruang yang anda mahu dan sahkan sebelum kiraan detik tamat.',
          'Dealer kemudian menunjukkan dadu. Tiga muka di atas ialah keputusannya.',
        ],
      ],
      [
        'bets',
        [
          'Besar, Kecil, Ganjil dan Genap mengikut jumlah, dan keempat-empatnya kalah jika keluar triple: tiga dadu yang sama.',
          'Taruhan pada satu jumlah menang setiap kali dadu berjumlah sedemikian, termasuk triple.',
          'Taruhan lain memilih satu, dua atau tiga muka, dalam sebarang susunan.',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Tunggal', 'Satu dadu menunjukkan nombor anda', odds.sicBo.OneDice1],
          ['Tunggal', 'Dua dadu menunjukkannya', 2 * odds.sicBo.OneDice1],
          ['Tunggal', 'Ketiga-tiganya menunjukkannya', 3 * odds.sicBo.OneDice1],
          ['Dua dadu', 'Kedua-dua nombor anda keluar', odds.sicBo.TwoDice12],
          ['Pair', 'Sekurang-kurangnya dua dadu menunjukkan nombor anda', odds.sicBo.DoubleDice1],
          ['Sebarang triple', 'Ketiga-tiga dadu sama', odds.sicBo.AllLeopard],
          ['Tiga nombor', 'Tiga nombor berlainan pilihan anda keluar', odds.sicBo.Dice123],
          ['Pair + tunggal', 'Pair dan nombor ketiga anda keluar', odds.sicBo.Dice112],
          ['Triple', 'Ketiga-tiga dadu menunjukkan nombor anda', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `Dalam Sic Bo Terbalik, taruhan menang apabila keputusan berada di luar liputannya. Besar, Kecil, Ganjil dan Genap membayar 1:${odds.sicBoReverse.Big} di situ dan tetap kalah jika keluar triple. Taruhan pada satu jumlah menang apabila jumlah lain keluar.`,
        { head: ['Jumlah (terbalik)', 'Bayaran'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      [
        'intro',
        'Banker dan tiga Pemain mendapat lima kad setiap satu. Anda bertaruh bahawa Pemain pilihan anda akan mengalahkan Banker.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok untuk setiap pusingan.',
          'Setiap Pemain mempunyai dua taruhan. Sama menang atau kalah satu kali taruhan. Ganda didarab mengikut tangan yang menang, tidak kira pihak mana.',
          'Taruhan Ganda boleh kalah lima kali nilainya, jadi baki anda mesti menampung lima kali taruhan sehingga pusingan selesai.',
        ],
      ],
      [
        'counting',
        'A bernilai 1, kad 2 hingga 9 mengikut nombornya, dan 10, J, Q atau K bernilai 10. Jika tiga kad berjumlah 10, 20 atau 30, tangan itu mempunyai niu (lembu), dan nilainya ialah digit akhir jumlah dua kad yang lain.',
        Hands(
          ['5 Gambar', niuHands.fiveFaces, 'Hanya J, Q dan K'],
          ['Niu Niu', niuHands.niuNiu, 'Dua kad lain berjumlah 10 atau 20'],
          ['Niu 9 hingga 1', niuHands.niu8, 'Di sini Niu 8'],
          ['Tiada Niu', niuHands.noNiu, 'Tiada tiga kad yang membentuk niu'],
        ),
      ],
      [
        'comparing',
        'Susunan tangan adalah seperti di atas, dari yang tertinggi. Antara tangan yang sama, kad tertinggi menentukan: K tertinggi, A terendah, kemudian sped, lekuk, daiman, kelawar. Tiada seri.',
      ],
      [
        'payouts',
        {
          head: ['Taruhan', 'Tangan menang', 'Kalah', 'Menang'],
          rows: [
            ['Sama', 'Mana-mana', `${odds.niuNiuLoss.Equal} × taruhan`, odds.niuNiu.Equal],
            ['Ganda', 'Niu 6 ke bawah', `${odds.niuNiuLoss.NoNiu} × taruhan`, odds.niuNiu.NoNiu],
            ['Ganda', 'Niu 7–9', `${odds.niuNiuLoss.Niu7} × taruhan`, odds.niuNiu.Niu7],
            ['Ganda', 'Niu Niu', `${odds.niuNiuLoss.NiuNiu} × taruhan`, odds.niuNiu.NiuNiu],
            ['Ganda', '5 Gambar', `${odds.niuNiuLoss.WuGong} × taruhan`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      [
        'intro',
        'Banker dan tiga Pemain mendapat tiga kad setiap satu. Anda bertaruh pada keputusan Pemain pilihan anda melawan Banker, atau pada kad itu sendiri.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok untuk setiap pusingan.',
          'Setiap Pemain mempunyai taruhan Menang, Kalah, Seri, Sam Gong dan Pair Plus. Banker hanya mempunyai Pair Plus.',
        ],
      ],
      [
        'counting',
        'A bernilai 1, kad 2 hingga 9 mengikut nombornya, dan 10, J, Q atau K bernilai 0. Digit akhir jumlahnya ialah mata tangan itu. J, Q dan K ialah kad gambar; 10 bukan.',
        Hands(
          ['Sam Gong', samGongHands.threeFaces, 'Tiga kad gambar'],
          ['Dua gambar, 8', samGongHands.twoFaces, '8 mata dengan dua kad gambar'],
          ['8 mata', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      [
        'comparing',
        'Sam Gong mengalahkan semuanya. Bagi tangan lain, mata lebih tinggi menang, dan jika mata sama, lebih banyak kad gambar menang. Jika kedua-duanya sama, keputusannya seri.',
      ],
      [
        'payouts',
        Bets(
          ['Menang', 'Pemain mengalahkan Banker', odds.samGong.Win],
          ['Kalah', 'Banker mengalahkan Pemain', odds.samGong.Lose],
          ['Seri', 'Kedua-dua tangan seri', odds.samGong.Tie],
          ['Sam Gong', 'Pemain mempunyai tiga kad gambar', odds.samGong.ThreeFace],
        ),
        'Jika seri, Menang dan Kalah dipulangkan. Pair Plus dibayar mengikut kombinasi terbaik tangan itu, sama ada tangan itu menang atau tidak.',
        {
          head: ['Pair Plus', 'Contoh', 'Bayaran'],
          rows: [
            ['Straight Flush', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['Three of a Kind', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['Straight', threeCards.straight, odds.samGong.Straight],
            ['Flush', threeCards.flush, odds.samGong.Flush],
            ['Pair', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      [
        'intro',
        'Selonggok manik dikira empat-empat. Anda bertaruh pada bilangan yang tinggal pada akhirnya: 1, 2, 3 atau 4.',
      ],
      [
        'play',
        [
          'Dealer menutup sebahagian longgokan dengan cawan, dan taruhan dibuka.',
          'Apabila taruhan ditutup, manik yang ditutup dikira empat-empat. Kumpulan terakhir, satu hingga empat manik, ialah keputusannya.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Fan', 'Satu nombor pilihan anda keluar', odds.fanTan.Fan],
          ['Nim', 'Nombor pertama anda keluar. Nombor kedua memulangkan taruhan', odds.fanTan.Nim],
          ['Kwok', 'Salah satu daripada dua nombor anda keluar', odds.fanTan.Kwok],
          ['Ganjil, Genap', '1 atau 3 untuk Ganjil; 2 atau 4 untuk Genap', odds.fanTan.Odd],
          [
            'Nga',
            'Salah satu daripada dua nombor keluar. Satu nombor lain memulangkan taruhan dan satu lagi kalah',
            odds.fanTan.Nga,
          ],
          ['Ssh', 'Salah satu daripada tiga nombor anda keluar', odds.fanTan.Ssh],
        ),
        'Kadar sudah mengambil kira komisen 5% atas kemenangan.',
      ],
    ],
    108: [
      [
        'intro',
        'Empat cakera, merah di satu sisi dan putih di sisi lain, digoncang di bawah mangkuk. Anda bertaruh pada bilangan yang menunjukkan sisi merah.',
      ],
      [
        'play',
        [
          'Letakkan cip pada ruang taruhan dan sahkan sebelum kiraan detik tamat.',
          'Dealer mengangkat mangkuk, dan sisi merah dikira.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Ganjil', '1 atau 3 cakera merah', odds.seDie.Odd],
          ['Genap', '0, 2 atau 4 cakera merah', odds.seDie.Odd],
          ['Besar', '3 atau 4 cakera merah', odds.seDie.Big],
          ['Kecil', '0 atau 1 cakera merah', odds.seDie.Big],
          ['3 merah 1 putih, 3 putih 1 merah', 'Cakera jatuh tepat sedemikian', odds.seDie.R3W1],
          ['4 merah, 4 putih', 'Keempat-empatnya menunjukkan warna itu', odds.seDie.R4],
        ),
        'Jika dua merah dan dua putih, Besar dan Kecil dipulangkan.',
      ],
    ],
    110: [
      ['intro', 'Tiga dadu bergambar digoncang di bawah penutup. Anda bertaruh pada gambar atau jumlahnya.'],
      [
        'play',
        'Letakkan cip pada ruang taruhan dan sahkan sebelum kiraan detik tamat. Setiap gambar mempunyai nombor:',
        {
          head: ['Gambar', 'Nombor'],
          rows: [
            ['Ikan', '1'],
            ['Udang', '2'],
            ['Labu', '3'],
            ['Syiling', '4'],
            ['Ketam', '5'],
            ['Ayam', '6'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Gambar', 'Satu dadu menunjukkannya', odds.fishShrimpCrab.Dice1],
          ['Gambar', 'Dua dadu menunjukkannya', 2 * odds.fishShrimpCrab.Dice1],
          ['Gambar', 'Ketiga-tiganya menunjukkannya', 3 * odds.fishShrimpCrab.Dice1],
          ['Sebarang triple', 'Ketiga-tiganya menunjukkan gambar yang sama', odds.fishShrimpCrab.Anytriples],
          ['Triple', 'Ketiga-tiganya menunjukkan gambar anda', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      [
        'intro',
        'Naga dan Phoenix mendapat tiga kad setiap satu. Anda bertaruh pada tangan yang lebih baik, atau pada jenis tangan yang menang.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok untuk setiap pusingan.',
          'Apabila taruhan ditutup, kad dibahagikan secara bergilir, bermula dengan Naga.',
        ],
      ],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, [
          '2-3-5',
          threeCards.twoThreeFive,
          'Bercampur bunga. Tangan terendah, tetapi mengalahkan triple',
        ]),
      ],
      [
        'payouts',
        Bets(
          ['Naga, Phoenix', 'Tangan pihak itu lebih baik', odds.goldenFlower.Dragon],
          ['Pair 9+', 'Tangan yang menang ialah pair sembilan atau lebih baik', odds.goldenFlower.Pair9Plus],
          ['Straight', 'Tangan yang menang ialah straight', odds.goldenFlower.Straight],
          ['Flush', 'Tangan yang menang ialah flush', odds.goldenFlower.Flush],
          ['Straight Flush', 'Tangan yang menang ialah straight flush', odds.goldenFlower.StraightFlush],
          ['Triple', 'Tangan yang menang ialah triple', odds.goldenFlower.AnyTriple],
        ),
        'Jika seri, Naga dan Phoenix dipulangkan, dan taruhan lain mengikut tangan yang seri itu.',
      ],
    ],
    112: [
      [
        'intro',
        'Banker dan tiga Pemain mendapat dua jubin domino Cina setiap satu. Anda bertaruh sama ada Pemain pilihan anda menang atau kalah melawan Banker.',
      ],
      [
        'play',
        [
          'Kesemua 32 jubin dikocok untuk setiap pusingan.',
          'Apabila taruhan ditutup, keempat-empat tangan ditunjukkan, dan setiap Pemain dibandingkan dengan Banker.',
        ],
      ],
      [
        'counting',
        'Dua jubin yang membentuk salah satu tangan bernama ini mengalahkan sebarang mata. Tangan lain dikira mengikut digit akhir jumlah bintiknya: 11 dan 6 menjadi 7 mata.',
        { head: ['Susunan', 'Tangan', 'Contoh'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          'Tangan bernama yang lebih tinggi menang; jika tiada, mata lebih tinggi menang.',
          'Antara tangan yang sama, jubin tunggal yang lebih tinggi menang. Jubin tunggal disusun seperti pair masing-masing di atas, kecuali dua jubin Pair Agung yang paling rendah.',
          'Banker menang jika itu pun sama, dan setiap kali kedua-dua tangan mendapat 0 mata.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Menang', 'Pemain mengalahkan Banker', odds.paiGow.Player1win],
          ['Kalah', 'Banker mengalahkan Pemain', odds.paiGow.Player1lose],
        ),
      ],
    ],
    113: [
      [
        'intro',
        'Banker dan tiga Pemain mendapat dua jubin mahjong setiap satu. Anda bertaruh pada keputusan Pemain pilihan anda melawan Banker.',
      ],
      [
        'play',
        [
          'Set mempunyai 40 jubin: empat setiap satu bagi satu hingga sembilan bulatan, dan empat jubin kosong. Set digunakan untuk lima pusingan, kemudian dikocok.',
          'Apabila taruhan ditutup, keempat-empat tangan ditunjukkan.',
        ],
      ],
      [
        'counting',
        'Jubin bernilai mengikut bulatannya, dan jubin kosong bernilai setengah mata. Nilai puluh dibuang daripada jumlah: 7 dan 6 menjadi 3 mata.',
      ],
      [
        'tiles',
        Hands(
          ['Pair Kosong', barHands.blanks, 'Tangan tertinggi'],
          ['Pair', barHands.pair, 'Dari sembilan hingga satu'],
          ['Dua-Lapan', barHands.twoEight, 'Mengalahkan sebarang mata'],
          ['9½ mata', barHands.half, 'Mata tertinggi'],
          ['Mata', barHands.points, '9 hingga 0; di sini 3'],
        ),
      ],
      [
        'comparing',
        'Tangan yang lebih tinggi menang. Jika mata sama, tangan yang jubin tertingginya mempunyai lebih banyak bulatan menang. Dua tangan dengan jubin yang sama adalah seri.',
      ],
      [
        'payouts',
        Bets(
          ['Menang', 'Pemain mengalahkan Banker', odds.thisBar.Player1Win],
          ['Kalah', 'Banker mengalahkan Pemain', odds.thisBar.Player1Lose],
          ['Seri', 'Kedua-dua tangan seri', odds.thisBar.Player1Tie],
          ['Pair', 'Pemain mempunyai pair', odds.thisBar.Player1Pair],
        ),
        'Jika seri, Menang dan Kalah dipulangkan.',
      ],
    ],
    117: [
      [
        'intro',
        'Poker lima kad melawan dealer. Semua orang di meja bermain tangan yang sama, dan masing-masing memutuskan sendiri sama ada mahu terus bermain.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok untuk setiap pusingan. Letakkan ante anda semasa kiraan detik pertama.',
          'Anda kemudian melihat lima kad anda dan satu kad dealer. Untuk terus bermain, call: nilainya dua kali ante.',
          pokerFold,
          'Dealer menunjukkan empat kad yang lain, dan layak dengan A dan K, atau sebarang tangan yang lebih baik.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Keputusan', 'Ante', 'Call'],
          rows: [
            ['Dealer tidak layak', 1, 'Dipulangkan'],
            ['Tangan anda lebih baik', 1, 'Dibayar seperti di bawah'],
            ['Kedua-dua tangan sama', 'Dipulangkan', 'Dipulangkan'],
            ['Tangan dealer lebih baik', 'Kalah', 'Kalah'],
          ],
        },
        'Susunan tangan adalah seperti di bawah, dari yang tertinggi. Tangan yang sama jenis dibandingkan kad demi kad; bunga kad tidak dikira.',
        { head: ['Tangan anda', 'Contoh', 'Bayaran call'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      [
        'intro',
        'Poker tiga kad melawan dealer. Semua orang di meja bermain tangan yang sama, dan masing-masing memutuskan sendiri sama ada mahu terus bermain.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok untuk setiap pusingan. Letakkan ante anda semasa kiraan detik pertama; bersamanya anda boleh menambah taruhan Pair Plus.',
          'Anda kemudian melihat tiga kad anda. Untuk terus bermain, call: nilainya sama dengan ante.',
          pokerFold,
          'Dealer menunjukkan tiga kad, dan layak dengan kad tinggi Q atau sebarang tangan yang lebih baik.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Keputusan', 'Ante', 'Call'],
          rows: [
            ['Dealer tidak layak', 1, 'Dipulangkan'],
            ['Tangan anda lebih baik', 1, 1],
            ['Kedua-dua tangan sama', 'Dipulangkan', 'Dipulangkan'],
            ['Tangan dealer lebih baik', 'Kalah', 'Kalah'],
          ],
        },
        'Susunan tangan adalah seperti di bawah, dari yang tertinggi: dengan tiga kad, straight mengalahkan flush. Bonus ante dibayar jika anda telah call, walaupun dealer menang. Pair Plus bergantung pada tangan anda sahaja dan kekal sah walaupun anda fold.',
        {
          head: ['Tangan anda', 'Contoh', 'Bonus', 'Pair Plus'],
          rows: [
            ['Straight Flush', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['Three of a Kind', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['Straight', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['Flush', threeCards.flush, '–', odds.pairPlus.Flush],
            ['Pair', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['Kad Tinggi', threeCards.highCard, '–', 'Kalah'],
          ],
        },
      ],
    ],
    127: [
      [
        'intro',
        'Anda bermain melawan dealer: tangan yang lebih hampir dengan 21 menang, dan tangan yang melebihi 21 kalah. Ambil kerusi sendiri, atau buat Bet Behind pada kerusi orang lain.',
      ],
      [
        'play',
        [
          'Shoe mengandungi lapan dek tanpa joker. Duduk di kerusi kosong, letakkan ante anda di situ dan sahkan sebelum kiraan detik tamat.',
          'Setiap kerusi menerima dua kad dan dealer satu kad. Jika kad itu A, anda boleh membeli insurans dengan separuh ante. Jika kad lain, anda boleh menyerah dan menerima semula separuh ante.',
          'Kemudian setiap kerusi bermain mengikut giliran. Hit mengambil satu kad, dan Stand menamatkan tangan. Double mengambil satu kad terakhir dengan tambahan satu ante. Split memisahkan dua kad yang sama nilainya kepada dua tangan, juga dengan tambahan satu ante.',
          'Satu tangan mempunyai paling banyak lima kad. Jika anda tidak memutuskan dalam masanya, tangan itu stand.',
          'Dealer mengambil kad hingga 16 dan berhenti mulai 17.',
        ],
      ],
      [
        'counting',
        'A bernilai 1 atau 11, kad 2 hingga 9 mengikut nombornya, dan 10, J, Q atau K bernilai 10. Dua kad pertama A dan kad bernilai 10 ialah Blackjack, yang mengalahkan semua 21 yang lain.',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, 'Tangan anda menang', odds.blackJack.Win],
          [{ text: 6219 }, 'Anda menang dengan Blackjack', odds.blackJack.BlackJack],
          [{ text: 729 }, 'Dealer mendapat Blackjack', odds.blackJack.Insurance],
          [{ text: 6317 }, 'Dua kad pertama anda sama nombor dan bunga', odds.blackJack.PerfectPair],
          [{ text: 6317 }, 'Sama nombor dan warna', odds.blackJack.ColouredPair],
          [{ text: 6317 }, 'Sama nombor', odds.blackJack.MixedPair],
        ),
        'Jika kedua-dua tangan sama, ante dipulangkan. Bet Behind mengikut tangan pertama kerusi itu dan dibayar seperti ante.',
        '21+3 mengambil dua kad pertama anda dan kad pertama dealer sebagai tangan poker:',
        { head: ['21+3', 'Contoh', 'Bayaran'], rows: rows.PlusThreeRows('Three of a Kind sama bunga') },
      ],
    ],
    122: [
      [
        'intro',
        'Merah dan Hitam mendapat tiga kad setiap satu. Anda bertaruh pada tangan yang lebih baik, atau dengan Tuah pada jenis tangan yang menang.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok untuk setiap pusingan.',
          'Apabila taruhan ditutup, kad dibahagikan secara bergilir, bermula dengan Hitam.',
        ],
      ],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['Merah, Hitam', 'Tangan pihak itu lebih baik', odds.redBlack.Red],
          ['Tuah', 'Tangan yang menang ialah pair sembilan hingga A', odds.redBlack.Pair9Plus],
          ['Tuah', 'Straight yang menang', odds.redBlack.Straight],
          ['Tuah', 'Flush yang menang', odds.redBlack.Flush],
          ['Tuah', 'Straight flush yang menang', odds.redBlack.StraightFlush],
          ['Tuah', 'Triple yang menang', odds.redBlack.AnyTriple],
        ),
        'Jika seri, Merah dan Hitam dipulangkan, dan Tuah mengikut tangan yang seri itu.',
      ],
    ],
    120: [
      [
        'intro',
        'Sebuah roda tegak dibahagikan kepada 54 segmen bernombor. Anda bertaruh pada nombor tempat roda akan berhenti. Buat masa ini tiada meja permainan ini di lobi.',
      ],
      [
        'play',
        [
          'Letakkan cip pada satu atau lebih nombor dan sahkan sebelum kiraan detik tamat.',
          'Dealer memutar roda. Segmen di bawah penunjuk menang, dan membayar mengikut nombornya.',
        ],
      ],
      ['payouts', { head: ['Nombor', 'Segmen', 'Bayaran'], rows: rows.wheelRows }],
    ],
    128: [
      [
        'intro',
        'Satu kad, iaitu joker, dibuka. Anda bertaruh pada pihak, Andar atau Bahar, yang lebih dahulu mendapat kad yang sama nilai.',
      ],
      [
        'play',
        [
          'Satu dek dikocok untuk setiap pusingan, dan joker ditunjukkan semasa taruhan dibuka.',
          'Apabila taruhan ditutup, kad dibahagikan kepada kedua-dua pihak secara bergilir, bermula dengan Andar.',
          'Kad pertama yang sama nilai dengan joker menamatkan pusingan, tidak kira bunganya. Tiada seri.',
        ],
      ],
      [
        'bets',
        'Terdapat dua taruhan. Andar mendapat kad pertama, jadi menang lebih kerap sedikit; sebab itu bayarannya kurang sedikit.',
      ],
      [
        'payouts',
        Bets(
          ['Andar', 'Kad yang sepadan jatuh pada Andar', odds.andarBahar.Andar],
          ['Bahar', 'Kad yang sepadan jatuh pada Bahar', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: 'Perjanjian pengguna',
      sections: [
        [
          'terms',
          [
            'Anda hanya boleh bermain jika cukup umur dan undang-undang di tempat anda membenarkannya.',
            'Akaun anda untuk anda sahaja. Rahsiakan kata laluan dan corak anda, dan log keluar pada peranti yang dikongsi.',
            'Taruhan dikira setelah diterima oleh pelayan, dan tidak boleh ditarik balik. Cip yang belum disahkan apabila kiraan detik tamat tidak dipertaruhkan.',
            'Jika sambungan atau video terputus, taruhan yang diterima kekal sah dan diselesaikan seperti biasa. Anda boleh melihatnya dalam laporan anda.',
            'Video dan skrin mungkin lewat berbanding meja. Jika berbeza daripada rekod pelayan, rekod itu terpakai.',
            'Semak baki dan laporan anda, dan maklumkan kepada khidmat pelanggan dengan segera jika ada yang tidak kena.',
            'Terma pengendali sendiri turut terpakai selain terma ini.',
          ],
        ],
        [
          'notes',
          'Setiap permainan memberi kelebihan kepada kasino, dan road hanya menunjukkan keputusan lalu: road tidak dapat meramal keputusan seterusnya. Tetapkan had anda, dan bermainlah hanya dengan wang yang anda sanggup rugi.',
        ],
      ],
    },
  ],
};
