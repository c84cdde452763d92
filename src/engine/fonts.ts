import chinese from "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2?url";
import latin from "@fontsource/noto-sans-sc/files/noto-sans-sc-latin-400-normal.woff2?url";

/** Loads the game's one font. Texts measured before that have the wrong size. */
export async function loadFonts(): Promise<void> {
  const faces = [chinese, latin].map((url) => new FontFace("Game", `url(${url})`));
  for (const face of await Promise.all(faces.map((face) => face.load()))) document.fonts.add(face);
}
