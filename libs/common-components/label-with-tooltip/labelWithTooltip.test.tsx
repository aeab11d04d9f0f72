import { NavigationRouteContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { beforeEach, expect, it, vi } from 'vitest'
import { openSupportService } from '@veltra/app-shared/openSupportService'
import * as tracking from '@veltra/app-shared/tracking/trackEvent'
import { Touchable } from '@veltra/design/touchable'
import { navigationService } from '@veltra/navigation/navigationService'
import { LabelWithTooltip } from '.'
import type { SimpleTooltipPanelParams } from './panelParams'
import { SimpleTooltipPanel } from './SimpleTooltipPanel'

vi.mock('@veltra/app-shared/tracking/trackEvent')
vi.mock('@veltra/app-shared/openSupportService', () => ({
  openSupportService: { openArticle: vi.fn(), openFullUrl: vi.fn(async url => url.startsWith('https:')) },
}))
vi.mock('../bottom-sheet', () => ({ BottomSheet: ({ children }: { children: ReactNode }) => children }))

const navigate = vi.spyOn(navigationService, 'navigate').mockReturnValue()
beforeEach(() => void vi.clearAllMocks())

const insets = { top: 0, bottom: 0, left: 0, right: 0 }
const Route = ({ params, children }: { params?: object; children: ReactNode }) => (
  <NavigationRouteContext value={{ key: 'a', name: 'A', params }}>
    <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
  </NavigationRouteContext>
)

it('explains itself in place and leaves the row around it alone', async () => {
  const onRowPress = vi.fn()
  render(
    <Route>
      <Touchable onPress={onRowPress}>
        <LabelWithTooltip
          labelText="Form.leverage"
          tooltipText="How much you borrow"
          openTooltipEvent="Opened"
          product="futures"
        />
      </Touchable>
    </Route>,
  )
  fireEvent.click(screen.getByRole('button', { name: 'Shared.moreInformation' }))
  expect(await screen.findByText('How much you borrow')).toBeTruthy()
  expect(onRowPress).not.toHaveBeenCalled()
  expect(tracking.trackEvent).toHaveBeenCalledExactlyOnceWith('Opened', {
    formField: 'Form.leverage',
    product: 'futures',
  })
})

it.each([
  ['a screen', undefined, false],
  ['a modal screen', { isModal: true }, true],
  ['a screen of a modal stack', { screen: 'B', params: { isModal: true } }, true],
])('opens a sheet that fits %s', (_name, params, isModal) => {
  render(
    <Route params={params}>
      <LabelWithTooltip
        withLine
        isUsingBottomSheet
        labelText="Leverage"
        tooltipText="Borrowed"
        tooltipLinkURL="https://a.test"
        openTooltipEvent="Opened"
      />
    </Route>,
  )
  fireEvent.click(screen.getByText('Leverage'))
  expect(navigate.mock.lastCall).toEqual([
    'SimpleTooltipPanel',
    {
      text: 'Borrowed',
      isModal,
      linkURL: 'https://a.test',
      linkText: undefined,
      linkSupportArticleId: undefined,
    },
  ])
})

it.each<[name: string, params: SimpleTooltipPanelParams, url?: string, articleId?: string]>([
  ['an address', { linkURL: 'https://a.test', linkSupportArticleId: '12' }, 'https://a.test'],
  ['an article where nothing can open it', { linkURL: 'odd:a', linkSupportArticleId: '12' }, 'odd:a', '12'],
  ['an article alone', { linkSupportArticleId: '12' }, undefined, '12'],
])('the sheet leads to %s', async (_name, params, url, articleId) => {
  render(
    <Route params={{ text: 'Borrowed', linkText: 'Read more', ...params }}>
      <SimpleTooltipPanel />
    </Route>,
  )
  fireEvent.click(screen.getByRole('link', { name: 'Read more' }))
  await new Promise(resolve => setTimeout(resolve))
  expect(vi.mocked(openSupportService.openFullUrl).mock.lastCall).toEqual(url && [url])
  expect(vi.mocked(openSupportService.openArticle).mock.lastCall).toEqual(articleId && [articleId])
})
