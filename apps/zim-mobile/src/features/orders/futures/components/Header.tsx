import { toCome } from '@veltra/framework/toCome'

/** The head of the futures ticket: side and type of the order. */
export const Header: () => React.ReactNode = toCome('Futures order form header', () => null)
