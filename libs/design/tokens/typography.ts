export type Typeface = {
  fontFamily: string
  fontWeight: 400 | 500 | 600 | 700
  fontSize: number
  letterSpacing: number
  lineHeight: number
  textTransform: 'none' | 'uppercase'
}

// Its figures all have one width, so prices line up in columns and need no mono family.
const SANS = 'IBMPlexSans'

type Weight = 'regular' | 'medium' | 'semibold' | 'semiboldCaps' | 'mediumMono'

const WEIGHTS: Record<Weight, Pick<Typeface, 'fontFamily' | 'fontWeight' | 'textTransform'>> = {
  regular: { fontFamily: SANS, fontWeight: 400, textTransform: 'none' },
  medium: { fontFamily: SANS, fontWeight: 500, textTransform: 'none' },
  semibold: { fontFamily: SANS, fontWeight: 600, textTransform: 'none' },
  semiboldCaps: { fontFamily: SANS, fontWeight: 600, textTransform: 'uppercase' },
  mediumMono: { fontFamily: SANS, fontWeight: 500, textTransform: 'none' },
}

/** Capitals need air between them, large sizes need less than the design of the typeface gives. */
const size = <Weights extends Weight>(
  fontSize: number,
  lineHeight: number,
  letterSpacing: number,
  weights: readonly Weights[],
) =>
  Object.fromEntries(
    weights.map(weight => [
      weight,
      {
        ...WEIGHTS[weight],
        fontSize,
        lineHeight,
        letterSpacing: weight === 'semiboldCaps' ? fontSize * 0.05 : letterSpacing,
      },
    ]),
  ) as Record<Weights, Typeface>

export const typography = {
  plex: {
    10: size(10, 12, 0.1, ['regular', 'semiboldCaps']),
    12: size(12, 16, 0, ['regular', 'medium', 'semiboldCaps', 'mediumMono']),
    14: size(14, 20, 0, ['regular', 'medium', 'semibold', 'mediumMono']),
    16: size(16, 24, 0, ['regular', 'medium']),
    20: size(20, 28, -0.1, ['medium']),
    24: size(24, 32, -0.2, ['medium']),
    28: size(28, 36, -0.3, ['medium']),
    36: size(36, 44, -0.5, ['medium']),
  },
}

type Plex = typeof typography.plex

/** The path of a typeface: "plex/14/medium". */
export type TypeToken = { [Size in keyof Plex]: `plex/${Size}/${keyof Plex[Size] & string}` }[keyof Plex]
