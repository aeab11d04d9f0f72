import type { Ref } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { PoweredByPlaid } from '@veltra/common-components/brand-marks'
import { ConfirmationView, type TransferDetail } from '@veltra/common-components/transfer-views'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { SwipeToConfirm, type SwipeButtonRef } from '@veltra/design/swipe-to-confirm'
import { Text } from '@veltra/design/text'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'

const TEXTS = 'Funding.plaid.confirmation'

/** There Plaid works with a company that has terms of its own. */
const COUNTRIES_WITH_PARTNER = ['DE', 'FR']

const Terms = ({ onPress }: { onPress: () => void }) => {
  const country = useSelector(accountProfileCountrySelector) ?? ''
  return (
    <Text type="caption1" tone="neutral" textAlign="center">
      <Trans
        i18nKey={`${TEXTS}.${COUNTRIES_WITH_PARTNER.includes(country) ? 'plaidFinoTerms' : 'plaidTerms'}`}
        components={[<Text key="link" type="label3" tone="brand" role="link" onPress={onPress} />]}
      />
    </Text>
  )
}

interface PlaidConfirmationViewProps {
  amount: number
  assetId: string
  infoList: readonly TransferDetail[]
  isConfirmLoading: boolean
  onBack: () => void
  onConfirm: () => void
  onPoweredByPlaidPress: () => void
  onTermsPress: () => void
  swipeRef: Ref<SwipeButtonRef>
}

/** What will be paid to whom, for the user to check before the bank is asked. */
export const PlaidConfirmationView = ({
  amount,
  assetId,
  infoList,
  isConfirmLoading,
  onBack,
  onConfirm,
  onPoweredByPlaidPress,
  onTermsPress,
  swipeRef,
}: PlaidConfirmationViewProps) => {
  const { t } = useTranslation()
  const { getFormattedValue } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'decimals',
  })
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onBack={isConfirmLoading ? undefined : onBack} />}
      footer={
        <Layout gap={5} spacingHorizontal={5}>
          <Terms onPress={onTermsPress} />
          <SwipeToConfirm
            swipeRef={swipeRef}
            text={t('Shared.swipeToConfirm')}
            isLoading={isConfirmLoading}
            onComplete={onConfirm}
          />
          <PoweredByPlaid onPress={onPoweredByPlaidPress} />
        </Layout>
      }
    >
      <ConfirmationView
        assetId={assetId}
        amount={getFormattedValue(amount)}
        title={t('Funding.deposit')}
        infoList={infoList}
      />
    </Screen>
  )
}
