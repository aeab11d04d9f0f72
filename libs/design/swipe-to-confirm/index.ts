export { SwipeToConfirm, type SwipeToConfirmProps } from './SwipeToConfirm'
export type { SwipeButtonRef } from './SwipeProvider'
