import { createPromptOwnership } from './promptOwner'
import { useOnTfaCancel, useOnTfaComplete, type TfaAnswer } from './tfaEvents'

const usePromptOwnership = createPromptOwnership()

interface Handlers {
  onComplete: (answer: TfaAnswer) => void
  onCancel?: () => void
}

/**
 * For every screen that opens a prompt for a second factor: call `begin` right before opening it. The handlers hear of that
 * prompt alone, however many other screens wait for one.
 *
 *   const { begin } = useTfaPrompt({ onComplete: sendWithdrawal })
 *   const open = () => {
 *     begin()
 *     navigate(Routes.FundingTfaInput, { method, action: 'funds' })
 *   }
 */
export const useTfaPrompt = ({ onComplete, onCancel }: Handlers) => {
  const { take, release, isOwner } = usePromptOwnership()
  useOnTfaComplete(answer => {
    if (isOwner()) onComplete(answer)
  })
  useOnTfaCancel(() => {
    if (!isOwner()) return
    release()
    onCancel?.()
  })
  return { begin: take, isOpener: isOwner }
}
