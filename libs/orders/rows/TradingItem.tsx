import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { SpacingProps } from '@veltra/design/styleUtils'
import type { TextTone } from '@veltra/design/text/tones'
import { toCome } from '@veltra/framework/toCome'
import type { TradingBadge } from '../hooks/useTradingBadges'

/** All texts are formatted. */
export interface TradingItemProps {
  /** Exchange codes. */
  base: string
  quote: string
  /** Follows the name of the base asset. */
  baseSuffix?: string
  side?: string
  sideText?: string
  size?: string
  isSizeInQuote?: boolean
  price?: string
  unit?: 'quoteCurrency' | 'percent'
  /** Short, before the price. */
  orderType?: string
  badges?: readonly TradingBadge[] | null
  percentage?: number | null
  isShowingFill?: boolean
  /** Below the date. */
  percentageText?: string
  percentageTone?: TextTone
  value?: string
  valueTone?: TextTone
  date?: string
  isDimmed?: boolean
  dimmedIcon?: boolean
  iconLabel?: ReactNode
  marketDescription?: string
  onPress?: () => void
  onLongPress?: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  spacingProps?: SpacingProps
  testID?: string
}

/** An order, a position or a trade in a list. */
export const TradingItem = toCome(
  'The row of orders, positions and trades',
  (_props: TradingItemProps): ReactNode => null,
)
