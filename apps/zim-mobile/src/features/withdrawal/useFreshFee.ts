import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appStateSelector } from '@veltra/app-shared/appShared'
import { loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'

/** The exchange holds to a fee for ten minutes. */
const RENEWED_AFTER = 5 * 60 * 1000
const NEXT_TRY = 60_000

/** The last fee that was seen, and how long the exchange has held to it at least. */
let known: { readonly token?: string; readonly since: number } = { since: -Infinity }
let isAsked = false

/** Has the exchange hold to the fee for as long as the user looks at it: they may need more time than it gives. */
export const useFreshFee = (assetId: string, token?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isSeen = useSelector(appStateSelector) === 'active' && isFocused
  useEffect(() => {
    if (!isSeen || !token) return
    // One that nobody has asked for here may be of any age.
    if (token !== known.token) known = { token, since: isAsked ? Date.now() : -Infinity }
    isAsked = false
    let timer: ReturnType<typeof setTimeout>
    const renew = () => {
      isAsked = true
      dispatch(loadWithdrawalMethods(assetId, true))
      timer = setTimeout(renew, NEXT_TRY)
    }
    timer = setTimeout(renew, Math.max(0, known.since + RENEWED_AFTER - Date.now()))
    return () => clearTimeout(timer)
  }, [dispatch, assetId, token, isSeen])
}
