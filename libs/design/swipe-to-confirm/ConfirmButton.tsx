import { StyleSheet, View } from 'react-native'

export type ConfirmButtonProps = { label: string; disabled: boolean; busy: boolean; onPress: () => void }

/** Lets a screen reader confirm, whose users can't drag. A finger passes through it. */
export const ConfirmButton = ({ label, disabled, busy, onPress }: ConfirmButtonProps) => (
  <View
    accessible
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ disabled: disabled || busy, busy }}
    accessibilityActions={disabled || busy ? [] : [{ name: 'activate' }]}
    onAccessibilityAction={onPress}
    style={StyleSheet.absoluteFill}
  />
)
