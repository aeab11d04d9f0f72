import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { User } from '@veltra/design/icons/User'
import { Users } from '@veltra/design/icons/Users'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { buildConfig } from '@veltra/framework/buildConfig'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountProfileFullNameSelector } from '@veltra/user-account/identity'

interface AccountTypeItemProps {
  assetId: string
  /** Nobody else's name is on the account. */
  isOwnAccount?: boolean
}

const KINDS = {
  own: { icon: User, text: 'ownAccount', event: 'Own account' },
  joint: { icon: Users, text: 'jointAccount', event: 'Joint account' },
}

/** A kind of bank account from which a deposit may come. */
export const AccountTypeItem = ({ assetId, isOwnAccount = false }: AccountTypeItemProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const name = useSelector(accountProfileFullNameSelector)
  const { icon, text, event } = KINDS[isOwnAccount ? 'own' : 'joint']
  const choose = () => {
    trackEvent('Account type selected', { assetId, type: event })
    navigate(Routes.BankDetails, { type: FundingMode.Deposit, assetId })
  }
  return (
    <Card accessible={!buildConfig.E2E_MODE} onPress={choose}>
      <Layout gap={4}>
        <Layout horizontal align="center" gap={4}>
          <CircleIcon icon={icon} />
          <Layout flex>
            <Text type="heading5" accessibilityRole="text" aria-level={undefined}>
              {t(`Funding.selectAccountType.${text}Title`)}
            </Text>
          </Layout>
        </Layout>
        <Text type="body2" tone="neutral">
          <Trans
            i18nKey={`Funding.selectAccountType.${text}Description`}
            values={{ name: name ?? t('Funding.selectAccountType.noName') }}
            components={[
              <Text key="before" type="body2" tone="neutral" />,
              <Text key="name" type="body2" tone="brand" />,
              <Text key="after" type="body2" tone="neutral" />,
            ]}
          />
        </Text>
      </Layout>
    </Card>
  )
}
