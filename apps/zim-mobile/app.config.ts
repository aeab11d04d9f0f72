import type { ConfigContext } from 'expo/config'

/** How the links begin that open the app. All other pages of the site stay in the browser. */
const LINK_STARTS = ['/accountClosure', '/goTo', '/new-device-sign-in/zim', '/zim-mobile-']

/**
 * A release claims the links of its site. Any other app could register our scheme and read the one-time secrets that
 * links carry; with these the phone asks the site whose they are.
 */
export default ({ config }: Pick<ConfigContext, 'config'>) => {
  const { VELTRA_IAPI_URL, VELTRA_URL = VELTRA_IAPI_URL } = JSON.parse(
    process.env.EXPO_PUBLIC_BUILD_VALUES || '{}',
  ) as Partial<Record<string, string>>
  if (!VELTRA_URL) return config
  const { host } = new URL(VELTRA_URL)
  const hosts = [host, `www.${host}`]
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: hosts.map(name => `applinks:${name}`) },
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
