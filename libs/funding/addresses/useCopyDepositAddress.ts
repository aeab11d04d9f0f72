import { useState } from 'react'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useOnCopyToClipboardTimeout } from '@veltra/common-components/info-rows/useOnCopyToClipboardTimeout'
import { setClipboardText } from '@veltra/platform/clipboard'

type CopyId = 'address' | 'tagOrMemo'

/** Copies a deposit address, or its tag or memo, and says for a moment which has been copied. */
export const useCopyDepositAddress = ({ address, tagOrMemo }: { address?: string; tagOrMemo?: string }) => {
  const [copyId, setCopyId] = useState<CopyId | null>(null)
  useOnCopyToClipboardTimeout({ copyId, resetCopyId: setCopyId })

  const copy = async (id: CopyId, text?: string) => {
    if (!text) return
    try {
      await setClipboardText(text)
      setCopyId(id)
    } catch (error) {
      recordError(error)
    }
  }

  return {
    copiedAddress: copyId === 'address',
    copiedMemoTag: copyId === 'tagOrMemo',
    onCopyAddress: () => {
      trackEvent('Copy Address Pressed')
      void copy('address', address)
    },
    onCopyTagOrMemo: () => {
      trackEvent('Copy Memo Pressed')
      void copy('tagOrMemo', tagOrMemo)
    },
  }
}
