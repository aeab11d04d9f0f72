import type { ComponentType } from 'react'
import type { FundingMethodType } from '@veltra/funding/fundingKinds'
import { InteracFundingMethod } from './InteracFundingMethod'
import { ManualFundingMethod } from './ManualFundingMethod'
import type { MethodRowProps } from './MethodRowProps'
import { PayPalFundingMethod } from './PayPalFundingMethod'
import { PlaidFundingMethod } from './PlaidFundingMethod'

const ROWS: Record<FundingMethodType, ComponentType<MethodRowProps>> = {
  plaid: PlaidFundingMethod,
  paypal: PayPalFundingMethod,
  interac: InteracFundingMethod,
  manual: ManualFundingMethod,
}

export const MethodRow = ({ method, ...props }: MethodRowProps & { method: FundingMethodType }) => {
  const Row = ROWS[method]
  return <Row {...props} />
}
