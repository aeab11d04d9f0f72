import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { Tier, useTierVerified } from '@veltra/onboarding/tiers'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { isFundAccountStepSelector } from '@veltra/orders/firstSteps/ftue'
import { openSupportService } from '@veltra/support/openSupportService'
import { AccessToAndSuggestions } from './AccessToAndSuggestions'

const TEXTS = 'Account.settings.accountDetails'

/** How far the user is verified, what that opens, and the way to more. */
export const AccountVerifiedPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { tier, title, accessTo, suggestions } = useTierVerified()
  const { onVerifyPress } = useVerifyButton()
  const isBasic = tier === Tier.Starter || tier === Tier.Express
  // Who has pressed for a deposit before the app knew that the review is over ends up here.
  const isWithoutFunds = useSelector(isFundAccountStepSelector)

  const learnMore = () =>
    sheet.current?.leadOn(() => {
      openSupportService.openArticle(config.VELTRA_VERIFICATION_LEVELS_ARTICLE_ID ?? '').catch(recordError)
    })
  return (
    <BottomSheet ref={sheet} title={t(`${TEXTS}.items.verificationStatus`)}>
      <Layout gap={5}>
        <Text type="label1" textAlign="center">
          {t(`${TEXTS}.verificationStatus.title`, { tier: title })}
        </Text>
        <AccessToAndSuggestions accessTo={accessTo} suggestions={suggestions} />
        <Button emphasis="none" size="md" text={t(`${TEXTS}.learnMore`)} onPress={learnMore} />
        {isBasic && (
          <Button text={t(`${TEXTS}.getHigherLimits`)} onPress={() => sheet.current?.leadOn(onVerifyPress)} />
        )}
        {!isBasic && isWithoutFunds && (
          <Button
            text={t('ONBOARDING.FTUE.panel.fundAccount.buttonCTA')}
            onPress={() => sheet.current?.leadTo(Routes.Funding, { screen: Routes.FundNewVerifiedAccount })}
          />
        )}
      </Layout>
    </BottomSheet>
  )
}
