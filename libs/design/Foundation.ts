import type { ComponentType } from 'react'
import { color } from './tokens/colors'
import { borderRadius, spacing } from './tokens/metrics'
import { typography } from './tokens/typography'

export const Foundation = { color, spacing, borderRadius, typography }

/**
 * Ties the themed form of a component, which is the one drawn, to the form that takes raw colours and
 * points. Composites that have computed a colour themselves draw the latter.
 */
export const createComponentWithFoundation = <
  // A component's props can't be named here without losing its own type.
  Zim extends ComponentType<never>,
  Foundational extends ComponentType<never>,
>(
  zim: Zim,
  foundational: Foundational,
) => Object.assign(zim, { foundational })

export const getFoundationalComponent = <Foundational>(component: { foundational: Foundational }) =>
  component.foundational
