import type { TextStyle } from 'react-native'
import { toFontFamily } from '../fonts'

const regular = toFontFamily('IBMPlexSans')
const medium = toFontFamily('IBMPlexSans-Medium')

/** The text styles of the legacy components. */
export const Typography = {
  headline2: { fontFamily: medium, fontSize: 24, lineHeight: 32 },
  body1: { fontFamily: regular, fontSize: 16, lineHeight: 24 },
  body2: { fontFamily: regular, fontSize: 14, lineHeight: 20 },
  /** Of buttons, as is `caption4` of small ones. */
  body3: { fontFamily: medium, fontSize: 16, lineHeight: 24 },
  label2: { fontFamily: medium, fontSize: 14, lineHeight: 20 },
  labelItalic1: { fontFamily: regular, fontSize: 14, lineHeight: 20, fontStyle: 'italic' },
  labelItalic2: { fontFamily: regular, fontSize: 12, lineHeight: 16, fontStyle: 'italic' },
  caption1: { fontFamily: regular, fontSize: 12, lineHeight: 16 },
  caption2: { fontFamily: medium, fontSize: 12, lineHeight: 16 },
  caption4: { fontFamily: medium, fontSize: 14, lineHeight: 20 },
} satisfies Record<string, TextStyle>
