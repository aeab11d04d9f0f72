import { NativeModules } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { isAndroid } from './os'

const { VeltraLib } = NativeModules

const readInsets = () => ({
  top: Number(VeltraLib.safeTopInset),
  right: Number(VeltraLib.safeRightInset),
  bottom: Number(VeltraLib.safeBottomInset),
  left: Number(VeltraLib.safeLeftInset),
})

/** Lets the first frame stand in its final place on an iPhone. Android knows its bars only once they are measured. */
export const initialMetrics =
  initialWindowMetrics && !isAndroid
    ? { frame: initialWindowMetrics.frame, insets: VeltraLib ? readInsets() : initialWindowMetrics.insets }
    : undefined
