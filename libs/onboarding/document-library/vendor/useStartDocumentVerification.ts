import { useQuery } from '@tanstack/react-query'
import { startDocumentVerification } from '@veltra/api/operations/kyc'
import { transformResult } from '../http/transformResult'

/** Who takes the pictures, and under which ids. Without a vendor the app does it. */
export interface VerificationStart {
  vendor?: string
  config?: { inquiryIds?: Readonly<Record<number, string>> }
}

const MOST_RETRIES = 3

/** Has the exchange prepare a verification with a vendor, once the puzzle before it is solved. */
export const useStartDocumentVerification = (documentTypes: readonly string[], solution?: string) => {
  const { data, isPending, error } = useQuery({
    queryKey: ['startDocumentVerification', documentTypes, solution],
    enabled: solution !== undefined,
    queryFn: async ({ signal }) => {
      const { data: reply } = await startDocumentVerification({
        payload: { document_types: documentTypes },
        headers: { 'x-pow': solution },
        options: { signal },
      })
      return transformResult(reply.result ?? {}) as VerificationStart
    },
    retry: MOST_RETRIES,
    retryDelay: 500,
    staleTime: Infinity,
    // After a failure the app takes the pictures itself, and another try would take them from the user.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  })
  return { result: data, isLoading: isPending, errors: error }
}
