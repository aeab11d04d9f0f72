import { createElement, type ComponentType } from 'react'

/** What the screens of one feature show of another. */
export interface SlotComponents {
  /** The panel with the order form over an open market; it reads the market from the route. */
  OrderFormContainer: ComponentType
  /** Keeps the user's leverage of futures up to date, and draws nothing. */
  FuturesLeveragePoller: ComponentType
  /** The open positions on margin and of futures, as a tab of the user's trades. */
  OpenPositionsScreen: ComponentType
  /** What testers can change, on the page of the account. */
  DeveloperSection: ComponentType
  /** What the app knows about itself and the user, below it. */
  DebugValuesSection: ComponentType
  /** Opens the notices that the user has to accept, once the markets show; draws nothing. */
  RegulatoryNotices: ComponentType
}

const filled: Partial<SlotComponents> = {}

/** Takes what a feature has to show elsewhere. Its components load themselves when they are first shown. */
export const fillSlots = (components: Partial<SlotComponents>) => void Object.assign(filled, components)

/** Shows what another feature has put into this place. */
export const Slot = ({ name }: { name: keyof SlotComponents }) => {
  const component = filled[name]
  return component ? createElement(component) : null
}
