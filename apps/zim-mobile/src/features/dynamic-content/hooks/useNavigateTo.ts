import type { RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { canOpenLink, openLink } from '@veltra/platform/links'
import { isExternalUrlValid } from '../state/isExternalUrlValid'

/** Carries out the action of a piece of content: "goToPair/APE/USD::deeplink". What can't be done is left. */
export const useNavigateTo = ({ navigateTo }: { navigateTo?: string }) => {
  const { navigate } = useNavigation()
  const actions: Partial<Record<string, (target: string) => unknown>> = {
    navigation: target => navigate(target as RouteName),
    url: target => (isExternalUrlValid(target) ? openLink(target) : undefined),
    deeplink: async target => {
      const link = `veltrazim://${target}`
      if (await canOpenLink(link)) await openLink(link)
    },
  }
  return async () => {
    const [target, kind = ''] = navigateTo?.split('::') ?? []
    if (target) await actions[kind]?.(target)
  }
}
