import { plaidEvents$ } from './plaidEvents'
import type { LinkExit, LinkSuccess, LinkTokenConfiguration } from './plaidLinkKit'
import { plaidLinkModule } from './plaidLinkModule'

export { LinkErrorCode, type LinkExit, type LinkSuccess } from './plaidLinkKit'

interface LinkRequest {
  tokenConfig: LinkTokenConfiguration
  onSuccess: (success: LinkSuccess) => void
  onExit: (exit: LinkExit) => void
}

plaidLinkModule.onEvent(event => plaidEvents$.next(event))

/**
 * Opens Plaid, where users link their bank or pay from it, and calls one of the two once they are back. Fails when it can't
 * be opened.
 */
export const openLink = async ({ tokenConfig, onSuccess, onExit }: LinkRequest) => {
  const outcome = await plaidLinkModule.open(tokenConfig)
  if ('success' in outcome) onSuccess(outcome.success)
  else onExit(outcome.exit)
}
