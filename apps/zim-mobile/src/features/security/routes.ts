import type { TfaMethod } from '@veltra/api/enumerations'
import type { Routes } from '@veltra/navigation/Routes'

/** Where the user goes on once they have confirmed who they are. */
export interface OnSuccessRedirection {
  name?: string
  key?: string
  params?: object
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.SecurityStack]: { screen: Routes; params?: object } | undefined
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
