import { useEffect, useRef } from 'react'
import { StyleSheet, type View } from 'react-native'
import { layout, useThemeContext } from '@veltra/design/palette'
import { Touchable } from '@veltra/design/touchable'
import { isAndroid } from '@veltra/platform/os'
import { Label } from '../legacy'

export type DropdownOption<Value = string> = {
  label: string
  /** Stands at the end of the row. */
  secondaryLabel?: string
  /** What a choice reports. */
  value: Value
}

export type DropdownInputItemProps<Value> = DropdownOption<Value> & {
  onSelect: (value: Value) => void
  isFirst: boolean
  /** Set for the row that the Enter key chooses. */
  isActive?: boolean
  id?: string
}

export const DropdownInputItem = <Value,>({
  label,
  secondaryLabel,
  value,
  onSelect,
  isFirst,
  isActive = false,
  id,
}: DropdownInputItemProps<Value>) => {
  const { theme } = useThemeContext()
  const row = useRef<View>(null)
  useEffect(() => {
    // Only browsers have keys that lead to a row out of sight.
    if (isActive) (row.current as Partial<Element> | null)?.scrollIntoView?.({ block: 'nearest' })
  }, [isActive])
  return (
    <Touchable
      ref={row}
      id={id}
      onPress={() => onSelect(value)}
      role="option"
      // In a browser the arrow keys of the field lead here, and Tab to the next field. Android needs it for its screen reader.
      tabIndex={isAndroid ? undefined : -1}
      accessibilityState={{ selected: isActive }}
      style={[
        styles.row,
        { borderTopColor: theme.dividerPrimary },
        isFirst && styles.first,
        isActive && { backgroundColor: theme.backgroundActive },
      ]}
    >
      <Label style={styles.label}>{label}</Label>
      {!!secondaryLabel && <Label color="textSecondary">{secondaryLabel}</Label>}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 2 * layout.SPACING,
    marginHorizontal: 2 * layout.SPACING,
    paddingVertical: 3 * layout.SPACING,
    borderTopWidth: 1,
  },
  first: { borderTopWidth: 0 },
  label: { flexShrink: 1 },
})
