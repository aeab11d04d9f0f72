/*
 * Renders React Native's switch with its change handler wrapped in `unlessCaught`, and uses the
 * off colour as the iOS background too.
 */
import { Switch, type StyleProp, type ViewStyle } from 'react-native'
import { unlessCaught } from '@veltra/platform/tapShield'

export type SwitchControlProps = {
  value: boolean
  onValueChange?: (value: boolean) => void
  disabled: boolean
  thumbColor: string
  /**
   * Keyed by the state as a string, which the web control uses for its lookup.
   */
  trackColor: { false: string; true: string }
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** The platform's switch. */
export const SwitchControl = (props: SwitchControlProps) => (
  <Switch
    ios_backgroundColor={props.trackColor.false}
    {...props}
    onValueChange={unlessCaught(props.onValueChange)}
  />
)
