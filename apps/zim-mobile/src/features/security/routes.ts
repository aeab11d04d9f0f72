import type { TfaMethod } from '@veltra/api/enumerations'
import type { RouteName } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'

/** Where the user goes on once they have confirmed who they are. */
export interface OnSuccessRedirection {
  name?: RouteName
  /** The screen gets them back, with the `stepUpToken` beside them. */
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
