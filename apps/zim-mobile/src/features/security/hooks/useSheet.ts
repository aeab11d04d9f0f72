import { useRef } from 'react'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'

/** For a sheet that leads on: what comes next waits until the sheet has gone. */
export const useSheet = () => {
  const sheet = useBottomSheetRef()
  const isClosing = useRef(false)
  const leadOn = async (next?: () => void) => {
    await sheet.current?.dismiss()
    next?.()
  }
  return {
    sheet,
    /** False for a second press, which finds the sheet closing. */
    close: (next?: () => void) => {
      if (isClosing.current) return false
      isClosing.current = true
      void leadOn(next)
      return true
    },
  }
}
