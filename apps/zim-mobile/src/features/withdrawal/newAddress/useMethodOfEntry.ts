import { useState } from 'react'
import { useSelector } from 'react-redux'
import { withdrawalMethodSelector } from '@veltra/funding/withdrawals/selectors'

/** The method that was chosen for the new address. Another flow above this one may choose one for another asset. */
export const useMethodOfEntry = (assetId: string) => {
  const chosen = useSelector(withdrawalMethodSelector)
  const [method, setMethod] = useState(chosen)
  if (chosen?.asset === assetId && chosen !== method) setMethod(chosen)
  return method?.asset === assetId ? method : undefined
}
