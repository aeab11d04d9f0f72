import { useSelector } from 'react-redux'
import { selfCertificationEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { BalanceOrMargin } from './balance/BalanceOrMargin'
import { BalanceOrMarginV2 } from './balance/BalanceOrMarginV2'
import { MarginNotLoaded } from './balance/MarginNotLoaded'
import { RemainingAcquisitionLimit } from './balance/RemainingAcquisitionLimit'
import { TopOrderFormBanner } from './banners/TopOrderFormBanner'
import { MoreOptions } from './options/MoreOptions'
import { DisplayVolume } from './prices/DisplayVolume'
import { PriceInputs } from './prices/PriceInputs'

interface SpotOrderFormProps {
  base: string
  quote: string
  scrollToEnd: () => void
}

/** The fields of an order on a pair, with margin or without. */
export const SpotOrderForm = ({ base, quote, scrollToEnd }: SpotOrderFormProps) => {
  const hasBanner = useSelector(selfCertificationEnabledSelector)
  const Balance = useSelector(isSMv2EnabledSelector) ? BalanceOrMarginV2 : BalanceOrMargin
  return (
    <>
      {hasBanner && <TopOrderFormBanner />}
      <PriceInputs base={base} quote={quote} />
      <DisplayVolume base={base} quote={quote} />
      <MarginNotLoaded asset={quote} />
      <Balance base={base} quote={quote} />
      <RemainingAcquisitionLimit base={base} />
      <MoreOptions scrollToEnd={scrollToEnd} />
    </>
  )
}
