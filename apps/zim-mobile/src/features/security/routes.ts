import type { TfaMethod } from '@veltra/api/enumerations'
import type { RouteName } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import type { StepUpToken } from '@veltra/security/two-factor/stepUpToken'

/** Where the user goes on once they have confirmed who they are. */
export interface OnSuccessRedirection {
  name?: RouteName
  /** The screen gets them back, with the `stepUpToken` beside them. */
  params?: object
}

interface Factor {
  id: string
  /** What the user has called it. */
  description?: string
}

/** The `stepUpToken` comes with who returns from confirming who they are. */
interface FactorToRemove extends Factor {
  name?: string
  stepUpToken?: StepUpToken
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.SecurityStack]: { screen: Routes; params?: object } | undefined
    [Routes.ManageTfaPanel]: { method: TfaMethod }
    [Routes.RemoveTfaPanel]: { method: TfaMethod }
    [Routes.DisconnectDevicePanel]: { deviceId: string }
    [Routes.AuthenticatorApp]: { stepUpToken?: StepUpToken } | undefined
    [Routes.Passkeys]: { stepUpToken?: StepUpToken } | undefined
    [Routes.EditAuthenticatorAppPanel]: Factor
    [Routes.EditPasskeyPanel]: Factor
    [Routes.EditYubiKeyPanel]: Factor
    [Routes.RemoveAuthenticatorAppPanel]: FactorToRemove
    [Routes.RemovePasskeyPanel]: FactorToRemove
    [Routes.RemoveStaticPasswordPanel]: FactorToRemove
    [Routes.RemoveYubiKeyPanel]: FactorToRemove
    [Routes.StepUpTfaView]: {
      method?: TfaMethod
      /** Of the configuration to answer with. */
      id?: string
      onSuccessRedirection?: OnSuccessRedirection
    }
    [Routes.OtherTfaMethodsPanel]: {
      currentMethod: TfaMethod
      tfaMethodId?: string
      onSuccessRedirection?: OnSuccessRedirection
    }
  }
}
