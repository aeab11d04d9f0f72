import { createContext, use, useEffect, type ReactNode } from 'react'
import type { InternalApiClient } from './InternalApiClient'
import type { RequestEvent } from './InternalApiHttpClient'

export const InternalApiClientContext = createContext<InternalApiClient | undefined>(undefined)

interface Props {
  client: InternalApiClient
  /** Hears of the client's requests while the provider is shown. */
  onRequest?: (event: RequestEvent) => void
  children: ReactNode
}

export const InternalApiClientProvider = ({ client, onRequest, children }: Props) => {
  useEffect(() => {
    if (!onRequest) return undefined
    client.addRequestListener(onRequest)
    return () => client.deleteRequestListener(onRequest)
  }, [client, onRequest])

  return <InternalApiClientContext value={client}>{children}</InternalApiClientContext>
}

export const useInternalApiClient = () => {
  const client = use(InternalApiClientContext)
  if (!client) throw new Error('useInternalApiClient needs an InternalApiClientProvider above it')
  return client
}
