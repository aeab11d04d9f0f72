import { createOnFirstUse } from '@veltra/framework/createOnFirstUse'
import { futuresWebSocketService } from '@veltra/web-socket/services'
import { FuturesPositionsService } from './FuturesPositionsService'

export const futuresPositionService = createOnFirstUse(
  () => new FuturesPositionsService(futuresWebSocketService),
)
