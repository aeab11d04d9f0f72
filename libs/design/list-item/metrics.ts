import type { ViewStyle } from 'react-native'
import { sizeSelect } from '@veltra/platform/sizeSelect'
import { ASSET_ICON_SIZE } from '../asset-icon/sizes'
import { isZim } from '../flavour'
import { spacing } from '../tokens/metrics'

export const ROW: ViewStyle = {
  minHeight: isZim ? 52 : 64,
  paddingVertical: isZim ? spacing[3] : spacing[5],
}

export const SHORT_ROW: ViewStyle = { paddingVertical: sizeSelect(10, 6) }

/** Between the leading icon and the texts. */
export const ICON_GAP = isZim ? spacing[4] : spacing[5]

/** Lets the divider start below the texts, beside an icon of the size that the members have. */
export const DIVIDER_INDENT = ASSET_ICON_SIZE.lg + ICON_GAP
