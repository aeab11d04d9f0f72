import type { Effect } from '@veltra/framework/effects'
import { futuresWebSocketService } from '@veltra/web-socket/services'
import { futuresApiService } from '../api/service'
import { createFuturesAccountEffects, keepFuturesAccount$ } from './account.effects'
import { createFuturesSocketEffects } from './socket.effects'

const account = createFuturesAccountEffects(futuresApiService)
const socket = createFuturesSocketEffects(futuresWebSocketService)

export const futuresAuthEffects: readonly Effect[] = [
  account.lookUpAccount$,
  account.onFuturesSignIn$,
  account.signIn$,
  socket.futuresWebSocketConnectionManager$,
  account.acceptTerms$,
  socket.futuresWSErrorMonitoring$,
  socket.futuresWSErrorMessageMonitoring$,
  socket.futuresWSTokenErrorMonitoring$,
  account.resetSession$,
  keepFuturesAccount$,
]
