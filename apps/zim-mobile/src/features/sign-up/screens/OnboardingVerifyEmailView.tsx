import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { usePasteableText } from '@veltra/app-shared/hooks/usePasteableText'
import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { VerifyEmailHeader } from '@veltra/onboarding/frame/VerifyEmailHeader'
import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { emailVerificationSelector } from '@veltra/onboarding/state/accountSelectors'
import { AccountActivationTips } from '../components/AccountActivationTips'
import { DigitInput } from '../components/DigitInput'
import { OpenEmailButton } from '../components/OpenEmailButton'
import { SignOutFirst } from '../components/SignOutFirst'
import { VerifyEmailForm } from '../components/VerifyEmailForm'
import { VerifyEmailSubheader } from '../components/VerifyEmailSubheader'
import { useActivation } from '../hooks/useActivation'
import { CODE_LENGTH } from '../readCode'

/** Of the keys in the exchange's e-mails. */
const KEY_LENGTH = 24

const Header = () => {
  const { closeFlow } = useNavigation()
  const { loading } = useSelector(emailVerificationSelector)
  // Who left now would be signed in on a page for visitors.
  return <VerifyEmailHeader onClosePress={() => !loading && closeFlow()} />
}

/** Activates a new account with the code from the e-mail. */
export const OnboardingVerifyEmailView = () => {
  const { t } = useTranslation()
  const activation = useActivation()
  const { email, code, codeField, error, isExpired, isKnown } = activation
  const pasteable = usePasteableText(!isExpired && !activation.isInUse)
  const key = pasteable?.length === KEY_LENGTH ? pasteable : undefined
  if (activation.isInUse) return <SignOutFirst />

  const text = (name: string) => `ONBOARDING.VERIFY_EMAIL.${name}${isExpired ? '_CODE_EXPIRED' : ''}`
  const getSubtitle = () => {
    if (isExpired) return 'SUBTITLE'
    if (!isKnown) return 'SUBTITLE_FORM'
    // Who has signed in by name hasn't told their address.
    return email ? 'SUBTITLE' : 'SUBTITLE_NO_ADDRESS'
  }
  return (
    <SignUpScreenWrapper
      route="OnboardingVerifyEmail"
      isKeyboardAware
      Header={Header}
      Subheader={isKnown && !isExpired ? VerifyEmailSubheader : undefined}
      title={text('TITLE')}
      subtitle={text(getSubtitle())}
      intlParams={{ email }}
      primaryButtonText={text('NEXT')}
      primaryButtonDisabled={!isExpired && !activation.canSubmit}
      isLoading={activation.isLoading}
      onPrimaryButtonPress={() => (isExpired ? activation.startOver() : activation.submit())}
      secondaryButtonText="ONBOARDING.VERIFY_EMAIL.PASTE"
      onSecondaryButtonPress={key ? () => codeField.onChange(key) : undefined}
    >
      {isKnown ? (
        <>
          <OpenEmailButton expired={isExpired} />
          <DigitInput
            {...codeField}
            count={CODE_LENGTH}
            pasted={code}
            label={t('ONBOARDING.VERIFY_EMAIL.CODE')}
            onComplete={activation.submit}
            disabled={isExpired}
            readOnly={activation.isLoading}
            hasError={!!error}
            expirationDate={activation.expirationDate}
            onExpired={activation.onExpired}
          />
          <Text tone="negative" role="alert">
            {error}
          </Text>
        </>
      ) : (
        <VerifyEmailForm {...activation} />
      )}
      {!!error && <AccountActivationTips />}
      {/* Who has mistyped the address waits for a mail that never comes. */}
      {!isExpired && (
        <Button
          alignSelf="start"
          size="md"
          emphasis="none"
          text={t('ONBOARDING.VERIFY_EMAIL.NEXT_CODE_EXPIRED')}
          disabled={activation.isLoading}
          onPress={activation.startOver}
        />
      )}
    </SignUpScreenWrapper>
  )
}
