import { beforeEach, expect, it, vi } from 'vitest'
import { findPageName } from './screenTitle.web'

beforeEach(() => {
  vi.spyOn(HTMLElement.prototype, 'getClientRects').mockReturnValue([{}] as never)
})

it.each(['25.00000000 DOT', '1,5 BTC', '3 ETH', '$1,000', '5\u00a0€', 'You sent 2 SOL', '-0.01'])(
  'keeps %s out of the history of browsers',
  amount => {
    const page = document.createElement('div')
    page.innerHTML = `<h1>${amount}</h1><h2>Two-step sign-in, 2FA</h2>`
    expect(findPageName(page)).toBe('Two-step sign-in, 2FA')
    page.innerHTML = `<h1>${amount}</h1>`
    expect(findPageName(page)).toBeUndefined()
  },
)
