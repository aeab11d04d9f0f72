import { useState } from 'react'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useOnCopyToClipboardTimeout } from '@veltra/common-components/info-rows/useOnCopyToClipboardTimeout'
import { setClipboardText } from '@veltra/platform/clipboard'

interface Copy {
  of: 'address' | 'tagOrMemo'
}

/** Copies a deposit address, or its tag or memo, and says for a moment which has been copied. */
export const useCopyDepositAddress = ({ address, tagOrMemo }: { address?: string; tagOrMemo?: string }) => {
  const [last, setLast] = useState<Copy | null>(null)
  useOnCopyToClipboardTimeout({ copyId: last, resetCopyId: setLast })

  const copy = async (of: Copy['of'], text?: string) => {
    if (!text) return
    try {
      await setClipboardText(text)
      setLast({ of })
    } catch (error) {
      recordError(error)
    }
  }

  return {
    copiedAddress: last?.of === 'address',
    copiedMemoTag: last?.of === 'tagOrMemo',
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
