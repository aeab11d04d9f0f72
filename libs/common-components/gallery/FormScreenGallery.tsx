/*
 * Shows an address form inside a phone frame, to try how header, fields and footer behave when the
 * keyboard opens. The form has more fields than are likely to fit, so it scrolls. All texts live
 * in one record that is keyed by label: a field reads its entry from there and writes it back, and
 * the footer watches one entry to enable its button.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { PasswordInput, TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { KeyboardAwareScreen } from '../keyboard-aware-screen'
import { Phone } from './Phone'

/**
 * Each label is also the React key and the key of its text, so they have to differ from each other
 * and from "Password". The footer looks for "Street" by name.
 */
const ADDRESS = ['Street', 'House number', 'Postcode', 'City', 'Region', 'Country']
const TITLE = 'Where do you live?'
const INTRODUCTION = 'The button and the field that you type in stay above the keyboard.'

const goBack = () => undefined

const FormScreen = () => {
  // Starts without entries; a field that wasn't touched shows empty text. Clearing the street
  // disables the button again.
  const [texts, setTexts] = useState<Record<string, string>>({})
  const propsOf = (label: string) => ({
    label,
    value: texts[label] ?? '',
    // Copies the record and replaces one entry, so typing "A" into City leaves the other texts as
    // they were.
    onChange: (text: string) => setTexts({ ...texts, [label]: text }),
  })
  return (
    <KeyboardAwareScreen
      scrollable
      header={<Screen.NavBar title="New address" onBack={goBack} />}
      footer={<Button text="Save" disabled={!texts.Street} spacingHorizontal={5} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Text type="heading3">{TITLE}</Text>
        <Text type="body1" tone="neutral">
          {INTRODUCTION}
        </Text>
        <Layout gap={3}>
          {ADDRESS.map(label => (
            <TextInput key={label} {...propsOf(label)} />
          ))}
          <PasswordInput
            {...propsOf('Password')}
            showPasswordAccessibilityLabel="Show password"
            hidePasswordAccessibilityLabel="Hide password"
          />
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}

export const FormScreenGallery = () => (
  <Specimens title="header, fields and footer">
    <Phone>
      <FormScreen />
    </Phone>
  </Specimens>
)

/**
 * The gap separates title, introduction and fields; the fields have a smaller one among
 * themselves.
 */
const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] },
})
