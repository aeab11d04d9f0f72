import { NativeEventEmitter, NativeModules } from 'react-native'
import { createLocalPlaidLink } from './localPlaidLink'
import { plaidEvents$, type PlaidEvent } from './plaidEvents'
import type { LinkExit, LinkSuccess, LinkTokenConfiguration, PlaidLinkKit } from './plaidLinkKit'

export { LinkErrorCode, type LinkExit, type LinkSuccess } from './plaidLinkKit'

interface LinkRequest {
  tokenConfig: LinkTokenConfiguration
  onSuccess: (success: LinkSuccess) => void
  onExit: (exit: LinkExit) => void
}

const native = NativeModules.PlaidLinkModule
if (native) {
  new NativeEventEmitter(native).addListener('PlaidEvent', (event: PlaidEvent) => plaidEvents$.next(event))
}
/** Builds without the native module have the stand-in. */
const plaidLink: PlaidLinkKit = native ?? createLocalPlaidLink()

/**
 * Opens Plaid, where users link their bank or pay from it, and calls one of the two once they are back. Fails when it can't
 * be opened.
 */
export const openLink = async ({ tokenConfig, onSuccess, onExit }: LinkRequest) => {
  const outcome = await plaidLink.open(tokenConfig)
  if ('success' in outcome) onSuccess(outcome.success)
  else onExit(outcome.exit)
}
