import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import type { NumberFormatter } from '@veltra/app-shared/formatting'
import { PriceContainer } from '@veltra/common-components/asset-list-item'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'
import { NOT_BOOKED, type LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { useDestination, useTransactionId } from '../hooks/useTransactionId'
import { openBlockchainLearnMore } from '../openBlockchainLearnMore'
import { ActivityStatusTag } from './ActivityStatusTag'
import { InfoRow } from './InfoRow'
import { useActivityTitle } from './PortfolioActivityRow'
import { PortfolioHistorySpotIcon } from './PortfolioHistorySpotIcon'

export interface LedgerEntryDetailProps {
  transaction: LedgerEntry
  assetSymbol: string
  /** Writes every decimal that the asset has. */
  fullBaseFormatter: NumberFormatter
  usdFormatter: NumberFormatter
  /** The receipt for a transfer in the United States tells its value in dollars. */
  isFundingInUSA: boolean
}

const TEXTS = 'LedgerEntryDetail'

/** The receipt for one entry of the ledger. */
export const LedgerEntryDetail = ({
  transaction,
  assetSymbol,
  fullBaseFormatter,
  usdFormatter,
  isFundingInUSA,
}: LedgerEntryDetailProps) => {
  const { t } = useTranslation()
  const { id, refId, type, subtype, amount, fee, balance, time, status, isOnhold, method } = transaction
  const asset = underlyingAsset(assetSymbol)
  const unit = getCommonAssetName(asset)
  const assetName = useSelector(AssetNameGetter)(assetSymbol)
  const transactionId = useTransactionId(refId)
  const destination = useDestination(refId)
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: asset })
  const net = new NumberValue(amount).subtract(fee).toNumber()
  const isBooked = balance !== NOT_BOOKED

  return (
    <>
      <Layout align="center" gap={4} spacingBottom={6}>
        <PortfolioHistorySpotIcon assetId={assetSymbol} type={type} subtype={subtype} />
        <Text type="heading5" textAlign="center" accessibilityRole="header">
          {useActivityTitle(transaction)}
        </Text>
        <ActivityStatusTag status={status} isOnhold={isOnhold} />
        {type === 'withdrawal' && status === 'Initiated' && (
          <Text type="body2" tone="neutral" textAlign="center">
            {t('Funding.withdrawalAwaitsMail')}
          </Text>
        )}
      </Layout>
      <Layout gap={4}>
        <InfoRow label={`${TEXTS}.asset`} value={assetName} />
        <InfoRow label={`${TEXTS}.amount`} value={fullBaseFormatter.format(amount)} unit={unit} />
        {fee !== 0 && (
          <>
            <InfoRow label={`${TEXTS}.fee`} value={fullBaseFormatter.format(fee)} unit={unit} />
            <InfoRow label={`${TEXTS}.total`} value={fullBaseFormatter.format(net)} unit={unit} />
          </>
        )}
        {isFundingInUSA && asset !== 'USD' && (
          <PriceContainer base={asset} quote="USD">
            {price =>
              !!price && (
                <InfoRow
                  label={`${TEXTS}.value`}
                  value={usdFormatter.format(new NumberValue(net).multiply(price).toString())}
                  unit="USD"
                />
              )
            }
          </PriceContainer>
        )}
        {isBooked && (
          <InfoRow label={`${TEXTS}.balance`} value={fullBaseFormatter.format(balance)} unit={unit} />
        )}
        {method && <InfoRow label={`${TEXTS}.method`} value={method} />}
        {destination && (
          <InfoRow
            label={`Funding.withdrawalConfirmation.${isFiat ? 'account' : 'address'}`}
            value={isFiat ? destination : <TruncateCopyText value={destination} />}
          />
        )}
        {time && <InfoRow label={`${TEXTS}.date`} value={t('DATETIME_MED', { val: time })} />}
        {refId && <InfoRow label={`${TEXTS}.referenceId`} value={<TruncateCopyText value={refId} />} />}
        {id !== refId && <InfoRow label={`${TEXTS}.ledgerId`} value={<TruncateCopyText value={id} />} />}
        {transactionId && (
          <>
            <InfoRow label={`${TEXTS}.transactionId`} value={<TruncateCopyText value={transactionId} />} />
            <Text
              type="body2"
              tone="brand"
              accessibilityRole="link"
              onPress={() => void openBlockchainLearnMore()}
            >
              {t(`${TEXTS}.blockchainIdSupportLink`)}
            </Text>
          </>
        )}
      </Layout>
    </>
  )
}
