import { openBrowserAsync } from 'expo-web-browser'
import { Linking } from 'react-native'

export const canOpenLink = (url: string) => Linking.canOpenURL(url)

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
