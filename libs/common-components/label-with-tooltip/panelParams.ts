import type { Routes } from '@veltra/navigation/Routes'

export interface SimpleTooltipPanelParams {
  title?: string
  text?: string
  linkText?: string
  linkURL?: string
  /** Opened where there is no address, or where nothing can open it. */
  linkSupportArticleId?: string
  /** Opened from a modal screen. */
  isModal?: boolean
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.SimpleTooltipPanel]: SimpleTooltipPanelParams | undefined
  }
}
