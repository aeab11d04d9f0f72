import type { Effect } from '@veltra/framework/effects'
import { tickersService } from '@veltra/market-data/tickers/service'
import { futuresApiService } from '../api/service'
import { futuresPositionService } from '../positions/service'
import { createFuturesFieldEffects } from './fields.effects'
import {
  futuresClearOrderActiveInstrument$,
  futuresClearPersistedOrdersOnDeactivatePersist$,
} from './lifetime.effects'
import { createFuturesLimitEffects } from './limits.effects'
import { createFuturesPreferenceEffects } from './preferences.effects'
import { createFuturesSubmission } from './submission.effects'

const preferences = createFuturesPreferenceEffects(futuresApiService)
const limits = createFuturesLimitEffects(futuresApiService)
const fields = createFuturesFieldEffects(tickersService, futuresPositionService)

export const futuresCreateOrderEffects: readonly Effect[] = [
  preferences.loadLeverage$,
  preferences.loadPnl$,
  limits.futuresCheckLeverage$,
  limits.futuresGetMaxOrderSize$,
  limits.futuresGetInitialMarginRequirements$,
  fields.adjustFuturesSizeByTotal$,
  ...createFuturesSubmission(futuresApiService),
  preferences.changeLeverage$,
  preferences.loadChangedLeverage$,
  preferences.changePnl$,
  fields.futuresSetupClosePosition$,
  fields.futuresPrefillOrder$,
  fields.futuresReduceOnlySetSize$,
  futuresClearOrderActiveInstrument$,
  futuresClearPersistedOrdersOnDeactivatePersist$,
  fields.futuresTrailingStopUnitChange$,
  fields.updatePriceWithFixedTotal$,
]
