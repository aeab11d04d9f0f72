import { act, fireEvent, screen } from '@testing-library/react'
import { firstValueFrom, Subject } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import {
  dismissAppRater,
  pauseShowingAppRater,
  rateApp,
  reshowAppRater,
} from '@veltra/app-shared/appState/actions'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { FundingContextType } from '@veltra/funding/fundingKinds'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { localChat } from '@veltra/platform/localChat'
import { renderScreen } from '../../testing'
import { MessageField } from './components/MessageField'
import { AppRaterPanel } from './screens/AppRaterPanel'
import { ChatScreen } from './screens/ChatScreen'
import { SupportPanel } from './screens/SupportPanel'
import { SupportScreen } from './screens/SupportScreen'

const open = vi.spyOn(window, 'open').mockReturnValue(null)
beforeEach(() => void open.mockClear())

/** Where the user was led to outside the app, once the promises on the way have settled. */
const getPages = async () => {
  await new Promise(resolve => setTimeout(resolve))
  return open.mock.calls.map(([url]) => new URL(String(url)).pathname)
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const SIGNED_IN = [setCsrfAuth('held'), setAuthenticated(true)]
const WITH_CHAT = setFeatureFlags({ enableInAppSupport: true })

it.each([
  ['Contact support', 'who is signed out', [WITH_CHAT]],
  ['Contact support', 'who has no chat', SIGNED_IN],
  ['Chat with us', 'others', [WITH_CHAT, ...SIGNED_IN]],
])('offers “%s” to %s', async (name, _who, actions) => {
  renderScreen(SupportScreen, ...actions)
  press(name)
  const hasChat = name === 'Chat with us'
  expect(await getPages()).toEqual(hasChat ? [] : ['/hc/articles/contact-support'])
  expect(getCurrentRoute()?.name).toBe(hasChat ? Routes.InAppSupportWelcome : 'TestedScreen')
})

it.each<[FundingContextType | undefined, string[]]>([
  [undefined, ['/hc']],
  ['deposit-crypto', ['/hc/articles/7078582415636']],
  ['withdraw-crypto', ['/hc/articles/6551972073364']],
  ['deposit-btc-lightning', []],
])('leads from %s to what explains it', async (context, pages) => {
  renderScreen({ screen: SupportPanel, params: { context } })
  press('Visit Veltra support')
  expect(await getPages()).toEqual(pages)
})

it.each([
  [['Ask me later'], [pauseShowingAppRater()], []],
  [['Yes', 'Rate the app'], [reshowAppRater(), rateApp()], []],
  [['Yes', 'Don’t ask again'], [dismissAppRater()], []],
  [['Not really', 'Not now'], [pauseShowingAppRater()], []],
  [['Not really', 'Tell us'], [reshowAppRater()], ['/jfe/form/SV_blvVltVtavhRCGa']],
])('takes %s for an answer about the app', async (answers, actions, pages) => {
  const { dispatched } = renderScreen(AppRaterPanel)
  answers.forEach(press)
  expect(dispatched).toEqual(actions)
  expect(await getPages()).toEqual(pages)
})

it('keeps what is written while a message is sent, and gives back one that was not', async () => {
  const answer$ = new Subject<void>()
  const send = vi.fn((_text: string) => firstValueFrom(answer$))
  const keepDraft = vi.fn()
  renderScreen({ screen: () => <MessageField draft="" keepDraft={keepDraft} send={send} /> })
  const field = screen.getByLabelText<HTMLInputElement>('Message')
  const write = (value: string) => fireEvent.change(field, { target: { value } })

  write('Where is my deposit?')
  press('Send')
  write('It was 20 euros.')
  await act(async () => answer$.next())
  expect(field.value).toBe('It was 20 euros.')

  press('Send')
  write('From my bank.')
  await act(async () => answer$.error(new Error('lost')))
  expect(field.value).toBe('It was 20 euros. From my bank.')
  expect(keepDraft).toHaveBeenLastCalledWith(field.value)
  expect(send.mock.calls).toEqual([['Where is my deposit?'], ['It was 20 euros.']])
})

it('brings each new message of the chat into sight', () => {
  const scroll = vi.fn()
  HTMLElement.prototype.scroll = scroll
  const subscribe = vi.spyOn(localChat, 'subscribe')
  const message = { id: 1, isOwn: false, text: 'How can I help?', time: 0 }
  const conversation = { messages: [message], unread: 0 }
  const read = vi.spyOn(localChat, 'getConversation').mockReturnValue(conversation)
  renderScreen(ChatScreen)

  scroll.mockClear()
  read.mockReturnValue({ ...conversation, messages: [message, { ...message, id: 2 }] })
  act(() => subscribe.mock.lastCall?.[0]())
  expect(scroll).toHaveBeenCalledOnce()
})
