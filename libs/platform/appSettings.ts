import { Linking } from 'react-native'

/** Opens what the system's settings say of the app; absent where they know nothing of it. */
export const openAppSettings: (() => Promise<void>) | undefined = () => Linking.openSettings()
