import { openBrowserAsync } from 'expo-web-browser'
import { Linking } from 'react-native'
import { APP_SCHEME } from './appScheme'

/** Only in a browser the app stands somewhere. */
export const pageOrigin: string | undefined = undefined

/** iPhones say no to each kind of link that the app's Info.plist doesn't list, also to its own. */
export const canOpenLink = async (url: string) => url.startsWith(APP_SCHEME) || Linking.canOpenURL(url)

/** Opens the address outside the app; rejects when nothing on the device can. */
export const openLink = async (url: string) => void (await Linking.openURL(url))

/** Shows a web page over the app; resolves when the user has closed it. */
export const openInAppBrowser = async (url: string) => void (await openBrowserAsync(url))

/** The address that launched the app, or null. */
export const getInitialLink = () => Linking.getInitialURL()

export const onLink = (handler: (url: string) => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => handler(url))
  return () => subscription.remove()
}
