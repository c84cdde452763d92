/*
 * Turns the curve names in scene data into easing functions of tween.js. A name goes through
 * `easeNamed`, which looks it up in the table and hands back a function from share to share.
 * Several names lead to one curve: the "strong" ones are the quintic ones, and all linear ones are
 * the same.
 */
import { Easing } from "@tweenjs/tween.js";

/** Maps the share of time that has passed to the share of the way. */
export type Ease = (share: number) => number;

/** Curves by the names that scene timelines use. */
export const ease = {
  linearNone: Easing.Linear.None,
  linearIn: Easing.Linear.None,
  linearOut: Easing.Linear.None,
  linearInOut: Easing.Linear.None,
  quadIn: Easing.Quadratic.In,
  quadOut: Easing.Quadratic.Out,
  quadInOut: Easing.Quadratic.InOut,
  cubicIn: Easing.Cubic.In,
  cubicOut: Easing.Cubic.Out,
  cubicInOut: Easing.Cubic.InOut,
  quartIn: Easing.Quartic.In,
  quartOut: Easing.Quartic.Out,
  quartInOut: Easing.Quartic.InOut,
  quintIn: Easing.Quintic.In,
  quintOut: Easing.Quintic.Out,
  quintInOut: Easing.Quintic.InOut,
  strongIn: Easing.Quintic.In,
  strongOut: Easing.Quintic.Out,
  strongInOut: Easing.Quintic.InOut,
  sineIn: Easing.Sinusoidal.In,
  sineOut: Easing.Sinusoidal.Out,
  sineInOut: Easing.Sinusoidal.InOut,
  expoIn: Easing.Exponential.In,
  expoOut: Easing.Exponential.Out,
  expoInOut: Easing.Exponential.InOut,
  circIn: Easing.Circular.In,
  circOut: Easing.Circular.Out,
  circInOut: Easing.Circular.InOut,
  backIn: Easing.Back.In,
  backOut: Easing.Back.Out,
  backInOut: Easing.Back.InOut,
  elasticIn: Easing.Elastic.In,
  elasticOut: Easing.Elastic.Out,
  elasticInOut: Easing.Elastic.InOut,
  bounceIn: Easing.Bounce.In,
  bounceOut: Easing.Bounce.Out,
  bounceInOut: Easing.Bounce.InOut,
} satisfies Record<string, Ease>;

export type EaseName = keyof typeof ease;

/**
 * No name, an empty one or an unknown one gives the straight line. `hasOwn` keeps out what objects
 * inherit: "toString" would otherwise return a function that is no curve.
 */
export const easeNamed = (name: string | undefined): Ease =>
  (name && Object.hasOwn(ease, name) && ease[name as EaseName]) || ease.linearNone;
