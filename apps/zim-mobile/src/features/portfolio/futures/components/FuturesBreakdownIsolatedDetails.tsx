import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { getAssetPairIconIcon } from '@veltra/design/asset-icon'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Layout } from '@veltra/design/layout'
import { mapFuturesInstrumentsSelector } from '@veltra/futures/slice/selectors'
import { parseFuturesSymbol } from '@veltra/market-data/parseSymbol'
import type { IsolatedFigures } from '../breakdown'
import { FigureRow } from './FigureRow'

const ROWS = ['initialMargin', 'pnl', 'marginEquity', 'maintenanceMargin'] as const

interface FuturesBreakdownIsolatedDetailsProps {
  isolatedPositions: IsolatedFigures
  selectedPosition: string
  onChangePosition: (symbol: string) => void
  quoteCommonName: string
}

/** The figures of one position that has a margin of its own. */
export const FuturesBreakdownIsolatedDetails = ({
  isolatedPositions,
  selectedPosition,
  onChangePosition,
  quoteCommonName,
}: FuturesBreakdownIsolatedDetailsProps) => {
  const { t } = useTranslation()
  const instruments = useSelector(mapFuturesInstrumentsSelector)
  // Positions may be told of before the markets are.
  const readMarket = (symbol: string) => instruments[symbol] ?? parseFuturesSymbol(symbol)
  const items = Object.keys(isolatedPositions)
    .toSorted()
    .map(symbol => {
      const market = readMarket(symbol)
      const base = getCommonAssetName(market?.pair.split('/')[0])
      return { id: symbol, label: market ? `${base} ${market.marketDescription}` : symbol }
    })
  const [base = '', quote = ''] = readMarket(selectedPosition)?.pair.split('/') ?? []
  const figures = isolatedPositions[selectedPosition]

  return (
    <Layout gap={3}>
      <HorizontalInfoRow
        left={t('Portfolio.futures.breakdown.asset')}
        right={
          <DropdownButton
            size="md"
            emphasis="none"
            icon={getAssetPairIconIcon(base, quote)}
            items={items}
            value={selectedPosition}
            onChange={onChangePosition}
          />
        }
      />
      {ROWS.map(name => (
        <FigureRow
          key={name}
          label={t(`Portfolio.futures.breakdown.${name}`)}
          value={figures?.[name]}
          quoteCommonName={quoteCommonName}
          tone={name === 'pnl' ? figures?.pnlTone : undefined}
        />
      ))}
    </Layout>
  )
}
