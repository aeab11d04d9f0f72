import { buildConfig } from '@veltra/framework/buildConfig'
import { createLeftSession } from './leftSession'

/** The session at the exchange itself. */
export const leftExchange = createLeftSession({
  name: 'exchange',
  getOrigin: () => buildConfig.VELTRA_IAPI_URL,
  cookies: ['SESSID'],
  // No start needs it.
  end: async signal => (await import('./endSession')).endSession(signal),
})
