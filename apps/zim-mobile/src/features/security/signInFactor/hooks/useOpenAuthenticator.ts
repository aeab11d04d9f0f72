import { useEffect, useState } from 'react'
import { canOpenLink, openLink } from '@veltra/platform/links'
import { isAndroid } from '@veltra/platform/os'

// The address holds a secret, and what fails here may repeat it: neither is ever reported.
const canOpen = (uri: string) => canOpenLink(uri).catch(() => false)

/** Hands a registration to the authenticator app of the same phone; nothing where no app takes it. */
export const useOpenAuthenticator = (uri?: string) => {
  const [isOffered, setIsOffered] = useState(false)
  useEffect(() => {
    if (isAndroid && uri) void canOpen(uri).then(setIsOffered)
  }, [uri])

  const open = async () => {
    if (uri && (await canOpen(uri))) await openLink(uri).catch(() => setIsOffered(false))
  }
  return isOffered ? () => void open() : undefined
}
