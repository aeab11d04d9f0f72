/*
 * Lays out children in a column or a row by props that use short words for flexbox values. The
 * flex props are picked out by name and the spacing props by a hook, and what remains goes to the
 * view. In the style list the flex props come last, so they win over both the spacing and the
 * caller's `style`.
 */
import type { Ref } from 'react'
import { View, type ViewProps, type ViewStyle } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { memoizeStyle } from '../memoizeStyle'
import type { SpacingProps } from '../styleUtils'
import { spacing, type SpacingStep } from '../tokens/metrics'
import { ALIGN_MAP, ALIGN_SELF_MAP, JUSTIFY_MAP, type Align, type AlignSelf, type Justify } from './alignment'

type FlexProps = {
  horizontal?: boolean
  /** Only a row can be reversed. */
  reverse?: boolean
  align?: Align
  justify?: Justify
  alignSelf?: AlignSelf
  flex?: boolean | number
  grow?: boolean
  shrink?: boolean
  wrap?: boolean
  gap?: SpacingStep
}

export type LayoutProps = ViewProps & SpacingProps & FlexProps & { ref?: Ref<View> }

/**
 * A prop that is missing or false adds no key, which leaves that property to `style`. The
 * direction is the exception: it is set in any case, so `style` cannot change it. `flex` given as
 * true becomes 1, a number stays as it is, and 0 sets nothing.
 */
const getLayoutStyle = memoizeStyle(
  ({
    horizontal,
    reverse,
    align,
    justify,
    alignSelf,
    flex,
    grow,
    shrink,
    wrap,
    gap,
  }: FlexProps): ViewStyle => ({
    flexDirection: horizontal ? (reverse ? 'row-reverse' : 'row') : 'column',
    ...(align && { alignItems: ALIGN_MAP[align] }),
    ...(justify && { justifyContent: JUSTIFY_MAP[justify] }),
    ...(alignSelf && { alignSelf: ALIGN_SELF_MAP[alignSelf] }),
    ...(flex && { flex: Number(flex) }),
    ...(grow && { flexGrow: 1 }),
    ...(shrink && { flexShrink: 1 }),
    ...(wrap && { flexWrap: 'wrap' }),
    ...(gap && { gap: spacing[gap] }),
  }),
)

export const Layout = ({
  horizontal,
  reverse,
  align,
  justify,
  alignSelf,
  flex,
  grow,
  shrink,
  wrap,
  gap,
  style,
  ...props
}: LayoutProps) => {
  const { spacingStyle, restProps } = useSpacingStyle(props)
  return (
    <View
      {...restProps}
      style={[
        spacingStyle,
        style,
        getLayoutStyle({ horizontal, reverse, align, justify, alignSelf, flex, grow, shrink, wrap, gap }),
      ]}
    />
  )
}
