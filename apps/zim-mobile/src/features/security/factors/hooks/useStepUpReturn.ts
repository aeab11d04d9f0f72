import { useRoute } from '@react-navigation/native'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { StepUpToken } from '@veltra/security/two-factor/stepUpToken'
import type { StepUpReturn } from '@veltra/security/two-factor/useWithStepUp'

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
