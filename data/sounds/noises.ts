/*
 * Describes every short sound as a flat list of layers, which mix in synth.ts can add up into
 * samples. Small helpers each return the layers of one kind of noise, and a sound spreads several
 * of them into one list. Timing comes from at alone, in ms from the start of the sound, and not
 * from the order of the list. Order still matters a little, since mix seeds the hiss of a layer by
 * its place. A list needs at least one layer, because mix takes the length from the layer that
 * ends last.
 */
import type { Layer } from "./synth.ts";

/** Pitches of the pentatonic scale that all bells of the game share, from low to high. */
const scale = [392, 440, 523, 587, 659, 784, 880, 1047, 1175, 1319, 1568, 1760];

/** Small bells one after another, by their place in the scale. */
const bells = (notes: number[], step = 70, ms = 420, volume = 0.4): Layer[] =>
  notes.flatMap((note, i): Layer[] => [
    { wave: "sine", from: scale[note], ms, at: i * step, volume },
    { wave: "sine", from: scale[note] * 2.76, ms: ms * 0.4, at: i * step, volume: volume * 0.3 },
    { wave: "triangle", from: scale[note], ms: ms * 0.5, at: i * step, volume: volume * 0.3 },
  ]);

/**
 * A tone that drops to 0.55 of its pitch, with a short burst of hiss on top for the moment of
 * contact. knock(500) slides from 500 to 275 Hz, and its hiss from 3000 to 1500. mix holds the
 * pitch of noise at RATE / 6 = 4000 Hz at most, so from a pitch of about 1334 up the hiss no
 * longer slides at all.
 */
const knock = (pitch: number, volume = 0.6, at = 0): Layer[] => [
  { wave: "sine", from: pitch, to: pitch * 0.55, ms: 90, at, attack: 1, volume },
  { wave: "noise", from: pitch * 6, to: pitch * 3, ms: 30, at, attack: 1, volume: volume * 0.5 },
];

/**
 * Two bands of hiss, the upper one 1.8 times as high, shorter and softer. The attack is a share of
 * the length, so the swell keeps its shape whether it lasts 90 ms or 3400. With the fading that
 * mix adds, the main band is loudest about 31% of the way through, just before its attack ends.
 * whoosh(200, 500, 1000) has its upper band go from 900 to 1800 Hz in 160 ms.
 */
const whoosh = (ms: number, from: number, to: number, volume = 0.7, at = 0): Layer[] => [
  { wave: "noise", from, to, ms, at, attack: ms * 0.35, volume },
  { wave: "noise", from: from * 1.8, to: to * 1.8, ms: ms * 0.8, at, attack: ms * 0.3, volume: volume * 0.35 },
];

/**
 * Falls further and longer than a knock, to 0.35 of its pitch in 220 ms. thud(100) ends at 35 Hz,
 * while its hiss goes from 900 to 300 and carries the part of the blow that is easier to hear. An
 * attack of 1 ms, 24 samples, keeps the start hard.
 */
const thud = (pitch: number, volume = 0.9, at = 0): Layer[] => [
  { wave: "sine", from: pitch, to: pitch * 0.35, ms: 220, at, attack: 1, volume },
  { wave: "noise", from: pitch * 9, to: pitch * 3, ms: 110, at, attack: 1, volume: volume * 0.7 },
];

/** The part of a blow that small speakers can play. */
const slap = (pitch: number, volume = 0.9): Layer => ({
  ...{ wave: "noise", from: pitch, to: pitch * 0.5, ms: 90, attack: 1 },
  volume,
});

/**
 * The factors 1.51 and 2.42 are no whole multiples, which makes the three tones ring like metal
 * instead of melting into one note. The higher a tone, the sooner it is gone. Without a to, mix
 * holds each pitch steady.
 */
const clink = (pitch: number, at = 0): Layer[] => [
  { wave: "sine", from: pitch, ms: 260, at, attack: 1, volume: 0.35 },
  { wave: "sine", from: pitch * 1.51, ms: 200, at, attack: 1, volume: 0.3 },
  { wave: "sine", from: pitch * 2.42, ms: 120, at, attack: 1, volume: 0.2 },
];

/**
 * One sweep upwards and a shorter one downwards that sets in halfway, like a sheet lifted and laid
 * down. It lasts longer than ms says: the second starts at 0.5 and takes 0.6, so 160 becomes 80 +
 * 96 = 176 ms. Whatever follows a page has to allow for that.
 */
const paper = (ms = 160): Layer[] => [...whoosh(ms, 2600, 5200, 0.4), ...whoosh(ms * 0.6, 4200, 2400, 0.3, ms * 0.5)];
/**
 * A gliding tone with its octave at half the volume. Both slide by the same ratio, so they stay an
 * octave apart all the way: from 660 to 990 Hz the lower one passes about 808 at half time. The
 * attack of 12 ms, three times what mix uses by default, takes the click off the start.
 */
const voice = (from: number, to: number, ms: number, at = 0): Layer[] => [
  { wave: "triangle", from, to, ms, at, attack: 12, volume: 0.5 },
  { wave: "sine", from: from * 2, to: to * 2, ms, at, attack: 12, volume: 0.25 },
];

/** Short sounds by their file name. */
export const noises: Record<string, Layer[]> = {
  // Touching the interface
  click: knock(720),
  tab: knock(900, 0.45),
  scroll: knock(1300, 0.25),
  tick: knock(1600, 0.35),
  confirm: [...knock(620), ...bells([5, 7], 60, 260, 0.25)],
  cancel: [...knock(520), ...knock(390, 0.5, 70)],
  error: [...knock(620, 0.8), ...knock(465, 0.8, 110)],
  open: [...whoosh(220, 500, 1900, 0.45), ...bells([4, 7], 60, 320, 0.2)],
  close: [...whoosh(200, 1700, 450, 0.45), ...knock(420, 0.4, 120)],
  page: paper(),
  map: [...paper(260), ...knock(300, 0.4, 220)],
  reveal: [...whoosh(380, 700, 3000, 0.4), ...bells([5, 7, 9, 11], 60, 500, 0.3)],
  notice: bells([7, 9], 110),
  mail: [...paper(120), ...bells([6, 9], 100, 380, 0.3)],
  chat: bells([8], 0, 220, 0.35),
  // Getting and making
  coin: [...clink(2100), ...clink(2600, 60)],
  buy: [...clink(1900), ...clink(2300, 70), ...knock(500, 0.5, 150)],
  sell: [...clink(2300), ...clink(1800, 80), ...clink(2500, 150)],
  reward: bells([3, 5, 7, 9, 10], 75, 620),
  upgrade: [...whoosh(500, 400, 2600, 0.35), ...bells([2, 4, 5, 7, 9], 80, 700, 0.35)],
  star: bells([7, 9, 11], 60, 700),
  gem: [...clink(2800), ...bells([9, 11], 70, 500, 0.3)],
  equip: [...clink(1300), ...knock(420, 0.7, 40)],
  wear: [...whoosh(160, 900, 1800, 0.5), ...knock(480, 0.6, 110)],
  drop: [...whoosh(140, 1500, 700, 0.3), ...knock(560, 0.6, 120)],
  pick: [...voice(520, 1040, 110), ...bells([8], 0, 260, 0.25)],
  forge: [...thud(170, 0.7), ...clink(1150), ...clink(1250, 260), ...thud(180, 0.6, 260)],
  build: [...thud(150, 0.7), ...knock(330, 0.8, 180), ...knock(360, 0.8, 330)],
  cook: [...whoosh(700, 3200, 4200, 0.4), ...knock(260, 0.5, 60), ...bells([5], 0, 400, 0.2)],
  feed: [...knock(380, 0.6), ...knock(430, 0.6, 130), ...voice(620, 930, 140, 260)],
  // Companions and places
  pet: [...voice(660, 990, 120), ...voice(740, 1180, 150, 150)],
  ride: [...knock(240, 0.8), ...knock(220, 0.8, 130), ...knock(250, 0.8, 300), ...knock(230, 0.8, 420)],
  wing: [...whoosh(240, 500, 1200, 0.8), ...whoosh(240, 480, 1100, 0.7, 220)],
  home: bells([0, 2, 4], 120, 800),
  quest: bells([2, 5, 4, 7], 100, 560),
  sail: [...whoosh(1100, 260, 700, 0.8), ...knock(190, 0.5, 300)],
  gate: [...whoosh(900, 300, 2400, 0.6), ...bells([0, 4, 7], 150, 900, 0.25)],
  wind: whoosh(1600, 380, 620, 0.8),
  chime: bells([4, 8, 6, 9], 190, 1100, 0.35),
  // Fighting
  fight: [...thud(90), ...thud(110, 0.9, 180), ...clink(900, 190)],
  swing_1: whoosh(190, 900, 2600, 0.9),
  swing_2: whoosh(220, 700, 2100, 0.9),
  swing_3: whoosh(170, 1100, 3000, 0.9),
  plummet: [
    ...whoosh(3400, 2600, 320, 0.9),
    { wave: "sine", from: 900, to: 160, ms: 3300, attack: 900, volume: 0.35 },
    ...knock(300, 0.5, 900),
    ...knock(260, 0.5, 1700),
  ],
  crash: [
    ...thud(70, 1),
    ...thud(52, 1, 120),
    ...whoosh(1600, 900, 120, 0.8, 60),
    ...clink(700, 420),
    ...knock(210, 0.7, 640),
  ],
  gust: [...whoosh(420, 500, 2800, 1), ...whoosh(300, 2400, 900, 0.5, 200)],
  steam: [...thud(120, 0.5), ...whoosh(460, 2600, 4600, 0.7, 20)],
  reel: [...whoosh(170, 900, 3200, 0.8), ...Array.from({ length: 7 }, (_, i) => knock(1500, 0.3, 190 + i * 32)).flat()],
  blaze: [...thud(150), ...whoosh(380, 800, 2600, 0.9), ...bells([7, 9], 50, 300, 0.2)],
  heave: [...whoosh(300, 260, 1100, 1), ...thud(95, 0.5, 210)],
  flicker: [...whoosh(200, 700, 1900, 0.7), ...bells([8], 60, 240, 0.2)],
  kindle: [...whoosh(420, 600, 3000, 0.8), ...bells([5, 8, 10], 70, 420, 0.25)],
  whip_1: [...whoosh(130, 1600, 5200, 0.8), ...knock(1900, 0.4, 110)],
  whip_2: [...whoosh(150, 1400, 4600, 0.8), ...knock(1700, 0.4, 125)],
  ring_1: [...knock(700, 0.4), ...bells([4], 0, 620, 0.5)],
  ring_2: [...knock(700, 0.4), ...bells([2], 0, 620, 0.5)],
  toll: [...knock(420, 0.7), ...bells([0, 3], 90, 1100, 0.55)],
  midnight: [
    ...whoosh(440, 2600, 500, 0.7),
    ...thud(64, 1, 450),
    { wave: "sine", from: 98, ms: 2200, at: 450, attack: 2, volume: 0.8 },
    { wave: "sine", from: 196, ms: 1700, at: 450, attack: 2, volume: 0.5 },
    { wave: "sine", from: 271, ms: 1100, at: 450, attack: 2, volume: 0.3 },
  ],
  hop: [...whoosh(110, 500, 1300, 0.5), ...knock(230, 0.5)],
  land: [...knock(150, 0.9), ...whoosh(90, 900, 400, 0.35), slap(1300, 0.6)],
  dash: [...whoosh(210, 500, 2600, 0.9), ...knock(190, 0.35)],
  faint: [...voice(420, 190, 300), ...thud(90, 0.8, 420), ...knock(160, 0.4, 560)],
  vanish: [...voice(640, 220, 130), ...whoosh(260, 2600, 700, 0.6, 60)],
  hit_1: [...thud(170), ...knock(520, 0.5), slap(2600)],
  hit_2: [...thud(140), ...clink(700), slap(2200)],
  hit_3: [...thud(200), ...whoosh(120, 3000, 900, 0.6), slap(3200)],
  hit_4: [...thud(155), ...knock(640, 0.4, 12), slap(2000)],
  hit_5: [...thud(185, 0.8), ...knock(440, 0.5), ...whoosh(90, 1800, 700, 0.4), slap(2900)],
  shell: clink(1150),
  crack: [...thud(150, 0.6), ...knock(900, 0.6), ...knock(700, 0.5, 45), ...knock(1150, 0.4, 100), slap(2400, 0.6)],
  shot: [...thud(230, 0.6), ...whoosh(260, 2400, 900, 0.6, 20)],
  wake: [...voice(190, 420, 260), ...voice(430, 260, 300, 250)],
  pop: [...voice(420, 1300, 70), ...whoosh(90, 2600, 1200, 0.4, 30)],
  win: [...bells([2, 4, 5, 7], 130, 620), ...bells([5, 7, 9], 0, 1300, 0.3).map((layer) => ({ ...layer, at: 560 }))],
  // The title and the choice of a hero
  loginbutton1: [...knock(620), ...bells([5, 8], 70, 500, 0.3)],
  loginbutton2: knock(760),
  loginbutton3: [...whoosh(260, 600, 2200, 0.45), ...bells([4, 7, 9], 60, 600, 0.3)],
  sexSelection1: [...whoosh(300, 700, 2400, 0.4), ...bells([4, 6], 80, 500, 0.3)],
  sexSelection2: [...whoosh(300, 900, 2800, 0.4), ...bells([6, 8], 80, 500, 0.3)],
  sexSelection3: bells([2, 4, 5, 7, 9], 90, 800),
};
