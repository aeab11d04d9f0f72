type GetPrice = (asset: string) => number | null

/**
 * The prices of the user's assets. Selectors keep their results by this record, so screens make one and pass the same on.
 */
export interface ConversionFunctions {
  /** Every price is there. */
  readonly loaded: boolean
  /** The price of one unit; null while it can't be told. */
  readonly getConvertedPriceToAppCurrency: GetPrice
  readonly getConvertedPriceToUsd: GetPrice
}

export interface WithConversionFunctions {
  conversionFunctions: ConversionFunctions
}
