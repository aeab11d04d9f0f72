import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import {
  MARKET_DETAILS_ANDROID_ANCHOR_POINT,
  MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT,
  useOrderFormStops,
} from '@veltra/common-components/hooks/useOrderFormStops'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { isAndroid } from '@veltra/platform/os'

const FOOTER_HEIGHT = 80
/** Of a second row of buttons. */
const ROW_HEIGHT = 56
const GAP = 8

/** What the list keeps free at its end, so that its last rows can be scrolled clear of what lies over them. */
export const useContentPadding = () => {
  const { bottom } = useSafeAreaInsets()
  const [, panelHeight] = useOrderFormStops()
  const { isScreenNarrow } = useScreenSize()
  if (!useSelector(showTradeTicketSelector)) return FOOTER_HEIGHT + (isScreenNarrow ? ROW_HEIGHT : 0) + bottom
  const padding = panelHeight + bottom + GAP
  return isAndroid
    ? padding - MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT - MARKET_DETAILS_ANDROID_ANCHOR_POINT
    : padding
}
