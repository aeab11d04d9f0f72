import { NumberValue } from '@veltra/framework/NumberValue'

interface Margin {
  marginEquity?: number
  maintenanceMargin?: number
}

/** By how many per cent the equity exceeds what the positions need; nothing without either. */
export const getFuturesMarginLevel = ({ marginEquity, maintenanceMargin }: Margin) =>
  marginEquity && maintenanceMargin
    ? new NumberValue(marginEquity)
        .subtract(maintenanceMargin)
        .multiply(100)
        .divide(maintenanceMargin)
        .toNumber()
    : undefined
