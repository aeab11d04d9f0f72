import { requestMarketsAhead } from '@veltra/market-data/marketRequests'
import { configureRequests } from './api/configureRequests'

// The answers are on their way while the rest of the app's code is run for the first time.
configureRequests(() => import('./modules'))
requestMarketsAhead()
