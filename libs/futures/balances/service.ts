/*
 * Puts off creating the balances service, and with it the subscription to the futures socket,
 * until first use.
 */
import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { futuresWebSocketService } from '@veltra/web-socket/services'
import { FuturesBalancesService } from './FuturesBalancesService'

export const futuresBalancesService = createOnFirstUse(
  () => new FuturesBalancesService(futuresWebSocketService),
)
