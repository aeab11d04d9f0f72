import { useSelector } from 'react-redux'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Container } from '@veltra/design/container'
import { Layout } from '@veltra/design/layout'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { nftTotalAmountSelector } from '@veltra/portfolio/balances/selectors'
import { parachainBalanceCountSelector } from '@veltra/portfolio/balances/variants'
import type { TotalPortfolioBalance } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { EarnBreakdown } from './EarnBreakdown'
import { FuturesBreakdown } from './FuturesBreakdown'
import { MarginBreakdown } from './MarginBreakdown'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { FigureText } from './PortfolioBreakdownWarning'
import { SpotBreakdown, type Variation } from './SpotBreakdown'

interface PortfolioBreakdownViewProps {
  totals: TotalPortfolioBalance
  /** The spot account alone; absent until it is known. */
  spotBalance?: number
  spotVariation: Variation
}

const ParachainBreakdown = ({ figure }: { figure: Figure }) => {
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
      total={<FigureText figure={figure} part="Parachains" />}
      variationLabel="Portfolio.breakdown.parachainsVariation"
      variationValue={String(count)}
    />
  )
}

const NftBreakdown = ({ figure }: { figure: Figure }) => {
  const count = useSelector(nftTotalAmountSelector)
  return (
    <PortfolioBalanceRow
      title="Portfolio.breakdown.nft"
      total={<FigureText figure={figure} part="NFT" />}
      variationLabel="Portfolio.breakdown.nftHeld"
      variationValue={figure.value !== undefined && String(count)}
    />
  )
}

/** The portfolio split by where it sits. */
export const PortfolioBreakdownView = ({
  totals: { parts, totalParachainBalance, futuresBalance, futuresPnl },
  spotBalance,
  spotVariation,
}: PortfolioBreakdownViewProps) => {
  const { spot, margin, futures, earn, nft } = parts
  const hasNfts = nft.value !== 0 && getFigureStatus(nft) !== 'loading'
  return (
    <Container spacingHorizontal={3} paddingSize="none">
      <Layout spacingVertical={3}>
        <SpotBreakdown figure={{ ...spot, value: spotBalance }} variation={spotVariation} />
        <MarginBreakdown gain={margin} />
        <FuturesBreakdown figure={{ ...futures, value: futuresBalance }} unrealizedPnl={futuresPnl} />
        <EarnBreakdown figure={earn} />
        {totalParachainBalance !== 0 && (
          <ParachainBreakdown figure={{ ...spot, value: totalParachainBalance }} />
        )}
        {hasNfts && <NftBreakdown figure={nft} />}
      </Layout>
    </Container>
  )
}
