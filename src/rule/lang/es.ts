/*
 * Builds the Spanish rules text for a set of numbered games, plus one user agreement, as a single
 * typed constant. The prose is written here, while nearly all payout figures come from the printed
 * odds module and the example hands and several ready-made table rows come from the shared rows
 * module. Small table builders and shared fragments are defined first, because the exported object
 * calls and spreads them while the module loads. Nothing is recalculated afterwards, so a payout
 * quoted in a table or inside a sentence is the value the odds module held at load time. Fragments
 * used by two games are shared, so an edit to one shows up in both.
 */
import * as odds from '../../games/printedOdds';
import type { Cell, RuleContent, Section, Table } from '../content';
import * as rows from '../rows';

/**
 * These four groups supply the example cells of the hand tables; the complete row lists are read
 * through `rows` where they are needed. The three-card examples appear in games 106, 111, 121 and
 * 122, so changing one example changes it in each of those tables. The group carries no ranking:
 * the order comes from the table that uses it. In 111 and 122 the trio stands first and the flush
 * above the straight, while in 106 and 121 the straight flush stands first and the straight above
 * the flush. Copying a row block from one pair of games to the other would therefore print a wrong
 * order.
 */
const { threeCards, niuHands, samGongHands, barHands } = rows;

/**
 * Each argument becomes one row, and its cells must follow the header: bet, winning condition,
 * payout. `Cell[][]` does not fix the row length, so a row with a missing cell still compiles and
 * no longer lines up with the three headings. Rows keep the order of the arguments. Payout cells
 * may be computed first: in games 104 and 110 the single-face bet is multiplied by 2 and 3, so a
 * base payout of 1 prints as 1, 2 and 3 for one, two or three matching dice. Those odds entries
 * must stay numbers. Tables with other columns, such as roulette's, are written out as literals
 * instead.
 */
const Bets = (...bets: Cell[][]): Table => ({ head: ['Apuesta', 'Gana si', 'Paga'], rows: bets });
/**
 * The cells are hand name, example, meaning, and callers pass rows from highest to lowest because
 * the nearby text refers to that order; game 105 says its hands rank "as above". Some meaning
 * cells describe the exact example beside them and must change with it. In 105 one row covers Niu
 * 9 to 1 and says the example is Niu 8; in 106 the 8-point row explains its cards as 9 + 6 + 3 =
 * 18, of which only the last digit counts; in 113 the points row says its example is worth 3.
 */
const Hands = (...hands: Cell[][]): Table => ({ head: ['Mano', 'Ejemplo', 'Significado'], rows: hands });
/**
 * Games 104 and 110 both place this same object after their payout table, since both pay on the
 * sum of three dice. An edit meant for one game needs a separate table, otherwise the other game
 * changes too. The inverse game described in the notes of 104 does not use it: there a sum bet
 * wins on every other total, so its payouts come from `rows.reverseSumRows`.
 */
const totals: Table = { head: ['Suma', 'Paga'], rows: rows.sumRows };
/**
 * Defines how a payout figure is to be read: profit per unit staked, with the stake returned on
 * top. A winning stake of 10 at a payout of 8 brings 80 in profit and 10 back, 90 in total.
 * Figures that already include the stake would contradict this sentence. It is printed in the
 * notes of game 101, next to the sentence that quotes the no-commission payouts as 1 to a number,
 * which follows the same convention.
 */
const stakeNote = 'La cuota es la ganancia por cada unidad apostada. Si ganas, también recuperas lo apostado.';

/**
 * Builds the four sections shared by games 102 and 126, which differ in their introduction and in
 * the extra bets. `moreBets` rows go after the colour row: 102 passes none, so the spread adds
 * nothing, while 126 adds its pair bet. Extra rows need the three cells that `Bets` expects. The
 * odd and even lists follow from the card values in the comparing section: J is 11 and K is 13, so
 * both are odd, and Q is 12, so it is even. That makes seven odd ranks against six even ones,
 * which is why the two bets have separate payout rows. One payout cell serves both sides, so sides
 * with different odds would need separate rows.
 */
const DragonTiger = (intro: string, ...moreBets: Cell[][]): Section[] => [
  ['intro', intro],
  [
    'play',
    [
      'El zapato contiene ocho barajas sin comodines.',
      'Al cerrarse las apuestas, el crupier da una carta al Dragón y luego otra al Tigre. No se sacan más cartas.',
      'Impar, Par, Rojo y Negro no admiten apuestas después de la ronda 30 de un zapato.',
    ],
  ],
  [
    'comparing',
    'Gana la carta más alta. El as es la más baja y vale 1; la J vale 11, la Q 12 y la K 13. Los palos no cuentan, así que dos cartas del mismo valor empatan.',
  ],
  [
    'payouts',
    Bets(
      ['Dragón, Tigre', 'Ese lado tiene la carta más alta', odds.dragonTiger.Dragon],
      ['Empate', 'Las dos cartas tienen el mismo valor', odds.dragonTiger.Tie],
      ['Impar', 'La carta de ese lado es A, 3, 5, 7, 9, J o K', odds.dragonTiger.DragonOdd],
      ['Par', 'La carta de ese lado es 2, 4, 6, 8, 10 o Q', odds.dragonTiger.DragonEven],
      ['Rojo, Negro', 'La carta de ese lado es de ese color', odds.dragonTiger.DragonRed],
      ...moreBets,
    ),
    'Si hay empate, las apuestas a Dragón y a Tigre pierden la mitad.',
  ],
];

/**
 * Ranked from highest to lowest, as `duelOrder` announces, with the high card last because its
 * meaning is "none of the above". Game 122 shows these rows alone. Game 111 spreads them and
 * appends 2-3-5 in different suits, which ranks lowest there yet beats a trio; adding that row
 * here would bring the exception into 122 as well. The spread makes a new outer list, but the row
 * arrays themselves remain shared between the two games. Payout tables do not use this list, so
 * their order can differ from the ranking.
 */
const duelHands: Cell[][] = [
  ['Trío', threeCards.triple, 'Tres cartas del mismo valor'],
  ['Escalera de color', threeCards.straightFlush, 'Cartas seguidas del mismo palo'],
  ['Color', threeCards.flush, 'Tres cartas del mismo palo'],
  ['Escalera', threeCards.straight, 'Cartas seguidas de distintos palos'],
  ['Pareja', threeCards.pair, 'Dos cartas del mismo valor'],
  ['Carta alta', threeCards.highCard, 'Ninguna de las anteriores'],
];
/**
 * Must stand directly before the hand table, since "como sigue" points to the rows that follow;
 * games 111 and 122 both place it that way. Equal hand types are decided card by card with the
 * pair first, so 9-9-2 beats 8-8-A even though the ace is the higher loose card. The ace has two
 * roles: Q-K-A is the top straight, while A-2-3 is the lowest and loses to 2-3-4. Because suits do
 * not count, two hands can tie, and the payout sections of both games say what happens to the bets
 * then. Game 121 has its own sentence because its straight beats its flush.
 */
const duelOrder =
  'Las manos se ordenan como sigue, de mayor a menor. Las del mismo tipo se comparan carta por carta, primero la pareja y luego la carta suelta. El as es la más alta, salvo en A-2-3, la escalera más baja. Los palos no cuentan.';

/**
 * Opens the payout tables of games 104 and 110. The ranges stop at 4 and 17 because totals of 3
 * and 18 can come only from triples, 1-1-1 and 6-6-6, and a triple loses these bets. For example,
 * 2-3-5 makes 10 and wins small and even, while 4-4-4 makes 12 and loses all four. Of the 216
 * ordered rolls, 210 are not triples, and big, small, odd and even each win on 105 of them, so a
 * single payout cell suits all three rows. Both games read it from `odds.sicBo.Big`, so changing
 * that value changes both tables.
 */
const diceBets: Cell[][] = [
  ['Grande', 'La suma es de 11 a 17, sin triple', odds.sicBo.Big],
  ['Chico', 'La suma es de 4 a 10, sin triple', odds.sicBo.Big],
  ['Impar, Par', 'La suma es impar o par, según tu apuesta, sin triple', odds.sicBo.Big],
];

/**
 * Shared by the two games played against the dealer with an ante and a second decision, 117 and
 * 121. In both it follows the line that gives the price of going on, so the player reads the cost
 * first and then what happens without a decision. With an ante of 10, folding costs 10 in either
 * game; going on adds 20 in 117, for 30 at stake, and 10 in 121, for 20. It names only the ante as
 * lost, which keeps it true for 121, where the Pareja+ bet stays in play after a fold.
 */
const pokerFold = 'Si no ves la apuesta antes de que acabe la segunda cuenta atrás, te retiras y pierdes el ante.';

/**
 * Each section is a tuple whose first item is a key of `topics`, which holds its heading, followed
 * by its blocks in reading order: a string, a list of strings or a table. Order matters because
 * sentences refer to neighbours, such as "esta tabla:" before the third-card table in 101. The
 * keys of `games` are integers, so JavaScript enumerates them in ascending order whatever their
 * order here; 126 comes after 122 even though it is written next to 102. Game 127 labels some bets
 * with `{ text: … }` cells instead of Spanish words, and passes a Spanish hand name into
 * `PlusThreeRows`.
 */
export const content: RuleContent = {
  topics: {
    intro: 'Introducción',
    play: 'Cómo jugar',
    drawing: 'Reglas de la tercera carta',
    counting: 'Valor de la mano',
    comparing: 'Comparación de manos',
    tiles: 'Orden de las piezas',
    ball: 'El giro',
    bets: 'Tipos de apuesta',
    payouts: 'Pagos',
    notes: 'Conviene saber',
    terms: 'Condiciones de juego',
    voided: 'Rondas anuladas',
  },
  games: {
    101: [
      [
        'intro',
        'Se reparten dos manos, la de la Banca y la del Jugador, y apuestas a cuál se acerca más a nueve puntos. Las reglas de la tercera carta son fijas, así que no hay nada que decidir después de apostar.',
      ],
      [
        'play',
        [
          'El zapato contiene ocho barajas sin comodines.',
          'Elige una ficha, toca una casilla y confirma antes de que acabe la cuenta atrás.',
          'La primera y la tercera carta son para el Jugador; la segunda y la cuarta, para la Banca. Después, cada mano puede recibir una más.',
          'El as vale 1, las cartas del 2 al 9 su número, y el 10, la J, la Q y la K valen 0. Solo cuenta la última cifra de la suma: 7 y 8 dan 5 puntos.',
        ],
      ],
      [
        'drawing',
        'Ocho o nueve puntos con las dos primeras cartas son un natural, y ninguna mano pide. Si no, el Jugador pide con 0 a 5 y se planta con 6 o 7. Si el Jugador se planta, la Banca pide con 0 a 5. Si el Jugador ha pedido, se aplica esta tabla:',
        {
          head: ['Puntos de la Banca', 'La Banca'],
          rows: [
            ['0, 1, 2', 'Siempre pide'],
            ['3', 'Pide, salvo que la tercera carta del Jugador sea un 8'],
            ['4', 'Pide si la tercera carta del Jugador es de 2 a 7'],
            ['5', 'Pide si la tercera carta del Jugador es de 4 a 7'],
            ['6', 'Pide si la tercera carta del Jugador es 6 o 7'],
            ['7', 'Se planta'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ['Banca', 'La Banca tiene más puntos', odds.baccarat.Banker],
          ['Jugador', 'El Jugador tiene más puntos', odds.baccarat.Player],
          ['Empate', 'Los puntos son iguales', odds.baccarat.Tie],
          [
            'Pareja Banca, Pareja Jugador',
            'Las dos primeras cartas de esa mano son iguales en número o figura',
            odds.baccarat.BPair,
          ],
          ['Cualquier pareja', 'Alguna mano empieza con pareja', odds.baccarat.AnyPair],
          ['Pareja perfecta', 'Alguna mano empieza con pareja del mismo palo', odds.baccarat.PerfectPair],
          ['Grande', 'Se reparten cinco o seis cartas', odds.baccarat.Big],
          ['Chico', 'Se reparten cuatro cartas', odds.baccarat.Small],
          ['Natural Banca, Natural Jugador', 'Esa mano es un natural', odds.baccarat.BankerNatural],
          ['Súper 6', 'La Banca gana con 6 puntos', odds.baccarat.Super6],
          ['Bonus Banca, Bonus Jugador', 'Esa mano gana con un natural', odds.baccarat.BankerDragonBonus],
        ),
        'La apuesta Bonus también gana si su mano vence sin natural por cuatro puntos o más. Se devuelve si empatan dos naturales.',
        { head: ['Bonus: diferencia de puntos', 'Paga'], rows: rows.dragonBonusRows },
        'La apuesta Superempate gana si las manos empatan justo con los puntos que elegiste.',
        { head: ['Superempate', 'Paga'], rows: rows.superTieRows },
      ],
      [
        'notes',
        [
          stakeNote,
          'Si hay empate, se devuelven las apuestas a Banca y a Jugador.',
          `Con «Sin comisión» activado, la Banca paga 1:${odds.noCommission.Banker}, o 1:${odds.noCommission.BankerSix} si gana con 6 puntos.`,
          'Grande, Chico y Superempate no admiten apuestas después de la ronda 30 de un zapato.',
        ],
      ],
    ],
    102: DragonTiger(
      'Una carta para el Dragón, otra para el Tigre, y gana la más alta. Es el juego más rápido del casino.',
    ),
    126: DragonTiger('Es Dragón Tigre con una apuesta más, la Pareja. Cada lado recibe una carta y gana la más alta.', [
      'Pareja',
      'Las dos cartas tienen el mismo valor y el mismo palo',
      odds.dragonTiger.Pair,
    ]),
    103: [
      [
        'intro',
        'La ruleta tiene 37 casillas: los números del 1 al 36, mitad rojos y mitad negros, y un cero verde. Apuestas a dónde se detendrá la bola.',
      ],
      [
        'play',
        [
          'Pon fichas en un número, en la línea o la esquina entre números, o en las casillas que rodean la cuadrícula, y confirma antes de que acabe la cuenta atrás.',
          'Cada apuesta se liquida por separado. Si sale el cero, solo ganan las apuestas que lo cubren.',
        ],
      ],
      [
        'ball',
        'El crupier gira la ruleta en un sentido y lanza la bola en el contrario. El resultado es la casilla en que se detiene la bola. Si la bola sale de la ruleta o no queda en una casilla, se lanza de nuevo.',
      ],
      [
        'bets',
        'La pista y las apuestas especiales ponen varias fichas con un solo toque. Cada ficha es una apuesta normal y paga según la tabla de abajo.',
        [
          'Vecinos: un número y las casillas que tiene a cada lado en la ruleta.',
          'Vecinos 0, Tercio, Huérfanos y Juego 0: sectores de la ruleta.',
          'Finales: todos los números que terminan en la misma cifra.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Apuesta', 'Cubre', 'Paga'],
          rows: [
            ['Pleno', 'Un número', odds.roulette.straight],
            ['Caballo', 'Dos números contiguos', odds.roulette.split],
            ['Calle', 'Una fila de tres, 0-1-2 o 0-2-3', odds.roulette.street],
            ['Cuadro', 'Un cuadrado de cuatro, o 0-1-2-3', odds.roulette.corner],
            ['Seisena', 'Dos filas contiguas', odds.roulette.sixLine],
            ['Docena, Columna', 'Doce números', odds.roulette.dozen],
            ['Rojo, Negro', 'Los 18 números de ese color', odds.roulette.evenMoney],
            ['Impar, Par', '18 números, sin el cero', odds.roulette.evenMoney],
            ['Chico, Grande', 'Del 1 al 18, o del 19 al 36', odds.roulette.evenMoney],
          ],
        },
      ],
      [
        'notes',
        'En la Ruleta Inversa, una apuesta gana si la bola cae fuera de ella. Allí el cero hace perder todas las apuestas, salvo el pleno a otro número.',
        {
          head: ['Apuesta inversa', 'Paga'],
          rows: [
            ['Rojo, Negro, Impar, Par, Chico, Grande', odds.rouletteReverse.evenMoney],
            ['Docena, Columna', odds.rouletteReverse.dozen],
            ['Pleno', odds.rouletteReverse.straight],
          ],
        },
      ],
    ],
    104: [
      ['intro', 'Se agitan tres dados bajo una tapa. Apuestas a su suma o a las caras que muestran.'],
      [
        'play',
        [
          'Pon fichas en todas las casillas que quieras y confirma antes de que acabe la cuenta atrás.',
          'Después, el crupier descubre los dados. Las tres caras superiores son el resultado.',
        ],
      ],
      [
        'bets',
        [
          'Grande, Chico, Impar y Par dependen de la suma, y las cuatro pierden con un triple: tres dados iguales.',
          'La apuesta a una suma gana siempre que los dados la den, incluso con un triple.',
          'Las demás apuestas eligen una, dos o tres caras, en cualquier orden.',
        ],
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Número', 'Un dado muestra tu número', odds.sicBo.OneDice1],
          ['Número', 'Sale en dos dados', 2 * odds.sicBo.OneDice1],
          ['Número', 'Sale en los tres', 3 * odds.sicBo.OneDice1],
          ['Dos dados', 'Salen tus dos números', odds.sicBo.TwoDice12],
          ['Pareja', 'Al menos dos dados muestran tu número', odds.sicBo.DoubleDice1],
          ['Cualquier triple', 'Los tres dados son iguales', odds.sicBo.AllLeopard],
          ['Tres números', 'Salen tus tres números distintos', odds.sicBo.Dice123],
          ['Pareja y número', 'Salen tu pareja y tu tercer número', odds.sicBo.Dice112],
          ['Triple', 'Los tres dados muestran tu número', odds.sicBo.Leopard1],
        ),
        totals,
      ],
      [
        'notes',
        `En el Sic Bo Inverso, una apuesta gana si el resultado queda fuera de ella. Allí Grande, Chico, Impar y Par pagan 1:${odds.sicBoReverse.Big} y siguen perdiendo con un triple. La apuesta a una suma gana si sale cualquier otra.`,
        { head: ['Suma en el juego inverso', 'Paga'], rows: rows.reverseSumRows },
      ],
    ],
    105: [
      ['intro', 'La Banca y tres Jugadores reciben cinco cartas cada uno. Apuestas a que un Jugador vence a la Banca.'],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja sin comodines.',
          'Cada Jugador tiene dos apuestas. La Simple gana o pierde una vez lo apostado. La Doble se multiplica según la mano ganadora, sea del lado que sea.',
          'Una apuesta Doble puede perder cinco veces su importe, así que tu saldo debe cubrirlo cinco veces hasta que se liquide la ronda.',
        ],
      ],
      [
        'counting',
        'El as vale 1, las cartas del 2 al 9 su número, y el 10, la J, la Q y la K valen 10. Si tres cartas suman 10, 20 o 30, la mano tiene un niu (un toro), y su valor es la última cifra de la suma de las otras dos.',
        Hands(
          ['5 figuras', niuHands.fiveFaces, 'Solo J, Q y K'],
          ['Niu Niu', niuHands.niuNiu, 'Las otras dos suman 10 o 20'],
          ['Niu 9 a 1', niuHands.niu8, 'Aquí, Niu 8'],
          ['Sin Niu', niuHands.noNiu, 'No hay tres que formen un niu'],
        ),
      ],
      [
        'comparing',
        'Las manos se ordenan como arriba, de mayor a menor. Entre manos iguales decide la carta más alta: la K es la mayor y el as la menor, y después picas, corazones, diamantes y tréboles. No hay empates.',
      ],
      [
        'payouts',
        {
          head: ['Apuesta', 'Mano ganadora', 'Si pierdes', 'Si ganas'],
          rows: [
            ['Simple', 'Cualquiera', `${odds.niuNiuLoss.Equal} × apuesta`, odds.niuNiu.Equal],
            ['Doble', 'Niu 6 o menos', `${odds.niuNiuLoss.NoNiu} × apuesta`, odds.niuNiu.NoNiu],
            ['Doble', 'Niu 7 a 9', `${odds.niuNiuLoss.Niu7} × apuesta`, odds.niuNiu.Niu7],
            ['Doble', 'Niu Niu', `${odds.niuNiuLoss.NiuNiu} × apuesta`, odds.niuNiu.NiuNiu],
            ['Doble', '5 figuras', `${odds.niuNiuLoss.WuGong} × apuesta`, odds.niuNiu.WuGong],
          ],
        },
      ],
    ],
    106: [
      [
        'intro',
        'La Banca y tres Jugadores reciben tres cartas cada uno. Apuestas al resultado de un Jugador contra la Banca, o a las propias cartas.',
      ],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja sin comodines.',
          'Cada Jugador tiene las apuestas Gana, Pierde, Empate, Sam Gong y Pareja+. La Banca solo tiene Pareja+.',
        ],
      ],
      [
        'counting',
        'El as vale 1, las cartas del 2 al 9 su número, y el 10, la J, la Q y la K valen 0. Los puntos de la mano son la última cifra de la suma. J, Q y K son figuras; el 10 no.',
        Hands(
          ['Sam Gong', samGongHands.threeFaces, 'Tres figuras'],
          ['Dos figuras, 8', samGongHands.twoFaces, '8 puntos con dos figuras'],
          ['8 puntos', samGongHands.noFaces, '9 + 6 + 3 = 18'],
        ),
      ],
      [
        'comparing',
        'Sam Gong gana a todo. Si no, gana quien tiene más puntos y, con los mismos puntos, quien tiene más figuras. Si coinciden en ambos, hay empate.',
      ],
      [
        'payouts',
        Bets(
          ['Gana', 'El Jugador vence a la Banca', odds.samGong.Win],
          ['Pierde', 'La Banca vence al Jugador', odds.samGong.Lose],
          ['Empate', 'Las dos manos empatan', odds.samGong.Tie],
          ['Sam Gong', 'El Jugador tiene tres figuras', odds.samGong.ThreeFace],
        ),
        'Si hay empate, se devuelven Gana y Pierde. Pareja+ se paga por la mejor combinación de la mano, gane o no.',
        {
          head: ['Pareja+', 'Ejemplo', 'Paga'],
          rows: [
            ['Escalera de color', threeCards.straightFlush, odds.samGong.StraightFlush],
            ['Trío', threeCards.triple, odds.samGong.ThreeOfAKind],
            ['Escalera', threeCards.straight, odds.samGong.Straight],
            ['Color', threeCards.flush, odds.samGong.Flush],
            ['Pareja', threeCards.pair, odds.samGong.Pair],
          ],
        },
      ],
    ],
    107: [
      [
        'intro',
        'Un montón de cuentas se va separando de cuatro en cuatro. Apuestas a cuántas quedan al final: 1, 2, 3 o 4.',
      ],
      [
        'play',
        [
          'El crupier tapa parte del montón con una taza y se abren las apuestas.',
          'Al cerrarse las apuestas, las cuentas tapadas se separan de cuatro en cuatro. El último grupo, de una a cuatro cuentas, es el resultado.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Fan', 'Sale tu único número', odds.fanTan.Fan],
          ['Nim', 'Sale tu primer número. Con el segundo se devuelve la apuesta', odds.fanTan.Nim],
          ['Kwok', 'Sale cualquiera de tus dos números', odds.fanTan.Kwok],
          ['Impar, Par', 'Sale 1 o 3 para Impar; 2 o 4 para Par', odds.fanTan.Odd],
          [
            'Nga',
            'Sale cualquiera de dos números. Con otro se devuelve la apuesta y con el restante se pierde',
            odds.fanTan.Nga,
          ],
          ['Ssh', 'Sale cualquiera de tus tres números', odds.fanTan.Ssh],
        ),
        'Las cuotas ya descuentan una comisión del 5% sobre la ganancia.',
      ],
    ],
    108: [
      [
        'intro',
        'Cuatro piezas, rojas por una cara y blancas por la otra, se agitan bajo un cuenco. Apuestas a cuántas caen con la cara roja hacia arriba.',
      ],
      [
        'play',
        [
          'Pon fichas en las casillas y confirma antes de que acabe la cuenta atrás.',
          'El crupier levanta el cuenco y se cuentan las caras rojas.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Impar', 'Hay 1 o 3 rojas', odds.seDie.Odd],
          ['Par', 'Hay 0, 2 o 4 rojas', odds.seDie.Odd],
          ['Grande', 'Hay 3 o 4 rojas', odds.seDie.Big],
          ['Chico', 'Hay 0 o 1 roja', odds.seDie.Big],
          ['3 rojas 1 blanca, 3 blancas 1 roja', 'Las piezas caen justo así', odds.seDie.R3W1],
          ['4 rojas, 4 blancas', 'Las cuatro muestran ese color', odds.seDie.R4],
        ),
        'Con dos rojas y dos blancas se devuelven Grande y Chico.',
      ],
    ],
    110: [
      ['intro', 'Se agitan bajo una tapa tres dados con figuras en sus caras. Apuestas a las figuras o a la suma.'],
      [
        'play',
        'Pon fichas en las casillas y confirma antes de que acabe la cuenta atrás. Cada figura tiene un número:',
        {
          head: ['Figura', 'Número'],
          rows: [
            ['Pez', '1'],
            ['Gamba', '2'],
            ['Calabaza', '3'],
            ['Moneda', '4'],
            ['Cangrejo', '5'],
            ['Gallo', '6'],
          ],
        },
      ],
      [
        'payouts',
        Bets(
          ...diceBets,
          ['Figura', 'Sale en un dado', odds.fishShrimpCrab.Dice1],
          ['Figura', 'Sale en dos dados', 2 * odds.fishShrimpCrab.Dice1],
          ['Figura', 'Sale en los tres', 3 * odds.fishShrimpCrab.Dice1],
          ['Cualquier triple', 'Los tres muestran la misma figura', odds.fishShrimpCrab.Anytriples],
          ['Triple', 'Los tres muestran tu figura', odds.fishShrimpCrab.Triples1],
        ),
        totals,
      ],
    ],
    111: [
      [
        'intro',
        'El Dragón y el Fénix reciben tres cartas cada uno. Apuestas a la mejor mano o al tipo de mano que gana.',
      ],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja sin comodines.',
          'Al cerrarse las apuestas, las cartas se reparten por turnos, empezando por el Dragón.',
        ],
      ],
      [
        'comparing',
        duelOrder,
        Hands(...duelHands, [
          '2-3-5',
          threeCards.twoThreeFive,
          'De distintos palos. Es la mano más baja, pero gana al trío',
        ]),
      ],
      [
        'payouts',
        Bets(
          ['Dragón, Fénix', 'Ese lado tiene la mejor mano', odds.goldenFlower.Dragon],
          ['Pareja 9+', 'La mano ganadora es una pareja de nueves o mejor', odds.goldenFlower.Pair9Plus],
          ['Escalera', 'La mano ganadora es una escalera', odds.goldenFlower.Straight],
          ['Color', 'La mano ganadora es un color', odds.goldenFlower.Flush],
          ['Escalera de color', 'La mano ganadora es una escalera de color', odds.goldenFlower.StraightFlush],
          ['Trío', 'La mano ganadora es un trío', odds.goldenFlower.AnyTriple],
        ),
        'Si hay empate, se devuelven Dragón y Fénix, y las demás apuestas se deciden por la mano empatada.',
      ],
    ],
    112: [
      [
        'intro',
        'La Banca y tres Jugadores reciben dos piezas de dominó chino cada uno. Apuestas a que un Jugador gana o pierde contra la Banca.',
      ],
      [
        'play',
        [
          'En cada ronda se mezclan las 32 piezas.',
          'Al cerrarse las apuestas se muestran las cuatro manos, y cada Jugador se compara con la Banca.',
        ],
      ],
      [
        'counting',
        'Dos piezas que forman una de estas manos con nombre ganan a cualquier puntuación. En las demás manos cuenta la última cifra de la suma de sus puntos: un 11 y un 6 dan 7 puntos.',
        { head: ['Orden', 'Mano', 'Ejemplo'], rows: rows.paiGowRows },
      ],
      [
        'comparing',
        [
          'Gana la mano con nombre más alta; si no la hay, la de más puntos.',
          'Entre manos iguales gana la pieza más alta. Las piezas sueltas se ordenan como sus parejas de arriba, salvo las dos de la Pareja Suprema, que son las más bajas.',
          'La Banca gana si también en eso hay igualdad, y siempre que ambas manos tengan 0 puntos.',
        ],
      ],
      [
        'payouts',
        Bets(
          ['Gana', 'El Jugador vence a la Banca', odds.paiGow.Player1win],
          ['Pierde', 'La Banca vence al Jugador', odds.paiGow.Player1lose],
        ),
      ],
    ],
    113: [
      [
        'intro',
        'La Banca y tres Jugadores reciben dos piezas de mahjong cada uno. Apuestas al resultado de un Jugador contra la Banca.',
      ],
      [
        'play',
        [
          'El juego tiene 40 piezas: cuatro de cada valor, de uno a nueve círculos, y cuatro blancas. Dura cinco rondas y luego se mezcla.',
          'Al cerrarse las apuestas se muestran las cuatro manos.',
        ],
      ],
      [
        'counting',
        'Cada pieza vale sus círculos, y una blanca vale medio punto. De la suma se quitan las decenas: 7 y 6 dan 3 puntos.',
      ],
      [
        'tiles',
        Hands(
          ['Pareja blanca', barHands.blanks, 'La mano más alta'],
          ['Pareja', barHands.pair, 'De nueves a unos'],
          ['Dos-Ocho', barHands.twoEight, 'Gana a cualquier puntuación'],
          ['9½ puntos', barHands.half, 'La puntuación máxima'],
          ['Puntos', barHands.points, 'De 9 a 0; aquí, 3'],
        ),
      ],
      [
        'comparing',
        'Gana la mano más alta. Con los mismos puntos, gana aquella cuya pieza mayor tiene más círculos. Dos manos con las mismas piezas empatan.',
      ],
      [
        'payouts',
        Bets(
          ['Gana', 'El Jugador vence a la Banca', odds.thisBar.Player1Win],
          ['Pierde', 'La Banca vence al Jugador', odds.thisBar.Player1Lose],
          ['Empate', 'Las dos manos empatan', odds.thisBar.Player1Tie],
          ['Pareja', 'El Jugador tiene pareja', odds.thisBar.Player1Pair],
        ),
        'Si hay empate, se devuelven Gana y Pierde.',
      ],
    ],
    117: [
      [
        'intro',
        'Póker de cinco cartas contra el crupier. Todos en la mesa juegan la misma mano, y cada uno decide por su cuenta si sigue.',
      ],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja sin comodines. Pon tu ante durante la primera cuenta atrás.',
          'Después se muestran tus cinco cartas y una del crupier. Para seguir, pulsa Ver: cuesta el doble del ante.',
          pokerFold,
          'El crupier muestra las otras cuatro cartas y se clasifica con as y rey, o con cualquier mano mejor.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Resultado', 'Ante', 'Ver'],
          rows: [
            ['El crupier no se clasifica', 1, 'Se devuelve'],
            ['Tu mano es mejor', 1, 'Paga según la tabla'],
            ['Las manos son iguales', 'Se devuelve', 'Se devuelve'],
            ['La mano del crupier es mejor', 'Se pierde', 'Se pierde'],
          ],
        },
        'Las manos se ordenan como sigue, de mayor a menor. Las del mismo tipo se comparan carta por carta; los palos no cuentan.',
        { head: ['Tu mano', 'Ejemplo', 'Pago de Ver'], rows: rows.caribbeanRows },
      ],
    ],
    121: [
      [
        'intro',
        'Póker de tres cartas contra el crupier. Todos en la mesa juegan la misma mano, y cada uno decide por su cuenta si sigue.',
      ],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja sin comodines. Pon tu ante durante la primera cuenta atrás; con él puedes añadir una apuesta Pareja+.',
          'Después se muestran tus tres cartas. Para seguir, pulsa Ver: cuesta lo mismo que el ante.',
          pokerFold,
          'El crupier muestra tres cartas y se clasifica con una Q como carta alta, o con cualquier mano mejor.',
        ],
      ],
      [
        'payouts',
        {
          head: ['Resultado', 'Ante', 'Ver'],
          rows: [
            ['El crupier no se clasifica', 1, 'Se devuelve'],
            ['Tu mano es mejor', 1, 1],
            ['Las manos son iguales', 'Se devuelve', 'Se devuelve'],
            ['La mano del crupier es mejor', 'Se pierde', 'Se pierde'],
          ],
        },
        'Las manos se ordenan como sigue, de mayor a menor: con tres cartas, la escalera gana al color. El bonus de ante se paga si has visto la apuesta, aunque gane el crupier. Pareja+ depende solo de tu mano y se mantiene aunque te retires.',
        {
          head: ['Tu mano', 'Ejemplo', 'Bonus', 'Pareja+'],
          rows: [
            ['Escalera de color', threeCards.straightFlush, odds.anteBonus.StraightFlush, odds.pairPlus.StraightFlush],
            ['Trío', threeCards.triple, odds.anteBonus.ThreeOfAKind, odds.pairPlus.ThreeOfAKind],
            ['Escalera', threeCards.straight, odds.anteBonus.Straight, odds.pairPlus.Straight],
            ['Color', threeCards.flush, '–', odds.pairPlus.Flush],
            ['Pareja', threeCards.pair, '–', odds.pairPlus.OnePair],
            ['Carta alta', threeCards.highCard, '–', 'Se pierde'],
          ],
        },
      ],
    ],
    127: [
      [
        'intro',
        'Juegas contra el crupier: gana la mano que más se acerca a 21, y la que se pasa de 21 pierde. Ocupa un asiento propio o apuesta detrás del de otra persona.',
      ],
      [
        'play',
        [
          'El zapato contiene ocho barajas sin comodines. Siéntate en un asiento libre, pon allí tu ante y confirma antes de que acabe la cuenta atrás.',
          'Cada asiento recibe dos cartas y el crupier una. Si es un as, puedes asegurar tu mano por la mitad del ante. Si no, puedes rendirte y recuperar la mitad del ante.',
          'Después juegan los asientos por turno. Pedir da una carta y Plantarse termina la mano. Doblar da una última carta por otro ante. Dividir separa en dos manos dos cartas del mismo valor, también por otro ante.',
          'Una mano tiene como máximo cinco cartas. Si no decides a tiempo, te plantas.',
          'El crupier pide hasta 16 y se planta desde 17.',
        ],
      ],
      [
        'counting',
        'El as vale 1 u 11, las cartas del 2 al 9 su número, y el 10, la J, la Q y la K valen 10. Un as y una carta de valor 10 como dos primeras cartas son un Blackjack, que gana a cualquier otro 21.',
      ],
      [
        'payouts',
        Bets(
          [{ text: 6219 }, 'Gana tu mano', odds.blackJack.Win],
          [{ text: 6219 }, 'Ganas con un Blackjack', odds.blackJack.BlackJack],
          [{ text: 729 }, 'El crupier tiene un Blackjack', odds.blackJack.Insurance],
          [{ text: 6317 }, 'Tus dos primeras cartas tienen el mismo número y palo', odds.blackJack.PerfectPair],
          [{ text: 6317 }, 'Tienen el mismo número y color', odds.blackJack.ColouredPair],
          [{ text: 6317 }, 'Tienen el mismo número', odds.blackJack.MixedPair],
        ),
        'Si las manos son iguales, se devuelve el ante. Una apuesta detrás depende de la primera mano de ese asiento y paga como el ante.',
        '21+3 toma tus dos primeras cartas y la primera del crupier como una mano de póker:',
        { head: ['21+3', 'Ejemplo', 'Paga'], rows: rows.PlusThreeRows('Trío del mismo palo') },
      ],
    ],
    122: [
      [
        'intro',
        'Rojo y Negro reciben tres cartas cada uno. Apuestas a la mejor mano o, con Suerte, al tipo de mano que gana.',
      ],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja sin comodines.',
          'Al cerrarse las apuestas, las cartas se reparten por turnos, empezando por Negro.',
        ],
      ],
      ['comparing', duelOrder, Hands(...duelHands)],
      [
        'payouts',
        Bets(
          ['Rojo, Negro', 'Ese lado tiene la mejor mano', odds.redBlack.Red],
          ['Suerte', 'La mano ganadora es una pareja, de nueves a ases', odds.redBlack.Pair9Plus],
          ['Suerte', 'Gana una escalera', odds.redBlack.Straight],
          ['Suerte', 'Gana un color', odds.redBlack.Flush],
          ['Suerte', 'Gana una escalera de color', odds.redBlack.StraightFlush],
          ['Suerte', 'Gana un trío', odds.redBlack.AnyTriple],
        ),
        'Si hay empate, se devuelven Rojo y Negro, y Suerte se decide por la mano empatada.',
      ],
    ],
    120: [
      [
        'intro',
        'Una rueda vertical está dividida en 54 segmentos numerados. Apuestas al número en que se detendrá. Por ahora no hay mesas de este juego en el lobby.',
      ],
      [
        'play',
        [
          'Pon fichas en uno o más números y confirma antes de que acabe la cuenta atrás.',
          'El crupier gira la rueda. Gana el segmento que queda bajo el indicador, y paga su propio número.',
        ],
      ],
      ['payouts', { head: ['Número', 'Segmentos', 'Paga'], rows: rows.wheelRows }],
    ],
    128: [
      [
        'intro',
        'Se descubre una carta, el comodín. Apuestas a qué lado, Andar o Bahar, recibirá primero una carta del mismo valor.',
      ],
      [
        'play',
        [
          'En cada ronda se mezcla una baraja, y el comodín se muestra mientras se apuesta.',
          'Al cerrarse las apuestas, se reparten cartas a los dos lados por turnos, empezando por Andar.',
          'La primera carta del mismo valor que el comodín termina la ronda, sea del palo que sea. No hay empates.',
        ],
      ],
      [
        'bets',
        'Hay dos apuestas. Andar recibe la primera carta y por eso gana algo más a menudo, así que paga algo menos.',
      ],
      [
        'payouts',
        Bets(
          ['Andar', 'La carta que coincide cae en Andar', odds.andarBahar.Andar],
          ['Bahar', 'La carta que coincide cae en Bahar', odds.andarBahar.Bahar],
        ),
      ],
    ],
  },
  notices: [
    {
      id: 98,
      name: 'Acuerdo de usuario',
      sections: [
        [
          'terms',
          [
            'Solo puedes jugar si eres mayor de edad y lo permite la ley del lugar donde te encuentras.',
            'Tu cuenta es solo tuya. Mantén en secreto tu contraseña y tu patrón, y cierra la sesión en los dispositivos compartidos.',
            'Una apuesta cuenta cuando el servidor la ha aceptado, y no se puede retirar. Las fichas sin confirmar al acabar la cuenta atrás no se apuestan.',
            'Si falla tu conexión o el vídeo, las apuestas aceptadas se mantienen y se liquidan como siempre. Las encontrarás en tus informes.',
            'El vídeo y la pantalla pueden ir con retraso respecto a la mesa. Si difieren del registro del servidor, vale el registro.',
            'Revisa tu saldo y tus informes, y avisa enseguida a soporte si algo no cuadra.',
            'Además de estas condiciones se aplican las del propio operador.',
          ],
        ],
        [
          'notes',
          'En todos los juegos la casa tiene ventaja, y los caminos solo muestran el pasado: no predicen el próximo resultado. Ponte un límite y juega solo con dinero que puedas permitirte perder.',
        ],
      ],
    },
  ],
};
