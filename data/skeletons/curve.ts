/** A number that runs smoothly through its keys without ever swinging past one. */
export function curve(keys: [time: number, value: number][], period?: number): (time: number) => number {
  const points = [...keys].sort((a, b) => a[0] - b[0]);
  if (points.length === 1) return () => points[0][1];
  if (period) {
    const [first, last] = [points[0], points[points.length - 1]];
    const [second, before] = [points[1], points[points.length - 2]];
    // The neighbours from the next and the previous round are added, so that the slopes agree
    // where the period closes. With period 100, keys at 10 and 60 gain 110, 160 and -40; keys at
    // 0, 50 and 100 already close the round and gain only 150 and -50.
    if (last[0] < period) points.push([first[0] + period, first[1]], [second[0] + period, second[1]]);
    else points.push([second[0] + period, second[1]]);
    points.unshift(last[0] < period ? [last[0] - period, last[1]] : [before[0] - period, before[1]]);
  }
  const slopes = points.map((_, i) => slopeAt(points, i));
  return (time) => {
    if (time <= points[0][0]) return points[0][1];
    let to = points.findIndex(([at]) => at >= time);
    if (to < 0) return points[points.length - 1][1];
    if (to === 0) to = 1;
    const [from, start] = points[to - 1];
    const [end, goal] = points[to];
    const span = end - from;
    const t = (time - from) / span;
    const back = 1 - t;
    return (
      (1 + 2 * t) * back * back * start +
      t * back * back * span * slopes[to - 1] +
      t * t * (3 - 2 * t) * goal -
      t * t * back * span * slopes[to]
    );
  };
}

function slopeAt(points: [number, number][], i: number): number {
  if (i === 0 || i === points.length - 1) return 0;
  const before = (points[i][1] - points[i - 1][1]) / (points[i][0] - points[i - 1][0]);
  const after = (points[i + 1][1] - points[i][1]) / (points[i + 1][0] - points[i][0]);
  // Where the direction changes or a side is level, the slope is 0, which keeps the curve from
  // passing the key. Otherwise the harmonic mean leans to the flatter side: 2 and 6 give 3, not 4.
  return before * after <= 0 ? 0 : (2 * before * after) / (before + after);
}
