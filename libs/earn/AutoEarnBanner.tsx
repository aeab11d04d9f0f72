import type { SpacingProps } from '@veltra/design/styleUtils'
import { toCome } from '@veltra/framework/toCome'

type AutoEarnBannerProps = Pick<SpacingProps, 'spacingBottom'> & { isDismissible: boolean }

/** Invites to earn with all that the user holds. */
export const AutoEarnBanner = toCome('The offer of auto-earn', (_props: AutoEarnBannerProps) => null)
