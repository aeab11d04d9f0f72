import { useSelector } from 'react-redux'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import {
  portfolioBalanceNFTHasErrorSelector,
  portfolioBalanceParachainsHasErrorSelector,
} from '@veltra/portfolio/balances/errorStates'
import { nftTotalAmountSelector } from '@veltra/portfolio/balances/selectors'
import { parachainBalanceCountSelector } from '@veltra/portfolio/balances/variants'
import { AmountText } from './AmountText'
import { EarnBreakdown } from './EarnBreakdown'
import { FuturesBreakdown } from './FuturesBreakdown'
import { MarginBreakdown } from './MarginBreakdown'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { PortfolioBreakdownWarning } from './PortfolioBreakdownWarning'
import { SpotBreakdown } from './SpotBreakdown'

/** All in the user's currency. */
export interface PortfolioFigures {
  /** Absent until it is known. */
  spotBalance?: number
  /** In per cent since the last day of the history; null while it can't be told. */
  spotVariation: number | null
  stakedBalance?: number | null
  parachainBalance: number
  /** Absent until it is known. */
  unrealizedPnL?: number
  nftBalances: number
  futuresBalance?: number
  futuresUnrealizedPnl?: number
  isLoadingFuturesBalance: boolean
}

const ParachainBreakdown = ({ balance }: { balance: number }) => {
  const hasError = useSelector(portfolioBalanceParachainsHasErrorSelector)
  const count = useSelector(parachainBalanceCountSelector)
  return (
    <PortfolioBalanceRow
      title={
        <LabelWithTooltip
          labelText="Portfolio.breakdown.parachains"
          tooltipText="Portfolio.breakdown.parachainsTooltip"
          openTooltipEvent="Portfolio screen - Parachains pressed"
        />
      }
      total={hasError ? <PortfolioBreakdownWarning.Parachains /> : <AmountText value={balance} />}
      variationLabel="Portfolio.breakdown.parachainsVariation"
      variationValue={!hasError && String(count)}
    />
  )
}

const NftBreakdown = ({ balance }: { balance: number }) => {
  const hasError = useSelector(portfolioBalanceNFTHasErrorSelector)
  const count = useSelector(nftTotalAmountSelector)
  return (
    <PortfolioBalanceRow
      title="Portfolio.breakdown.nft"
      total={hasError ? <PortfolioBreakdownWarning.NFT /> : <AmountText value={balance} />}
      variationLabel="Portfolio.breakdown.nftHeld"
      variationValue={!hasError && String(count)}
    />
  )
}

/** The portfolio split by where it sits. */
export const PortfolioBreakdownView = (figures: PortfolioFigures) => (
  <Container spacingHorizontal={3} paddingSize="none">
    <Layout spacingVertical={3}>
      <SpotBreakdown balance={figures.spotBalance} variation={figures.spotVariation} />
      <MarginBreakdown unrealizedPnL={figures.unrealizedPnL} />
      <FuturesBreakdown
        balance={figures.futuresBalance}
        unrealizedPnl={figures.futuresUnrealizedPnl}
        isLoading={figures.isLoadingFuturesBalance}
      />
      <EarnBreakdown balance={figures.stakedBalance} />
      {figures.parachainBalance !== 0 && <ParachainBreakdown balance={figures.parachainBalance} />}
      {figures.nftBalances !== 0 && <NftBreakdown balance={figures.nftBalances} />}
    </Layout>
  </Container>
)
