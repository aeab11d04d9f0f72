/*
 * Keeps one user's conversation in memory and picks the desk's answers by keyword. Sending stores
 * the message together with its answer, which is dated a moment ahead; reading shows only what has
 * arrived by the given time. No timers are needed, as the caller passes the time to each call.
 */
import type { ChatMessage, Conversation } from '@veltra/platform/localChat'

const ANSWER_AFTER_MS = 1500

/** The first that fits is given. */
const ANSWERS: readonly [topic: RegExp, answer: string][] = [
  [
    /deposit|withdraw|transfer|payment/i,
    'Deposits and withdrawals show up under Balances. Which one are you asking about?',
  ],
  [
    /password|passcode|sign.?in|log.?in|2fa|authenticator|code/i,
    'We never ask for passwords or codes. You can change both under Account, Security.',
  ],
  [
    /verif|document|passport|identity|driver|selfie|refuse/i,
    'Open your account details under Account, and then Verification. It says how each document stands, why one was refused, and lets you send another.',
  ],
  [/fee|cost|price/i, 'What you pay depends on what you have traded in 30 days. Account, Fees shows both.'],
  [/thank/i, 'You’re welcome. Have a good day!'],
]
const OTHERWISE = 'Thanks for writing. Could you tell us a little more, such as what you saw on the screen?'

/**
 * The order of `ANSWERS` decides: 'What is the fee for a withdrawal?' fits both the first topic
 * and the one on fees, and gets the first.
 */
const findAnswer = (text: string) => ANSWERS.find(([topic]) => topic.test(text))?.[1] ?? OTHERWISE

/** One user's chat with the support desk, which answers by itself after a moment. */
export function createChat(firstName: string, opened: number) {
  const messages: ChatMessage[] = []
  let readUntil = 0

  // Ids follow the order of adding, which can differ from the order of time.
  const add = (text: string, time: number, isOwn = false) =>
    messages.push({ id: messages.length + 1, isOwn, text, time })

  add(`Hi${firstName ? ` ${firstName}` : ''}, I’m Kim from Veltra. How can I help?`, opened)

  return {
    send(text: string, now: number): void {
      add(text, now, true)
      add(findAnswer(text), now + ANSWER_AFTER_MS)
    },
    /** What the user had before them until now. */
    markRead(now: number): void {
      readUntil = now
    },
    read(now: number): Conversation {
      // The first message still to come tells the client how long to wait before it reads again.
      const [next] = messages.filter(({ time }) => time > now)
      // Sorting is needed when a user writes twice quickly: messages sent at 0 and 1000 are stored
      // with the times 0, 1500, 1000, 2500.
      const arrived = messages
        .filter(({ time }) => time <= now)
        .toSorted((one, other) => one.time - other.time)
      return {
        messages: arrived,
        unread: arrived.filter(({ isOwn, time }) => !isOwn && time > readUntil).length,
        ...(next && { nextIn: next.time - now }),
      }
    },
  }
}
