import type { RootState } from '@veltra/framework/state'

export const editOrderEditingSelector = ({ editOrder }: RootState) => editOrder.editing
export const editOrderSuccessSelector = ({ editOrder }: RootState) => editOrder.success
export const editOrderErrorsSelector = ({ editOrder }: RootState) => editOrder.errors
