import { Trans, useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Gift } from '@veltra/design/icons/Gift'
import { Lightning } from '@veltra/design/icons/Lightning'
import { Lock } from '@veltra/design/icons/Lock'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useAvailablePlaidDepositCurrency, useFundPlaidPress } from '@veltra/funding/start/shortcuts'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const TEXTS = 'ONBOARDING.FTUE.plaidFundYourAccount'
const ICONS = [Lightning, Lock, Gift]

interface ListItemProps {
  icon: IconComponent
  title: string
  subtitle: string
}

const ListItem = ({ icon, title, subtitle }: ListItemProps) => (
  <Layout horizontal align="center" gap={4}>
    <CircleIcon icon={icon} size="md" />
    <Layout flex>
      <Text type="heading5">{title}</Text>
      <Text type="body2" tone="neutral">
        {subtitle}
      </Text>
    </Layout>
  </Layout>
)

/** Invites a new user to pay in from a linked bank. */
export const PlaidFundYourAccount = () => {
  const { t } = useTranslation()
  const { navigate, goBack, leadOn } = useNavigation()
  const assetId = useAvailablePlaidDepositCurrency()
  const fundByPlaid = useFundPlaidPress()

  const leaveFor = (event: string, open: () => void) => () => {
    trackEvent(event)
    leadOn(open)
  }
  const deposit = leaveFor('Deposit USD - Plaid Screen', () => {
    if (assetId) fundByPlaid({ assetId, type: FundingMode.Deposit })
  })
  const viewAll = leaveFor('View all options - Plaid Screen', () =>
    navigate(Routes.Funding, { type: FundingMode.Deposit }),
  )
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={goBack} />}
      footer={
        <Layout gap={4} spacingHorizontal={5}>
          <Text type="body2" textAlign="center">
            <Trans
              i18nKey={`${TEXTS}.viewAllOptions`}
              components={[
                <Text key="text" type="body2" />,
                <Text key="link" type="label1" tone="brand" role="link" onPress={viewAll} />,
              ]}
            />
          </Text>
          <Button text={t(`${TEXTS}.cta`, { asset: assetId })} disabled={!assetId} onPress={deposit} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout gap={6} spacingHorizontal={5}>
          <Illustration name="deposit" />
          <Text type="heading4" textAlign="center">
            {t(`${TEXTS}.title`)}
          </Text>
          {ICONS.map((icon, index) => (
            <ListItem
              key={index}
              icon={icon}
              title={t(`${TEXTS}.items.item${index + 1}.title`)}
              subtitle={t(`${TEXTS}.items.item${index + 1}.subtitle`)}
            />
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
