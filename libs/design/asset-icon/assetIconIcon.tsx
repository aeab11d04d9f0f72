import { memo, type ReactElement } from 'react'
import { View } from 'react-native'
import { createComponentWithFoundation } from '../Foundation'
import { ICON_SIZE } from '../icons/core/constants'
import type { FoundationIconProps, IconComponent, ZimIconProps } from '../icons/core/createIconComponent'
import type { SpacingProps } from '../styleUtils'
import { useAssetColors } from './AssetColors'
import { FoundationAssetIcon } from './FoundationAssetIcon'
import { ZimAssetPairIcon } from './ZimAssetPairIcon'

type DrawingProps = SpacingProps & { size: number }

/** Whoever takes an icon draws it in a tone or colour of its own, which would hide the asset's. */
const toIcon = (name: string, Drawing: (props: DrawingProps) => ReactElement): IconComponent => {
  const Zim = ({ size = 'md', tone: _tone, disabled: _disabled, ...props }: ZimIconProps) => (
    <Drawing {...props} size={ICON_SIZE[size]} />
  )
  const Foundational = ({ color: _color, ...props }: FoundationIconProps) => <Drawing {...props} />
  Zim.displayName = Foundational.displayName = name
  return createComponentWithFoundation(memo(Zim), memo(Foundational))
}

const icons = new Map<string, IconComponent>()

/** The same asset always has the same component, or its icon would be drawn anew each time. */
const getIcon = (name: string, Drawing: (props: DrawingProps) => ReactElement) => {
  const icon = icons.get(name) ?? toIcon(name, Drawing)
  icons.set(name, icon)
  return icon
}

/** The icon of an asset, for components that take one of the icon set. */
export const getAssetIconIcon = (asset: string) =>
  getIcon(asset, props => <FoundationAssetIcon {...props} {...useAssetColors(asset)} asset={asset} />)

/** The icon of a pair, for components that take one of the icon set. */
export const getAssetPairIconIcon = (base: string, quote: string) =>
  getIcon(`${base}/${quote}`, props => (
    <View style={PAIR_BOX}>
      <ZimAssetPairIcon.foundational {...props} base={base} quote={quote} />
    </View>
  ))

// The badge of the quote stands out of the icon.
const PAIR_BOX = { marginRight: -4, marginBottom: -4 }
