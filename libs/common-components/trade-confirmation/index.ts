export { SUCCESS_CARD_HEIGHT, useTradeConfirmAnimation } from './useTradeConfirmAnimation'
