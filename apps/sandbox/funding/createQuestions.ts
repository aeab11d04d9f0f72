import type { MailPurpose } from '../accounts/createMails'

/** After so many seconds the sandbox answers the mails of those who have no mailbox. */
const PATIENCE = 8

type Question = { asked: number; confirm: (time: number) => void; isAnswered: boolean }

/** What the exchange asks its user by mail before it goes on. */
export function createQuestions(write: (purpose: MailPurpose, about: string) => string) {
  const questions = new Map<string, Question>()

  const answer = (question: Question, time: number) => {
    if (question.isAnswered) return
    question.isAnswered = true
    question.confirm(time)
  }

  return {
    ask: (purpose: MailPurpose, about: string, asked: number, confirm: Question['confirm']) =>
      void questions.set(write(purpose, about), { asked, confirm, isAnswered: false }),
    /** Whether the code was in one of the mails, whose links people may open after the sandbox has answered. */
    answer(code: string, time: number): boolean {
      const question = questions.get(code)
      if (question) answer(question, time)
      return question !== undefined
    },
    advance(now: number): void {
      for (const question of questions.values()) {
        if (question.asked + PATIENCE <= now) answer(question, question.asked + PATIENCE)
      }
    },
  }
}
