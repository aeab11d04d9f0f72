import { useDispatch, useSelector } from 'react-redux'
import { selfCertificationEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import {
  marginAndSpotEligibilityStatusSelector,
  shouldSubmitCanadaClientCertification,
} from '@veltra/margin/account/eligibility'
import { useRefetchEligibilityStatus } from '@veltra/margin/account/useRefetchEligibilityStatus'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { setDismissMarginBanner } from '@veltra/order-form/draft/actions'
import {
  dismissedMarginBannerSelector,
  leverageSelector,
  orderTypeSelector,
} from '@veltra/order-form/draft/selectors'
import {
  isDeclarationKnownSelector,
  type MarginEligibilityStatus,
} from '@veltra/user-account/marginEligibility/selectors'

export interface MarginBannerState {
  readonly isVisible: boolean
  readonly tone?: 'neutral' | 'primary' | 'warning'
  readonly textKey?: string
  /** Of the link in the text. */
  readonly onTextActionPress?: () => void
  /** Only a notice that the user may put away has one. */
  readonly onClose?: () => void
}

const HIDDEN: MarginBannerState = { isVisible: false }

/** What the user has to know before an order with margin. With a list, only these statuses matter. */
export const useMarginBanner = (
  renderForStatuses?: readonly MarginEligibilityStatus[],
): MarginBannerState => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const hasLeverage = !!useSelector(leverageSelector)
  const isDismissed = useSelector(dismissedMarginBannerSelector)
  const isSettling = useSelector(orderTypeSelector) === 'settle-position'
  const isVerified = useSelector(verificationStatusSelector) === 'verified'
  const status = useSelector(marginAndSpotEligibilityStatusSelector)
  const isStatusKnown = useSelector(isDeclarationKnownSelector)
  const canCertify = useSelector(selfCertificationEnabledSelector)
  const mustCertifyInCanada = useSelector(shouldSubmitCanadaClientCertification)
  const { handlePress: openSupport } = useOpenSupportPressHandler()
  useRefetchEligibilityStatus()

  const maximumLeverage: MarginBannerState = {
    isVisible: hasLeverage && !isDismissed,
    tone: 'neutral',
    textKey: 'CreateTrade.marginBanner.maximumLeverage',
    onTextActionPress: () => navigate(Routes.MarginTermsPanel, { action: isSettling ? 'settle' : 'margin' }),
    onClose: () => dispatch(setDismissMarginBanner()),
  }
  const banners: Partial<Record<MarginEligibilityStatus, MarginBannerState>> = {
    NOT_ENROLLED: {
      isVisible: hasLeverage,
      tone: 'primary',
      textKey: 'CreateTrade.marginBanner.certifyEligibility',
      onTextActionPress: () =>
        navigate(
          mustCertifyInCanada
            ? Routes.SubmitCanadaClientCertification
            : Routes.SubmitMarginEligibilityDeclarationPanel,
        ),
    },
    REJECTED: {
      isVisible: hasLeverage,
      tone: 'warning',
      textKey: 'CreateTrade.marginBanner.requirementsNotMet',
      onTextActionPress: () => void openSupport(true),
    },
    NOT_REQUIRED: maximumLeverage,
    APPROVED: maximumLeverage,
    SHUTOFF_PENDING: maximumLeverage,
  }
  if (!isVerified || (renderForStatuses && !renderForStatuses.includes(status))) return HIDDEN
  if (!canCertify) return maximumLeverage
  return (isStatusKnown && banners[status]) || HIDDEN
}
