import { NumberValue } from '@veltra/framework/NumberValue'
import { FundingFlowKey } from './kinds'
import { PlaidSchema } from './types'

interface PlaidEUConfig {
  /** Overrides what the method itself allows. */
  maximum?: NumberValue
  processingTime?: string
}

/** What banks in Europe keep to, by asset and by how the payment travels. */
export const PLAID_EU_DEPOSIT_CUSTOM_CONFIG: Readonly<
  Record<string, Partial<Record<PlaidSchema, PlaidEUConfig>> | undefined>
> = {
  EUR: {
    [PlaidSchema.Regular]: { processingTime: '1BDay-2BDay' },
    [PlaidSchema.Instant]: { processingTime: '~instant', maximum: new NumberValue(100_000) },
  },
  GBP: { [PlaidSchema.Regular]: { processingTime: '~instant' } },
}

export interface PlaidEUPayment {
  asset: string
  flowKey?: FundingFlowKey
  plaidSchema?: PlaidSchema
}

export const getPlaidEUConfig = ({ asset, flowKey, plaidSchema }: PlaidEUPayment) =>
  flowKey === FundingFlowKey.PlaidEUDeposit && plaidSchema
    ? PLAID_EU_DEPOSIT_CUSTOM_CONFIG[asset]?.[plaidSchema]
    : undefined

/** The first that one of the methods has is recommended. */
export const ORDERED_RECOMMENDED_FLOWS: readonly FundingFlowKey[] = [
  FundingFlowKey.PlaidUSDeposit,
  FundingFlowKey.PlaidUSWithdrawal,
  FundingFlowKey.PlaidEUDeposit,
  FundingFlowKey.InteracETransferDeposit,
  FundingFlowKey.InteracETransferWithdrawal,
  FundingFlowKey.PayPalDeposit,
]
