import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import type { WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import type { Routes } from '@veltra/navigation/Routes'

interface Prompt {
  method: TfaMethod
  /** What the answer is for. */
  action: TfaId
  /** Why the last answer was refused. */
  error?: string
}

/** For an answer by passkey or security key. */
interface KeyPrompt extends Prompt {
  challenge?: WebauthnChallenge
}

/** Closes a prompt that is shown as a panel. */
export interface TfaPanel {
  dismiss: () => void
}

/** For prompts that follow their opener, see `useTfaInputFlow`. */
interface FollowingPrompt {
  defaultIsLoading?: boolean
  username?: string
  noBack?: boolean
  fullScreen?: boolean
  dismissOnComplete?: boolean
  refCallback?: (panel: TfaPanel | null) => void
  onPanelDismiss?: () => void
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.TfaInput]: KeyPrompt &
      FollowingPrompt & {
        /** Which of the account's configurations the user has chosen. */
        id?: string
      }
    [Routes.TradingTfaInput]: Prompt
    [Routes.FundingTfaInput]: KeyPrompt & { id?: string; useSignInTfaForWithdrawing?: boolean }
    [Routes.StepUpTfaInput]: KeyPrompt & { useSignInTfaForWithdrawing?: boolean }
    TFAMethods: { currentMethod: TfaMethod }
  }
}
