export type { AmountInfo } from './AmountInfoRow'
export { InputAmountView, type InputAmountViewProps } from './InputAmountView'
