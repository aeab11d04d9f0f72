export { Toast } from './Toast'
export { ToastControllerService, ToastService } from './ToastService'
export type { NotificationProps } from './types'
