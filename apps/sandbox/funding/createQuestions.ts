import type { MailPurpose } from '../accounts/createMails'

/** After so many seconds the sandbox answers the mails of those who have no mailbox. */
const PATIENCE = 8

type Question = { code: string; asked: number; confirm: (time: number) => void }

/** What the exchange asks its user by mail before it goes on. */
export function createQuestions(write: (purpose: MailPurpose) => string) {
  const questions = new Set<Question>()

  const answer = (question: Question, time: number) => {
    questions.delete(question)
    question.confirm(time)
  }

  return {
    ask: (purpose: MailPurpose, asked: number, confirm: Question['confirm']) =>
      void questions.add({ code: write(purpose), asked, confirm }),
    /** Whether the code was in one of the mails. */
    answer(code: string, time: number): boolean {
      const question = [...questions].find(it => it.code === code)
      if (question) answer(question, time)
      return question !== undefined
    },
    advance(now: number): void {
      for (const question of questions) {
        if (question.asked + PATIENCE <= now) answer(question, question.asked + PATIENCE)
      }
    },
  }
}
