/*
 * Builds a style for each type token once, when the module loads, and then only looks it up.
 */
import { StyleSheet, type TextStyle } from 'react-native'
import { toFontFamily } from '../fonts'
import { typography, type Typeface, type TypeToken } from '../tokens/typography'

type TypeStyle = Pick<TextStyle, 'fontFamily' | 'fontSize' | 'letterSpacing' | 'lineHeight' | 'textTransform'>

/** The platforms know each weight as a family of its own. */
const VARIANTS: Record<Typeface['fontWeight'], string> = {
  400: '',
  500: '-Medium',
  600: '-SemiBold',
  700: '-Bold',
}

/**
 * The weight leaves the style and becomes a suffix of the family: 500 adds "-Medium".
 */
const toTypeStyle = ({ fontWeight, fontFamily, ...style }: Typeface): TypeStyle => ({
  ...style,
  fontFamily: toFontFamily(fontFamily + VARIANTS[fontWeight]),
})

/**
 * Shared, so that texts without a type get the same object each time.
 */
const NO_TYPE: TypeStyle = {}

/**
 * Flattens size and weight into keys such as 'plex/14/medium'.
 */
const styles = StyleSheet.create(
  Object.fromEntries(
    Object.entries(typography.plex).flatMap(([size, weights]) =>
      Object.entries(weights).map(([weight, typeface]) => [`plex/${size}/${weight}`, toTypeStyle(typeface)]),
    ),
  ),
)

export const useTypeStyle = (type?: TypeToken | ''): TypeStyle => (type && styles[type]) || NO_TYPE
