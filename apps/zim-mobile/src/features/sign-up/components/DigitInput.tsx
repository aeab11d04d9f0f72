import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { SteadyInput } from '@veltra/design/input/SteadyInput'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import type { CountDownOptions } from '../hooks/useCountDown'
import { isKey, readCode } from '../readCode'
import { CodeCountDown } from './CodeCountDown'

interface DigitInputProps extends CountDownOptions {
  /** How many digits there are to type. */
  count: number
  /** The code as it stands. */
  pasted: string
  label: string
  onChange: (code: string) => void
  /** All digits are there. */
  onComplete: (code: string) => void
  onFocus?: () => void
  onBlur?: () => void
  disabled?: boolean
  /** The code is being checked: what stands there must be what the answer is about. */
  readOnly?: boolean
  hasError?: boolean
}

/** A place for each digit of a code. A long key stands in their stead. */
export const DigitInput = ({
  count,
  pasted: code,
  label,
  onChange,
  onComplete,
  onFocus,
  onBlur,
  disabled = false,
  readOnly = false,
  hasError = false,
  ...countDown
}: DigitInputProps) => {
  const theme = useTheme()
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  useAutofocusAfterNavigationFocused(input)
  useEffect(() => {
    if (hasError && !readOnly) input.current?.focus()
  }, [hasError, readOnly])
  const current = Math.min(code.length, count - 1)

  const change = (text: string) => {
    // Another try takes the place of a wrong code.
    const next = readCode(hasError && code.length >= count ? text.replace(code, '') : text)
    if (next === code) return
    onChange(next)
    if (next.length === count) onComplete(next)
  }
  const cells = isKey(code) ? [code] : Array.from({ length: count }, (_, index) => code[index] ?? '')

  return (
    <Layout gap={3}>
      <Layout horizontal align="center" justify="between">
        <Text type="body2" tone="neutral" aria-hidden>
          {label}
        </Text>
        <CodeCountDown {...countDown} />
      </Layout>
      <View style={[styles.cells, disabled && styles.disabled]}>
        {cells.map((digits, index) => (
          <View
            key={index}
            aria-hidden
            style={[
              styles.cell,
              BOX[theme],
              hasError && styles.wrong,
              isFocused && (index === current || isKey(code)) && styles.current,
            ]}
          >
            <Text type={isKey(code) ? 'body1' : 'heading4'} numberOfLines={1}>
              {digits}
            </Text>
          </View>
        ))}
        {/* Lies over all of them, so that the system can fill in the whole code. */}
        <SteadyInput
          ref={input}
          aria-label={label}
          aria-invalid={hasError}
          value={code}
          onChangeText={change}
          onSubmitEditing={() => code && onComplete(code)}
          onFocus={() => {
            setIsFocused(true)
            onFocus?.()
          }}
          onBlur={() => {
            setIsFocused(false)
            onBlur?.()
          }}
          editable={!disabled && !readOnly}
          autoComplete="one-time-code"
          textContentType="oneTimeCode"
          keyboardType="number-pad"
          returnKeyType="done"
          caretHidden
          selectTextOnFocus
          selectionColor="transparent"
          style={styles.input}
        />
      </View>
    </Layout>
  )
}

const BOX = {
  light: { backgroundColor: color.grey['opacity-8'] },
  dark: { backgroundColor: color.grey['opacity-16'] },
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: spacing[3] },
  disabled: { opacity: 0.4 },
  cell: {
    flex: 1,
    minWidth: 0,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing[2],
    borderRadius: borderRadius[4],
    borderWidth: 2,
    borderColor: 'transparent',
  },
  current: { borderColor: color.purple[500] },
  wrong: { borderColor: color.red[500] },
  // Browsers show selected text however transparent it is. Touches pass through what has no opacity at all.
  input: {
    ...StyleSheet.absoluteFill,
    opacity: 0.02,
    color: 'transparent',
    backgroundColor: 'transparent',
    outlineWidth: 0,
  },
})
