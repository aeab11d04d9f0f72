import { useEffect } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useDefaultSpacingBottom } from '@veltra/common-components/hooks/useDefaultSpacingBottom'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { isAndroid } from '@veltra/platform/os'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { useSubmitMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/useSubmitMarginEligibilityDeclaration'
import { DeclarationForm } from '../components/DeclarationForm'
import { Paragraphs } from '../components/Paragraphs'

const TEXTS = 'marginEligibilityDeclaration'

/** What the declaration is about; Canadians have read it before. */
const Introduction = ({ country }: { country: string }) => {
  const { t } = useTranslation()
  return (
    <>
      <Text type="heading4">{t(`${TEXTS}.firstHeadline`)}</Text>
      <Trans
        i18nKey={`${TEXTS}.${country.toLowerCase()}Bullets`}
        components={[<Text key="first" type="body1" />, <Text key="second" type="body1" />]}
      />
    </>
  )
}

/** Lets users declare whether they may trade on margin, where a law asks for it. */
export const SubmitMarginEligibilityDeclarationPanel = () => {
  const { t } = useTranslation()
  const country = useSelector(accountProfileCountrySelector)
  const { submit, isLoading, success, error } = useSubmitMarginEligibilityDeclaration()
  const spacingBottom = useDefaultSpacingBottom()
  const leave = useLeaveScreen()
  const finish = useEffectEvent(leave)
  useEffect(() => {
    if (success) finish()
  }, [success])

  return (
    <KeyboardAwareScreen
      isModal
      scrollable
      header={<Screen.NavBar {...(isAndroid ? { onBack: leave } : { onClose: leave })} />}
    >
      <Screen.ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: spacingBottom }}
      >
        {!!country && (
          <Layout spacingHorizontal={6} gap={5}>
            {country !== 'CA' && <Introduction country={country} />}
            <Text type="heading4">{t(`${TEXTS}.secondHeadline`)}</Text>
            <Paragraphs userCountry={country} />
            <DeclarationForm
              country={country}
              isLoading={isLoading}
              hasFailed={!!error}
              onSubmit={submit}
              onCancel={leave}
            />
          </Layout>
        )}
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}
