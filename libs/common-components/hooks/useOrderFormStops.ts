import { isAndroid } from '@veltra/platform/os'
import { useWindowInsets } from '@veltra/platform/windowInsets'
import { useScreenSize } from './useScreenSize'

export const MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT = 72
/** How far below the navigation bar the panel stops on Android. */
export const MARKET_DETAILS_ANDROID_ANCHOR_POINT = 40

const TALL_SCREEN = 896

interface Screen {
  height: number
  isScreenShort: boolean
  insets: { top: number; bottom: number }
}

const getParts = ({ height, isScreenShort }: Screen): [first: number, second: number] => {
  if (isScreenShort) return [5, 2]
  return height >= TALL_SCREEN ? [6.7, 1.84] : [6, 2.05]
}

export const getIosStops = (screen: Screen): [number, number] => {
  const { top, bottom } = screen.insets
  const usableHeight = screen.height - bottom - top - MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT
  const [first, second] = getParts(screen)
  return [usableHeight / first, usableHeight / second]
}

export const getAndroidStops = ({ height, insets }: Screen): [number, number] => [
  height - MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT + insets.top - MARKET_DETAILS_ANDROID_ANCHOR_POINT,
  height / 1.65,
]

/** The two heights at which the order form's panel comes to rest. */
export const useOrderFormStops = () => {
  const insets = useWindowInsets()
  const { height, isScreenShort } = useScreenSize()
  return (isAndroid ? getAndroidStops : getIosStops)({ height, isScreenShort, insets })
}
