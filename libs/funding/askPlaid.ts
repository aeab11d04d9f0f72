import { openLink } from '@veltra/platform/plaidLink'

type Link = Parameters<typeof openLink>[0]
type Outcome = { success: Parameters<Link['onSuccess']>[0] } | { exit: Parameters<Link['onExit']>[0] }

/** Opens Plaid and waits for what the user does there. Fails when it can't be opened. */
export const askPlaid = (tokenConfig: Link['tokenConfig']) =>
  new Promise<Outcome>((resolve, reject) => {
    openLink({
      tokenConfig,
      onSuccess: success => resolve({ success }),
      onExit: exit => resolve({ exit }),
    }).catch(reject)
  })
