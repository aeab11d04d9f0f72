import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'

/** For a sheet that leads on: what comes next waits until the sheet has gone. */
export const useSheet = () => {
  const sheet = useBottomSheetRef()
  const close = async (next?: () => void) => {
    await sheet.current?.dismiss()
    next?.()
  }
  return { sheet, close: (next?: () => void) => void close(next) }
}
