import { useEffect, type ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { TfaMethod } from '@veltra/api/enumerations'
import type { WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import {
  tfaMainOptionsSelector,
  tfaMasterOptionsSelector,
  tfaMethodIdSelector,
} from '@veltra/authentication/auth'
import { ChevronRight } from '@veltra/design/icons/ChevronRight'
import { PasswordInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { emitTfaComplete } from '@veltra/security/two-factor/tfaEvents'
import { canChangeMethod, isMasterKey } from '@veltra/security/two-factor/tfaMethods'
import { TfaCodeInput, useFirstFocus } from '@veltra/security/two-factor/views/TfaCodeInput'
import { asksItself, useKeyReaders } from '../hooks/useKeyReaders'
import { OtherTFALink } from './OtherTFALink'
import { YubiKeyOptionListItem } from './YubiKeyOptionListItem'

interface TfaInputViewProps {
  method: TfaMethod
  challenge?: WebauthnChallenge
  descriptionOverride?: string
  inputLabelOverride?: string
  assistiveLink?: ReactElement
  /** What has been typed. */
  tfa: string
  setTfa: (tfa: string) => void
  error?: string
  /** Gets a complete code that was pasted, or confirmed with Enter. */
  onComplete?: (code: string) => void
  showPaste?: boolean
}

const CodeField = ({ tfa, setTfa, error, onComplete, showPaste }: TfaInputViewProps) => {
  const { t } = useTranslation()
  return (
    <TfaCodeInput
      label={t('Shared.tfa')}
      placeholder=""
      value={tfa}
      error={error}
      pasteText={showPaste && onComplete ? t('Tfa.input.paste') : undefined}
      showsAnyPaste
      onChange={setTfa}
      onComplete={code => onComplete?.(code)}
      testID="tfaInput"
    />
  )
}

const PasswordField = ({ tfa, setTfa, error, inputLabelOverride }: TfaInputViewProps) => {
  const { t } = useTranslation()
  return (
    <PasswordInput
      {...useFirstFocus()}
      label={inputLabelOverride ?? t('Tfa.2faPassword')}
      value={tfa}
      onChange={setTfa}
      error={error}
      autoComplete="off"
      returnKeyType="done"
      onSubmitEditing={() => emitTfaComplete(tfa)}
      showPasswordAccessibilityLabel={t('Inputs.showPassword')}
      hidePasswordAccessibilityLabel={t('Inputs.hidePassword')}
    />
  )
}

const KeyCards = ({ method, challenge, error }: TfaInputViewProps) => (
  <>
    {useKeyReaders(method, challenge).map(card => (
      <YubiKeyOptionListItem key={card.title} {...card} icon={<ChevronRight tone="brand" />} />
    ))}
    {error && (
      <Text type="caption1" tone="negative">
        {error}
      </Text>
    )}
  </>
)

const CODE = { description: 'Tfa.heading.totp', Controls: CodeField }

const KINDS: Partial<Record<TfaMethod, typeof CODE>> = {
  google_auth_hotp: CODE,
  google_auth_totp: CODE,
  password: { description: 'Tfa.heading.password', Controls: PasswordField },
  yubikey: { description: 'Tfa.tfaDescriptions.yubikey', Controls: KeyCards },
  webauthn: {
    description: asksItself ? 'Tfa.tfaDescriptions.webauthn' : 'Tfa.heading.yubikey',
    Controls: KeyCards,
  },
}

/** How the user confirms who they are, in the way of the method. */
export const TfaInputView = (props: TfaInputViewProps) => {
  const { method, error, descriptionOverride, assistiveLink } = props
  const { t } = useTranslation()
  const main = useSelector(tfaMainOptionsSelector)
  const masterKeys = useSelector(tfaMasterOptionsSelector)
  const masterKey = isMasterKey(masterKeys, useSelector(tfaMethodIdSelector))

  useEffect(() => {
    trackEvent('TFA Input Screen', { method, masterKey, tfaScope: 'step_up' })
  }, [method, masterKey])
  useEffect(() => {
    if (error) trackEvent('TFA Input Error', { method, masterKey, tfaScope: 'step_up', error })
  }, [method, masterKey, error])

  const kind = KINDS[method]
  if (!kind) return null
  const { description, Controls } = kind
  return (
    <Layout gap={3}>
      <Text type="body1" tone="neutral" spacingBottom={7}>
        {descriptionOverride ?? t(description)}
      </Text>
      <Controls {...props} />
      {canChangeMethod(main, masterKeys) && <OtherTFALink method={method} />}
      {assistiveLink}
    </Layout>
  )
}
