import { StyleSheet, View } from 'react-native'

export type ConfirmButtonProps = { label: string; disabled: boolean; busy: boolean; onPress: () => void }

/** What a double tap calls with a screen reader: the first on iPhones, the second on Android. */
const getActivation = (onPress: () => void) => ({
  onAccessibilityTap: onPress,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: onPress,
})

/** Lets a screen reader confirm, whose users can't drag. A finger passes through it. */
export const ConfirmButton = ({ label, disabled, busy, onPress }: ConfirmButtonProps) => (
  <View
    accessible
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ disabled: disabled || busy, busy }}
    {...(!disabled && !busy && getActivation(onPress))}
    style={StyleSheet.absoluteFill}
  />
)
