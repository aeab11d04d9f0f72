import { expect } from '@jest/globals'
import { DeviceEventEmitter } from 'react-native'
import { signIn } from './account'
import { chatCalls } from './native/modules'
import { onPhone, until } from './phone'

onPhone('support’s own chat opens for the user, and tells what is unread in it', async ({ phone }) => {
  const { press, see } = phone
  await signIn(phone)
  await press('Go to Account')
  await see('2')
  DeviceEventEmitter.emit('UnreadMessageCountChanged', 3)
  await see('3')
  await press('Support')
  await press('Chat with us')
  await press('Start chat')
  await until(() => chatCalls.includes('open'))
  expect(chatCalls).toEqual(['initialize', 'log in', 'log in', 'open'])
})
