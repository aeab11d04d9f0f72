import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { FundingMode } from '@veltra/funding/fundingMode'
import { renderScreen } from '../../../testing'
import { FundingWarningView, type FundingWarningViewProps } from './FundingWarningView'
import { getDescriptionKeyForAssetId } from './getDescriptionKeyForAssetId'

it.each([
  ['BTC', FundingMode.Deposit, 'description_BTC'],
  ['BTT', FundingMode.Deposit, 'description'],
  ['BTT', FundingMode.Withdraw, 'description_BTT'],
  ['XRP', FundingMode.Withdraw, 'description'],
])('warns of %s in its own words: %s', (asset, type, key) => {
  expect(getDescriptionKeyForAssetId(asset, type)).toBe(key)
})

const draw = (props: Partial<FundingWarningViewProps>) =>
  renderScreen(() => (
    <FundingWarningView
      assetId="XBT"
      type="deposit"
      onUnderstandPress={vi.fn()}
      onLoadWithdrawalMethods={vi.fn()}
      shouldDisplayReferenceWarning={false}
      {...props}
    />
  ))

it.each([
  ['a coin on its network', { network: 'Bitcoin' }, [/^Send only Bitcoin/, /Use the Bitcoin network/]],
  ['a currency', { isFiat: true, assetId: 'EUR' }, [/in your own name/, /business days/]],
  [
    'a currency that needs a reference',
    { isFiat: true, assetId: 'EUR', shouldDisplayReferenceWarning: true },
    [/in your own name/, /^Write the reference/, /business days/],
  ],
  ['no way out', { type: 'withdraw', noWithdrawalMethods: true }, [/^We couldn’t load/, 'Try again']],
] as const)('says what to mind: %s', (_case, props, texts) => {
  draw(props)
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryAllByText('•')).toHaveLength('noWithdrawalMethods' in props ? 0 : texts.length)
})
