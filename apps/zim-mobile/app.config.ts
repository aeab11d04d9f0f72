import type { ConfigContext } from 'expo/config'

/** How the links begin that open the app. All other pages of the site stay in the browser. */
const LINK_STARTS = ['/accountClosure', '/goTo', '/new-device-sign-in/zim', '/zim-mobile-']

type BuildValues = Partial<Record<string, string>>

/** Without an address the app runs the version that was installed. */
const getUpdates = ({ UPDATES_URL: url, CODEPUSH_DEPLOYMENT_KEY: channel }: BuildValues) =>
  url && { url, requestHeaders: channel ? { 'expo-channel-name': channel } : {} }

/**
 * A release claims the links and the passkeys of its site. Any other app could register our scheme and read the one-time
 * secrets that links carry; with these the phone asks the site whose they are.
 */
export default ({ config }: Pick<ConfigContext, 'config'>) => {
  const values = JSON.parse(process.env.EXPO_PUBLIC_BUILD_VALUES || '{}') as BuildValues
  const { VELTRA_IAPI_URL, VELTRA_URL = VELTRA_IAPI_URL } = values
  if (!VELTRA_URL) return config
  const { host } = new URL(VELTRA_URL)
  const hosts = [host, `www.${host}`]
  return {
    ...config,
    updates: getUpdates(values) || config.updates,
    ios: {
      ...config.ios,
      associatedDomains: hosts.flatMap(name => [`applinks:${name}`, `webcredentials:${name}`]),
    },
    android: {
      ...config.android,
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: hosts.flatMap(name =>
            LINK_STARTS.map(pathPrefix => ({ scheme: 'https', host: name, pathPrefix })),
          ),
        },
      ],
    },
  }
}
