/*
 * Draws the label with its icon, then a custom element, then the second line, leaving out what is
 * not given. It returns a fragment, so the parent lays the parts out; `Input` stacks them in a
 * column.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { layout, type PaletteKey, type SvgIconName } from '@veltra/design/palette'
import { Icon, Label } from '../legacy'

export type InputTitleProps = {
  /**
   * An empty text draws nothing, and `labelIcon` goes with it.
   */
  label?: string
  /** Stands after the label. */
  labelIcon?: SvgIconName
  labelComponent?: ReactNode
  /** A second line. */
  subLabel?: string
}

/** The texts above what is typed into a field. */
export const InputTitle = ({
  label,
  labelIcon,
  labelComponent,
  subLabel,
  color,
  iconColor,
}: InputTitleProps & { color: PaletteKey; iconColor: PaletteKey }) => (
  <>
    {!!label && (
      <View style={[styles.label, !subLabel && styles.last]}>
        <Label type="label2" color={color}>
          {label}
        </Label>
        {labelIcon && <Icon name={labelIcon} color={iconColor} size={16} />}
      </View>
    )}
    {labelComponent}
    {!!subLabel && (
      <Label type="label2" color="textSecondary" style={styles.last}>
        {subLabel}
      </Label>
    )}
  </>
)

/**
 * `last` sets the gap to the typed text. The label has it only without a `subLabel`, which
 * otherwise takes it over.
 */
const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: layout.SPACING },
  last: { marginBottom: layout.SPACING },
})
