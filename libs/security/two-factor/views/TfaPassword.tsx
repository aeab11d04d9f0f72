/*
 * Renders the prompt for a password inside the shared frame. The caller holds the text and checks
 * it: the keyboard's done key and the footer's button both call the same onPressSubmitButton, and
 * a refused answer comes back as isError.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { LockInput } from '@veltra/design/icons/LockInput'
import { PasswordInput } from '@veltra/design/input'
import type { TfaTypedViewProps } from './TfaAuthenticatorApp'
import { useFirstFocus } from './TfaCodeInput'
import { TfaFrame } from './TfaFrame'

export const TfaPassword = memo(({ tfa, onChangeTFA, ...props }: TfaTypedViewProps) => {
  const { t } = useTranslation()
  const focus = useFirstFocus()
  // header is needed for the master key, where the field takes the header's subtitle as its label
  // so that both name the same password.
  const { text, label, placeholderText, invalidPasswordError, header } = props.translations
  return (
    <TfaFrame {...props} icon={LockInput} text={text}>
      <PasswordInput
        {...focus}
        label={props.isMasterKey ? header.masterKeySubtitle : label}
        placeholder={placeholderText}
        value={tfa}
        onChange={onChangeTFA}
        error={props.isError && invalidPasswordError}
        autoComplete="off"
        returnKeyType="done"
        onSubmitEditing={props.onPressSubmitButton}
        showPasswordAccessibilityLabel={t('Inputs.showPassword')}
        hidePasswordAccessibilityLabel={t('Inputs.hidePassword')}
      />
    </TfaFrame>
  )
})
