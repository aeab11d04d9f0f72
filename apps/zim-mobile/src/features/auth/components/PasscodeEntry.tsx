import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { readKeypad } from '@veltra/app-shared/formatting/localeInput'
import { Illustration } from '@veltra/common-components/illustration'
import { useKeyboardHeight } from '@veltra/common-components/KeyboardHeight'
import { Button } from '@veltra/design/button'
import { SteadyInput } from '@veltra/design/input/SteadyInput'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useReadOut } from '@veltra/platform/readOut'
import { PasscodeProgress } from './PasscodeProgress'

interface PasscodeEntryProps {
  titleText: string
  /** Of a complete passcode, in digits. */
  length: number
  onPasscode: (passcode: string) => void
  /** Given, the passcode can be skipped. */
  onSkip?: () => void
  errorText?: string
  /** What is typed counts for one try: a new one starts empty. */
  passcodeTry?: unknown
  /** What was typed stays until its check has ended, which takes slow phones seconds. */
  isChecking?: boolean
}

export const PasscodeEntry = ({
  titleText,
  length,
  onPasscode,
  onSkip,
  errorText,
  passcodeTry,
  isChecking = false,
}: PasscodeEntryProps) => {
  const { t } = useTranslation()
  const [entry, setEntry] = useState({ typed: '', passcodeTry })
  const typed = entry.passcodeTry === passcodeTry ? entry.typed : ''
  const isWaiting = isChecking && typed.length === length
  const keyboardHeight = useKeyboardHeight()

  const type = (text: string) => {
    // Keyboards of computers have more than digits.
    const digits = readKeypad(text).replace(/\D/g, '')
    if (isWaiting || digits.length > length || digits === typed) return
    setEntry({ typed: digits, passcodeTry })
    if (digits.length === length) onPasscode(digits)
  }

  const skip = onSkip && (
    <Button text={t('Login.skip')} tone="neutral" emphasis="none" size="md" spacingEnd={5} onPress={onSkip} />
  )

  return (
    <Screen header={<Screen.NavBar title={titleText} headerRight={skip} />}>
      <Layout flex spacingHorizontal={7} gap={7} style={{ paddingBottom: keyboardHeight }}>
        <Illustration name="security" context="screen" style={styles.picture} />
        <PasscodeProgress dotCount={length} filled={typed.length} />
        <Text type="body1" tone="negative" textAlign="center" {...useReadOut(errorText)}>
          {errorText}
        </Text>
        {isWaiting && <LoadingSpinner />}
      </Layout>
      {/* Lies over all of it, so that a touch anywhere brings a dismissed keyboard back. */}
      <SteadyInput
        autoFocus
        secureTextEntry
        caretHidden
        contextMenuHidden
        autoComplete="off"
        inputMode="numeric"
        keyboardType="number-pad"
        maxLength={length}
        aria-label={titleText}
        value={typed}
        onChangeText={type}
        selectionColor="transparent"
        style={styles.input}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  // Where large letters or a low window leave little room above the keyboard, a warning has to be in sight.
  picture: { flexShrink: 1 },
  // Browsers show selected text however transparent it is. Touches pass through what has no opacity at all.
  input: {
    ...StyleSheet.absoluteFill,
    opacity: 0.02,
    color: 'transparent',
    backgroundColor: 'transparent',
    outlineWidth: 0,
  },
})
