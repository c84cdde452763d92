// The permutation and the directions of improved Perlin noise.
const PERMUTATION = [
  151, 160, 137, 91, 90, 15, 131, 13, 201, 95, 96, 53, 194, 233, 7, 225, 140, 36, 103, 30, 69, 142, 8, 99, 37, 240, 21,
  10, 23, 190, 6, 148, 247, 120, 234, 75, 0, 26, 197, 62, 94, 252, 219, 203, 117, 35, 11, 32, 57, 177, 33, 88, 237, 149,
  56, 87, 174, 20, 125, 136, 171, 168, 68, 175, 74, 165, 71, 134, 139, 48, 27, 166, 77, 146, 158, 231, 83, 111, 229,
  122, 60, 211, 133, 230, 220, 105, 92, 41, 55, 46, 245, 40, 244, 102, 143, 54, 65, 25, 63, 161, 1, 216, 80, 73, 209,
  76, 132, 187, 208, 89, 18, 169, 200, 196, 135, 130, 116, 188, 159, 86, 164, 100, 109, 198, 173, 186, 3, 64, 52, 217,
  226, 250, 124, 123, 5, 202, 38, 147, 118, 126, 255, 82, 85, 212, 207, 206, 59, 227, 47, 16, 58, 17, 182, 189, 28, 42,
  223, 183, 170, 213, 119, 248, 152, 2, 44, 154, 163, 70, 221, 153, 101, 155, 167, 43, 172, 9, 129, 22, 39, 253, 19, 98,
  108, 110, 79, 113, 224, 232, 178, 185, 112, 104, 218, 246, 97, 228, 251, 34, 242, 193, 238, 210, 144, 12, 191, 179,
  162, 241, 81, 51, 145, 235, 249, 14, 239, 107, 49, 192, 214, 31, 181, 199, 106, 157, 184, 84, 204, 176, 115, 121, 50,
  45, 127, 4, 150, 254, 138, 236, 205, 93, 222, 114, 67, 29, 24, 72, 243, 141, 128, 195, 78, 66, 215, 61, 156, 180,
];
// biome-ignore format: pairs of x and y
const DIRECTIONS = [1, 1, -1, 1, 1, -1, -1, -1, 1, 0, -1, 0, 1, 0, -1, 0, 0, 1, 0, -1, 0, 1, 0, -1];

/**
 * Eases 0 to 1 with no slope at either end, so neighbouring cells join without a visible crease.
 */
const fade = (t: number) => t * t * t * (t * (t * 6 - 15) + 10);
const mix = (a: number, b: number, t: number) => (1 - t) * a + t * b;

/** Smooth noise over a plane, between -1 and 1. The same seed gives the same noise. */
export class Perlin {
  /**
   * The 256 entries lie here twice, so that sums of indices need no wrapping: the largest is
   * column 256 plus an entry of 255, which is 511.
   */
  private readonly perm = new Uint8Array(512);

  constructor(given: number) {
    // A fraction would be floored to 0, so it is spread over 16 bits first: 0.5 becomes 32768.
    let seed = Math.floor(given > 0 && given < 1 ? given * 65536 : given);
    // A small seed is copied into the high byte, else the even entries would ignore it: 5 becomes
    // 1285, with 5 in both bytes.
    if (seed < 256) seed |= seed << 8;
    for (let i = 0; i < 256; i++) {
      // Odd entries are mixed with the seed's low byte, even ones with its high byte.
      this.perm[i] = this.perm[i + 256] = PERMUTATION[i] ^ (i & 1 ? seed & 255 : (seed >> 8) & 255);
    }
  }

  /**
   * Blends the four corners of the cell around the point, first along y, then along x. At whole
   * coordinates the result is 0.
   */
  get(x: number, y: number): number {
    // The pattern repeats every 256 cells, and negative cells wrap as well: -1 becomes 255.
    const column = Math.floor(x) & 255;
    const row = Math.floor(y) & 255;
    const dx = x - Math.floor(x);
    const dy = y - Math.floor(y);
    const left = mix(this.corner(column, row, dx, dy), this.corner(column, row + 1, dx, dy - 1), fade(dy));
    const right = mix(
      this.corner(column + 1, row, dx - 1, dy),
      this.corner(column + 1, row + 1, dx - 1, dy - 1),
      fade(dy),
    );
    return mix(left, right, fade(dx));
  }

  private corner(column: number, row: number, dx: number, dy: number): number {
    // Picks one of the twelve pairs; doubling gives the index of its x.
    const at = (this.perm[column + this.perm[row]] % 12) * 2;
    return DIRECTIONS[at] * dx + DIRECTIONS[at + 1] * dy;
  }
}
