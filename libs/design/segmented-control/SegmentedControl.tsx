/*
 * Renders a row of options as a radio group, with a highlight behind the selected one. The caller
 * holds the selection: `value` comes in, and a press sends an id out. Each option reports its
 * measured rectangle, the strip collects these by index, and the selected one's rectangle places
 * the highlight.
 */
import { useState } from 'react'
import { StyleSheet, View, type LayoutRectangle } from 'react-native'
import { arrowKeyProps } from '../arrowKeys'
import { SegmentedControlBackground } from './SegmentedControlBackground'
import { SegmentedControlItem, type SegmentedControlItemLook } from './SegmentedControlItem'
import { useSegmentedControlStyle, type SegmentedControlSize } from './styles'

export type SegmentedControlOption<Id> = SegmentedControlItemLook & {
  id: Id
  /** Wins over the control's own. */
  disabled?: boolean
}

export type SegmentedControlProps<Id> = {
  items: readonly SegmentedControlOption<Id>[]
  /** The id of the selected option. */
  value: Id
  /**
   * Gets the id of a pressed option that isn't selected yet. Nothing moves until the caller passes
   * that id back as `value`.
   */
  onChange: (id: Id) => void
  size?: SegmentedControlSize
  /** "even" gives all options the same width, "flex" each its own. */
  itemSizing?: 'even' | 'flex'
  disabled?: boolean
  accessibilityLabel?: string
}

/** A few options, of which one is always chosen. */
export const SegmentedControl = <Id,>(props: SegmentedControlProps<Id>) => (
  // Another number of options is another strip, whose options have yet to be measured.
  <Strip key={props.items.length} {...props} />
)

const Strip = <Id,>({
  items,
  value,
  onChange,
  size = 'md',
  itemSizing = 'even',
  disabled = false,
  accessibilityLabel,
}: SegmentedControlProps<Id>) => {
  // Keyed by the index of the option. The updater form below matters, as several options may
  // report before the next render and none may overwrite another.
  const [layouts, setLayouts] = useState<Record<number, LayoutRectangle>>({})
  const strip = useSegmentedControlStyle({ size })
  const position = items.findIndex(({ id }) => id === value)
  // Three options need three stored rectangles before the highlight shows. A `value` that matches
  // no id gives position -1, which has no rectangle, so nothing is highlighted.
  const highlighted = Object.keys(layouts).length === items.length ? layouts[position] : undefined
  return (
    <View
      {...arrowKeyProps}
      accessibilityRole="radiogroup"
      accessibilityLabel={accessibilityLabel}
      style={[styles.strip, strip]}
    >
      {highlighted && (
        <SegmentedControlBackground
          layout={highlighted}
          tone={items[position]?.tone ?? 'primary'}
          borderRadius={strip.borderRadius}
        />
      )}
      {items.map(({ id, disabled: isItemDisabled = disabled, ...look }, index) => (
        <SegmentedControlItem
          key={index}
          {...look}
          size={size}
          active={index === position}
          disabled={isItemDisabled}
          isEven={itemSizing === 'even'}
          onPress={() => onChange(id)}
          onLayout={({ nativeEvent }) =>
            setLayouts(previous => ({ ...previous, [index]: nativeEvent.layout }))
          }
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ strip: { flexDirection: 'row', overflow: 'hidden' } })
