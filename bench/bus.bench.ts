/*
 * Measures what an event costs on the shared bus `E`, in time and in heap, against a plain loop
 * over the same listeners. The listeners are registered for ten owners before the measuring and
 * removed afterwards with the same pairs, so none of them stays on the bus.
 */
import { E } from "../src/common/E.ts";
import { timeOf } from "./measure.ts";

const RAISES = 200_000;
const LISTENERS = 10;

let heard = 0;
const owners = Array.from({ length: LISTENERS }, () => ({}));
/**
 * Adding to `heard` gives each call an effect, so the engine can't optimise the work away.
 */
const listeners = owners.map((_, i) => (value: number) => void (heard += value + i));
const args = [1];

const viaBus = () => void E.event("bench", owners, args);
const byHand = () => {
  for (const listen of listeners) listen(1);
};

function microsecondsPer(run: () => void): number {
  const ms = timeOf(() => {
    for (let i = 0; i < RAISES; i++) run();
  });
  // If 200,000 raises take 40 ms, one takes 40 × 1000 / 200,000 = 0.2 µs.
  return (ms * 1000) / RAISES;
}

/** Bytes that a run leaves on the heap. Collections in between only make it smaller, so the largest of many counts. */
function bytesPer(run: () => void): number {
  const grown = Array.from({ length: 20 }, () => {
    const before = process.memoryUsage().heapUsed;
    for (let i = 0; i < RAISES / 20; i++) run();
    return process.memoryUsage().heapUsed - before;
  });
  return Math.max(...grown) / (RAISES / 20);
}

export default async function bus() {
  owners.forEach((owner, i) => void E.on("bench", owner, listeners[i]));
  // Five rounds with discarded results let both ways be compiled before either is measured.
  for (let round = 0; round < 5; round++) {
    microsecondsPer(viaBus);
    microsecondsPer(byHand);
  }
  const results = [
    { name: "event to 10 listeners", value: microsecondsPer(viaBus), unit: "µs", baseline: microsecondsPer(byHand) },
    { name: "event to 10 listeners, memory", value: bytesPer(viaBus), unit: "bytes" },
  ];
  owners.forEach((owner, i) => void E.off("bench", owner, listeners[i]));
  return results;
}
