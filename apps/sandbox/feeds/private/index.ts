import { createChannelFeed } from '../createChannelFeed'
import { balancesChannel } from './balances'
import { executionsChannel } from './executions'

/** What happens in a user's account; each channel wants the token of a session. */
export const privateFeed = createChannelFeed([balancesChannel, executionsChannel])
