/*
 * Composes tunes from short text scores and has fluidsynth play them. MakeMusic finds a tune,
 * Score turns its chords and melody into notes in beats, ToMidi encodes them, and the rendered
 * wave file comes back through Read, faded and scaled. Chords and melody run in parallel, one
 * chord to one bar of four beats, and a bar that does not add up stops the work.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Read, Run, type Samples, WithPeak } from './audio';
import { type Note, ToMidi } from './midi';

type Beats = [at: number, length: number][];

interface Tune {
  bpm: number;
  /** General MIDI instruments of the melody, the chords and the bass. */
  programs: [number, number, number];
  /** How late the off-beats come, in beats. */
  swing: number;
  /** When in a bar the chord is struck; without it the chord is broken into eighths. */
  comping?: Beats;
  /** The bass plays root and fifth by turns. */
  bass: Beats;
  /** A drum of the General MIDI kit, and its beats in a bar. */
  drum?: [pitch: number, beats: number[]];
  /** One chord a bar. The last bar is the closing chord. */
  chords: string;
  /** Note and length in beats, "-" for a rest, "|" between bars. */
  melody: string;
}

const dtTune: Record<string, Tune> = {
  'Velvet Hour': {
    bpm: 76,
    programs: [11, 4, 32],
    swing: 0.14,
    comping: [
      [0, 2.5],
      [2.5, 1.5],
    ],
    bass: [
      [0, 2],
      [2, 2],
    ],
    drum: [44, [1, 3]],
    chords: 'FM7 Dm7 Gm7 C7 Am7 Dm7 Gm7 C7 BbM7 Bbm6 Am7 D7 Gm7 C7 FM7 C7 FM7',
    melody: `A4:1.5 C5:.5 E5:2 | D5:1 C5:.5 A4:2.5 | Bb4:1.5 D5:.5 F5:2 | E5:1 D5:.5 G4:2.5 |
      -:.5 A4:.5 C5:.5 E5:.5 G5:2 | F5:1 E5:.5 D5:2.5 | -:.5 Bb4:.5 D5:1 C5:1 Bb4:1 | G4:3 -:1 |
      D5:1.5 F5:.5 A5:2 | G5:1 F5:.5 Db5:2.5 | C5:1.5 E5:.5 G5:2 | Gb5:1 E5:.5 D5:2.5 |
      -:.5 D5:.5 F5:1 D5:1 Bb4:1 | A4:1.5 G4:2.5 | A4:3 -:1 | -:1 G4:1 Bb4:1 E4:1 | F4:4`,
  },
  'Harbour Lights': {
    bpm: 104,
    programs: [0, 24, 32],
    swing: 0,
    comping: [
      [0, 1],
      [1.5, 1],
      [3, 1],
    ],
    bass: [
      [0, 2],
      [2, 2],
    ],
    drum: [70, [0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5]],
    chords: `CM7 CM7 Am7 Am7 Dm7 G7 CM7 C7 FM7 Fm6 Em7 A7 Dm7 Dm7 G7 G7
      CM7 CM7 Am7 Am7 Dm7 G7 CM7`,
    melody: `E5:1.5 D5:1 B4:1.5 | G4:3 -:1 | C5:1.5 B4:1 G4:1.5 | E4:3 -:1 |
      F4:.5 A4:1 C5:1 E5:1.5 | D5:1.5 B4:2.5 | -:.5 G4:.5 B4:.5 D5:2.5 | C5:1.5 Bb4:2.5 |
      A4:1.5 C5:1 E5:1.5 | D5:1.5 Ab4:2.5 | G4:1.5 B4:1 D5:1.5 | Db5:1.5 E5:2.5 |
      F5:1.5 E5:1 D5:1.5 | A4:3 -:1 | B4:1.5 A4:1 B4:1.5 | D5:3 -:1 |
      E5:1.5 D5:1 B4:1.5 | G4:3 -:1 | C5:1.5 E5:1 G5:1.5 | E5:3 -:1 | F5:1.5 E5:1 C5:1.5 | A4:1.5 B4:2.5 | C5:4`,
  },
  'After Midnight': {
    bpm: 68,
    programs: [26, 0, 32],
    swing: 0.16,
    comping: [[0, 4]],
    bass: [
      [0, 3],
      [3, 1],
    ],
    drum: [44, [1, 3]],
    chords: 'Am7 Dm7 G7 CM7 FM7 Dm7 E7 Am7 Dm7 Em7 FM7 E7 Am7',
    melody: `-:1 E4:.5 G4:.5 B4:1 A4:1 | F4:3 -:1 | -:1 D4:.5 F4:.5 A4:1 G4:1 | E4:3 -:1 |
      -:.5 A4:.5 C5:1 E5:1.5 C5:.5 | D5:1.5 A4:2.5 | B4:1 Ab4:1 E4:1 D5:1 | C5:3 -:1 |
      -:.5 F4:.5 A4:1 C5:2 | B4:1.5 G4:2.5 | A4:1.5 E4:2.5 | Ab4:2 B4:2 | A4:4`,
  },
  'Lantern Garden': {
    bpm: 80,
    programs: [107, 46, 32],
    swing: 0,
    bass: [[0, 4]],
    chords: 'D6 Bm7 Em7 Asus D6 Bm7 Asus D6 G6 D6 Em7 Asus Bm7 G6 Asus Asus D6',
    melody: `Gb5:1 Gb5:.5 A5:.5 B5:1 A5:1 | Gb5:1.5 E5:.5 D5:2 | E5:1 D5:.5 B4:.5 D5:1 E5:1 | A4:4 |
      D5:1 D5:.5 E5:.5 Gb5:1 A5:1 | B5:1.5 A5:.5 Gb5:2 | E5:1 A5:1 E5:1 B4:1 | D5:4 |
      B5:1.5 A5:.5 B5:1 D6:1 | A5:1.5 Gb5:.5 A5:2 | B5:1 A5:.5 Gb5:.5 E5:1 D5:1 | E5:4 |
      Gb5:1 A5:.5 Gb5:.5 D5:1 B4:1 | D5:1.5 E5:.5 B4:2 | A4:1 B4:1 D5:1 E5:1 | A5:2 E5:2 | D5:4`,
  },
};

/**
 * Flats only: write Gb, not F#, because Split knows no sharps.
 */
const noteNames = ['C', 'Db', 'D', 'Eb', 'E', 'F', 'Gb', 'G', 'Ab', 'A', 'Bb', 'B'];
/**
 * Semitones above the root. M7 and 7 leave the root to the bass and take the ninth, 14, instead. A
 * quality not listed here gives a bar without chord notes.
 */
const dtChordSteps: Record<string, number[]> = {
  M7: [4, 7, 11, 14],
  m7: [0, 3, 7, 10],
  m6: [0, 3, 7, 9],
  sus: [0, 2, 5, 7],
  6: [0, 4, 7, 9],
  7: [4, 7, 10, 14],
};
/**
 * Counted from 0; General MIDI keeps 9 for percussion. The first three match the order of the
 * programs in a tune.
 */
const Channel = { Melody: 0, Chords: 1, Bass: 2, Drums: 9 };

/** "Bb4" or "Bbm6": the note from 0 to 11, and what follows its name. */
function Split(text: string): [note: number, rest: string] {
  const name = text.slice(0, text[1] === 'b' ? 2 : 1);
  // The "-" of a rest is not among the names and gives -1, which Score tests for.
  return [noteNames.indexOf(name), text.slice(name.length)];
}

/** The note's pitch in the octave that starts at `lowest`. */
const From = (lowest: number, note: number) => lowest + ((note - lowest + 120) % 12);

function Score(tune: Tune): Note[] {
  const notes: Note[] = [];
  // Beats with a fraction come late, whole beats do not: with a swing of 0.14, 2.5 becomes 2.64.
  const Swung = (beat: number) => (beat % 1 ? beat + tune.swing : beat);
  function Play(channel: number, at: number, length: number, pitch: number, velocity: number): void {
    // Varies the loudness by up to 4 either way. It depends on the count of notes so far, so a
    // tune comes out the same each time.
    const touch = 4 * Math.sin(notes.length * 7.3);
    // Both ends are swung, so notes still meet: 0.5 to 1 becomes 0.64 to 1, a length of 0.36.
    notes.push({ channel, at: Swung(at), length: Swung(at + length) - Swung(at), pitch, velocity: velocity + touch });
  }

  const chords = tune.chords.split(/\s+/);
  const bars = tune.melody.split('|');
  for (const [bar, chord] of chords.entries()) {
    const start = 4 * bar;
    const [root, quality] = Split(chord);
    // Folds the chord into 52 to 63, which keeps neighbouring chords close. FM7 has root 5, so its
    // steps give 57, 60, 52 and 55, sorted to 52, 55, 57, 60.
    const voicing = (dtChordSteps[quality] ?? []).map((step) => From(52, root + step)).sort((a, b) => a - b);
    // In the last bar this replaces the patterns of chord and bass, and it also silences the drum.
    const closing: Beats | undefined = bar === chords.length - 1 ? [[0, 4]] : undefined;

    const comping = closing ?? tune.comping;
    if (comping) {
      for (const [at, length] of comping)
        for (const pitch of voicing) Play(Channel.Chords, start + at, length, pitch, 46);
    } else {
      // Four notes and the same an octave up fill the eight eighths, each held to the end of the
      // bar.
      const upward = [...voicing, ...voicing.map((pitch) => pitch + 12)];
      for (const [n, pitch] of upward.entries()) Play(Channel.Chords, start + n / 2, 4 - n / 2, pitch, 50);
    }
    for (const [n, [at, length]] of (closing ?? tune.bass).entries()) {
      // n is 0 for the root and 1 for the fifth, 7 semitones up. On F that gives 41, then 36,
      // since From folds the fifth back down.
      Play(Channel.Bass, start + at, length, From(36, root + 7 * n), 62);
    }
    if (tune.drum && !closing) {
      for (const at of tune.drum[1]) Play(Channel.Drums, start + at, 0.25, tune.drum[0], at % 1 ? 26 : 36);
    }

    let at = start;
    for (const [name = '', length] of (bars[bar]?.match(/\S+/g) ?? []).map((entry) => entry.split(':'))) {
      const [note, octave] = Split(name);
      // A4 is 9 + 12 * 5 = 69.
      if (note >= 0) Play(Channel.Melody, at, Number(length), note + 12 * (Number(octave) + 1), 66);
      // Rests move on too. This counts written beats, before any swing.
      at += Number(length);
    }
    // An exact comparison works because the lengths are multiples of a half. A melody with fewer
    // bars than chords also ends here.
    if (at !== start + 4) throw new Error(`Bar ${bar + 1} does not have four beats`);
  }
  return notes;
}

export function MakeMusic(title: string, scratch: string): Samples {
  const tune = dtTune[title];
  if (!tune) throw new Error(`No tune is named ${title}`);
  const [midi, wave] = [join(scratch, 'tune.mid'), join(scratch, 'tune.wav')];
  writeFileSync(midi, ToMidi(tune.bpm, tune.programs, Score(tune)));
  Run('fluidsynth', ['-ni', '-g', '0.8', '-F', wave, '/usr/share/sounds/sf2/FluidR3_GM.sf2', midi]);
  // 17 bars at 76 beats a minute last 17 * 4 * 60 / 76 = 53.7 seconds. The fade ends half a second
  // later and takes 1.5, so it starts 1 second before the last bar is over.
  const seconds = (tune.chords.split(/\s+/).length * 4 * 60) / tune.bpm;
  // Music stays well under the speech.
  return WithPeak(Read(wave, `highpass 50 fade 0.01 ${seconds + 0.5} 1.5`), 0.2);
}
