/*
 * Holds the button colours for each emphasis, tone and theme, and a hook that picks the set for
 * the current theme. The colors helper turns two compact triples into named styles and adds an
 * opaque backdrop, and the tones helper fills the gaps of an emphasis with its primary look. All
 * of this runs once when the module loads, so equal arguments in the same theme give back the same
 * object.
 */
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'

const { green, grey, purple, red, transparent, white, yellow } = color

export type ButtonEmphasis = 'high' | 'medium' | 'low' | 'none'
/**
 * Info and inverted have no colours of their own at any emphasis and look primary throughout.
 */
export type ButtonTone = 'primary' | 'neutral' | 'positive' | 'negative' | 'warning' | 'info' | 'inverted'

/** Opaque colours for a button that floats over content. */
const BACKDROP = {
  primary: { light: '#deddf4', dark: purple[900] },
  neutral: { light: grey[100], dark: grey[1000] },
  positive: { light: green[50], dark: green[900] },
  negative: { light: red[50], dark: red[900] },
  warning: { light: yellow[50], dark: yellow[900] },
} satisfies Record<string, Themed<string>>

/**
 * The order matters and the compiler can't check it, as all three are strings. At emphasis none
 * the second one isn't a background: Button uses it for the text while pressed.
 */
type Colors = readonly [background: string, activeBackground: string, text: string]

/**
 * The backdrop is named apart from the tone, because a tone that borrows the primary look borrows
 * its backdrop as well. Both themes have to be given, even where their triples are alike.
 */
const colors = (backdrop: keyof typeof BACKDROP, light: Colors, dark: Colors) => {
  const toStyle = (
    theme: keyof Themed<string>,
    [backgroundColor, activeBackgroundColor, textColor]: Colors,
  ) => ({
    backgroundColor,
    activeBackgroundColor,
    textColor,
    androidAbsoluteBackgroundColor: BACKDROP[backdrop][theme],
  })
  return { light: toStyle('light', light), dark: toStyle('dark', dark) }
}

/**
 * Derived from the helper, so that a field added there reaches the tables and the hook's result by
 * itself.
 */
type ThemedColors = ReturnType<typeof colors>

/** Tones without colours of their own look primary. */
const tones = (
  primary: ThemedColors,
  own: Partial<Record<ButtonTone, ThemedColors>>,
): Record<ButtonTone, ThemedColors> => ({
  primary,
  neutral: primary,
  positive: primary,
  negative: primary,
  warning: primary,
  info: primary,
  inverted: primary,
  ...own,
})

/**
 * A tone left out here falls back within its own emphasis, not to another one. High has no
 * neutral, and low has neither positive nor negative: a low negative button in the light theme
 * therefore gets a transparent background, grey opacity-8 when pressed and grey 1200 text, the
 * same as a low primary one. Adding an entry changes buttons that already use that pair.
 */
const COLORS: Record<ButtonEmphasis, Record<ButtonTone, ThemedColors>> = {
  high: tones(
    colors('primary', [purple[500], purple[600], purple[50]], [purple[500], purple[400], purple[50]]),
    {
      positive: colors(
        'positive',
        [green[300], green[400], white.pure],
        [green[200], green[100], green[900]],
      ),
      // White in both themes: the darkest red is hard to read on this one.
      negative: colors('negative', [red[400], red[500], white.pure], [red[400], red[300], white.pure]),
      warning: colors(
        'warning',
        [yellow[300], yellow[200], white.pure],
        [yellow[300], yellow[200], yellow[900]],
      ),
    },
  ),
  medium: tones(
    colors(
      'primary',
      [purple['opacity-16'], purple['opacity-24'], purple[800]],
      [purple['opacity-16'], purple['opacity-32'], purple[50]],
    ),
    {
      neutral: colors(
        'neutral',
        [grey['opacity-8'], grey['opacity-12'], grey[700]],
        [grey['opacity-16'], grey['opacity-32'], grey[400]],
      ),
      positive: colors(
        'positive',
        [green['opacity-16'], green['opacity-24'], green[500]],
        [green['opacity-16'], green['opacity-32'], green[200]],
      ),
      negative: colors(
        'negative',
        [red['opacity-16'], red['opacity-24'], red[500]],
        [red['opacity-16'], red['opacity-32'], red[200]],
      ),
      warning: colors(
        'warning',
        [yellow['opacity-16'], yellow['opacity-24'], yellow[600]],
        [yellow['opacity-16'], yellow['opacity-32'], yellow[200]],
      ),
    },
  ),
  low: tones(
    colors(
      'primary',
      [transparent, grey['opacity-8'], grey[1200]],
      [transparent, grey['opacity-16'], grey[50]],
    ),
    {
      neutral: colors(
        'neutral',
        [transparent, grey['opacity-8'], grey[700]],
        [transparent, grey['opacity-16'], grey[500]],
      ),
      warning: colors(
        'warning',
        [transparent, yellow['opacity-16'], yellow[600]],
        [transparent, yellow['opacity-16'], yellow[200]],
      ),
    },
  ),
  none: tones(
    colors('primary', [transparent, purple[600], purple[500]], [transparent, purple[200], purple[400]]),
    {
      neutral: colors('neutral', [transparent, grey[1200], grey[700]], [transparent, grey[50], grey[500]]),
      positive: colors(
        'positive',
        [transparent, green[200], green[400]],
        [transparent, green[300], green[200]],
      ),
      negative: colors('negative', [transparent, red[300], red[500]], [transparent, red[400], red[300]]),
      warning: colors(
        'warning',
        [transparent, yellow[700], yellow[400]],
        [transparent, yellow[400], yellow[300]],
      ),
    },
  ),
}

/**
 * For example, medium and positive in the dark theme give the green opacity-16 background,
 * opacity-32 when pressed, green 200 text and the green 900 backdrop. The theme hook runs on each
 * call, whatever the arguments, as React demands.
 */
export const useZimButtonColors = ({ emphasis, tone }: { emphasis: ButtonEmphasis; tone: ButtonTone }) =>
  COLORS[emphasis][tone][useTheme()]
