import { useRef, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { TextInput, type InputRef } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { PasteFromClipboard } from '@veltra/funding/components/PasteFromClipboard'
import { hasScreenKeyboard } from '@veltra/platform/keyboard'

const LETTERS_AND_DIGITS = /^[A-Za-z0-9]+$/

export interface AddressEntryViewProps {
  header: ReactNode
  label: string
  pasteLabel: string
  /** What was copied for another field. */
  notToPaste?: string
  hint: string
  text: string
  setText: (text: string) => void
  errorText?: string
  icon?: IconComponent
  /** Stands at the end of the field. */
  addon?: ReactNode
  /** Stands above the button. */
  footer?: ReactNode
  nextButtonDisabled: boolean
  isSubmitting: boolean
  onNextPress: () => void
  /** Who passes it over unread may lose the money. */
  isBinding?: boolean
  /** The keyboard's "done". */
  onSubmitPress: () => void
}

/** Takes a part of an address, typed or pasted. Keyboards must not change a letter of it. */
export const AddressEntryView = ({ header, text, setText, ...props }: AddressEntryViewProps) => {
  const { t } = useTranslation()
  const field = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(field)
  // A phone's "done" closes the keyboard, while Enter at a desk goes on.
  const goesOn = !hasScreenKeyboard() && !props.nextButtonDisabled
  return (
    <KeyboardAwareScreen
      scrollable
      header={header}
      footer={
        <Layout gap={5} spacingHorizontal={5}>
          {props.footer}
          <Button
            text={t('Funding.newAddress.next')}
            disabled={props.nextButtonDisabled}
            loading={props.isSubmitting}
            onPress={() => props.onNextPress()}
            isBinding={props.isBinding}
          />
        </Layout>
      }
    >
      <Screen.ScrollView keyboardShouldPersistTaps="handled">
        <Layout gap={5} spacingHorizontal={5} spacingVertical={5}>
          <TextInput
            ref={field}
            label={props.label}
            value={text}
            onChange={setText}
            error={props.errorText || undefined}
            icon={props.icon}
            addon={props.addon}
            autoCorrect={false}
            spellCheck={false}
            autoCapitalize="none"
            autoComplete="off"
            returnKeyType="done"
            onSubmitEditing={goesOn ? props.onNextPress : props.onSubmitPress}
          />
          <PasteFromClipboard
            label={props.pasteLabel}
            allowableRegex={LETTERS_AND_DIGITS}
            except={props.notToPaste}
            onPaste={setText}
          />
          <Text type="body2" tone="neutral">
            {props.hint}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}
