/*
 * Builds the English rule texts as one constant: for each game id, a sequence of sections, and
 * after the games the notices that belong to no single game. A section is an array with a topic
 * key first, followed by its blocks: a string, an array of strings or a table with head and rows.
 * Payout figures and example hands are read from the odds and rows modules, while the prose around
 * them is typed by hand, so a rule changed elsewhere needs its sentences checked here. Small
 * helpers and shared fragments supply the parts that several games repeat. They are constants
 * evaluated once, at load, so they must stand above the content literal that uses them.
 */
import * as odds from '../../games/printedOdds';
import { type Cell, englishTopics, type RuleContent, type Section, type Table } from '../content';
import * as rows from '../rows';

/**
 * These example hands are shared between tables, so changing one changes every game that shows it:
 * threeCards serves 106, 111, 121 and 122. They carry cards, not a ranking, because the games
 * disagree: a flush stands above a straight in 111 and 122 but below it in 121. Several are
 * described in words right beside the cell and must keep matching them. The niu8 hand has to be a
 * Niu 8, barHands.points has to come to 3, and samGongHands.noFaces has to be 9, 6 and 3, whose
 * sum of 18 leaves 8 points.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Each argument is one row, with its cells in the order of the head. The type does not check the
 * length of a row, so a missing cell would compile and leave a column short. A bet whose pay
 * depends on the outcome takes several rows under one name. In game 104 a Single on 4 with dice
 * 4-4-2 falls under "Two dice show it" and pays twice OneDice1, which is why those rows multiply
 * one figure instead of reading three. Tables with other columns, such as the roulette payouts,
 * are written out as literals.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['Bet', 'Wins when', 'Pays'], rows: bets });
/**
 * Works like Bets, but the middle cell is an example hand. The order of the arguments matters: the
 * text of game 105 says that hands rank "as above, highest first", and 111 and 122 say "as below",
 * so a reordered row would state a wrong ranking. One row may stand for a range, as "Niu 9 to 1"
 * does with a single example. By the counting rule there, K, 6 and 4 make 20, and 9 and 9 make 18,
 * so that hand is a Niu 8. Hand tables that also show a payout do not use this helper, since they
 * need another head.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['Hand', 'Example', 'Meaning'], rows: hands });
/**
 * Games 104 and 110 both place this same object after their bets, so the two always print the same
 * pay for a total; if they ever differ, one of them needs its own table. A bet on a total also
 * wins on a triple, unlike the bets in diceBets: 2-2-2 makes 6, which pays the bet on 6 while
 * Small and Even lose. The reverse-scoring totals in 104 come from separate rows.
 */
const totals: Table = { head: ['Total', 'Pays'], rows: rows.sumRows };
/**
 * This is the convention for reading the payout figures: they give the net win, without the stake.
 * At odds of 8, a stake of 10 wins 80 and the player receives 90. It follows that "Returned" in an
 * outcome table means the stake comes back with no win, which is different from a printed 1, where
 * the stake comes back together with an equal win. The sentence is shown in the notes of game 101.
 */
const stakeNote = 'Odds are the win for each unit staked. A winning stake is returned as well.';

/**
 * Returns the complete sections for games 102 and 126, which differ in their intro and in the
 * extra rows. Those rows go after Red, Black; 102 passes none, so the spread adds nothing and five
 * rows remain, while 126 adds Pair as a sixth. One row covers both sides, and one covers both
 * colours, yet the figure is read from the Dragon's key, so it holds only while the Tiger and
 * Black pay the same. Odd and Even need separate rows because seven ranks are odd and six even. On
 * a tie, a stake of 100 on Dragon brings back 50.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      'The shoe holds eight decks without jokers.',
      'When betting closes, the dealer deals one card to the Dragon and then one to the Tiger. No more cards are drawn.',
      'Odd, Even, Red and Black take no bets after round 30 of a shoe.',
    ],
  ],
  [
    'comparing',
    'The higher card wins. The ace is lowest and counts 1; the jack counts 11, the queen 12 and the king 13. Suits do not rank, so two cards of the same rank tie.',
  ],
  [
    'payouts',
    Bets(
      ['Dragon, Tiger', 'That side has the higher card', odds.dragonTiger.Dragon],
      ['Tie', 'Both cards have the same rank', odds.dragonTiger.Tie],
      ['Odd', 'That side’s card is A, 3, 5, 7, 9, J or K', odds.dragonTiger.DragonOdd],
      ['Even', 'That side’s card is 2, 4, 6, 8, 10 or Q', odds.dragonTiger.DragonEven],
      ['Red, Black', 'That side’s card has that colour', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    'On a tie, bets on Dragon and Tiger lose half their stake.',
  ],
];

/**
 * The kinds of hand common to games 111 and 122, highest first, in the order that duelOrder
 * announces. Here a triple tops a straight flush and a flush tops a straight, so this list does
 * not fit 121, where the straight flush leads and a straight beats a flush. Both games spread it
 * into Hands, which copies the rows into a new array; 111 can therefore add its 2-3-5 row at the
 * end without that row turning up in 122. That row comes last as the lowest hand, and its own text
 * gives the exception that it beats a triple.
 */
const duelHands: Cell[][] = [
  ['Triple', threeCards.triple, 'Three cards of one rank'],
  ['Straight flush', threeCards.straightFlush, 'A run in one suit'],
  ['Flush', threeCards.flush, 'Three cards of one suit'],
  ['Straight', threeCards.straight, 'A run in mixed suits'],
  ['Pair', threeCards.pair, 'Two cards of one rank'],
  ['High card', threeCards.highCard, 'None of these'],
];
/**
 * Must stand directly before the hand table in a section, because it says "as below". Comparing
 * the pair first means that 9-9-2 beats 8-8-A, although the ace is the highest odd card. Without a
 * pair the first difference decides: K-9-4 beats K-8-7. With aces high, A-K-Q is the top straight
 * and A-2-3 the bottom one. As suits do not count, equal ranks tie, which is why both games also
 * say what happens to bets on a tie. The 2-3-5 exception is left to the table of 111, since this
 * text also serves 122, which has no such rule.
 */
const duelOrder =
  'Hands rank as below, highest first. Hands of the same kind are compared card by card, a pair before its odd card. Aces are high, except in A-2-3, the lowest straight. Suits do not rank.';

/**
 * The first payout rows of games 104 and 110. All three read odds.sicBo.Big, even in 110, whose
 * other bets use odds.fishShrimpCrab, so they are right only while Big, Small, Odd and Even pay
 * alike and in both games. The ranges stop at 4 and 17 because a total of 3 or 18 can come only
 * from a triple, 1-1-1 or 6-6-6. Triples inside the ranges need the extra condition: 3-4-5 makes
 * 12 and wins Big and Even, while 4-4-4 also makes 12 and loses both.
 */
const diceBets: Cell[][] = [
  ['Big', 'The total is 11 to 17, and not a triple', odds.sicBo.Big],
  ['Small', 'The total is 4 to 10, and not a triple', odds.sicBo.Big],
  ['Odd, Even', 'The total is odd, or even, and not a triple', odds.sicBo.Big],
];

/**
 * Shared by games 117 and 121, where it follows the step that explains the call; the "second
 * countdown" makes sense because an earlier step places the ante during the first. It names the
 * ante alone so that it stays true in both games: in 121 a Pair Plus bet survives a fold, as the
 * payout text there says. The price of staying in differs and so is kept out of this sentence.
 * With an ante of 10, folding costs 10 in either game, but calling adds 20 in 117 and 10 in 121.
 */
const pokerFold = 'If you do not call before the second countdown ends, you fold and lose the ante.';

/**
 * The keys of games are numeric ids, and JavaScript enumerates integer keys in ascending order, so
 * a loop meets 120 before 127 although it is written after it; the order here cannot set a display
 * order. Within a game the order of sections and blocks does matter, because sentences point
 * "above" or "below" to a table. In game 127 some cells are objects holding a text number instead
 * of English words, so a bet's name there is not edited in this text. Limits such as round 30 or
 * the 5% commission are plain prose and do not follow the odds module.
 */
export const content: RuleContent = {
  topics: englishTopics,
  games: {
    101: [
      [
        'intro',
        'Two hands are dealt, the Banker’s and the Player’s, and you bet on which comes closer to nine points. The drawing rules are fixed, so there is nothing to decide once you have bet.',
      ],
      [
        'play',
        [
          'The shoe holds eight decks without jokers.',
          'Choose a chip, tap a bet area and confirm before the countdown ends.',
          'The first and third cards go to the Player, the second and fourth to the Banker. Each hand may then draw one more.',
          'An ace counts 1, a 2 to 9 its face value, and a 10, J, Q or K counts 0. Only the last digit of the sum counts: 7 and 8 make 5 points.',
        ],
      ],
      [
        'drawing',
        'Eight or nine points on the first two cards is a natural, and neither hand draws. Otherwise the Player draws on 0 to 5 and stands on 6 or 7. If the Player stands, the Banker draws on 0 to 5. If the Player has drawn, this table applies:',
        {
          head: ['Banker’s points', 'The Banker'],
          rows: [
            ['0, 1, 2', 'Always draws'],
            ['3', 'Draws unless the Player’s third card is an 8'],
            ['4', 'Draws if the Player’s third card is 2 to 7'],
            ['5', 'Draws if the Player’s third card is 4 to 7'],
            ['6', 'Draws if the Player’s third card is 6 or 7'],
            ['7', 'Stands'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['Banker', 'The Banker has more points', odds.baccarat.Banker],
          ['Player', 'The Player has more points', odds.baccarat.Player],
          ['Tie', 'The points are equal', odds.baccarat.Tie],
          ['Banker Pair, Player Pair', 'That hand’s first two cards have the same rank', odds.baccarat.BPair],
          ['Any Pair', 'Either hand starts with a pair', odds.baccarat.AnyPair],
          ['Perfect Pair', 'Either hand starts with a pair of the same suit', odds.baccarat.PerfectPair],
          ['Big', 'Five or six cards are dealt', odds.baccarat.Big],
          ['Small', 'Four cards are dealt', odds.baccarat.Small],
          ['Banker Natural, Player Natural', 'That hand is a natural', odds.baccarat.BankerNatural],
          ['Super 6', 'The Banker wins with 6 points', odds.baccarat.Super6],
          ['Banker Bonus, Player Bonus', 'That hand wins with a natural', odds.baccarat.BankerDragonBonus],
        ),
        'A Bonus bet also wins when its hand wins by four points or more without a natural. It is returned when two naturals tie.',
        { head: ['Bonus: winning margin', 'Pays'], rows: rows.dragonBonusRows },
        'A Super Tie bet wins when the hands tie at exactly the points you chose.',
        { head: ['Super Tie', 'Pays'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          stakeNote,
          'On a tie, bets on Banker and Player are returned.',
          `With “No commission” on, Banker pays 1:${odds.noCommission.Banker}, or 1:${odds.noCommission.BankerSix} when it wins with 6 points.`,
          'Big, Small and Super Tie take no bets after round 30 of a shoe.',
        ],
      ],
    ],
    102: DragonTiger(
      'One card for the Dragon, one for the Tiger, and the higher one wins. It is the quickest game on the floor.',
    ),
    126: DragonTiger(
      'This is Dragon Tiger with one more bet, the Pair. One card goes to each side, and the higher one wins.',
      ['Pair', 'Both cards have the same rank and the same suit', odds.dragonTiger.Pair],
    ),
    103: [
      [
        'intro',
        'The wheel has 37 pockets: the numbers 1 to 36, half red and half black, and one green zero. You bet on where the ball will come to rest.',
      ],
      [
        'play',
        [
          'Put chips on a number, on the line or corner between numbers, or on the areas around the grid, and confirm before the countdown ends.',
          'Each bet is settled by itself. When the ball lands on zero, only bets that cover the zero win.',
        ],
      ],
      [
        'ball',
        'The dealer spins the wheel one way and throws the ball the other. The pocket in which the ball comes to rest is the result. If the ball leaves the wheel or does not settle in a pocket, it is thrown again.',
      ],
      [
        'bets',
        'The racetrack and the special bets lay several chips with one tap. Each chip is an ordinary bet and pays as in the table below.',
        [
          'Neighbours: a number and the pockets on either side of it on the wheel.',
          'Voisins, Tiers, Orphelins and Jeu 0: sectors of the wheel.',
          'Finals: every number that ends in the same digit.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Bet', 'Covers', 'Pays'],
          rows: [
            ['Straight up', 'One number', odds.roulette.straight],
            ['Split', 'Two numbers side by side', odds.roulette.split],
            ['Street', 'A row of three, or 0-1-2 or 0-2-3', odds.roulette.street],
            ['Corner', 'A square of four, or 0-1-2-3', odds.roulette.corner],
            ['Six line', 'Two rows side by side', odds.roulette.sixLine],
            ['Dozen, Column', 'Twelve numbers', odds.roulette.dozen],
            ['Red, Black', 'The 18 numbers of that colour', odds.roulette.evenMoney],
            ['Odd, Even', '18 numbers, without zero', odds.roulette.evenMoney],
            ['Small, Big', '1 to 18, or 19 to 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        'At a reverse-scoring table a bet wins when the ball lands outside it. Zero loses every bet there except a straight-up bet on another number.',
        {
          head: ['Reverse-scoring bet', 'Pays'],
          rows: [
            ['Red, Black, Odd, Even, Small, Big', odds.rouletteReverse.evenMoney],
            ['Dozen, Column', odds.rouletteReverse.dozen],
            ['Straight up', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', 'Three dice are shaken under a cover. You bet on their total, or on the faces that they show.'],
      [
        'play',
        [
          'Put chips on as many areas as you like and confirm before the countdown ends.',
          'The dealer then shows the dice. The three top faces are the result.',
        ],
      ],
      [
        'bets',
        [
          'Big, Small, Odd and Even go by the total, and all four lose on a triple: three dice alike.',
          'A bet on one total wins whenever the dice add up to it, a triple included.',
          'The other bets name one, two or three faces, in any order.',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Single', 'One die shows your number', odds.sicBo.OneDice1],
          ['Single', 'Two dice show it', 2 * odds.sicBo.OneDice1],
          ['Single', 'All three show it', 3 * odds.sicBo.OneDice1],
          ['Two dice', 'Both of your numbers show', odds.sicBo.TwoDice12],
          ['Pair', 'At least two dice show your number', odds.sicBo.DoubleDice1],
          ['Any triple', 'All three dice are alike', odds.sicBo.AllLeopard],
          ['Three singles', 'The dice show your three different numbers', odds.sicBo.Dice123],
          ['Pair and single', 'The dice show your pair and your third number', odds.sicBo.Dice112],
          ['Triple', 'All three dice show your number', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `At a reverse-scoring table a bet wins when the result lies outside it. Big, Small, Odd and Even pay 1:${odds.sicBoReverse.Big} there and still lose on a triple. A bet on a total wins when any other total is thrown.`,
        { head: ['Reverse-scoring total', 'Pays'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      ['intro', 'The Banker and three Players get five cards each. You bet on a Player to beat the Banker.'],
      [
        'play',
        [
          'One deck without jokers is shuffled for every round.',
          'Each Player has two bets. Equal wins or loses one stake. Double is multiplied by the winning hand, whichever side holds it.',
          'A Double bet can lose five times its stake, so your balance must cover five stakes until the round is settled.',
        ],
      ],
      [
        'counting',
        'An ace counts 1, a 2 to 9 its face value, and a 10, J, Q or K counts 10. If three of the cards add up to 10, 20 or 30, the hand has a niu (a bull), and the last digit of the other two cards’ sum is its value.',
        Hands(
          ['Five Faces', niuHands.fiveFaces, 'Only J, Q and K'],
          ['Niu Niu', niuHands.niuNiu, 'The other two make 10 or 20'],
          ['Niu 9 to 1', niuHands.niu8, 'Here Niu 8'],
          ['No Niu', niuHands.noNiu, 'No three make a niu'],
        ),
      ],
      [
        'comparing',
        'Hands rank as above, highest first. Between equal hands the highest single card decides: king high, ace low, and then spades, hearts, diamonds, clubs. There are no ties.',
      ],
      [
        'payouts',
        {
          head: ['Bet', 'Winning hand', 'A loss costs', 'A win pays'],
          rows: [
            ['Equal', 'Any', `${odds.niuNiuLoss.Equal} × stake`, odds.niuNiu.Equal],
            ['Double', 'No Niu to Niu 6', `${odds.niuNiuLoss.NoNiu} × stake`, odds.niuNiu.NoNiu],
            ['Double', 'Niu 7 to 9', `${odds.niuNiuLoss.Niu7} × stake`, odds.niuNiu.Niu7],
            ['Double', 'Niu Niu', `${odds.niuNiuLoss.NiuNiu} × stake`, odds.niuNiu.NiuNiu],
            ['Double', 'Five Faces', `${odds.niuNiuLoss.WuGong} × stake`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      [
        'intro',
        'The Banker and three Players get three cards each. You bet on how a Player fares against the Banker, or on the cards themselves.',
      ],
      [
        'play',
        [
          'One deck without jokers is shuffled for every round.',
          'Each Player has the bets Win, Lose, Tie, Sam Gong and Pair Plus. The Banker has Pair Plus only.',
        ],
      ],
      [
        'counting',
        'An ace counts 1, a 2 to 9 its face value, and a 10, J, Q or K counts 0. The last digit of the sum is the hand’s points. J, Q and K are face cards; the 10 is not.',
        Hands(
          ['Sam Gong', samGongHands.threeFaces, 'Three face cards'],
          ['Two faces, 8', samGongHands.twoFaces, '8 points with two face cards'],
          ['8 points', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      [
        'comparing',
        'Sam Gong beats everything. Otherwise more points win, and with equal points more face cards win. Hands equal in both tie.',
      ],
      [
        'payouts',
        Bets(
          ['Win', 'The Player beats the Banker', odds.samGong.Win],
          ['Lose', 'The Banker beats the Player', odds.samGong.Lose],
          ['Tie', 'The two hands tie', odds.samGong.Tie],
          ['Sam Gong', 'The Player has three face cards', odds.samGong.ThreeFace],
        ),
        'On a tie, Win and Lose are returned. Pair Plus is paid on the hand’s best combination, whether that hand wins or not.',
        {
          head: ['Pair Plus', 'Example', 'Pays'],
          rows: [
            ['Straight flush', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['Three of a kind', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['Straight', threeCards.straight, odds.samGong.Straight],
            ['Flush', threeCards.flush, odds.samGong.Flush],
            ['Pair', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      ['intro', 'A heap of beads is counted off in fours. You bet on how many are left at the end: 1, 2, 3 or 4.'],
      [
        'play',
        [
          'The dealer covers part of the heap with a cup, and betting opens.',
          'When betting closes, the covered beads are counted off four at a time. The last group, of one to four beads, is the result.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Fan', 'Your one number comes', odds.fanTan.Fan],
          ['Nim', 'Your first number comes. The second returns the stake', odds.fanTan.Nim],
          ['Kwok', 'Either of your two numbers comes', odds.fanTan.Kwok],
          ['Odd, Even', 'The result is 1 or 3, or it is 2 or 4', odds.fanTan.Odd],
          ['Nga', 'Either of two numbers comes. One other returns the stake and one loses', odds.fanTan.Nga],
          ['Ssh', 'Any of your three numbers comes', odds.fanTan.Ssh],
        ),
        'The odds already allow for a commission of 5% on the win.',
      ],
    ],
    108: [
      [
        'intro',
        'Four discs, red on one side and white on the other, are shaken under a bowl. You bet on how many land red side up.',
      ],
      [
        'play',
        [
          'Put chips on the areas and confirm before the countdown ends.',
          'The dealer lifts the bowl, and the red faces are counted.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Odd', '1 or 3 discs are red', odds.seDie.Odd],
          ['Even', '0, 2 or 4 discs are red', odds.seDie.Odd],
          ['Big', '3 or 4 discs are red', odds.seDie.Big],
          ['Small', '0 or 1 disc is red', odds.seDie.Big],
          ['3 red 1 white, 3 white 1 red', 'The discs fall exactly so', odds.seDie.R3W1],
          ['4 red, 4 white', 'All four show that colour', odds.seDie.R4],
        ),
        'With two red and two white, Big and Small are returned.',
      ],
    ],
    110: [
      [
        'intro',
        'Three dice with pictures on their faces are shaken under a cover. You bet on the pictures or the total.',
      ],
      [
        'play',
        'Put chips on the areas and confirm before the countdown ends. Each picture has a number:',
        {
          head: ['Picture', 'Number'],
          rows: [
            ['Fish', '1'],
            ['Shrimp', '2'],
            ['Calabash', '3'],
            ['Coin', '4'],
            ['Crab', '5'],
            ['Chicken', '6'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Picture', 'One die shows it', odds.fishShrimpCrab.Dice1],
          ['Picture', 'Two dice show it', 2 * odds.fishShrimpCrab.Dice1],
          ['Picture', 'All three show it', 3 * odds.fishShrimpCrab.Dice1],
          ['Any triple', 'All three show the same picture', odds.fishShrimpCrab.Anytriples],
          ['Triple', 'All three show your picture', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      [
        'intro',
        'The Dragon and the Phoenix get three cards each. You bet on the better hand, or on what kind of hand wins.',
      ],
      [
        'play',
        [
          'One deck without jokers is shuffled for every round.',
          'When betting closes, the cards are dealt in turn, the Dragon’s first.',
        ],
      ],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, [
          '2-3-5',
          threeCards.twoThreeFive,
          'In mixed suits. The lowest hand, yet it beats a triple',
        ]),
      ],
      [
        'payouts',
        Bets(
          ['Dragon, Phoenix', 'That side has the better hand', odds.goldenFlower.Dragon],
          ['Pair 9+', 'The winning hand is a pair of nines or anything better', odds.goldenFlower.Pair9Plus],
          ['Straight', 'The winning hand is a straight', odds.goldenFlower.Straight],
          ['Flush', 'The winning hand is a flush', odds.goldenFlower.Flush],
          ['Straight Flush', 'The winning hand is a straight flush', odds.goldenFlower.StraightFlush],
          ['Triple', 'The winning hand is a triple', odds.goldenFlower.AnyTriple],
        ),
        'On a tie, Dragon and Phoenix are returned, and the other bets go by the tied hand.',
      ],
    ],
    112: [
      [
        'intro',
        'The Banker and three Players get two Chinese dominoes each. You bet on a Player to win or to lose against the Banker.',
      ],
      [
        'play',
        [
          'All 32 tiles are shuffled for every round.',
          'When betting closes, the four hands are shown, and each Player is compared with the Banker.',
        ],
      ],
      [
        'counting',
        'Two tiles that make one of these named hands beat any number of points. Any other hand counts the last digit of its spots: an 11 and a 6 make 7 points.',
        { head: ['Rank', 'Hand', 'Example'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          'The higher named hand wins; without one, more points win.',
          'Between equal hands the higher single tile wins. Single tiles rank like their pairs above, except that the two tiles of the Supreme Pair are the lowest.',
          'The Banker wins if that is equal too, and whenever both hands have 0 points.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Win', 'The Player beats the Banker', odds.paiGow.Player1win],
          ['Lose', 'The Banker beats the Player', odds.paiGow.Player1lose],
        ),
      ],
    ],
    113: [
      [
        'intro',
        'The Banker and three Players get two mahjong tiles each. You bet on how a Player fares against the Banker.',
      ],
      [
        'play',
        [
          'The set has 40 tiles: four each of one to nine dots, and four blanks. It lasts five rounds and is then shuffled.',
          'When betting closes, the four hands are shown.',
        ],
      ],
      [
        'counting',
        'A tile counts its dots, and a blank counts half a point. The tens are dropped from the sum: 7 and 6 make 3 points.',
      ],
      [
        'tiles',
        Hands(
          ['Pair of blanks', barHands.blanks, 'The highest hand'],
          ['Pair', barHands.pair, 'Nines down to ones'],
          ['Two-Eight Bar', barHands.twoEight, 'Beats any number of points'],
          ['9½ points', barHands.half, 'The most points'],
          ['Points', barHands.points, '9 down to 0; here 3'],
        ),
      ],
      [
        'comparing',
        'The higher hand wins. With equal points, the hand whose higher tile has more dots wins. Two hands of the same tiles tie.',
      ],
      [
        'payouts',
        Bets(
          ['Win', 'The Player beats the Banker', odds.thisBar.Player1Win],
          ['Lose', 'The Banker beats the Player', odds.thisBar.Player1Lose],
          ['Tie', 'The two hands tie', odds.thisBar.Player1Tie],
          ['Pair', 'The Player has a pair', odds.thisBar.Player1Pair],
        ),
        'On a tie, Win and Lose are returned.',
      ],
    ],
    117: [
      [
        'intro',
        'Five-card poker against the dealer. Everybody at the table plays the same hand, and each decides alone whether to stay in.',
      ],
      [
        'play',
        [
          'One deck without jokers is shuffled for every round. Place your ante during the first countdown.',
          'You then see your five cards and one of the dealer’s. To stay in, call: the call is twice the ante.',
          pokerFold,
          'The dealer shows the other four cards, and qualifies with an ace and a king, or any better hand.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Outcome', 'Ante', 'Call'],
          rows: [
            ['The dealer does not qualify', 1, 'Returned'],
            ['Your hand is better', 1, 'Paid as below'],
            ['The hands are equal', 'Returned', 'Returned'],
            ['The dealer’s hand is better', 'Lost', 'Lost'],
          ],
        },
        'Hands rank as below, highest first. Hands of the same kind are compared card by card; suits do not rank.',
        { head: ['Your hand', 'Example', 'Call pays'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      [
        'intro',
        'Three-card poker against the dealer. Everybody at the table plays the same hand, and each decides alone whether to stay in.',
      ],
      [
        'play',
        [
          'One deck without jokers is shuffled for every round. Place your ante during the first countdown; with it you may add a Pair Plus bet.',
          'You then see your three cards. To stay in, call: the call equals the ante.',
          pokerFold,
          'The dealer shows three cards, and qualifies with a queen high or any better hand.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Outcome', 'Ante', 'Call'],
          rows: [
            ['The dealer does not qualify', 1, 'Returned'],
            ['Your hand is better', 1, 1],
            ['The hands are equal', 'Returned', 'Returned'],
            ['The dealer’s hand is better', 'Lost', 'Lost'],
          ],
        },
        'Hands rank as below, highest first: with three cards a straight beats a flush. The ante bonus is paid if you have called, even when the dealer wins. Pair Plus depends on your hand alone and stands even if you fold.',
        {
          head: ['Your hand', 'Example', 'Bonus', 'Pair Plus'],
          rows: [
            ['Straight flush', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['Three of a kind', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['Straight', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['Flush', threeCards.flush, '–', odds.pairPlus.Flush],
            ['Pair', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['High card', threeCards.highCard, '–', 'Lost'],
          ],
        },
      ],
    ],
    127: [
      [
        'intro',
        'You play against the dealer: the hand closer to 21 wins, and a hand over 21 loses. Take a seat of your own, or bet behind somebody else’s.',
      ],
      [
        'play',
        [
          'The shoe holds eight decks without jokers. Sit down at a free seat, place your ante there and confirm before the countdown ends.',
          'Each seat gets two cards and the dealer one. If that is an ace, you can insure your hand for half the ante. Otherwise you can surrender and get half the ante back.',
          'Then the seats play in turn. Hit takes a card, and Stand ends the hand. Double takes one last card for a second ante. Split makes two hands of two cards with the same value, also for a second ante.',
          'A hand takes at most five cards. If you do not decide in time, it stands.',
          'The dealer draws up to 16 and stands from 17 on.',
        ],
      ],
      [
        'counting',
        'An ace counts 1 or 11, a 2 to 9 its face value, and a 10, J, Q or K counts 10. An ace and a card worth 10, dealt as the first two, are a Blackjack. It beats any other 21.',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, 'Your hand wins', odds.blackJack.Win],
          [{ text: 6219 }, 'Your hand is a Blackjack and wins', odds.blackJack.BlackJack],
          [{ text: 729 }, 'The dealer has a Blackjack', odds.blackJack.Insurance],
          [{ text: 6317 }, 'Your first two cards have the same rank and suit', odds.blackJack.PerfectPair],
          [{ text: 6317 }, 'They have the same rank and colour', odds.blackJack.ColouredPair],
          [{ text: 6317 }, 'They have the same rank', odds.blackJack.MixedPair],
        ),
        'When the hands are equal, the ante is returned. A bet behind a seat goes by that seat’s first hand and pays like the ante.',
        '21+3 takes your first two cards and the dealer’s first one as a poker hand:',
        { head: ['21+3', 'Example', 'Pays'], rows: rows.PlusThreeRows('Three of a kind in one suit') },
      ],
    ],
    122: [
      [
        'intro',
        'Red and Black get three cards each. You bet on the better hand, or with Luck on what kind of hand wins.',
      ],
      [
        'play',
        [
          'One deck without jokers is shuffled for every round.',
          'When betting closes, the cards are dealt in turn, Black’s first.',
        ],
      ],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['Red, Black', 'That side has the better hand', odds.redBlack.Red],
          ['Luck', 'The winning hand is a pair of nines to aces', odds.redBlack.Pair9Plus],
          ['Luck', 'It is a straight', odds.redBlack.Straight],
          ['Luck', 'It is a flush', odds.redBlack.Flush],
          ['Luck', 'It is a straight flush', odds.redBlack.StraightFlush],
          ['Luck', 'It is a triple', odds.redBlack.AnyTriple],
        ),
        'On a tie, Red and Black are returned, and Luck goes by the tied hand.',
      ],
    ],
    120: [
      [
        'intro',
        'An upright wheel is divided into 54 numbered segments. You bet on the number at which it will stop. The lobby has no tables of this game at present.',
      ],
      [
        'play',
        [
          'Put chips on one or more numbers and confirm before the countdown ends.',
          'The dealer spins the wheel. The segment under the pointer wins, and pays its own number.',
        ],
      ],
      ['payouts', { head: ['Number', 'Segments', 'Pays'], rows: rows.wheelRows }],
    ],
    128: [
      [
        'intro',
        'One card, the joker, is turned up. You bet on which side, Andar or Bahar, will first get a card of the same rank.',
      ],
      [
        'play',
        [
          'One deck is shuffled for every round, and the joker is shown while betting is open.',
          'When betting closes, cards are dealt to the two sides in turn, Andar first.',
          'The first card of the joker’s rank ends the round, whatever its suit. There are no ties.',
        ],
      ],
      [
        'bets',
        'There are two bets. Andar gets the first card and so wins a little more often, which is why it pays a little less.',
      ],
      [
        'payouts',
        Bets(
          ['Andar', 'The matching card falls to Andar', odds.andarBahar.Andar],
          ['Bahar', 'The matching card falls to Bahar', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: 'User agreement',
      sections: [
        [
          'terms',
          [
            'You may play only if you are of legal age and the law where you are allows it.',
            'Your account is yours alone. Keep your password and your pattern secret, and log out on a shared device.',
            'A bet counts once the server has accepted it, and cannot be taken back. Chips that you have not confirmed when the countdown ends are not bet.',
            'If your connection or the video fails, accepted bets stand and are settled as usual. You will find them in your reports.',
            'Video and screen can lag behind the table. Where they differ from the server’s record, the record holds.',
            'Check your balance and your reports, and tell customer service at once if anything looks wrong.',
            'The operator’s own terms apply in addition to these.',
          ],
        ],
        [
          'notes',
          'Every game has a house edge, and the roads show only the past: they cannot tell the next result. Set yourself a limit, and play only with money that you can afford to lose.',
        ],
      ],
    },
  ],
};
