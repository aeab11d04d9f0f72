// Part of the package's interface; the app's own screens don't call it.

import type { RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { APP_SCHEME } from '@veltra/platform/appScheme'
import { openLink } from '@veltra/platform/links'
import { isExternalUrlValid } from '../state/isExternalUrlValid'

/** Carries out the action of a piece of content: "goToPair/APE/USD::deeplink". What can't be done is left. */
export const useNavigateTo = ({ navigateTo }: { navigateTo?: string }) => {
  const { navigate } = useNavigation()
  const actions: Partial<Record<string, (target: string) => unknown>> = {
    navigation: target => navigate(target as RouteName),
    url: target => (isExternalUrlValid(target) ? openLink(target) : undefined),
    deeplink: target => openLink(APP_SCHEME + target),
  }
  return async () => {
    const [target, kind = ''] = navigateTo?.split('::') ?? []
    if (target) await actions[kind]?.(target)
  }
}
