import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { OpenPositionsHistoryButton } from '../../openPositions/components/OpenPositionsHistoryButton'

/** In place of a position that was closed meanwhile: its last figures are over, and the history has its result. */
export const ClosedPosition = () => {
  const { t } = useTranslation()
  return (
    <Layout spacing={6}>
      <DetailRow label="tradingActivity.details.status" value={t('Trades.Positions.DetailsTable.closed')} />
      <OpenPositionsHistoryButton />
    </Layout>
  )
}
