import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { getApiErrors } from '@veltra/api/errorCodes/getApiErrors'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { decodeWithdrawalRequest } from '@veltra/api/operations/withdrawals'
import { queryOf } from '@veltra/api/queryOf'
import { convertSatsToBtc } from '@veltra/app-shared/utils/numbers'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'

const TYPING_PAUSE = 500

/**
 * What an invoice asks for. The answer belongs to its text, so the amount of one that was there before never shows for
 * another.
 */
export const useDecodedRequest = (request: string, isReadable: boolean) => {
  const [settled, setSettled] = useState('')
  useEffect(() => {
    const timer = setTimeout(setSettled, TYPING_PAUSE, request)
    return () => clearTimeout(timer)
  }, [request])

  const isAsked = isReadable && settled === request
  const path = { asset: 'XBT', method: BITCOIN_LIGHTNING_NETWORK, encodedRequest: request }
  const { data, isFetching, error, refetch } = useQuery({
    ...queryOf(decodeWithdrawalRequest, { path }),
    enabled: isAsked,
    retry: false,
    // It may have been paid since.
    staleTime: 0,
  })
  const decoded = isAsked && !isFetching ? data : undefined
  const amount = decoded?.num_satoshis === undefined ? undefined : convertSatsToBtc(decoded.num_satoshis)
  return {
    decoded,
    /** Also while it is read again, which changes neither its amount nor its time. */
    known: data,
    amount,
    isTyping: settled !== request,
    isDecoding: isReadable && (!isAsked || isFetching),
    refusal: isAsked && error && isRefusal(error) ? getApiErrorCode(error) : undefined,
    /** Whether the refusal has a reason, which is about the invoice. */
    hasReason: getApiErrors(error) !== undefined,
    hasFailed: isAsked && !isFetching && error !== null,
    decodeAgain: () => void refetch(),
  }
}
