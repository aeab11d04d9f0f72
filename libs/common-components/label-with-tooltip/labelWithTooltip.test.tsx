/*
 * Checks the two ways a label can explain itself, in place or through a bottom sheet, and where
 * the link of that sheet leads. Labels are mounted in a test screen, while the panel is rendered
 * alone inside hand-made contexts. The tests press what a user would press, then read the screen,
 * the current route or the spies. Those spies belong to the module and are shared by its tests.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { beforeEach, expect, it, vi } from 'vitest'
import { OpenSupportService } from '@veltra/support/helpCentre/OpenSupportService'
import * as tracking from '@veltra/app-shared/tracking/trackEvent'
import { Touchable } from '@veltra/design/touchable'
import { moduleManager } from '@veltra/framework/moduleManager'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import * as links from '@veltra/platform/links'
import { renderScreen } from '@veltra/testing/renderScreen'
import { LabelWithTooltip } from '.'
import type { SimpleTooltipPanelParams } from './panelParams'
import { SimpleTooltipPanel } from './SimpleTooltipPanel'

// Vitest hoists both mocks above the imports, so they are in place before the modules under test
// load.
vi.mock('@veltra/app-shared/tracking/trackEvent')
vi.mock('../bottom-sheet', () => ({ BottomSheet: ({ children }: { children: ReactNode }) => children }))

// By this rule "odd:a" can't be opened, which is what sends the later cases to the article or to
// nothing.
vi.spyOn(links, 'canOpenLink').mockImplementation(async url => url.startsWith('https:'))
const openLink = vi.spyOn(links, 'openLink').mockResolvedValue(undefined)
const openSupport = new OpenSupportService()
const openArticle = vi.spyOn(openSupport, 'openArticle').mockResolvedValue(undefined)
// Has to be the same instance that `openArticle` is spied on, or the calls would go unseen.
moduleManager.configureModule('app', { openSupport })
// Forgets recorded calls but keeps the stubs. Without it the article "12" of one case would still
// be the last call in the next, which expects none.
beforeEach(() => void vi.clearAllMocks())

const insets = { top: 0, bottom: 0, left: 0, right: 0 }
const Route = ({ params, children }: { params?: object; children: ReactNode }) => (
  <NavigationRouteContext value={{ key: 'a', name: 'A', params }}>
    <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
  </NavigationRouteContext>
)

it('explains itself in place and leaves the row around it alone', async () => {
  const onRowPress = vi.fn()
  renderScreen(() => (
    <Touchable onPress={onRowPress}>
      <LabelWithTooltip
        labelText="Form.leverage"
        tooltipText="How much you borrow"
        openTooltipEvent="Opened"
        product="futures"
      />
    </Touchable>
  ))
  // This button sits inside the pressable row, so a press that bubbled up would call `onRowPress`.
  fireEvent.click(screen.getByRole('button', { name: 'More information' }))
  expect(await screen.findByText('How much you borrow')).toBeTruthy()
  expect(onRowPress).not.toHaveBeenCalled()
  expect(tracking.trackEvent).toHaveBeenCalledExactlyOnceWith('Opened', {
    formField: 'Form.leverage',
    product: 'futures',
  })
})

// The modal flag is found on the screen's own params or one level down, in those of a nested
// screen. With no params the sheet must get `false`, not `undefined`.
it.each([
  ['a screen', undefined, false],
  ['a modal screen', { isModal: true }, true],
  ['a screen of a modal stack', { screen: 'B', params: { isModal: true } }, true],
])('opens a sheet that fits %s', (_name, params, isModal) => {
  const Label = () => (
    <LabelWithTooltip
      withLine
      isUsingBottomSheet
      labelText="Leverage"
      tooltipText="Borrowed"
      tooltipLinkURL="https://a.test"
      openTooltipEvent="Opened"
    />
  )
  renderScreen({ screen: Label, params })
  fireEvent.click(screen.getByText('Leverage'))
  expect(getCurrentRoute()).toMatchObject({
    name: 'SimpleTooltipPanel',
    params: { text: 'Borrowed', isModal, linkURL: 'https://a.test' },
  })
})

// A `page` or `articleId` left out of a row means that nothing of that kind may be opened.
it.each<[name: string, params: SimpleTooltipPanelParams, page?: string, articleId?: string]>([
  ['an address', { linkURL: 'https://a.test', linkSupportArticleId: '12' }, 'https://a.test'],
  [
    'an article where nothing can open the address',
    { linkURL: 'odd:a', linkSupportArticleId: '12' },
    undefined,
    '12',
  ],
  ['nothing where there is only such an address', { linkURL: 'odd:a' }],
])('the sheet leads to %s', async (_name, params, page, articleId) => {
  render(
    <Route params={{ text: 'Borrowed', linkText: 'Read more', ...params }}>
      <SimpleTooltipPanel />
    </Route>,
  )
  fireEvent.click(screen.getByRole('link', { name: 'Read more' }))
  // The check of the address is asynchronous. A timer lets the pending promises settle before the
  // spies are read.
  await new Promise(resolve => setTimeout(resolve))
  // `lastCall` is undefined for a spy that was not called, and so is `page && [page]` without a
  // page, so one line covers both outcomes.
  expect(openLink.mock.lastCall).toEqual(page && [page])
  expect(openArticle.mock.lastCall).toEqual(articleId && [articleId])
})
