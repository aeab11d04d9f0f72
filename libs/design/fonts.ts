import { IBMPlexSans_400Regular } from '@expo-google-fonts/ibm-plex-sans/400Regular'
import { IBMPlexSans_500Medium } from '@expo-google-fonts/ibm-plex-sans/500Medium'
import { IBMPlexSans_600SemiBold } from '@expo-google-fonts/ibm-plex-sans/600SemiBold'
import { useFonts } from 'expo-font'

/**
 * Whether texts can be drawn. Phones never redraw a text whose font comes late, so the splash screen stays until
 * then; a font that can't be read leaves the system's own.
 */
export const useFontsReady = () => {
  const [isLoaded, error] = useFonts({
    IBMPlexSans: IBMPlexSans_400Regular,
    'IBMPlexSans-Medium': IBMPlexSans_500Medium,
    'IBMPlexSans-SemiBold': IBMPlexSans_600SemiBold,
  })
  return isLoaded || error !== null
}

/** The family as a text style takes it. */
export const toFontFamily = (name: string) => name
