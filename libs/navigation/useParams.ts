import { useRoute } from '@react-navigation/native'
import type { ParamsOf, RouteName } from './RouteParams'

/** A screen that may open without parameters can count on none of them. */
type Read<Name extends RouteName> = Name extends RouteName
  ? undefined extends ParamsOf<Name>
    ? Partial<NonNullable<ParamsOf<Name>>>
    : ParamsOf<Name>
  : never

const NONE = {}

/**
 * The parameters of the screen around, which it declares in `RouteParams`. Where several screens show a component, name
 * them all.
 *
 *   const { orderId } = useParams<Routes.OrderActionSheet>()
 */
export const useParams = <Name extends RouteName = never>() => {
  const { params = NONE } = useRoute()
  return params as Read<Name>
}
