/*
 * Holds the Indonesian rules text for the games plus one notice, as plain data built once when the
 * module loads. The wording lives here, while payout figures come largely from the odds module and
 * sample hands and longer row sets from the rows module. Small helpers put fixed column heads on
 * rows, and text or rows that suit two games are constants placed in both. A section is a tuple:
 * its first item is a key of topics, and the rest are paragraphs, string lists or tables in
 * reading order. The helpers are const values, so they must stand above the exported object, which
 * calls them while loading.
 */
import * as odds from '../../games/printedOdds';
import type { Cell, RuleContent, Section, Table } from '../content';
import * as rows from '../rows';

/**
 * These four groups fill the example column of the hand tables; other row sets are still reached
 * through the rows namespace. Some captions below describe the exact sample they sit beside, so
 * the two must change together. The caption for niuHands.niu8 says the hand shown is Niu 8, the
 * one for samGongHands.noFaces spells out 9 + 6 + 3 = 18, which scores 8, and the one for
 * barHands.points says the tiles make 3. Swapping a sample in the rows module for another valid
 * hand would leave these sentences false, with no type error to point at them.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Takes one row per argument and keeps them in the order given, so shared rows can be spread in
 * among literal ones. A row needs three cells, in the order bet, winning condition, payout.
 * Cell[][] does not check that length, so a missing or swapped cell still compiles and lands under
 * the wrong head. The payout cell takes a raw odds number, and arithmetic on it is fine: if
 * OneDice1 were 1, the three single-number rows of game 104 would show 1, 2 and 3. Tables with
 * other columns, such as those for roulette or for wins and losses in 105, are written out as
 * literals instead.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['Taruhan', 'Menang jika', 'Bayaran'], rows: bets });
/**
 * Cells run name, sample hand, meaning, and the middle one comes from the groups unpacked above.
 * Row order carries meaning here: the text of 105, 111 and 122 tells the reader that the table
 * ranks hands from the highest down, so sorting the rows another way would change the stated
 * rules. In 105 the comparing section refers to the order "above", meaning the table in the
 * counting section before it, so those two sections cannot trade places. The last row in 111 is a
 * special case, since 2-3-5 ranks lowest yet beats a triple, and its caption has to say so.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['Kombinasi', 'Contoh', 'Arti'], rows: hands });
/**
 * One table object serves both dice games, 104 and 110, where it follows the main bets table in
 * the payouts section. Both games hold the same reference, so code that altered its rows for one
 * would alter the other too; treat it as read-only. Totals work for the picture dice of 110
 * because its play section gives the pictures the numbers 1 to 6, so Ikan, Koin and Ayam make 1 +
 * 4 + 6 = 11. The reversed game described in the notes of 104 pays differently on totals and
 * therefore takes its own rows, rows.reverseSumRows.
 */
const totals: Table = { head: ['Total', 'Bayaran'], rows: rows.sumRows };
/**
 * Tells the reader how to take the payout figures: they are profit per unit staked, and the stake
 * of a winning bet comes back on top. At a payout of 8, a stake of 10 wins 80 and returns 90
 * altogether. A figure of 1 therefore doubles the money rather than merely giving it back.
 * Anything added to the payout columns has to follow the same convention, or this sentence stops
 * being true of it. It is placed as the first item in the notes list of game 101.
 */
const stakeNote =
  'Odds adalah kemenangan untuk setiap unit yang dipertaruhkan. Modal taruhan yang menang juga dikembalikan.';

/**
 * Builds the four sections shared by 102 and 126, which differ in their intro and in extra bet
 * rows. With no extra rows, as in 102, the spread adds nothing and the table keeps its five; 126
 * adds Pair as a sixth. Odd and even have separate rows because seven ranks are odd and six even,
 * so each reads its own odds. Red and black share a row that reads DragonRed, so it holds only
 * while both pay alike. Suits don't count in comparing, so two kings tie, and a stake of 100 on
 * either side then loses 50. Pair also needs matching suits, possible with eight decks.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      'Shoe berisi delapan dek tanpa joker.',
      'Setelah taruhan ditutup, dealer membagikan satu kartu untuk Naga, lalu satu untuk Macan. Tidak ada kartu tambahan.',
      'Ganjil, Genap, Merah, dan Hitam tidak menerima taruhan setelah ronde ke-30 dalam satu shoe.',
    ],
  ],
  [
    'comparing',
    'Kartu yang lebih tinggi menang. As paling rendah dan bernilai 1; J bernilai 11, Q 12, dan K 13. Simbol kartu tidak dihitung, jadi dua kartu yang senilai berarti seri.',
  ],
  [
    'payouts',
    Bets(
      ['Naga, Macan', 'Kartu pihak itu lebih tinggi', odds.dragonTiger.Dragon],
      ['Seri', 'Kedua kartu senilai', odds.dragonTiger.Tie],
      ['Ganjil', 'Kartu pihak itu A, 3, 5, 7, 9, J, atau K', odds.dragonTiger.DragonOdd],
      ['Genap', 'Kartu pihak itu 2, 4, 6, 8, 10, atau Q', odds.dragonTiger.DragonEven],
      ['Merah, Hitam', 'Kartu pihak itu sesuai warna tersebut', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    'Jika seri, taruhan pada Naga dan Macan kalah setengah.',
  ],
];

/**
 * Ranked from the top, and the captions rely on that order: the flush row says just three cards of
 * one suit, which is right only once straight flush has been ruled out above it, and the last row
 * means none of the above. This ranking puts triple over straight flush and flush over straight.
 * The three-card tables in 106 and 121 have both pairs the other way round, so these rows must not
 * be reused there. Game 111 spreads them and appends 2-3-5, while 122 uses them as they are.
 * Pushing that extra row onto this array instead would make it appear in 122 as well.
 */
const duelHands: Cell[][] = [
  ['Triple', threeCards.triple, 'Tiga kartu yang senilai'],
  ['Straight Flush', threeCards.straightFlush, 'Kartu berurutan dengan simbol sama'],
  ['Flush', threeCards.flush, 'Tiga kartu dengan simbol sama'],
  ['Straight', threeCards.straight, 'Kartu berurutan dengan simbol campuran'],
  ['Pair', threeCards.pair, 'Dua kartu yang senilai'],
  ['Kartu Tinggi', threeCards.highCard, 'Bukan salah satu di atas'],
];
/**
 * Says the ranking is "below", so it has to come before the Hands table in the comparing sections
 * of 111 and 122. Pairs are compared before the spare card: 5-5-2 beats 4-4-A, and with 9-9-K
 * against 9-9-4 the king decides. The ace is high in Q-K-A but low in A-2-3, which therefore loses
 * to 2-3-4. As suits are ignored, hands with the same ranks tie, and the payouts text of both
 * games covers that case. The 2-3-5 exception is kept out of this sentence, since it applies to
 * 111 and would be wrong for 122.
 */
const duelOrder =
  'Urutan kombinasi seperti di bawah, dari yang tertinggi. Kombinasi sejenis dibandingkan kartu demi kartu, pair lebih dulu, lalu kartu sisanya. As paling tinggi, kecuali dalam A-2-3, straight terendah. Simbol kartu tidak dihitung.';

/**
 * Opens the payout tables of both 104 and 110. The three rows read sicBo.Big, even in 110, whose
 * other bets read fishShrimpCrab, so a change to that one figure shows in both games, and the rows
 * hold only while small, odd and even pay the same as big. The ranges stop at 4 and 17 because
 * totals of 3 and 18 can come only from triples. A triple inside a range loses as well: 4-4-4
 * makes 12, yet neither big nor even wins, while 6-4-2 also makes 12 and wins both.
 */
const diceBets: Cell[][] = [
  ['Besar', 'Totalnya 11 sampai 17, dan bukan triple', odds.sicBo.Big],
  ['Kecil', 'Totalnya 4 sampai 10, dan bukan triple', odds.sicBo.Big],
  ['Ganjil, Genap', 'Totalnya ganjil atau genap sesuai pilihan Anda, dan bukan triple', odds.sicBo.Big],
];

/**
 * Shared by the play lists of 117 and 121, where it follows the item that explains the call,
 * because it assumes the reader knows that term. It is worded so that it fits both games: it gives
 * no call price, which is twice the ante in 117 and equal to it in 121. With an ante of 10, going
 * on costs 20 more in the first and 10 more in the second, while folding loses the same 10 in
 * either. It names just the ante as lost, since in 121 a Pair Plus bet still stands after a fold.
 */
const pokerFold = 'Jika tidak call sebelum hitung mundur kedua berakhir, Anda fold dan kehilangan ante.';

/**
 * Game keys look like integers, so JavaScript enumerates them in ascending order whatever the
 * order written: 120 comes before 122 although it is typed after it. Any display order must
 * therefore come from elsewhere. A new section needs a first item that exists in topics. Strings
 * with embedded odds are fixed at load, so they don't follow later changes. In 105 the loss
 * figures come from niuNiuLoss and the wins from niuNiu, so a rule change may touch both. Cells
 * written as { text: number } in 127 hold a number in place of Indonesian wording, and rows
 * sharing one differ by their condition.
 */
export const content: RuleContent = {
  topics: {
    intro: 'Pengantar',
    play: 'Cara bermain',
    drawing: 'Aturan kartu ketiga',
    counting: 'Menghitung poin',
    comparing: 'Membandingkan kombinasi',
    tiles: 'Urutan ubin',
    ball: 'Putaran',
    bets: 'Jenis taruhan',
    payouts: 'Bayaran',
    notes: 'Perlu diketahui',
    terms: 'Ketentuan bermain',
    voided: 'Ronde batal',
  },
  games: {
    101: [
      [
        'intro',
        'Kartu dibagikan untuk dua pihak, Banker dan Player, dan Anda bertaruh pada pihak yang lebih dekat ke sembilan poin. Aturan kartu ketiga sudah tetap, jadi tidak ada yang perlu diputuskan setelah bertaruh.',
      ],
      [
        'play',
        [
          'Shoe berisi delapan dek tanpa joker.',
          'Pilih chip, ketuk area taruhan, dan konfirmasi sebelum hitung mundur berakhir.',
          'Kartu pertama dan ketiga untuk Player, kartu kedua dan keempat untuk Banker. Setelah itu tiap pihak dapat menambah satu kartu.',
          'As bernilai 1, kartu 2 sampai 9 sesuai angkanya, dan 10, J, Q, atau K bernilai 0. Hanya digit akhir total yang dihitung: 7 dan 8 menjadi 5 poin.',
        ],
      ],
      [
        'drawing',
        'Delapan atau sembilan poin dari dua kartu pertama disebut natural, dan kedua pihak tidak menambah kartu. Jika tidak, Player menambah kartu pada 0 sampai 5 dan berhenti pada 6 atau 7. Jika Player berhenti, Banker menambah kartu pada 0 sampai 5. Jika Player menambah kartu, tabel ini berlaku:',
        {
          head: ['Poin Banker', 'Banker'],
          rows: [
            ['0, 1, 2', 'Selalu menambah kartu'],
            ['3', 'Menambah kartu kecuali kartu ketiga Player adalah 8'],
            ['4', 'Menambah kartu jika kartu ketiga Player 2 sampai 7'],
            ['5', 'Menambah kartu jika kartu ketiga Player 4 sampai 7'],
            ['6', 'Menambah kartu jika kartu ketiga Player 6 atau 7'],
            ['7', 'Berhenti'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['Banker', 'Poin Banker lebih tinggi', odds.baccarat.Banker],
          ['Player', 'Poin Player lebih tinggi', odds.baccarat.Player],
          ['Seri', 'Poinnya sama', odds.baccarat.Tie],
          ['Banker Pair, Player Pair', 'Dua kartu pertama pihak itu sama angka atau hurufnya', odds.baccarat.BPair],
          ['Any Pair', 'Salah satu pihak dibuka dengan pair', odds.baccarat.AnyPair],
          ['Perfect Pair', 'Salah satu pihak dibuka dengan pair bersimbol sama', odds.baccarat.PerfectPair],
          ['Besar', 'Lima atau enam kartu dibagikan', odds.baccarat.Big],
          ['Kecil', 'Empat kartu dibagikan', odds.baccarat.Small],
          ['Banker Natural, Player Natural', 'Pihak itu mendapat natural', odds.baccarat.BankerNatural],
          ['Super 6', 'Banker menang dengan 6 poin', odds.baccarat.Super6],
          ['Bonus Banker, Bonus Player', 'Pihak itu menang dengan natural', odds.baccarat.BankerDragonBonus],
        ),
        'Taruhan Bonus juga menang jika pihaknya unggul empat poin atau lebih tanpa natural. Taruhan dikembalikan jika dua natural seri.',
        { head: ['Bonus: selisih poin', 'Bayaran'], rows: rows.dragonBonusRows },
        'Taruhan Super Seri menang jika kedua pihak seri tepat pada poin yang Anda pilih.',
        { head: ['Super Seri', 'Bayaran'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          stakeNote,
          'Jika seri, taruhan pada Banker dan Player dikembalikan.',
          `Dengan “Tanpa komisi”, Banker membayar 1:${odds.noCommission.Banker}, atau 1:${odds.noCommission.BankerSix} jika menang dengan 6 poin.`,
          'Besar, Kecil, dan Super Seri tidak menerima taruhan setelah ronde ke-30 dalam satu shoe.',
        ],
      ],
    ],
    102: DragonTiger(
      'Satu kartu untuk Naga, satu untuk Macan, dan yang lebih tinggi menang. Inilah permainan tercepat di kasino.',
    ),
    126: DragonTiger(
      'Ini Naga Macan dengan satu taruhan tambahan, yaitu Pair. Tiap pihak mendapat satu kartu, dan yang lebih tinggi menang.',
      ['Pair', 'Kedua kartu sama nilai dan simbolnya', odds.dragonTiger.Pair],
    ),
    103: [
      [
        'intro',
        'Roda memiliki 37 kantong: angka 1 sampai 36, separuh merah dan separuh hitam, serta satu nol hijau. Anda bertaruh pada tempat bola akan berhenti.',
      ],
      [
        'play',
        [
          'Pasang chip di angka, di garis atau sudut antarangka, atau di area sekeliling kotak angka, lalu konfirmasi sebelum hitung mundur berakhir.',
          'Setiap taruhan diselesaikan sendiri-sendiri. Jika bola jatuh di nol, hanya taruhan yang mencakup nol yang menang.',
        ],
      ],
      [
        'ball',
        'Dealer memutar roda ke satu arah dan melempar bola ke arah sebaliknya. Kantong tempat bola berhenti adalah hasilnya. Jika bola keluar dari roda atau tidak masuk ke kantong, bola dilempar ulang.',
      ],
      [
        'bets',
        'Racetrack dan taruhan khusus memasang beberapa chip dengan satu ketukan. Setiap chip adalah taruhan biasa dan dibayar sesuai tabel di bawah.',
        [
          'Tetangga: satu angka dan kantong di kedua sisinya pada roda.',
          'Voisins, Tiers, Orphelins, dan Jeu 0: sektor pada roda.',
          'Digit akhir: semua angka yang berakhiran digit sama.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Taruhan', 'Mencakup', 'Bayaran'],
          rows: [
            ['Satu angka', 'Satu angka saja', odds.roulette.straight],
            ['Split', 'Dua angka bersebelahan', odds.roulette.split],
            ['Street', 'Sebaris tiga angka, 0-1-2, atau 0-2-3', odds.roulette.street],
            ['Corner', 'Empat angka sesudut, atau 0-1-2-3', odds.roulette.corner],
            ['Six line', 'Dua baris bersebelahan', odds.roulette.sixLine],
            ['Lusin, Kolom', 'Dua belas angka', odds.roulette.dozen],
            ['Merah, Hitam', '18 angka dengan warna itu', odds.roulette.evenMoney],
            ['Ganjil, Genap', '18 angka, tanpa nol', odds.roulette.evenMoney],
            ['Kecil, Besar', '1 sampai 18, atau 19 sampai 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        'Di Rolet Terbalik, taruhan menang jika bola jatuh di luar cakupannya. Di sana nol membuat semua taruhan kalah, kecuali taruhan satu angka pada angka lain.',
        {
          head: ['Taruhan terbalik', 'Bayaran'],
          rows: [
            ['Merah, Hitam, Ganjil, Genap, Kecil, Besar', odds.rouletteReverse.evenMoney],
            ['Lusin, Kolom', odds.rouletteReverse.dozen],
            ['Satu angka', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', 'Tiga dadu dikocok di bawah penutup. Anda bertaruh pada totalnya atau pada sisi yang muncul.'],
      [
        'play',
        [
          'Pasang chip di area mana pun, sebanyak yang Anda mau, lalu konfirmasi sebelum hitung mundur berakhir.',
          'Dealer lalu membuka dadu. Tiga sisi atas adalah hasilnya.',
        ],
      ],
      [
        'bets',
        [
          'Besar, Kecil, Ganjil, dan Genap ditentukan oleh total, dan keempatnya kalah jika keluar triple: tiga dadu yang sama.',
          'Taruhan pada satu total menang setiap kali total itu keluar, termasuk triple.',
          'Taruhan lainnya memilih satu, dua, atau tiga sisi, dalam urutan apa pun.',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Tunggal', 'Satu dadu menunjukkan angka Anda', odds.sicBo.OneDice1],
          ['Tunggal', 'Dua dadu menunjukkannya', 2 * odds.sicBo.OneDice1],
          ['Tunggal', 'Ketiganya menunjukkannya', 3 * odds.sicBo.OneDice1],
          ['Dua dadu', 'Kedua angka Anda muncul', odds.sicBo.TwoDice12],
          ['Pair', 'Minimal dua dadu menunjukkan angka Anda', odds.sicBo.DoubleDice1],
          ['Triple apa saja', 'Ketiga dadu sama', odds.sicBo.AllLeopard],
          ['Tiga angka', 'Tiga angka berbeda pilihan Anda muncul', odds.sicBo.Dice123],
          ['Pair + tunggal', 'Pair dan angka ketiga Anda muncul', odds.sicBo.Dice112],
          ['Triple', 'Ketiga dadu menunjukkan angka Anda', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `Di Sic Bo Terbalik, taruhan menang jika hasilnya di luar cakupannya. Besar, Kecil, Ganjil, dan Genap membayar 1:${odds.sicBoReverse.Big} di sana dan tetap kalah jika keluar triple. Taruhan pada satu total menang jika total lain yang keluar.`,
        { head: ['Total (terbalik)', 'Bayaran'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      [
        'intro',
        'Banker dan tiga Player masing-masing mendapat lima kartu. Anda bertaruh bahwa Player pilihan Anda akan mengalahkan Banker.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok setiap ronde.',
          'Setiap Player punya dua taruhan. Biasa menang atau kalah satu kali taruhan. Ganda dikalikan sesuai kombinasi yang menang, di pihak mana pun.',
          'Taruhan Ganda bisa kalah lima kali nilainya, jadi saldo Anda harus cukup untuk lima kali taruhan sampai ronde selesai.',
        ],
      ],
      [
        'counting',
        'As bernilai 1, kartu 2 sampai 9 sesuai angkanya, dan 10, J, Q, atau K bernilai 10. Jika tiga kartu berjumlah 10, 20, atau 30, terbentuk niu (banteng), dan nilainya adalah digit akhir total dua kartu lainnya.',
        Hands(
          ['5 Gambar', niuHands.fiveFaces, 'Hanya J, Q, dan K'],
          ['Niu Niu', niuHands.niuNiu, 'Dua kartu lainnya berjumlah 10 atau 20'],
          ['Niu 9 sampai 1', niuHands.niu8, 'Di sini Niu 8'],
          ['Tanpa Niu', niuHands.noNiu, 'Tidak ada tiga kartu yang membentuk niu'],
        ),
      ],
      [
        'comparing',
        'Urutan kombinasi seperti di atas, dari yang tertinggi. Jika sama, kartu tertinggi yang menentukan: K tertinggi, As terendah, lalu sekop, hati, wajik, keriting. Tidak ada seri.',
      ],
      [
        'payouts',
        {
          head: ['Taruhan', 'Kombinasi menang', 'Kalah', 'Menang'],
          rows: [
            ['Biasa', 'Apa saja', `${odds.niuNiuLoss.Equal} × taruhan`, odds.niuNiu.Equal],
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
        'Banker dan tiga Player masing-masing mendapat tiga kartu. Anda bertaruh pada hasil Player pilihan Anda melawan Banker, atau pada kartunya sendiri.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok setiap ronde.',
          'Setiap Player punya taruhan Menang, Kalah, Seri, Sam Gong, dan Pair Plus. Banker hanya punya Pair Plus.',
        ],
      ],
      [
        'counting',
        'As bernilai 1, kartu 2 sampai 9 sesuai angkanya, dan 10, J, Q, atau K bernilai 0. Digit akhir totalnya adalah poinnya. J, Q, dan K adalah kartu gambar; 10 bukan.',
        Hands(
          ['Sam Gong', samGongHands.threeFaces, 'Tiga kartu gambar'],
          ['Dua gambar, 8', samGongHands.twoFaces, '8 poin dengan dua kartu gambar'],
          ['8 poin', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      [
        'comparing',
        'Sam Gong mengalahkan semuanya. Di luar itu, poin lebih tinggi menang, dan jika poin sama, kartu gambar lebih banyak yang menang. Jika keduanya sama, hasilnya seri.',
      ],
      [
        'payouts',
        Bets(
          ['Menang', 'Player mengalahkan Banker', odds.samGong.Win],
          ['Kalah', 'Banker mengalahkan Player', odds.samGong.Lose],
          ['Seri', 'Kedua pihak seri', odds.samGong.Tie],
          ['Sam Gong', 'Player punya tiga kartu gambar', odds.samGong.ThreeFace],
        ),
        'Jika seri, Menang dan Kalah dikembalikan. Pair Plus dibayar sesuai kombinasi terbaik pihak itu, baik pihak itu menang maupun tidak.',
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
      ['intro', 'Setumpuk manik dihitung empat-empat. Anda bertaruh pada sisanya di akhir: 1, 2, 3, atau 4.'],
      [
        'play',
        [
          'Dealer menutup sebagian tumpukan dengan cangkir, lalu taruhan dibuka.',
          'Setelah taruhan ditutup, manik yang tertutup dihitung empat-empat. Kelompok terakhir, berisi satu sampai empat manik, adalah hasilnya.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Fan', 'Satu angka pilihan Anda keluar', odds.fanTan.Fan],
          ['Nim', 'Angka pertama Anda keluar. Angka kedua mengembalikan taruhan', odds.fanTan.Nim],
          ['Kwok', 'Salah satu dari dua angka Anda keluar', odds.fanTan.Kwok],
          ['Ganjil, Genap', '1 atau 3 untuk Ganjil; 2 atau 4 untuk Genap', odds.fanTan.Odd],
          [
            'Nga',
            'Salah satu dari dua angka keluar. Satu angka lain mengembalikan taruhan dan satu lagi kalah',
            odds.fanTan.Nga,
          ],
          ['Ssh', 'Salah satu dari tiga angka Anda keluar', odds.fanTan.Ssh],
        ),
        'Odds sudah memperhitungkan komisi 5% dari kemenangan.',
      ],
    ],
    108: [
      [
        'intro',
        'Empat keping, merah di satu sisi dan putih di sisi lain, dikocok di bawah mangkuk. Anda bertaruh pada jumlah keping yang menunjukkan sisi merah.',
      ],
      [
        'play',
        [
          'Pasang chip di area taruhan dan konfirmasi sebelum hitung mundur berakhir.',
          'Dealer mengangkat mangkuk, lalu sisi merah dihitung.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Ganjil', '1 atau 3 keping merah', odds.seDie.Odd],
          ['Genap', '0, 2, atau 4 keping merah', odds.seDie.Odd],
          ['Besar', '3 atau 4 keping merah', odds.seDie.Big],
          ['Kecil', '0 atau 1 keping merah', odds.seDie.Big],
          ['3 merah 1 putih, 3 putih 1 merah', 'Keping jatuh persis seperti itu', odds.seDie.R3W1],
          ['4 merah, 4 putih', 'Keempatnya menunjukkan warna itu', odds.seDie.R4],
        ),
        'Jika dua merah dan dua putih, Besar dan Kecil dikembalikan.',
      ],
    ],
    110: [
      ['intro', 'Tiga dadu bergambar dikocok di bawah penutup. Anda bertaruh pada gambar atau totalnya.'],
      [
        'play',
        'Pasang chip di area taruhan dan konfirmasi sebelum hitung mundur berakhir. Setiap gambar punya angka:',
        {
          head: ['Gambar', 'Angka'],
          rows: [
            ['Ikan', '1'],
            ['Udang', '2'],
            ['Labu', '3'],
            ['Koin', '4'],
            ['Kepiting', '5'],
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
          ['Gambar', 'Ketiganya menunjukkannya', 3 * odds.fishShrimpCrab.Dice1],
          ['Triple apa saja', 'Ketiganya menunjukkan gambar yang sama', odds.fishShrimpCrab.Anytriples],
          ['Triple', 'Ketiganya menunjukkan gambar Anda', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      [
        'intro',
        'Naga dan Phoenix masing-masing mendapat tiga kartu. Anda bertaruh pada pihak yang kartunya lebih baik, atau pada jenis kombinasi yang menang.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok setiap ronde.',
          'Setelah taruhan ditutup, kartu dibagikan bergantian, mulai dari Naga.',
        ],
      ],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, [
          '2-3-5',
          threeCards.twoThreeFive,
          'Simbol campuran. Kombinasi terendah, tetapi mengalahkan triple',
        ]),
      ],
      [
        'payouts',
        Bets(
          ['Naga, Phoenix', 'Kartu pihak itu lebih baik', odds.goldenFlower.Dragon],
          ['Pair 9+', 'Kombinasi yang menang adalah pair sembilan atau lebih baik', odds.goldenFlower.Pair9Plus],
          ['Straight', 'Kombinasi yang menang adalah straight', odds.goldenFlower.Straight],
          ['Flush', 'Kombinasi yang menang adalah flush', odds.goldenFlower.Flush],
          ['Straight Flush', 'Kombinasi yang menang adalah straight flush', odds.goldenFlower.StraightFlush],
          ['Triple', 'Kombinasi yang menang adalah triple', odds.goldenFlower.AnyTriple],
        ),
        'Jika seri, Naga dan Phoenix dikembalikan, dan taruhan lain mengikuti kombinasi yang seri itu.',
      ],
    ],
    112: [
      [
        'intro',
        'Banker dan tiga Player masing-masing mendapat dua ubin domino Tiongkok. Anda bertaruh apakah Player pilihan Anda menang atau kalah melawan Banker.',
      ],
      [
        'play',
        [
          'Seluruh 32 ubin dikocok setiap ronde.',
          'Setelah taruhan ditutup, ubin keempat pihak dibuka, dan setiap Player dibandingkan dengan Banker.',
        ],
      ],
      [
        'counting',
        'Dua ubin yang membentuk salah satu kombinasi bernama ini mengalahkan poin berapa pun. Untuk kombinasi lain, yang dihitung adalah digit akhir total bulatannya: 11 dan 6 menjadi 7 poin.',
        { head: ['Urutan', 'Kombinasi', 'Contoh'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          'Kombinasi bernama yang lebih tinggi menang; jika tidak ada, poin lebih tinggi menang.',
          'Jika sama, ubin tunggal yang lebih tinggi menang. Urutan ubin tunggal sama dengan pair-nya di atas, kecuali dua ubin Pair Agung yang paling rendah.',
          'Banker menang jika itu pun sama, dan setiap kali kedua pihak mendapat 0 poin.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Menang', 'Player mengalahkan Banker', odds.paiGow.Player1win],
          ['Kalah', 'Banker mengalahkan Player', odds.paiGow.Player1lose],
        ),
      ],
    ],
    113: [
      [
        'intro',
        'Banker dan tiga Player masing-masing mendapat dua ubin mahjong. Anda bertaruh pada hasil Player pilihan Anda melawan Banker.',
      ],
      [
        'play',
        [
          'Satu set berisi 40 ubin: masing-masing empat untuk satu sampai sembilan bulatan, dan empat ubin kosong. Set dipakai lima ronde, lalu dikocok.',
          'Setelah taruhan ditutup, ubin keempat pihak dibuka.',
        ],
      ],
      [
        'counting',
        'Ubin bernilai sesuai bulatannya, dan ubin kosong bernilai setengah poin. Puluhan dibuang dari total: 7 dan 6 menjadi 3 poin.',
      ],
      [
        'tiles',
        Hands(
          ['Pair Kosong', barHands.blanks, 'Kombinasi tertinggi'],
          ['Pair', barHands.pair, 'Dari sembilan sampai satu'],
          ['Dua-Delapan', barHands.twoEight, 'Mengalahkan poin berapa pun'],
          ['9½ poin', barHands.half, 'Poin tertinggi'],
          ['Poin', barHands.points, '9 sampai 0; di sini 3'],
        ),
      ],
      [
        'comparing',
        'Kombinasi yang lebih tinggi menang. Jika poin sama, pihak yang ubin tertingginya punya lebih banyak bulatan menang. Dua pihak dengan ubin yang sama berarti seri.',
      ],
      [
        'payouts',
        Bets(
          ['Menang', 'Player mengalahkan Banker', odds.thisBar.Player1Win],
          ['Kalah', 'Banker mengalahkan Player', odds.thisBar.Player1Lose],
          ['Seri', 'Kedua pihak seri', odds.thisBar.Player1Tie],
          ['Pair', 'Player punya pair', odds.thisBar.Player1Pair],
        ),
        'Jika seri, Menang dan Kalah dikembalikan.',
      ],
    ],
    117: [
      [
        'intro',
        'Poker lima kartu melawan dealer. Semua orang di meja memainkan kartu yang sama, dan masing-masing memutuskan sendiri apakah akan lanjut.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok setiap ronde. Pasang ante Anda selama hitung mundur pertama.',
          'Anda lalu melihat lima kartu Anda dan satu kartu dealer. Untuk lanjut, call: nilainya dua kali ante.',
          pokerFold,
          'Dealer membuka empat kartu lainnya, dan memenuhi syarat dengan As dan King, atau kombinasi yang lebih baik.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Hasil', 'Ante', 'Call'],
          rows: [
            ['Dealer tidak memenuhi syarat', 1, 'Dikembalikan'],
            ['Kartu Anda lebih baik', 1, 'Dibayar seperti di bawah'],
            ['Kartu kedua pihak sama', 'Dikembalikan', 'Dikembalikan'],
            ['Kartu dealer lebih baik', 'Kalah', 'Kalah'],
          ],
        },
        'Urutan kombinasi seperti di bawah, dari yang tertinggi. Kombinasi sejenis dibandingkan kartu demi kartu; simbol kartu tidak dihitung.',
        { head: ['Kartu Anda', 'Contoh', 'Bayaran call'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      [
        'intro',
        'Poker tiga kartu melawan dealer. Semua orang di meja memainkan kartu yang sama, dan masing-masing memutuskan sendiri apakah akan lanjut.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok setiap ronde. Pasang ante Anda selama hitung mundur pertama; bersamanya Anda boleh menambah taruhan Pair Plus.',
          'Anda lalu melihat tiga kartu Anda. Untuk lanjut, call: nilainya sama dengan ante.',
          pokerFold,
          'Dealer membuka tiga kartu, dan memenuhi syarat dengan kartu tinggi Q atau kombinasi yang lebih baik.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Hasil', 'Ante', 'Call'],
          rows: [
            ['Dealer tidak memenuhi syarat', 1, 'Dikembalikan'],
            ['Kartu Anda lebih baik', 1, 1],
            ['Kartu kedua pihak sama', 'Dikembalikan', 'Dikembalikan'],
            ['Kartu dealer lebih baik', 'Kalah', 'Kalah'],
          ],
        },
        'Urutan kombinasi seperti di bawah, dari yang tertinggi: dengan tiga kartu, straight mengalahkan flush. Bonus ante dibayar jika Anda sudah call, meskipun dealer menang. Pair Plus hanya bergantung pada kartu Anda dan tetap berlaku meskipun Anda fold.',
        {
          head: ['Kartu Anda', 'Contoh', 'Bonus', 'Pair Plus'],
          rows: [
            ['Straight Flush', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['Three of a Kind', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['Straight', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['Flush', threeCards.flush, '–', odds.pairPlus.Flush],
            ['Pair', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['Kartu Tinggi', threeCards.highCard, '–', 'Kalah'],
          ],
        },
      ],
    ],
    127: [
      [
        'intro',
        'Anda bermain melawan dealer: kartu yang lebih dekat ke 21 menang, dan kartu yang melebihi 21 kalah. Duduk di kursi sendiri, atau pasang Bet Behind di kursi orang lain.',
      ],
      [
        'play',
        [
          'Shoe berisi delapan dek tanpa joker. Duduk di kursi kosong, pasang ante di sana, dan konfirmasi sebelum hitung mundur berakhir.',
          'Tiap kursi mendapat dua kartu dan dealer satu kartu. Jika kartu itu as, Anda dapat membeli asuransi seharga setengah ante. Jika kartu lain, Anda dapat menyerah dan menerima kembali setengah ante.',
          'Lalu tiap kursi bermain bergiliran. Hit mengambil satu kartu, dan Stand mengakhiri giliran. Double mengambil satu kartu terakhir dengan tambahan satu ante. Split memisahkan dua kartu bernilai sama menjadi dua bagian, juga dengan tambahan satu ante.',
          'Satu bagian berisi paling banyak lima kartu. Jika Anda tidak memutuskan tepat waktu, dianggap Stand.',
          'Dealer mengambil kartu sampai 16 dan berhenti mulai 17.',
        ],
      ],
      [
        'counting',
        'As bernilai 1 atau 11, kartu 2 sampai 9 sesuai angkanya, dan 10, J, Q, atau K bernilai 10. Dua kartu pertama as dan kartu bernilai 10 adalah Blackjack, yang mengalahkan semua 21 lainnya.',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, 'Kartu Anda menang', odds.blackJack.Win],
          [{ text: 6219 }, 'Anda menang dengan Blackjack', odds.blackJack.BlackJack],
          [{ text: 729 }, 'Dealer mendapat Blackjack', odds.blackJack.Insurance],
          [{ text: 6317 }, 'Dua kartu pertama Anda sama angka dan simbolnya', odds.blackJack.PerfectPair],
          [{ text: 6317 }, 'Sama angka dan warnanya', odds.blackJack.ColouredPair],
          [{ text: 6317 }, 'Sama angkanya', odds.blackJack.MixedPair],
        ),
        'Jika kedua pihak sama, ante dikembalikan. Bet Behind mengikuti bagian pertama kursi itu dan dibayar seperti ante.',
        '21+3 memakai dua kartu pertama Anda dan kartu pertama dealer sebagai kombinasi poker:',
        { head: ['21+3', 'Contoh', 'Bayaran'], rows: rows.PlusThreeRows('Three of a Kind satu simbol') },
      ],
    ],
    122: [
      [
        'intro',
        'Merah dan Hitam masing-masing mendapat tiga kartu. Anda bertaruh pada pihak yang kartunya lebih baik, atau lewat Hoki pada jenis kombinasi yang menang.',
      ],
      [
        'play',
        [
          'Satu dek tanpa joker dikocok setiap ronde.',
          'Setelah taruhan ditutup, kartu dibagikan bergantian, mulai dari Hitam.',
        ],
      ],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['Merah, Hitam', 'Kartu pihak itu lebih baik', odds.redBlack.Red],
          ['Hoki', 'Kombinasi yang menang adalah pair sembilan sampai As', odds.redBlack.Pair9Plus],
          ['Hoki', 'Straight yang menang', odds.redBlack.Straight],
          ['Hoki', 'Flush yang menang', odds.redBlack.Flush],
          ['Hoki', 'Straight flush yang menang', odds.redBlack.StraightFlush],
          ['Hoki', 'Triple yang menang', odds.redBlack.AnyTriple],
        ),
        'Jika seri, Merah dan Hitam dikembalikan, dan Hoki mengikuti kombinasi yang seri itu.',
      ],
    ],
    120: [
      [
        'intro',
        'Sebuah roda tegak dibagi menjadi 54 segmen berangka. Anda bertaruh pada angka tempat roda akan berhenti. Saat ini tidak ada meja permainan ini di lobi.',
      ],
      [
        'play',
        [
          'Pasang chip di satu angka atau lebih dan konfirmasi sebelum hitung mundur berakhir.',
          'Dealer memutar roda. Segmen di bawah penunjuk menang, dan membayar sesuai angkanya.',
        ],
      ],
      ['payouts', { head: ['Angka', 'Segmen', 'Bayaran'], rows: rows.wheelRows }],
    ],
    128: [
      [
        'intro',
        'Satu kartu, yaitu joker, dibuka. Anda bertaruh pada pihak, Andar atau Bahar, yang lebih dulu mendapat kartu senilai.',
      ],
      [
        'play',
        [
          'Satu dek dikocok setiap ronde, dan joker diperlihatkan selama taruhan dibuka.',
          'Setelah taruhan ditutup, kartu dibagikan bergantian ke kedua pihak, mulai dari Andar.',
          'Kartu pertama yang senilai dengan joker mengakhiri ronde, apa pun simbolnya. Tidak ada seri.',
        ],
      ],
      [
        'bets',
        'Ada dua taruhan. Andar mendapat kartu pertama sehingga sedikit lebih sering menang; karena itu bayarannya sedikit lebih kecil.',
      ],
      [
        'payouts',
        Bets(
          ['Andar', 'Kartu yang cocok jatuh di Andar', odds.andarBahar.Andar],
          ['Bahar', 'Kartu yang cocok jatuh di Bahar', odds.andarBahar.Bahar],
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
            'Anda hanya boleh bermain jika sudah cukup umur dan hukum di tempat Anda mengizinkannya.',
            'Akun Anda hanya untuk Anda. Rahasiakan kata sandi dan pola Anda, dan keluarlah dari akun di perangkat bersama.',
            'Taruhan berlaku setelah diterima server, dan tidak bisa ditarik kembali. Chip yang belum dikonfirmasi saat hitung mundur berakhir tidak dipertaruhkan.',
            'Jika koneksi atau video terputus, taruhan yang diterima tetap berlaku dan diselesaikan seperti biasa. Anda bisa melihatnya di laporan Anda.',
            'Video dan layar bisa tertinggal dari meja. Jika berbeda dari catatan server, catatan itulah yang berlaku.',
            'Periksa saldo dan laporan Anda, dan segera hubungi layanan pelanggan jika ada yang janggal.',
            'Ketentuan operator juga berlaku di samping ketentuan ini.',
          ],
        ],
        [
          'notes',
          'Di setiap permainan kasino punya keunggulan, dan road hanya menunjukkan hasil lalu: road tidak bisa meramal hasil berikutnya. Tetapkan batas Anda, dan bermainlah hanya dengan uang yang sanggup Anda relakan.',
        ],
      ],
    },
  ],
};
