/*
 * Draws two assets as one square icon, the base on a large disc and the quote on a small one over
 * the bottom right corner. The base has its asset's colours, while the quote is black and white by
 * theme. The themed form only turns a size name into points; the foundational form takes points
 * and does the drawing for both.
 */
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { View } from 'react-native'
import { createComponentWithFoundation } from '../Foundation'
import { useSpacingStyle } from '../hooks'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import { memoizeStyle } from '../memoizeStyle'
import type { SpacingProps } from '../styleUtils'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { useAssetColors } from './AssetColors'
import { FoundationAssetIcon } from './FoundationAssetIcon'
import { PAIR_ICON_SIZE, type PairIconSize } from './sizes'

type PairIconProps = SpacingProps & {
  /** The asset of the large icon, by its code or common name. */
  base: string
  /** The asset of the badge. */
  quote: string
  size: number
  alignSelf?: AlignSelf
  oldColorScheme?: boolean
  testID?: string
}

/**
 * A size of 40 gives a badge of 20, 32 gives 14 and 23 gives 11.5. The quote's disc is GAP smaller
 * still, so sizes must stay above 8 for anything of it to remain.
 */
const badgeSize = (size: number) => (size >= 36 ? 20 : size >= 24 ? 14 : size / 2)
/** What the discs leave free of the box on both sides together. */
const GAP = 4

const getBoxStyle = memoizeStyle(
  ({ size, alignSelf }: { size: number; alignSelf: AlignSelf | undefined }) => ({
    width: size,
    height: size,
    alignSelf: alignSelf && ALIGN_SELF_MAP[alignSelf],
  }),
)

/**
 * Absolute within the box, so the badge takes no room from the base icon. It comes after that icon
 * in the tree and is therefore painted over it.
 */
const getBadgeStyle = memoizeStyle(({ badge, badgeColor }: { badge: number; badgeColor: string }) => ({
  position: 'absolute',
  bottom: 0,
  right: 0,
  alignItems: 'center',
  justifyContent: 'center',
  width: badge,
  height: badge,
  borderRadius: badge / 2,
  backgroundColor: badgeColor,
}))

const PairIcon = ({ base, quote, size, alignSelf, oldColorScheme, testID, ...props }: PairIconProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const theme = useTheme()
  const baseColors = useAssetColors(base)
  const badge = badgeSize(size)
  const lightBadge = oldColorScheme ? color.purple[50] : color.white.pure
  // The old scheme makes a difference on the light theme alone; on the dark one the badge is black
  // either way.
  const badgeColor = theme === 'dark' ? color.black.pure : lightBadge
  // At 36 points the base disc is 32, the badge 20 and the quote's disc 16. That disc has the
  // badge's colour, so only its symbol stands out and the rim separates it from the base.
  return (
    <View testID={testID} style={[getBoxStyle({ size, alignSelf }), spacingStyle]}>
      <FoundationAssetIcon
        asset={getInverseCommonAssetName(base)}
        size={size - GAP}
        circleColor={baseColors.circleColor ?? color.grey[500]}
        color={baseColors.color}
      />
      <View style={getBadgeStyle({ badge, badgeColor })}>
        <FoundationAssetIcon
          asset={quote}
          size={badge - GAP}
          circleColor={badgeColor}
          color={theme === 'dark' ? color.white.pure : color.black.pure}
        />
      </View>
    </View>
  )
}

const ZimPairIcon = ({ size = 'lg', ...props }: Omit<PairIconProps, 'size'> & { size?: PairIconSize }) => (
  <PairIcon size={PAIR_ICON_SIZE[size]} {...props} />
)

/** A market's two assets: the base as a large icon, the quote in a badge over its corner. */
export const ZimAssetPairIcon = createComponentWithFoundation(ZimPairIcon, PairIcon)
