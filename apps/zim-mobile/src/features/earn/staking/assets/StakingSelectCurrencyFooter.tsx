import { useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { openSupportService } from '@veltra/support/openSupportService'
import { RichText } from '../../components/RichText'

const TERMS = [() => void openInAppBrowser('terms')]

const readMore = () => void openSupportService.openCategory(config.VELTRA_SUPPORT_STAKING_CATEGORY_ID ?? '')

/** What the rates mean, and what they don't promise. */
export const StakingSelectCurrencyFooter = () => {
  const { t } = useTranslation()
  return (
    <Layout spacingHorizontal={5} spacingVertical={6} gap={4}>
      {['Staking.stakingAPRInfo', 'Staking.stakingInsuranceInfo'].map(key => (
        <RichText key={key} type="body2" tone="neutral" i18nKey={key} links={TERMS} />
      ))}
      <Button emphasis="none" text={t('Staking.learnMore')} onPress={readMore} />
    </Layout>
  )
}
