import { fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import {
  persistOrderFormDetailsSelector,
  skipOrderConfirmationSelector,
} from '@veltra/order-form/draft/selectors'
import { renderScreen } from '../../../../testing'
import {
  PersistOrderFormDetailsSwitchSectionItem,
  SkipOrderConfirmationSwitchSectionItem,
} from './orderCreationItems'

it.each([
  ['persist order form details', PersistOrderFormDetailsSwitchSectionItem, persistOrderFormDetailsSelector],
  ['skip order confirmations', SkipOrderConfirmationSwitchSectionItem, skipOrderConfirmationSelector],
])('lets the user decide how to trade, and take it back: %s', (name, Item, isActive) => {
  const { store } = renderScreen(Item)
  fireEvent.click(screen.getByRole('switch', { name: `Enable ${name}` }))
  expect(isActive(store.getState())).toBe(true)
  fireEvent.click(screen.getByRole('switch', { name: `Disable ${name}` }))
  expect(isActive(store.getState())).toBe(false)
})
