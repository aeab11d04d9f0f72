import { DeviceEventEmitter, Linking, View } from 'react-native'

type Frame = [x: number, y: number, width: number, height: number]

// Menus open beside what was pressed, once they know where that is.
Object.assign(View.prototype, {
  measureInWindow: (tell: (...frame: Frame) => void) => tell(16, 120, 120, 44),
})

/** Links that are opened while the app runs: emit "url" for one. */
Object.assign(Linking, {
  addEventListener: (type: string, hear: (event: { url: string }) => void) =>
    DeviceEventEmitter.addListener(type, hear),
})
