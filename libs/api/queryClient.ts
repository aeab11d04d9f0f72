import { QueryClient } from '@tanstack/react-query'
import {
  createExponentialBackoffRetryTimer,
  respectPause,
  setPauseReader,
} from '@veltra/framework/retryTimer'
import { sessionChange$ } from '@veltra/framework/session'
import { getAppState } from '@veltra/platform/appState'
import { getRetryAfter } from './retryAfter'

setPauseReader(getRetryAfter)

const getRetryDelay = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 1000, maxDelay: 30_000 })

/** The app's one cache of server data. It is emptied at each sign-in and sign-out. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // Nobody sees what comes in the background, and the user's return loads it anyway.
    queries: {
      refetchOnReconnect: () => getAppState() !== 'background',
      retryDelay: (failures, error) => respectPause(getRetryDelay(failures + 1), error),
    },
    // Left to itself, the client would keep a change made offline, and send it once the phone is online again.
    mutations: { networkMode: 'always' },
  },
})

sessionChange$.subscribe(() => {
  // A screen that stays open shows nothing of the last user. It asks anew when it is drawn, if it still may.
  for (const query of queryClient.getQueryCache().getAll()) query.reset()
  queryClient.clear()
})
