import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { openPlatformRisks } from '../links'
import { RichText } from '../../components/RichText'

interface AutoEarnFooterProps {
  text: string
  onPress: () => void
  isPending: boolean
  disabled?: boolean
  /** Where the press switches something on, of which some countries want users to know the risks. */
  showDisclaimerIfAny: boolean
}

/** The next step of the flow, and where it can be taken back. */
export const AutoEarnFooter = ({ text, isPending, showDisclaimerIfAny, ...button }: AutoEarnFooterProps) => {
  const { t } = useTranslation()
  const isCanadian = useSelector(accountProfileCountrySelector) === 'CA'
  return (
    <Layout spacingHorizontal={5} gap={3}>
      {showDisclaimerIfAny && isCanadian && (
        <RichText
          type="body2"
          tone="neutral"
          textAlign="center"
          linkTone="primary"
          i18nKey="autoEarn.platformRiskMessage"
          links={[openPlatformRisks]}
        />
      )}
      <Button {...button} text={text} loading={isPending} isBinding />
      <Text type="body2" tone="neutral" textAlign="center">
        {t('autoEarn.manageRewardsSettingsMessage')}
      </Text>
    </Layout>
  )
}
