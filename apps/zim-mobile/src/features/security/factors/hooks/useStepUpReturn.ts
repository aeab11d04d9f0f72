import { useRoute } from '@react-navigation/native'
import type { StepUpToken } from '@veltra/authentication/two-factor/stepUpToken'
import type { StepUpReturn } from '@veltra/authentication/two-factor/useWithStepUp'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Has the user confirm who they are, and takes the proof with which they come back to the screen around. */
export const useStepUpReturn = (): StepUpReturn => {
  const { navigate } = useNavigation()
  const { name, params } = useRoute()
  return {
    onPressOpenStepUp: () =>
      navigate(Routes.StepUpTfaView, { onSuccessRedirection: { name: name as RouteName, params } }),
    stepUpTokenParams: (params as { stepUpToken?: StepUpToken } | undefined)?.stepUpToken,
  }
}
