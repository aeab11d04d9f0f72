import { toCome } from '@veltra/framework/toCome'

/** Copies a deposit address, or its tag or memo, and says for a moment which has been copied. */
export const useCopyDepositAddress: (copied: { address?: string; tagOrMemo?: string }) => {
  copiedAddress: boolean
  copiedMemoTag: boolean
  onCopyAddress: () => void
  onCopyTagOrMemo: () => void
} = toCome('Deposit addresses to copy', () => ({
  copiedAddress: false,
  copiedMemoTag: false,
  onCopyAddress: () => {},
  onCopyTagOrMemo: () => {},
}))
