import { toCome } from '@veltra/framework/toCome'

/** What an amount is counted in: the asset itself, or the user's currency. */
export type AmountUnit = 'asset' | 'quote'

export interface ToggledAmount {
  amountAsset: AmountUnit
  /** To be called once the field has taken `assetToggleAmount`. */
  toggleAmountAsset: () => void
  /** From the asset to the current unit. */
  getConvertedValue: (amount: number | string) => number
  /** From the current unit to the other one. */
  getOppositeConvertedValue: (amount: number | string) => number
  /** The entry in the other unit. Throws where the hook got no `amount`, so never spread this record. */
  readonly assetToggleAmount: number
  currentAssetId: string
  otherAssetId: string
}

/** Lets the user count an amount in the asset or in their currency, and switch without losing digits. */
export const useToggleAssetValue: (entry: { assetId: string; amount?: number | string }) => ToggledAmount =
  toCome('Amounts in two currencies', ({ assetId }) => ({
    amountAsset: 'asset',
    toggleAmountAsset: () => {},
    getConvertedValue: Number,
    getOppositeConvertedValue: Number,
    assetToggleAmount: 0,
    currentAssetId: assetId,
    otherAssetId: assetId,
  }))
