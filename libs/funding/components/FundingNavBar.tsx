import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { FundingContextType } from '../fundingKinds'
import { FundingMode } from '../fundingMode'
import { getFundingTitles, type FundingNavBarVariant, type TitleDetails } from './fundingTitles'
import { SupportButton } from './SupportButton'

export type FundingNavBarProps = TitleDetails & {
  /** Gives the bar its title, in place of `title` and `subtitle`. */
  variant?: FundingNavBarVariant
  title?: string
  subtitle?: string
  /** By its exchange code. */
  asset?: string
  showBack?: boolean
  /** Goes back by itself. */
  onBack?: () => void
  /** Leads to the start of the app by itself. */
  onClose?: () => void
  /** Opens the panel with the ways to help by itself. */
  onSupport?: () => void
  /** Stands in place of the ways to help and to close. */
  headerRight?: ReactNode
  estimatedChildrenSize?: number
  /** Stand below the title. */
  children?: ReactNode
}

/** The header of the screens that deposit and withdraw coins. */
export const FundingNavBar = ({
  variant,
  title,
  subtitle,
  asset = '',
  showBack = true,
  onBack,
  onClose,
  onSupport,
  headerRight,
  estimatedChildrenSize,
  children,
  ...details
}: FundingNavBarProps) => {
  const { t } = useTranslation()
  const { navigate, goBack: back } = useNavigation()

  const write = (key?: string) =>
    key && t(key, { asset: getCommonAssetName(asset), network: details.network })
  const titles = variant && getFundingTitles(variant, details)

  const openSupport = () => {
    dismissKeyboard()
    const { DEPOSIT_CRYPTO, WITHDRAW_CRYPTO } = FundingContextType
    const context = details.mode === FundingMode.Deposit ? DEPOSIT_CRYPTO : WITHDRAW_CRYPTO
    navigate(Routes.FundingSupportPanel, { context })
  }

  return (
    <Screen.NavBar
      title={titles ? write(titles.title) : title}
      subtitle={titles ? write(titles.subtitle) : subtitle}
      onBack={showBack ? (onBack ?? back) : undefined}
      headerRight={headerRight ?? <SupportButton onPress={onSupport ?? openSupport} />}
      onClose={headerRight ? undefined : (onClose ?? (() => navigate(Routes.Root)))}
      estimatedChildrenSize={estimatedChildrenSize}
    >
      {children}
    </Screen.NavBar>
  )
}
