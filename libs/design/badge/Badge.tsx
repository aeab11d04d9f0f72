/*
 * Draws a short text, with an optional icon before it, in a box styled by tone, emphasis and size.
 * The style hook's result is split in two: text colour and type go to the label, the colour also
 * to the icon, and the rest styles the box.
 */
import { memo } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { ICON_SIZE } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import type { SpacingProps } from '../styleUtils'
import { FoundationText } from '../text/FoundationText'
import { useZimBadgeStyle, type BadgeLook } from './useZimBadgeStyle'

export type BadgeProps = Omit<ViewProps, 'style' | 'children'> &
  SpacingProps &
  Partial<BadgeLook> & { text: string; iconLeft?: IconComponent; alignSelf?: AlignSelf }

/** A small label: a status, a count, a mark of an item in a list. */
export const Badge = memo(
  ({
    text,
    tone = 'primary',
    emphasis = 'low',
    size = 'lg',
    iconLeft: Icon,
    alignSelf,
    ...props
  }: BadgeProps) => {
    const { textColor, textType, ...box } = useZimBadgeStyle({ emphasis, tone, size })
    const { spacingStyle, restProps } = useSpacingStyle(props)
    // Later styles win, so the caller's alignment and spacing override what the look sets.
    return (
      <View
        {...restProps}
        style={[styles.badge, box, alignSelf && { alignSelf: ALIGN_SELF_MAP[alignSelf] }, spacingStyle]}
      >
        {Icon && (
          <Icon.foundational
            size={size === 'sm' ? ICON_SIZE.xxs : ICON_SIZE.xs}
            color={textColor}
            spacingEnd={2}
          />
        )}
        <View style={[styles.label, size === 'sm' && styles.smallLabel]}>
          <FoundationText type={textType} color={textColor} numberOfLines={1}>
            {text}
          </FoundationText>
        </View>
      </View>
    )
  },
)

/**
 * React Native children don't shrink unless told to. With the badge held to its parent's width and
 * the label free to shrink, a long text is cut off on its one line while the icon keeps its size.
 */
const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
  label: { flexShrink: 1 },
  smallLabel: { marginVertical: -1 },
})
