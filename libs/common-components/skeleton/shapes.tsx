/*
 * Draws the placeholder shapes that stand in for text and icons, all on top of `Box`. A text
 * placeholder gets its height from a blank line of real text inside it, while the round ones come
 * from one factory that turns a table of sizes into a component.
 */
import { View } from 'react-native'
import { ASSET_ICON_SIZE, PAIR_ICON_SIZE } from '@veltra/design/asset-icon/sizes'
import { FoundationText } from '@veltra/design/text/FoundationText'
import { TYPE_MAP, type TextType } from '@veltra/design/text/tones'
import type { TypeToken } from '@veltra/design/tokens/typography'
import { Box, type SkeletonLoaderProps } from './Box'

const CIRCLE_ICON_SIZE = { xxs: 16, xs: 20, sm: 24, md: 32, lg: 40, xl: 48, xxl: 56 }

/** As high as the real line, whatever the size of the system's font. */
export const BlankLine = ({ type }: { type: TextType | TypeToken }) => (
  <FoundationText type={type in TYPE_MAP ? TYPE_MAP[type as TextType] : (type as TypeToken)}>
    {' '}
  </FoundationText>
)

export const TextBox = ({
  type = 'label1',
  ...props
}: SkeletonLoaderProps & { type?: TextType | TypeToken }) => (
  <View>
    <Box {...props}>
      <BlankLine type={type} />
    </Box>
  </View>
)

/**
 * `NoInfer` makes the table alone decide the size names, so a default that is missing from it is a
 * type error.
 */
const createCircle = <Size extends string>(sizes: Record<Size, number>, defaultSize: NoInfer<Size>) => {
  const Circle = ({ size = defaultSize, ...props }: SkeletonLoaderProps & { size?: Size }) => {
    const points = sizes[size]
    // The caller's properties come last and win; a `style` of theirs replaces this one whole,
    // radius included. For `CircleIcon`, `md` gives 32 points and a radius of 16.
    return <Box width={points} height={points} style={{ borderRadius: points / 2 }} {...props} />
  }
  return Circle
}

export const AssetIcon = createCircle(ASSET_ICON_SIZE, 'lg')
export const CircleIcon = createCircle(CIRCLE_ICON_SIZE, 'md')
export const ZimAssetPair = createCircle(PAIR_ICON_SIZE, 'lg')
