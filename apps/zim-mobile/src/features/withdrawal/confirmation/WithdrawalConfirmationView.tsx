import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { ConfirmationView, type TransferDetail } from '@veltra/common-components/transfer-views'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AmountAssetToggle } from '@veltra/funding/components/AmountToggles'
import { FidorBanner } from '@veltra/funding/components/FidorBanner'
import { FundingNavBar } from '@veltra/funding/components/FundingNavBar'
import { FundingNavBarVariant } from '@veltra/funding/components/fundingTitles'
import { FundingMode } from '@veltra/funding/fundingMode'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { useShownCurrency } from '../useShownCurrency'
import { WithdrawalConfirmationWarnings } from './WithdrawalConfirmationWarnings'

export interface WithdrawalConfirmationViewProps {
  assetId: string
  /** The fee is being asked for. */
  isLoading: boolean
  /** Decimal texts; absent while they aren't known. */
  netAmount?: string
  fee?: string
  total?: string
  /** As the user has entered it. */
  amount: string
  /** The address itself, or by what people know the bank account. */
  address: string
  addressName: string
  /** What the other side needs besides the address. */
  tag?: string
  memo?: string
  method?: WithdrawalMethod
  network?: string
  processingTime?: string
  isFiat: boolean
  isFidorBannerVisible: boolean
  isConfirmLoading: boolean
  isConfirmDisabled: boolean
  /** The request is on its way, and nobody leaves before its answer. */
  isSending: boolean
  onConfirm: () => void
  /** Notices. */
  children?: ReactNode
}

const KEY = 'Funding.withdrawalConfirmation'

/** Every letter counts, so nothing is left out, however many lines it takes. */
const WholeText = ({ text }: { text: string }) => (
  <View style={styles.whole}>
    <Text type="label1" textAlign="right">
      {text}
    </Text>
  </View>
)

/** What goes out, what it costs, what arrives and where, for the user to check. */
export const WithdrawalConfirmationView = ({
  assetId,
  amount,
  address,
  addressName,
  method,
  network,
  processingTime,
  isFiat,
  isSending,
  ...props
}: WithdrawalConfirmationViewProps) => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const asset = useParameterizedSelector(assetSelector, { assetName: assetId })
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'funding_decimals',
  })
  const { amountAsset, toggleAmountAsset, name, format } = useShownCurrency(assetId)
  const isLightning = method?.name === BITCOIN_LIGHTNING_NETWORK

  const figure = (value: string | undefined, testID: string) =>
    props.isLoading ? (
      <SkeletonLoader.Text width={120} />
    ) : (
      <ZimTextDuo
        testID={testID}
        primaryText={value === undefined ? '' : format(value)}
        secondaryText={value === undefined ? '' : name}
      />
    )
  const rows: readonly (TransferDetail | false)[] = [
    [`${KEY}.amount`, figure(props.netAmount, 'withdrawAmount')],
    [`${KEY}.fee`, figure(props.fee, 'withdrawFee')],
    [`${KEY}.total`, figure(props.total, 'withdrawTotal')],
    ['Funding.withdrawTo', isLightning ? address : addressName, 1, 'middle'],
    !isLightning &&
      address !== '' && [
        `${KEY}.${isFiat ? 'account' : 'address'}`,
        <WholeText key="address" text={address} />,
      ],
    !!props.tag && [`${KEY}.tag`, <WholeText key="tag" text={props.tag} />],
    !!props.memo && [`${KEY}.memo`, <WholeText key="memo" text={props.memo} />],
    !!network && ['Funding.network', network],
    isFiat && !!processingTime && [`${KEY}.deliveryTime`, processingTime],
    isLightning && !!processingTime && ['Funding.processingTime', processingTime],
  ]
  return (
    <Screen
      scrollable
      header={
        <FundingNavBar
          variant={FundingNavBarVariant.WithdrawalConfirmation}
          mode={FundingMode.Withdraw}
          asset={assetId}
          showBack={!isSending}
          // Takes the place of the ways out.
          headerRight={isSending ? <></> : undefined}
        />
      }
      footer={
        <Layout gap={4} spacingHorizontal={5}>
          <Button
            text={t('Shared.confirm')}
            disabled={props.isConfirmDisabled}
            loading={props.isConfirmLoading}
            onPress={props.onConfirm}
            isBinding
          />
        </Layout>
      }
    >
      <ConfirmationView
        assetId={assetId}
        title={t('Funding.withdraw')}
        amount={formatter.format(amount) || '0'}
        infoListHeader={
          asset?.virtual &&
          assetId !== quote && (
            <AmountAssetToggle
              activeAsset={amountAsset}
              baseAsset={assetId}
              quoteAsset={quote}
              testID="withdrawAssetToggle"
              onToggle={toggleAmountAsset}
            />
          )
        }
        infoList={rows.filter(row => row !== false)}
      >
        <Layout gap={3} spacingHorizontal={5} spacingBottom={5}>
          {props.isFidorBannerVisible && <FidorBanner />}
          {!isFiat && method && <WithdrawalConfirmationWarnings method={method} />}
          {props.children}
        </Layout>
      </ConfirmationView>
    </Screen>
  )
}

const styles = StyleSheet.create({ whole: { maxWidth: 220 } })
