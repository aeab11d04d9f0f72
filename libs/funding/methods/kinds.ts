/** Where a method leads the user. The values are read in `flowSpecificInfo`, too. */
export const FundingFlowKey = {
  StandardCryptoDeposit: 'StandardCryptoDeposit',
  StandardFiatDeposit: 'StandardFiatDeposit',
  BitcoinLightningDeposit: 'BitcoinLightningDeposit',
  BitcoinLightningWithdrawal: 'BitcoinLightningWithdrawal',
  PlaidEUDeposit: 'PlaidEUDeposit',
  PlaidUSDeposit: 'PlaidUSDeposit',
  PlaidUSWithdrawal: 'PlaidUSWithdrawal',
  PayPalDeposit: 'PayPalDeposit',
  InteracETransferDeposit: 'InteracETransferDeposit',
  InteracETransferWithdrawal: 'InteracETransferWithdrawal',
  EtanaCustodyDeposit: 'EtanaCustodyDeposit',
} as const
export type FundingFlowKey = (typeof FundingFlowKey)[keyof typeof FundingFlowKey]

/** What an amount means: with the fee in it, or without. */
export const FundingAmountType = { Total: 'total', Net: 'net' } as const
export type FundingAmountType = (typeof FundingAmountType)[keyof typeof FundingAmountType]

/** Who counted a fee: the exchange, or the app by the method's rates. */
export const FeesCalculationMode = { Dynamic: 'dynamic', Static: 'static' } as const
export type FeesCalculationMode = (typeof FeesCalculationMode)[keyof typeof FeesCalculationMode]

/** How money reaches a bank account. `direct` needs no transfer that the user makes by hand. */
export const FundingMethodCategory = {
  direct: 'direct',
  domestic: 'domestic',
  international: 'international',
  other: 'other',
} as const
export type FundingMethodCategory = (typeof FundingMethodCategory)[keyof typeof FundingMethodCategory]

export const FundingSDKIconType = {
  PayPal: 'PayPal',
  PlaidEU: 'PlaidEU',
  PlaidUS: 'PlaidUS',
  Interac: 'Interac',
  EtanaCustody: 'EtanaCustody',
  Bank: 'Bank',
  Network: 'Network',
} as const
export type FundingSDKIconType = (typeof FundingSDKIconType)[keyof typeof FundingSDKIconType]

/** Ways of grouping the methods of an asset. */
export const FundingSDKListItemGroupingMode = {
  RecommendedVsOtherMethods: 'RecommendedVsOtherMethods',
  ManualTransferMethods: 'ManualTransferMethods',
  NetworksOfAsset: 'NetworksOfAsset',
  MethodsOfNetwork: 'MethodsOfNetwork',
  None: 'None',
} as const
export type FundingSDKListItemGroupingMode =
  (typeof FundingSDKListItemGroupingMode)[keyof typeof FundingSDKListItemGroupingMode]

export const FundingSDKListItemType = {
  SingleMethod: 'SingleMethod',
  CryptoNetworkWithOneMethod: 'CryptoNetworkWithOneMethod',
  CryptoNetworkWithMultipleMethods: 'CryptoNetworkWithMultipleMethods',
  ManualTransferMethods: 'ManualTransferMethods',
} as const
export type FundingSDKListItemType = (typeof FundingSDKListItemType)[keyof typeof FundingSDKListItemType]

/** What the remote configuration of a method can warn of. */
export const NetworkWarning = {
  DEPOSIT_MAIN_WARNING: 'DEPOSIT_MAIN_WARNING',
  DEPOSIT_WARNING_NETWORK_WITH_MEMO: 'DEPOSIT_WARNING_NETWORK_WITH_MEMO',
  DEPOSIT_WARNING_NETWORK_WITH_TAG: 'DEPOSIT_WARNING_NETWORK_WITH_TAG',
  DEPOSIT_WARNING_NETWORK_IS_ETH_ON_POLYGON: 'DEPOSIT_WARNING_NETWORK_IS_ETH_ON_POLYGON',
  DEPOSIT_WARNING_NETWORK_IS_USDC_ON_ARBITRUM: 'DEPOSIT_WARNING_NETWORK_IS_USDC_ON_ARBITRUM',
  DEPOSIT_WARNING_SMART_CONTRACT: 'DEPOSIT_WARNING_SMART_CONTRACT',
  WITHDRAW_MAIN_WARNING: 'WITHDRAW_MAIN_WARNING',
  WITHDRAW_WARNING_NETWORK_IS_ETH_ON_POLYGON: 'WITHDRAW_WARNING_NETWORK_IS_ETH_ON_POLYGON',
} as const
export type NetworkWarning = (typeof NetworkWarning)[keyof typeof NetworkWarning]
