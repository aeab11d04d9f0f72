import { IBMPlexSans_400Regular } from '@expo-google-fonts/ibm-plex-sans/400Regular'
import { IBMPlexSans_500Medium } from '@expo-google-fonts/ibm-plex-sans/500Medium'
import { IBMPlexSans_600SemiBold } from '@expo-google-fonts/ibm-plex-sans/600SemiBold'
import { addDocumentStyle } from './documentStyle'

const FACES = {
  IBMPlexSans: IBMPlexSans_400Regular,
  'IBMPlexSans-Medium': IBMPlexSans_500Medium,
  'IBMPlexSans-SemiBold': IBMPlexSans_600SemiBold,
}

// Texts show at once in a font that every system has, set on the same baseline, so that nothing moves when ours
// arrive. All are fetched right away: the browser alone would start when the first text is laid out.
addDocumentStyle(
  Object.entries(FACES)
    .map(([name, url]) => `@font-face{font-family:${name};src:url(${url});font-display:swap}`)
    .join('') +
    '@font-face{font-family:PlexStandIn;src:local("Arial"),local("Liberation Sans"),local("Roboto");' +
    'ascent-override:102.5%;descent-override:27.5%;line-gap-override:0%}',
)
for (const name of Object.keys(FACES)) void document.fonts?.load(`1em ${name}`).catch(() => undefined)

export const useFontsReady = () => true

export const toFontFamily = (name: string) => `${name},PlexStandIn,sans-serif`
