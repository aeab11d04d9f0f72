import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Group } from '@veltra/design/group'
import { AS_TYPED, PasswordInput, TextInput, type InputRef } from '@veltra/design/input'
import type { useActivation } from '../hooks/useActivation'
import { readCode } from '../readCode'
import { ActivationCodeInput } from './ActivationCodeInput'
import { OpenEmailButton } from './OpenEmailButton'

const WITH_CODE = [ActivationCodeInput]

/** After a restart the user says again whose code it is. */
export const VerifyEmailForm = (props: ReturnType<typeof useActivation>) => {
  const { t } = useTranslation()
  const { identifier, password, isByEmail, code, codeField, error, isLoading, isExpired } = props
  const passwordInput = useRef<InputRef>(null)
  const codeInput = useRef<InputRef>(null)

  return (
    <>
      <OpenEmailButton expired={!props.expirationDate} />
      <Group allowed={WITH_CODE}>
        <TextInput
          {...AS_TYPED}
          {...identifier}
          label={t('Login.emailOrUsername')}
          disabled={isExpired}
          readOnly={isLoading}
          error={!!error}
          autoComplete={isByEmail ? 'email' : 'username'}
          textContentType={isByEmail ? 'emailAddress' : 'username'}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <PasswordInput
          {...password}
          ref={passwordInput}
          label={t('ONBOARDING.PASSWORD.PASSWORD')}
          disabled={isExpired}
          readOnly={isLoading}
          error={!!error}
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => codeInput.current?.focus()}
          showPasswordAccessibilityLabel={t('Login.showPasswordAccessibilityLabel')}
          hidePasswordAccessibilityLabel={t('Login.hidePasswordAccessibilityLabel')}
        />
        <ActivationCodeInput
          {...AS_TYPED}
          {...codeField}
          ref={codeInput}
          label={t('ONBOARDING.VERIFY_EMAIL.CODE')}
          value={code}
          onChange={text => codeField.onChange(readCode(text))}
          disabled={isExpired}
          readOnly={isLoading}
          error={error}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          textContentType="oneTimeCode"
          returnKeyType="done"
          onSubmitEditing={() => props.submit()}
          expirationDate={props.expirationDate}
          onExpired={props.onExpired}
        />
      </Group>
    </>
  )
}
