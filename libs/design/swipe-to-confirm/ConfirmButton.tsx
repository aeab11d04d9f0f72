import { StyleSheet, View } from 'react-native'
import { isAndroid } from '@veltra/platform/os'

export type ConfirmButtonProps = { label: string; disabled: boolean; busy: boolean; onPress: () => void }

/** What a double tap calls with a screen reader. iPhones would offer the action of Android as one more, in English. */
const getActivation = (onPress: () => void) =>
  isAndroid
    ? { accessibilityActions: [{ name: 'activate' }], onAccessibilityAction: onPress }
    : { onAccessibilityTap: onPress }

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
