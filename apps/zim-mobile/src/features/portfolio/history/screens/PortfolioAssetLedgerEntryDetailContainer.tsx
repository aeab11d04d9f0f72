import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { EmptyState } from '@veltra/common-components/empty-states'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import {
  ledgerEntriesAssetFilterSelector,
  ledgerEntriesTypeFilterSelector,
} from '@veltra/portfolio/ledger/selectors'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { LedgerEntryDetail } from '../components/LedgerEntryDetail'
import { useFollowTransfers } from '../hooks/useFollowTransfers'
import { useLedgerEntry } from '../hooks/useLedgerEntry'

const FUNDING = ['deposit', 'withdrawal']

/** The panel of one entry of the ledger, or of a transfer that is still under way. */
export const PortfolioAssetLedgerEntryDetailContainer = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const params = useParams<Routes.LedgerEntryDetail>()
  const { assetId } = params
  const { entry, isLoading } = useLedgerEntry(params)
  const type = useSelector(ledgerEntriesTypeFilterSelector)
  const asset = useSelector(ledgerEntriesAssetFilterSelector)
  // The page behind asks for nothing while the panel is open, and goes on showing its own entries.
  useFollowTransfers(() => dispatch(fetchLedgerEntries({ isPullToRefresh: true, params: { type, asset } })))
  const country = useSelector(accountProfileCountrySelector)
  const fullBaseFormatter = useParameterizedSelector(AssetFormatter, {
    assetId,
    decimalPrecision: 'decimals',
  })
  const usdFormatter = useParameterizedSelector(AssetFormatter, {
    assetId: 'USD',
    decimalPrecision: 'decimals',
  })

  const drawMissing = () =>
    isLoading ? <LoadingSpinner /> : <EmptyState copy={t('LedgerEntryDetail.notFound')} />
  return (
    <BottomSheet>
      {entry ? (
        <LedgerEntryDetail
          transaction={entry}
          assetSymbol={assetId}
          fullBaseFormatter={fullBaseFormatter}
          usdFormatter={usdFormatter}
          isFundingInUSA={country === 'US' && FUNDING.includes(entry.type)}
        />
      ) : (
        <Layout align="center" spacingVertical={7}>
          {drawMissing()}
        </Layout>
      )}
    </BottomSheet>
  )
}
