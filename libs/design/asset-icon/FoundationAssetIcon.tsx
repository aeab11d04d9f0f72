/*
 * Turns an asset code or a network name into the name of a symbol image and a fallback text, and
 * draws them at a given size in points. Colours that are left out stay undefined here, and
 * AssetIconNative fills in a grey disc and a white symbol.
 */
import { getCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import type { Ref } from 'react'
import type { View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import type { SpacingProps } from '../styleUtils'
import { AssetIconNative } from './AssetIconNative'
import { toNetworkImage } from './networks'

export type FoundationAssetIconProps = SpacingProps & {
  /** An asset's code, or with `isNetwork` a network's name. */
  asset: string
  isNetwork?: boolean
  size: number
  circleColor?: string
  color?: string
  alignSelf?: AlignSelf
  ref?: Ref<View>
}

export const FoundationAssetIcon = ({
  asset,
  isNetwork,
  size,
  circleColor,
  color,
  alignSelf,
  ref,
  ...props
}: FoundationAssetIconProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  // The prefix decides where the symbol is looked up: "Arbitrum One" as a network becomes
  // network_arbitrum_one, while an asset's code goes under sym_ in lower case.
  return (
    <AssetIconNative
      ref={ref}
      assetName={
        isNetwork ? `network_${toNetworkImage(asset)}` : `sym_${underlyingAsset(asset).toLowerCase()}`
      }
      circleColor={circleColor}
      color={color}
      textDefault={getCommonAssetName(asset)}
      style={{
        width: size,
        height: size,
        ...(alignSelf && { alignSelf: ALIGN_SELF_MAP[alignSelf] }),
        ...spacingStyle,
      }}
    />
  )
}
