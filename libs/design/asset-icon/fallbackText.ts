const MAX_LETTERS = 5
/** Below this size in points only one letter can be read. */
const SMALL = 20

/** The code in place of a missing symbol, with a font size that fits it into the disc. */
export const fitText = (code: string, size: number) => {
  const text = code.slice(0, size < SMALL ? 1 : MAX_LETTERS)
  return { text, fontSize: size * Math.min(0.42, 1.15 / text.length) }
}
