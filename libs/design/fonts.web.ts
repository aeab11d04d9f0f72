import regular from '@expo-google-fonts/ibm-plex-sans/400Regular/IBMPlexSans_400Regular.ttf'
import medium from '@expo-google-fonts/ibm-plex-sans/500Medium/IBMPlexSans_500Medium.ttf'
import semiBold from '@expo-google-fonts/ibm-plex-sans/600SemiBold/IBMPlexSans_600SemiBold.ttf'
import { addDocumentStyle } from './documentStyle'

const FACES = {
  IBMPlexSans: regular,
  'IBMPlexSans-Medium': medium,
  'IBMPlexSans-SemiBold': semiBold,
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
