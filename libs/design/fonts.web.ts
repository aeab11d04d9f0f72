import regular from '@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf'
import regularOthers from '@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf?otherLetters'
import medium from '@expo-google-fonts/ibm-plex-sans/500Medium/IBMPlexSans_500Medium.ttf'
import mediumOthers from '@expo-google-fonts/ibm-plex-sans/500Medium/IBMPlexSans_500Medium.ttf?otherLetters'
import semiBold from '@expo-google-fonts/ibm-plex-sans/600SemiBold/IBMPlexSans_600SemiBold.ttf'
import semiBoldOthers from '@expo-google-fonts/ibm-plex-sans/600SemiBold/IBMPlexSans_600SemiBold.ttf?otherLetters'
import { addDocumentStyle } from './documentStyle'

const FACES = {
  IBMPlexSans: [regular, regularOthers],
  'IBMPlexSans-Medium': [medium, mediumOthers],
  'IBMPlexSans-SemiBold': [semiBold, semiBoldOthers],
} as const

/** Those of Cyrillic, Vietnamese and eastern Europe, and rare signs. A browser fetches them once a text has one. */
const OTHER_LETTERS =
  'unicode-range:U+100-151,U+154-2FF,U+300-1FFF,U+20A0-20AB,U+20AD-20BF,U+2100-2121,U+25A0-25CF'

const toFace = (name: string, url: string, range = '') =>
  `@font-face{font-family:${name};src:url("${url}");font-display:swap;${range}}`

// Texts show at once in a font that every system has, set on the same baseline, so that nothing moves when ours
// arrive. All are fetched right away: the browser alone would start when the first text is laid out.
addDocumentStyle(
  Object.entries(FACES)
    // Of two faces with a letter the later one counts.
    .map(([name, [common, others]]) => toFace(name, common) + toFace(name, others, OTHER_LETTERS))
    .join('') +
    '@font-face{font-family:PlexStandIn;src:local("Arial"),local("Liberation Sans"),local("Roboto");' +
    'ascent-override:102.5%;descent-override:27.5%;line-gap-override:0%}',
)
for (const name of Object.keys(FACES)) void document.fonts?.load(`1em ${name}`).catch(() => undefined)

export const toFontFamily = (name: string) => `${name},PlexStandIn,sans-serif`
