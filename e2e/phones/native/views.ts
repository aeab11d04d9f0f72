import { DeviceEventEmitter, Linking, View } from 'react-native'
import { isAndroid } from '../../../libs/platform/os'

type Frame = [x: number, y: number, width: number, height: number]

// Menus open beside what was pressed, once they know where that is.
Object.assign(View.prototype, {
  measureInWindow: (tell: (...frame: Frame) => void) => tell(16, 120, 120, 44),
})

const OWN_LINK = /^veltrazim:/

/** Links that are opened while the app runs: emit "url" for one. */
Object.assign(Linking, {
  addEventListener: (type: string, hear: (event: { url: string }) => void) =>
    DeviceEventEmitter.addListener(type, hear),
  async canOpenURL(url: string) {
    // An app's own kind of links is among those of which iPhones don't tell it unless its Info.plist lists them.
    if (!isAndroid && OWN_LINK.test(url)) throw new Error(`Unable to open URL: ${url}`)
    return true
  },
  openURL: async (url: string) => void (OWN_LINK.test(url) && DeviceEventEmitter.emit('url', { url })),
})
