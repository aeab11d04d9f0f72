import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type AccessibilityActionEvent } from 'react-native'
import { useTextChange, type AnimatedText } from './LiveValueText'

export type SliderInputProps = {
  accessibilityLabel?: string
  min: number
  max: number
  step: number
  disabled: boolean
  text: AnimatedText
  onChange: (value: number) => void
  /** What the slider shows, which says nothing more to a screen reader. */
  children?: ReactNode
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }]

/** The slider as a screen reader has it: a value that goes up and down in tenths of the range. */
export const SliderInput = ({
  accessibilityLabel,
  min,
  max,
  step,
  disabled,
  text,
  onChange,
  children,
}: SliderInputProps) => {
  const [valueText, setValueText] = useState('')
  useTextChange(text, setValueText)

  const handleAction = ({ nativeEvent }: AccessibilityActionEvent) => {
    const stride = Math.max(step, (max - min) / 10)
    const change = nativeEvent.actionName === 'increment' ? stride : -stride
    onChange(Math.min(Math.max(text.value.get() + change, min), max))
  }
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      accessibilityValue={{ text: valueText }}
      accessibilityActions={disabled ? [] : ACTIONS}
      onAccessibilityAction={handleAction}
      style={styles.input}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ input: { flex: 1 } })
