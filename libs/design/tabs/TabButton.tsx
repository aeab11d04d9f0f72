/*
 * Draws one tab as a pressable pill with an optional icon, label and badge, coloured by the theme
 * and by whether it is selected. The tab keeps no state: the selection comes in as a prop, and a
 * press only reports the tab's id. The strip around it draws the memoized form, and uses the
 * reported layout to find the place of a tab.
 */
import { memo } from 'react'
import { StyleSheet, type LayoutChangeEvent } from 'react-native'
import { Badge, type BadgeTone } from '../badge'
import { ICON_SIZE } from '../icons/core/constants'
import type { IconComponent } from '../icons/core/createIconComponent'
import { FoundationText } from '../text'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'

const { grey } = color

const COLORS = {
  light: {
    background: grey['opacity-4'],
    activeBackground: grey['opacity-12'],
    text: grey[700],
    activeText: grey[1200],
  },
  dark: {
    background: grey['opacity-12'],
    activeBackground: grey['opacity-24'],
    text: grey[500],
    activeText: grey[50],
  },
}

/**
 * The active background is that of a pressed tab. In the light theme a tab goes from 4 to 12
 * percent grey under the finger, while a selected one has 12 already and doesn't change.
 */
export const useTabStyles = (selected: boolean) => {
  const colors = COLORS[useTheme()]
  return {
    backgroundColor: selected ? colors.activeBackground : colors.background,
    activeBackgroundColor: colors.activeBackground,
    textColor: selected ? colors.activeText : colors.text,
  }
}

/**
 * The id has to be unique within a strip, which uses it as the React key and to remember
 * positions.
 */
export type Tab<Id extends string = string> = {
  id: Id
  /** May be empty beside an icon. */
  label: string
  icon?: IconComponent
  /**
   * Compared by identity: an object made anew on each render redraws the tab even if its text is
   * the same.
   */
  badgeEnd?: { text: string; tone?: BadgeTone }
  accessibilityLabel?: string
  testID?: string
}

export type TabButtonProps<Id extends string = string> = Tab<Id> & {
  selected: boolean
  /**
   * Pass the same function on each render, or every tab of the strip redraws.
   */
  onChange: (id: Id) => void
  /**
   * Gets the id as well, so that one function can serve all tabs and stay the same between
   * renders.
   */
  onLayout?: (id: Id, event: LayoutChangeEvent) => void
}

/**
 * The label is tested with `!!` because an empty string left among the children would be a text
 * outside a text component, which React Native doesn't allow. Gaps appear only between parts: an
 * icon alone gets none.
 */
export const TabButtonComponent = <Id extends string>({
  id,
  label,
  icon: Icon,
  badgeEnd,
  accessibilityLabel,
  testID,
  selected,
  onChange,
  onLayout,
}: TabButtonProps<Id>) => {
  // The theme comes from a context, so a new theme reaches the tab in spite of memo.
  const { backgroundColor, activeBackgroundColor, textColor } = useTabStyles(selected)
  return (
    <Touchable
      accessible
      accessibilityRole="tab"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected }}
      testID={testID}
      onPress={() => onChange(id)}
      onLayout={onLayout && (event => onLayout(id, event))}
      activeOpacity={1}
      activeBackgroundColor={activeBackgroundColor}
      style={[styles.tab, { backgroundColor }]}
    >
      {Icon && (
        <Icon.foundational
          size={ICON_SIZE.sm}
          color={textColor}
          spacingEnd={label || badgeEnd ? 2 : undefined}
        />
      )}
      {!!label && (
        <FoundationText type="plex/14/medium" color={textColor} numberOfLines={1}>
          {label}
        </FoundationText>
      )}
      {badgeEnd && (
        <Badge
          {...badgeEnd}
          size="sm"
          emphasis={selected ? 'high' : 'low'}
          spacingVertical={1}
          spacingStart={label || Icon ? 2 : undefined}
        />
      )}
    </Touchable>
  )
}

/** Redraws only when its own props change: a change of the selection draws two tabs. */
export const TabButton = memo(TabButtonComponent) as typeof TabButtonComponent

const styles = StyleSheet.create({
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: borderRadius[4],
    paddingHorizontal: spacing[3],
    paddingVertical: 6,
  },
})
