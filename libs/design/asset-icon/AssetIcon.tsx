/*
 * Draws the icon of an asset or a network at a named size, picking its colours by theme and tone
 * before the foundational icon draws it. The caller's own props are spread after those colours, so
 * a circleColor or color passed in wins over the tone.
 */
import { createComponentWithFoundation } from '../Foundation'
import type { IconTone } from '../icons/core/constants'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { useAssetColors } from './AssetColors'
import { FoundationAssetIcon, type FoundationAssetIconProps } from './FoundationAssetIcon'
import { NETWORK_COLORS, toNetworkImage } from './networks'
import { ASSET_ICON_SIZE, type AssetIconSize } from './sizes'

export type AssetIconProps = Omit<FoundationAssetIconProps, 'size'> & {
  size?: AssetIconSize
  /** Any tone but "primary" draws the icon in black and white. */
  tone?: IconTone
}

const MONOCHROME = {
  light: { circleColor: color.white.pure, color: color.black.pure },
  dark: { circleColor: color.black.pure, color: color.white.pure },
}

const ZimAssetIcon = ({ asset, isNetwork, size = 'md', tone = 'primary', ...props }: AssetIconProps) => {
  // Hooks must run on each render, so the asset's colours are looked up even for a network, which
  // then ignores them.
  const assetColors = useAssetColors(asset)
  const monochrome = MONOCHROME[useTheme()]
  // "Bitcoin Cash" becomes bitcoin_cash and finds #0AC18E. A network that isn't listed gets
  // undefined, which ends as the default grey disc.
  const ownColors = isNetwork
    ? { circleColor: NETWORK_COLORS[toNetworkImage(asset)], color: color.white.pure }
    : assetColors
  return (
    <FoundationAssetIcon
      asset={asset}
      isNetwork={isNetwork}
      size={ASSET_ICON_SIZE[size]}
      {...(tone === 'primary' ? ownColors : monochrome)}
      {...props}
    />
  )
}

export const AssetIcon = createComponentWithFoundation(ZimAssetIcon, FoundationAssetIcon)
