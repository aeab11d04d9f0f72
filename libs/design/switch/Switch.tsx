/*
 * Places the platform's switch in a box that carries the spacing, with measures and colours chosen
 * by `selected` and `size`. It keeps no state of its own: `selected` comes from the caller, and a
 * flip is only reported through `onChange`.
 */
import { View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { useZimSwitchStyles, type SwitchSize } from './styles'
import { SwitchControl } from './SwitchControl'

export type SwitchProps = SpacingProps & {
  selected?: boolean
  /** The switch moves only once the caller passes the new state. */
  onChange?: (selected: boolean) => void
  disabled?: boolean
  size?: SwitchSize
  accessibilityLabel?: string
  testID?: string
}

export const Switch = ({
  selected = false,
  onChange,
  disabled = false,
  size = 'lg',
  accessibilityLabel,
  testID,
  ...props
}: SwitchProps) => {
  // Only spacing is left in `props` here. A new prop must be taken out above and passed on, or it
  // never reaches the control.
  const { spacingStyle } = useSpacingStyle(props)
  const { box, control, thumbColor, trackColor } = useZimSwitchStyles({ selected, size })
  return (
    <View style={[box, spacingStyle]}>
      <SwitchControl
        value={selected}
        onValueChange={onChange}
        disabled={disabled}
        thumbColor={thumbColor}
        trackColor={trackColor}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        style={[control, { opacity: disabled ? 0.4 : 1 }]}
      />
    </View>
  )
}
